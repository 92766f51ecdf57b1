namespace Game.Input;

/// <summary>Hears what the fingers do, one call for each press, move and release.</summary>
public interface IInputManager
{
    void EmptyMouseDown();
    void EmptyMouseUp();
    void MouseDown(InteractableObject interactable);
    void MouseDownOnTarget(InteractableObject interactable);
    void MouseUp(InteractableObject? interactable);
    void MouseOver(InteractableObject? interactable);
    void SetMouseDown(bool down);
}
