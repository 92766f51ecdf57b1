namespace Game.Input;

/// <summary>What a finger does to an <see cref="InteractableObject"/>.</summary>
public enum InputType
{
    /// <summary>The press that began on it has ended, wherever the finger is by then; also right after <see cref="StopDrag"/>.</summary>
    Click,
    StartDrag,
    StopDrag,
    /// <summary>In each frame in which the dragging finger is away from where the drag began.</summary>
    OnDrag,
    /// <summary>A flick downwards.</summary>
    Swipe,
    /// <summary>It is pressed, or a finger that was put down elsewhere has come and taken it.</summary>
    MouseDown,
    /// <summary>Its finger is lifted, or another object was pressed instead.</summary>
    MouseUp,
    /// <summary>Any pressed finger comes over it, whatever that finger holds.</summary>
    DragOver,
    DragOut,
    /// <summary>A finger was put down right on it.</summary>
    MouseDownOnTarget
}
