namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>A button that looks pressed while a finger is on it.</summary>
public sealed class ItemsPanel_buttonView : Component
{
    InteractableObject interactable = null!;

    public Picture? pressedImg { get; set; }
    public Picture? unpressedImg { get; set; }
    /// <summary>Without one it is the object's own.</summary>
    public Sprite? rend { get; set; }

    public override void OnWake()
    {
        rend ??= Object.Get<Sprite>();
        interactable = Object.Get<InteractableObject>()!;
        interactable.OnInteractableInput += Touched;
    }

    public override void OnDestroyed() => interactable.OnInteractableInput -= Touched;

    void Touched(InputType type, InteractableObject _)
    {
        if (type == InputType.MouseDown) rend!.Picture = pressedImg;
        if (type == InputType.MouseUp) rend!.Picture = unpressedImg;
    }
}
