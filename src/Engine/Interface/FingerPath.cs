namespace Engine.Interface;

/// <summary>Follows one finger, or the mouse, and remembers what it has pressed, dragged or hovered over.</summary>
sealed class FingerPath(int finger)
{
    const float DragsFrom = 10;
    /// <summary>When a finger is lifted this near to where it touched, it was a tap, even if it trembled or the thing moved under it.</summary>
    const float Tremble = 30;

    List<SceneObject> over = [], before = [];
    SceneObject? pressed, clicked, dragged;
    bool dragging;
    Touch touch;

    public int Finger => finger;
    public bool OnInterface { get; private set; }
    public bool BeganOnInterface { get; private set; }
    public bool OnWindow => Canvas.Of(touch.Target) is { IsWindow: true };
    public bool BeganOnWindow { get; private set; }
    /// <summary>True when it is no longer needed.</summary>
    public bool Ended { get; private set; }

    public void Follow(Finger now)
    {
        var first = now.Phase == FingerPhase.Began;
        Look(now.Position, first ? now.Position : touch.Began, first);
        if (first)
        {
            (BeganOnInterface, BeganOnWindow) = (OnInterface, OnWindow);
            dragging = false;
            (pressed, clicked, dragged) = (Hearer<IPress>(touch.Target), Hearer<IClick>(touch.Target), Hearer<IDrag>(touch.Target));
            Tell<IPress>(pressed, static (p, t) => p.OnPress(t));
            return;
        }
        if (!dragging && dragged.Alive() is not null && (now.Position - touch.Began).Flat().Length() >= Slack) BeginDrag();
        if (dragging) Tell<IDrag>(dragged, static (d, t) => d.OnDragMove(t));
        if (!now.Down) Lift(now.Phase == FingerPhase.Canceled);
    }

    /// <summary>The mouse moves without a pressed button.</summary>
    public void Hover(Vector3 place) => Look(place, place, false);

    void Look(Vector3 place, Vector3 began, bool first)
    {
        var target = Pointers.At(place, dragging ? dragged : null, out var onInterface);
        OnInterface = onInterface;
        Ended = false;
        touch = new(finger, place, first ? default : place - touch.Position, began, target);
        (over, before) = (before, over);
        over.Clear();
        for (var up = target; up is not null; up = up.Parent) if (Hears<IHover>(up)) over.Add(up);
        foreach (var thing in before) if (!over.Contains(thing)) Tell<IHover>(thing, static (h, t) => h.OnHover(t, false));
        // A listener may switch something off, which removes it from this list.
        for (var i = over.Count - 1; i >= 0; i--)
            if (i < over.Count && !before.Contains(over[i])) Tell<IHover>(over[i], static (h, t) => h.OnHover(t, true));
        if (finger == 0 && Hands.Wheel != default) Tell<IWheel>(Hearer<IWheel>(target), static (w, t) => w.OnWheel(t, Hands.Wheel));
    }

    /// <summary>Small fingers slip. So when there is something that the finger could tap, a list takes it over only when it clearly pulls.</summary>
    float Slack => clicked.Alive() is null || ReferenceEquals(clicked, dragged) ? DragsFrom : Tremble;

    void BeginDrag()
    {
        // When a list is pulled by a button, the button is released.
        if (!ReferenceEquals(pressed, dragged)) EndPress();
        if (!ReferenceEquals(clicked, dragged)) clicked = null;
        dragging = true;
        Tell<IDrag>(dragged, static (d, t) => d.OnDragStart(t));
    }

    void Lift(bool canceled)
    {
        EndPress();
        var meant = (touch.Position - touch.Began).Flat().Length() < Tremble || !dragging && ReferenceEquals(Hearer<IClick>(touch.Target), clicked);
        if (meant && !canceled) Tell<IClick>(clicked, static (c, t) => c.OnClicked(t));
        if (dragging && !canceled && dragged.Alive() is not null)
        {
            dropped = dragged!;
            Tell<IDropTarget>(Hearer<IDropTarget>(touch.Target), static (d, t) => d.OnDropped(t, dropped!));
            dropped = null;
        }
        EndDrag();
        clicked = null;
        if (finger == 0 && Hands.Hovers) return;
        Ended = true;
        while (over.Count > 0)
        {
            var thing = over[0];
            over.RemoveAt(0);
            Tell<IHover>(thing, static (h, t) => h.OnHover(t, false));
        }
    }

    static SceneObject? dropped;

    void EndPress()
    {
        var pressed = this.pressed;
        this.pressed = null;
        Tell<IPress>(pressed, static (p, t) => p.OnRelease(t));
    }

    void EndDrag()
    {
        var (dragged, dragging) = (this.dragged, this.dragging);
        (this.dragged, this.dragging) = (null, false);
        if (dragging) Tell<IDrag>(dragged, static (d, t) => d.OnDragEnd(t));
    }

    public void LetGo(Component part)
    {
        var thing = part.Object;
        if (part is IPress && ReferenceEquals(thing, pressed)) EndPress();
        if (part is IClick && ReferenceEquals(thing, clicked)) clicked = null;
        if (part is IDrag && ReferenceEquals(thing, dragged)) EndDrag();
        if (part is IHover && over.Remove(thing)) Tell<IHover>(thing, static (h, t) => h.OnHover(t, false));
    }

    static bool Hears<T>(SceneObject thing)
    {
        foreach (var part in thing.Parts) if (part is T && part.On && !part.Gone) return true;
        return false;
    }

    /// <summary>The nearest object that listens to this kind of touch, this one or one above it.</summary>
    public static SceneObject? Hearer<T>(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent) if (Hears<T>(thing)) return thing;
        return null;
    }

    void Tell<T>(SceneObject? thing, Action<T, Touch> call) where T : class
    {
        if (thing is null) return;
        for (var i = 0; i < thing.Parts.Count; i++)
        {
            if (thing.Parts[i] is not T hearer || thing.Parts[i] is not { On: true, Gone: false } part) continue;
            var before = Calls.Owner;
            Calls.Owner = part;
            try { call(hearer, touch); }
            catch (Exception e) { Calls.Failed(part, e); }
            finally { Calls.Owner = before; }
        }
    }
}
