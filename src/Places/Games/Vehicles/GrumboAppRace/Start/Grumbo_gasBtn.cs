namespace Places.Games.Vehicles.GrumboAppRace.Start;

/// <summary>The gas button comes into the picture for the race and leaves it afterwards.</summary>
public sealed class Grumbo_gasBtn : Component
{
    public SceneObject? targetPos { get; set; }
    public SceneObject? startPos { get; set; }

    public void Show() => Slide(targetPos, Ease.BackOut);
    public void Hide() => Slide(startPos, Ease.BackIn);

    void Slide(SceneObject? to, Ease ease)
    {
        if (to is not null) Object.MoveTo(to.Position, 0.5f).Ease(ease);
    }
}
