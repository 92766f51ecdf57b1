namespace Places.House.Wardrobe;

/// <summary>The open door. A tap on it leads back to the living room.</summary>
public sealed class WayOut : Component
{
    public MultiSceneAgent Agent { get; set; } = null!;

    public override void OnWake()
    {
        Object.Add<Speaker>();
        Object.Add<InteractableObject>().OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject door)
    {
        if (type != InputType.Click) return;
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Squeak_1));
        Agent.CloseModalScene();
    }
}
