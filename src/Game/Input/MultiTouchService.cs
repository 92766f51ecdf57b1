namespace Game.Input;

/// <summary>
/// Finds out which thing lies under which finger and tells the <see cref="IInputManager"/>. One thing is pressed at a time: who presses another one
/// ends the press before, and the finger that held it rests on the glass unheard until it is lifted.
/// </summary>
[RuntimeService(Order = 17)]
public sealed partial class MultiTouchService : IInitialisable, IUpdatable
{
    readonly List<TouchInfo> touches = [];
    IInputManager? inputManager;
    Vector3 activePosition;
    InteractableObject? lastInteractListener;
    bool inputBlocked, targetPressed, reading;

    // For games that follow several fingers.
    public Signal<Finger> TouchMoved { get; set; } = new();
    public Signal<Finger> TouchDestroyed { get; set; } = new();
    /// <summary>Each finger that is down, in each frame, and what it holds.</summary>
    public Signal<(Finger Touch, InteractableObject? Target)> TouchDetected { get; set; } = new();

    public void Initialize()
    {
        inputManager = ServiceLocator.Resolve<IInputManager>();
        touches.Clear();
        UpdateService.Instance.Updater.AddUpdatable(this);
    }

    public void Shutdown() => UpdateService.Instance.Updater.RemoveUpdatable(this);

    /// <summary>
    /// While it is on, a finger that was put down on the interface touches nothing in the world, also when it slides on: for the world it is a press on
    /// empty space. Otherwise a tap on a button also pokes the friend behind it.
    /// </summary>
    public bool InterfaceCovers { get; set; }

    /// <summary>While it is on, all touches are ignored. Held things are released at once, and the fingers that held them can't take anything else.</summary>
    public void BlockInput(bool block)
    {
        inputBlocked = block;
        // A listener may switch touches off; then all fingers of this frame are still read first.
        if (block && !reading) LetGo();
    }

    /// <summary>Where the child points: the finger that holds something, else the first one or the mouse.</summary>
    public Vector3 GetActivePosition() => DebugSettings.Instance.MultiTouch.Value ? activePosition : Hands.Pointer;

    public List<TouchInfo> GetTouches() => touches;

    public void ComputeUpdate()
    {
        if (inputBlocked || inputManager is null) return;
        inputManager.SetMouseDown(false);
        activePosition = Hands.Pointer;
        reading = true;
        if (DebugSettings.Instance.MultiTouch.Value) FollowFingers(inputManager);
        else FollowMouse(inputManager);
        reading = false;
        if (inputBlocked) LetGo();
    }

    void LetGo()
    {
        if (inputManager is not { } manager) return;
        targetPressed = false;
        while (touches.Count > 0) Lose(touches[^1], manager);
        var pressed = lastInteractListener.Alive();
        lastInteractListener = null;
        if (pressed is not null) manager.MouseUp(pressed);
        manager.SetMouseDown(false);
    }

    void FollowFingers(IInputManager manager)
    {
        foreach (var info in touches) info.Seen = false;
        targetPressed = false;
        for (var i = 0; i < Hands.Fingers.Length; i++)
        {
            var touch = Hands.Fingers[i];
            // Not even as a press on empty space: a scene that waits for a touch would go on behind the page.
            if (Pointers.BeganOnWindow(touch.Id)) continue;
            if (touch.Phase == FingerPhase.Began) Begin(touch, manager);
            else if (touch.Down) Follow(touch, manager);
            else End(touch, manager);
        }
        for (var i = touches.Count - 1; i >= 0; i--) if (!touches[i].Seen) Lose(touches[i], manager);
    }

    void Begin(Finger touch, IInputManager manager)
    {
        TouchMoved.Send(touch);
        var info = new TouchInfo(touch) { Seen = true, Place = touch.Position };
        var under = Under(touch.Id, touch.Position);
        if (under is null) TellEmpty(touch, manager);
        else if (Take(under, info, manager)) manager.MouseDownOnTarget(under);
        // A quick tap has no other frame in which it could pass over anything.
        manager.MouseOver(under);
        touches.Add(info);
        TouchDetected.Send((touch, info.Target));
    }

