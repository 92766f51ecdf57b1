namespace Game.Characters.Handlers;

/// <summary>What all handlers of one object know together. A finger can only drag or swipe it while one of them listens for that.</summary>
public sealed class HandlersSharedObject
{
    readonly List<InputHandlerBase> dragListeners = [], swipeListeners = [];

    /// <summary>From the moment a hand takes it until it has landed; taps and swipes don't count meanwhile.</summary>
    public bool IsDragging { get; set; }
    /// <summary>A friend who is tied to this one.</summary>
    public CharacterAnimationController? AssociatedCharacter { get; set; }
    public float AddingDragRangeZ { get; set; }

    public bool DragListening => dragListeners.Count > 0;
    public bool SwipeListening => swipeListeners.Count > 0;

    public void SubscriveToDrag(InputHandlerBase listener, bool subscribe) => Subscribe(dragListeners, listener, subscribe);
    public void SubscriveToSwipe(InputHandlerBase listener, bool subscribe) => Subscribe(swipeListeners, listener, subscribe);

    static void Subscribe(List<InputHandlerBase> listeners, InputHandlerBase listener, bool subscribe)
    {
        if (!subscribe) listeners.Remove(listener);
        else if (!listeners.Contains(listener)) listeners.Add(listener);
    }
}
