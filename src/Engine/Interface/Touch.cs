namespace Engine.Interface;

/// <summary>What a component hears of one finger. The same interfaces serve the interface canvas and things with colliders in the world.</summary>
/// <param name="Finger">0 is the first finger and the mouse.</param>
/// <param name="Position">The screen pixel.</param>
/// <param name="Delta">The way since the frame before, in screen pixels.</param>
/// <param name="Began">The screen pixel of the press.</param>
/// <param name="Target">What the finger is on now, or null over nothing.</param>
public readonly record struct Touch(int Finger, Vector3 Position, Vector3 Delta, Vector3 Began, SceneObject? Target);

/// <summary>Who hears the press hears the release too, wherever the finger is lifted.</summary>
public interface IPress
{
    void OnPress(Touch touch);
    void OnRelease(Touch touch);
}

/// <summary>Pressed and released on the same thing.</summary>
public interface IClick { void OnClicked(Touch touch); }

/// <summary>A finger or the mouse comes over it and goes.</summary>
public interface IHover { void OnHover(Touch touch, bool inside); }

/// <summary>Begins when a pressed finger has moved 10 pixels, and ends always, also when the finger is taken away.</summary>
public interface IDrag
{
    void OnDragStart(Touch touch);
    void OnDragMove(Touch touch);
    void OnDragEnd(Touch touch);
}

/// <summary>Something dragged is let go over it; it hears that before the dragged thing hears the end of the drag.</summary>
public interface IDropTarget { void OnDropped(Touch touch, SceneObject dragged); }
