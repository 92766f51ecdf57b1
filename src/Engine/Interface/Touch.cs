namespace Engine.Interface;

/// <summary>What a component gets to know about one finger.</summary>
/// <param name="Finger">0 is the first finger and the mouse.</param>
/// <param name="Position">The screen pixel.</param>
/// <param name="Delta">The movement since the last frame, in screen pixels.</param>
/// <param name="Began">The screen pixel where the press began.</param>
/// <param name="Target">What is under the finger now, or null. A dragged thing is never its own target: this is what lies below it.</param>
public readonly record struct Touch(int Finger, Vector3 Position, Vector3 Delta, Vector3 Began, SceneObject? Target);

// Components get touches by implementing these interfaces, on a canvas as well as on things with colliders in the world. The topmost thing under
// the finger is touched, and the nearest object with such a component, this one or one above it, is told. Each finger is reported separately.

/// <summary>Whoever gets the press also gets the release, wherever the finger is lifted, and also when a drag takes the finger over.</summary>
public interface IPress
{
    void OnPress(Touch touch);
    void OnRelease(Touch touch);
}

/// <summary>Called when a finger is pressed and released on the same thing. A drag is no click, unless it ends where it began: small hands tremble.</summary>
public interface IClick { void OnClicked(Touch touch); }

/// <summary>Called when a finger or the mouse comes over this object or one below it, and when it leaves.</summary>
public interface IHover { void OnHover(Touch touch, bool inside); }

/// <summary>
/// A drag begins when a pressed finger has moved 10 pixels, or 30 when the finger could have tapped something else on the dragged thing. It always
/// ends, also when the system cancels the touch.
/// </summary>
public interface IDrag
{
    void OnDragStart(Touch touch);
    void OnDragMove(Touch touch);
    void OnDragEnd(Touch touch);
}

/// <summary>Called when something is dropped on this object, before the dragged thing is told that the drag has ended.</summary>
public interface IDropTarget { void OnDropped(Touch touch, SceneObject dragged); }

/// <summary>Called when the mouse wheel is turned over this object.</summary>
public interface IWheel { void OnWheel(Touch touch, Vector2 turned); }
