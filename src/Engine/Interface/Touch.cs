namespace Engine.Interface;

/// <summary>What a component hears of one finger.</summary>
/// <param name="Finger">0 is the first finger and the mouse.</param>
/// <param name="Position">The screen pixel.</param>
/// <param name="Delta">The way since the frame before, in screen pixels.</param>
/// <param name="Began">The screen pixel of the press.</param>
/// <param name="Target">What the finger is on now, or null over nothing. A dragged thing is never its own target: this is what lies below it.</param>
public readonly record struct Touch(int Finger, Vector3 Position, Vector3 Delta, Vector3 Began, SceneObject? Target);

// Components get touches by implementing these, on the interface canvas as on things with colliders in the world. The uppermost thing under
// the finger is touched, and the nearest object from there upwards with such a component hears it. Each finger is heard on its own.

/// <summary>Who hears the press also hears the release, wherever the finger is lifted, and when a drag takes the finger over.</summary>
public interface IPress
{
    void OnPress(Touch touch);
    void OnRelease(Touch touch);
}

/// <summary>Pressed and released on the same thing. A drag is no click, unless it ends where it began: small hands tremble.</summary>
public interface IClick { void OnClicked(Touch touch); }

/// <summary>A finger or the mouse comes over it or over something that belongs to it, and goes.</summary>
public interface IHover { void OnHover(Touch touch, bool inside); }

/// <summary>
/// Begins when a pressed finger has moved 10 pixels, or 30 when there is something on the dragged thing that it could have tapped instead. It always
/// ends, also when the finger is taken away.
/// </summary>
public interface IDrag
{
    void OnDragStart(Touch touch);
    void OnDragMove(Touch touch);
    void OnDragEnd(Touch touch);
}

/// <summary>Something dragged is let go over it; it hears that before the dragged thing hears the end of the drag.</summary>
public interface IDropTarget { void OnDropped(Touch touch, SceneObject dragged); }

/// <summary>The mouse wheel turns over it.</summary>
public interface IWheel { void OnWheel(Touch touch, Vector2 turned); }
