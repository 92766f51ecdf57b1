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
    bool inputBlocked, targetPressed;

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

    /// <summary>While it is on, nobody hears of any finger.</summary>
    public void BlockInput(bool block) => inputBlocked = block;

    /// <summary>Where the child points: the finger that holds something, else the first one or the mouse.</summary>
    public Vector3 GetActivePosition() => DebugSettings.Instance.MultiTouch.Value ? activePosition : Hands.Pointer;

    public List<TouchInfo> GetTouches() => touches;

    public void ComputeUpdate()
    {
        if (inputBlocked || inputManager is null) return;
        inputManager.SetMouseDown(false);
        activePosition = Hands.Pointer;
        if (DebugSettings.Instance.MultiTouch.Value) FollowFingers(inputManager);
        else FollowMouse(inputManager);
    }

    void FollowFingers(IInputManager manager)
    {
        foreach (var info in touches) info.Seen = false;
        targetPressed = false;
        for (var i = 0; i < Hands.Fingers.Count; i++)
        {
            var touch = Hands.Fingers[i];
            if (touch.Phase == FingerPhase.Began) Begin(touch, manager);
            else if (touch.Down) Follow(touch, manager);
            else End(touch, manager);
        }
        for (var i = touches.Count - 1; i >= 0; i--) if (!touches[i].Seen) Lose(touches[i], manager);
    }

    void Begin(Finger touch, IInputManager manager)
    {
        TouchMoved.Send(touch);
        var info = new TouchInfo(touch) { Seen = true };
        if (GetTouchTarget(touch.Position.X, touch.Position.Y) is { } target)
        {
            activePosition = touch.Position with { Z = 0 };
            info.Target = target;
            var passedOn = false;
            foreach (var other in touches)
            {
                if (other.Target is not { } held) continue;
                passedOn |= held == target;
                Deprive(other, manager, told: held != target);
            }
            // A second finger on the same thing only takes over.
            if (!passedOn)
            {
                manager.MouseDown(target);
                manager.MouseDownOnTarget(target);
            }
            targetPressed = true;
        }
        else manager.EmptyMouseDown();
        touches.Add(info);
        TouchDetected.Send((touch, info.Target));
    }

    void Follow(Finger touch, IInputManager manager)
    {
        TouchMoved.Send(touch);
        var info = Followed(touch.Id);
        var under = GetTouchTarget(touch.Position.X, touch.Position.Y);
        if (info is { Target: not null }) activePosition = touch.Position with { Z = 0 };
        else if (info is { ignored: false } && under is not null)
        {
            activePosition = touch.Position with { Z = 0 };
            info.Target = under;
            foreach (var other in touches) if (other.Target is { } held && held != under) Deprive(other, manager, told: true);
            manager.MouseDown(under);
            targetPressed = true;
        }
        manager.MouseOver(under);
        manager.SetMouseDown(true);
        TouchDetected.Send((touch, info?.Target));
        info?.Seen = true;
    }

    void End(Finger touch, IInputManager manager)
    {
        TouchDestroyed.Send(touch);
        var info = Followed(touch.Id);
        if (info?.Target is { } target)
        {
            activePosition = touch.Position with { Z = 0 };
            manager.MouseUp(target);
        }
        else manager.EmptyMouseUp();
        if (info is not null) touches.Remove(info);
    }

    /// <summary>Its end was never reported, perhaps because hands were blocked just then.</summary>
    void Lose(TouchInfo info, IInputManager manager)
    {
        TouchDestroyed.Send(info.Touch);
        if (info.Target is { } target && !targetPressed) manager.MouseUp(target);
        touches.Remove(info);
    }

    TouchInfo? Followed(int finger)
    {
        foreach (var info in touches) if (info.finger == finger) return info;
        return null;
    }

    static void Deprive(TouchInfo other, IInputManager manager, bool told)
    {
        if (told) manager.MouseUp(other.Target);
        (other.Target, other.ignored) = (null, true);
    }

    /// <summary>The old way, for devices with one pointer; it has neither <see cref="TouchDetected"/> nor <see cref="InputType.MouseDownOnTarget"/>.</summary>
    void FollowMouse(IInputManager manager)
    {
        if (!Hands.Down && !Hands.Held && !Hands.Up) return;
        var under = GetTouchTarget(activePosition.X, activePosition.Y);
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
