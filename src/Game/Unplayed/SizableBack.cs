namespace Game.Unplayed;

/// <summary>Stretches pictures that stand side by side until they fill the space between four marks. For building: E fits them anew.</summary>
public sealed class SizableBack : Component
{
    public Sprite[] backs { get; set; } = [];
    public SceneObject leftBound { get; set; } = null!;
    public SceneObject rightBound { get; set; } = null!;
    public SceneObject upBound { get; set; } = null!;
    public SceneObject downBound { get; set; } = null!;

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.E)) Fit();
    }

    public void Fit()
    {
        var missing = rightBound.Position.X - leftBound.Position.X - backs.Sum(b => b.DrawnSize.X * b.Object.WorldScale.X);
        foreach (var back in backs)
            back.DrawnSize = new(back.DrawnSize.X + missing / backs.Length, (upBound.Position.Y - downBound.Position.Y) / back.Object.WorldScale.Y);
    }
}
