namespace Engine.Interface;

/// <summary>Follows one finger, or the mouse, and remembers what it has pressed, dragged or hovered over.</summary>
sealed class FingerPath(int finger)
{
    const float DragsFrom = 10;
    /// <summary>When a finger is lifted this near to where it touched, it was a tap, even if it trembled or the thing moved under it.</summary>
    const float Tremble = 30;

    List<SceneObject> _over = [], _before = [];
    SceneObject? _pressed, _clicked, _dragged;
    bool _dragging;
    Touch _touch;

    public int Finger => finger;
    public bool OnInterface { get; private set; }
    public bool BeganOnInterface { get; private set; }
    /// <summary>True when it is no longer needed.</summary>
    public bool Ended { get; private set; }

    public void Follow(Finger now)
    {
        var first = now.Phase == FingerPhase.Began;
        Look(now.Position, first ? now.Position : _touch.Began, first);
        if (first)
        {
            BeganOnInterface = OnInterface;
            _dragging = false;
            (_pressed, _clicked, _dragged) = (Hearer<IPress>(_touch.Target), Hearer<IClick>(_touch.Target), Hearer<IDrag>(_touch.Target));
            Tell<IPress>(_pressed, static (p, t) => p.OnPress(t));
            return;
        }
        if (!_dragging && _dragged.Alive() is not null && (now.Position - _touch.Began).Flat().Length() >= Slack) BeginDrag();
        if (_dragging) Tell<IDrag>(_dragged, static (d, t) => d.OnDragMove(t));
        if (!now.Down) Lift(now.Phase == FingerPhase.Canceled);
    }

    /// <summary>The mouse moves without a pressed button.</summary>
    public void Hover(Vector3 place) => Look(place, place, false);

    void Look(Vector3 place, Vector3 began, bool first)
    {
        var target = Pointers.At(place, _dragging ? _dragged : null, out var onInterface);
        OnInterface = onInterface;
        Ended = false;
        _touch = new(finger, place, first ? default : place - _touch.Position, began, target);
        (_over, _before) = (_before, _over);
        _over.Clear();
        for (var up = target; up is not null; up = up.Parent) if (Hears<IHover>(up)) _over.Add(up);
        foreach (var thing in _before) if (!_over.Contains(thing)) Tell<IHover>(thing, static (h, t) => h.OnHover(t, false));
        // A listener may switch something off, which removes it from this list.
        for (var i = _over.Count - 1; i >= 0; i--)
            if (i < _over.Count && !_before.Contains(_over[i])) Tell<IHover>(_over[i], static (h, t) => h.OnHover(t, true));
        if (finger == 0 && Hands.Wheel != default) Tell<IWheel>(Hearer<IWheel>(target), static (w, t) => w.OnWheel(t, Hands.Wheel));
    }

    /// <summary>Small fingers slip. So when there is something that the finger could tap, a list takes it over only when it clearly pulls.</summary>
    float Slack => _clicked.Alive() is null || ReferenceEquals(_clicked, _dragged) ? DragsFrom : Tremble;

    void BeginDrag()
    {
        // When a list is pulled by a button, the button is released.
        if (!ReferenceEquals(_pressed, _dragged)) EndPress();
        if (!ReferenceEquals(_clicked, _dragged)) _clicked = null;
        _dragging = true;
        Tell<IDrag>(_dragged, static (d, t) => d.OnDragStart(t));
    }

    void Lift(bool canceled)
    {
        EndPress();
        var meant = (_touch.Position - _touch.Began).Flat().Length() < Tremble || !_dragging && ReferenceEquals(Hearer<IClick>(_touch.Target), _clicked);
        if (meant && !canceled) Tell<IClick>(_clicked, static (c, t) => c.OnClicked(t));
        if (_dragging && !canceled && _dragged.Alive() is not null)
        {
            _dropped = _dragged!;
            Tell<IDropTarget>(Hearer<IDropTarget>(_touch.Target), static (d, t) => d.OnDropped(t, _dropped!));
            _dropped = null;
        }
        EndDrag();
        _clicked = null;
        if (finger == 0 && Hands.Hovers) return;
        Ended = true;
        while (_over.Count > 0)
        {
            var thing = _over[0];
            _over.RemoveAt(0);
            Tell<IHover>(thing, static (h, t) => h.OnHover(t, false));
        }
    }

    static SceneObject? _dropped;

    void EndPress()
    {
        var pressed = _pressed;
        _pressed = null;
        Tell<IPress>(pressed, static (p, t) => p.OnRelease(t));
    }

    void EndDrag()
    {
        var (dragged, dragging) = (_dragged, _dragging);
        (_dragged, _dragging) = (null, false);
        if (dragging) Tell<IDrag>(dragged, static (d, t) => d.OnDragEnd(t));
    }

    public void LetGo(Component part)
    {
        var thing = part.Object;
        if (part is IPress && ReferenceEquals(thing, _pressed)) EndPress();
        if (part is IClick && ReferenceEquals(thing, _clicked)) _clicked = null;
        if (part is IDrag && ReferenceEquals(thing, _dragged)) EndDrag();
        if (part is IHover && _over.Remove(thing)) Tell<IHover>(thing, static (h, t) => h.OnHover(t, false));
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
            try { call(hearer, _touch); }
            catch (Exception e) { Calls.Failed(part, e); }
            finally { Calls.Owner = before; }
        }
    }
}
