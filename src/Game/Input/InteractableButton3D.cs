namespace Game.Input;

/// <summary>A button in the world. It answers the press, not the release.</summary>
public sealed class InteractableButton3D : Component
{
    public Signal OnClick { get; set; } = new();

    public override void OnStart() => Object.Get<InteractableObject>()!.OnInteractableInput += OnInteract;

    public void OnInteract(InputType input, InteractableObject target)
    {
        if (input == InputType.MouseDown) OnClick.Send();
    }
}
