namespace Places.House.Wardrobe;

/// <summary>The open door. A tap on it leads back to the living room.</summary>
public sealed class WayOut : Component
{
    public MultiSceneAgent Agent { get; set; } = null!;

    public override void OnWake()
    {
        // In this room the button in the corner is hidden. Its arrow hangs here.
        var arrow = new SceneObject("Arrow", Object) { LocalPosition = new(0, 1.16f, -0.12f) };
        arrow.Add<Sprite>(a => (a.Picture, a.FixedSize) = (Media.Find<Picture>(Pictures.ButtonBack), new(0.34f, 0.34f)));
        arrow.Add<Breathing>();
        Object.Add<InteractableObject>().OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject door)
    {
        if (type != InputType.Click) return;
        Object.PlayOnce(Sounds.Squeak_1);
        Agent.CloseModalScene();
    }
}