    void Follow(Finger touch, IInputManager manager)
    {
        TouchMoved.Send(touch);
        var info = Followed(touch.Id);
        var under = Under(touch.Id, touch.Position);
        var slides = info is { Target: null, ignored: false } && under is not null && !IsHeld(under) && Under(touch.Id, info.Place) != under;
        if (info is not null) (info.Seen, info.Place) = (true, touch.Position);
        if (slides) Take(under!, info!, manager);
        else if (info?.Target is not null) PointAt(touch.Position);
        manager.MouseOver(under);
        manager.SetMouseDown(true);
        TouchDetected.Send((touch, info?.Target));
    }

    void End(Finger touch, IInputManager manager)
    {
        TouchDestroyed.Send(touch);
        var info = Followed(touch.Id);
        if (info is not null) touches.Remove(info);
        if (info?.Target is { } target)
        {
            PointAt(touch.Position);
            manager.MouseUp(target);
        }
        else TellEmpty(touch, manager);
    }

    /// <summary>A press or release beside all things. Its listeners ask where it is; after that the place of what another finger holds counts again.</summary>
    void TellEmpty(Finger touch, IInputManager manager)
    {
        var before = activePosition;
        PointAt(touch.Position);
        if (touch.Phase == FingerPhase.Began) manager.EmptyMouseDown();
        else manager.EmptyMouseUp();
        activePosition = before;
    }

    /// <summary>For a finger whose end was never reported, or that is no longer wanted.</summary>
    void Lose(TouchInfo info, IInputManager manager)
    {
        TouchDestroyed.Send(info.Touch);
        touches.Remove(info);
        if (info.Target is not { } target || targetPressed) return;
        PointAt(info.Place);
        manager.MouseUp(target);
    }

    /// <summary>This finger holds the thing from now on, and nobody else holds anything. False when it only takes it over from another finger.</summary>
    bool Take(InteractableObject target, TouchInfo info, IInputManager manager)
    {
        var isNew = !IsHeld(target);
        foreach (var other in touches)
        {
            if (other.Target is not { } held) continue;
            // What another finger held is let go where that finger is, so the new place counts only afterwards.
            PointAt(other.Place);
            if (held != target) manager.MouseUp(held);
            (other.Target, other.ignored) = (null, true);
        }
        PointAt(info.Place);
        (info.Target, targetPressed) = (target, true);
        if (isNew) manager.MouseDown(target);
        return isNew;
    }

    bool IsHeld(InteractableObject thing)
    {
        foreach (var info in touches) if (info.Target == thing) return true;
        return false;
    }

    TouchInfo? Followed(int finger)
    {
        foreach (var info in touches) if (info.finger == finger) return info;
        return null;
    }

    void PointAt(Vector3 place) => activePosition = place with { Z = 0 };

    /// <summary>A finger that was already down when a window opened takes nothing behind it, either.</summary>
    InteractableObject? Under(int finger, Vector3 place) =>
        InterfaceCovers && Pointers.BeganOnInterface(finger) || Pointers.OverWindow(finger) ? null : GetTouchTarget(place.X, place.Y);

    /// <summary>The old way, for devices with one pointer; it has neither <see cref="TouchDetected"/> nor <see cref="InputType.MouseDownOnTarget"/>.</summary>
    void FollowMouse(IInputManager manager)
    {
        if (!Hands.Down && !Hands.Held && !Hands.Up || Pointers.BeganOnWindow()) return;
        var under = Under(0, activePosition);
        if (Hands.Down)
        {
            lastInteractListener = under;
            if (under is not null) manager.MouseDown(under);
            else manager.EmptyMouseDown();
        }
        if (Hands.Held && under is not null) manager.MouseOver(under);
        if (!Hands.Up) return;
        if (lastInteractListener.Alive() is { } pressed) manager.MouseUp(pressed);
        else manager.EmptyMouseUp();
        lastInteractListener = null;
    }
}
