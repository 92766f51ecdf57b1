namespace Engine.Interface;

/// <summary>
/// Shows a part of something bigger. Fingers pull it, it keeps moving for a moment, and its ends are soft. What it shows lies below <see cref="Content"/>,
/// a box inside this one. Put a <see cref="Crop"/> on the view's own object to cut off what is outside, and an <see cref="Image"/> that takes touches.
/// </summary>
public sealed class ScrollView : Component, IDrag, IPress, IWheel
{
    const float Friction = 2.2f, Return = 0.09f, Notch = 120;

    Vector2 speed, told, from;
    Vector2? goal;
    float length, spent;
    Ease ease;
    int fingers;
    int? leader;

    public Box? Content { get; set; }
    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; }

    /// <summary>When this is off, it doesn't scroll, but buttons on it still work.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>How far it is scrolled, 0 to 1, from the left and from the top. 0 when there is nothing to scroll.</summary>
    [NotCloned]
    public Vector2 Scrolled
    {
        get
        {
            var (room, at) = (Room, Offset);
            return new(room.X > 0 ? Calc.Clamp01(at.X / room.X) : 0, room.Y > 0 ? Calc.Clamp01(at.Y / room.Y) : 0);
        }
        set
        {
            Stop();
            Offset = Vector2.Clamp(value, Vector2.Zero, Vector2.One) * Room;
            Tell();
        }
    }

    /// <summary>Raised with <see cref="Scrolled"/> whenever that has changed.</summary>
    public Signal<Vector2> Changed { get; set; } = new();

    public bool Moving => fingers > 0 || goal is not null || speed != default;

    Box View => (Box)Object.Placer!;

    /// <summary>How much bigger the content is than the visible part.</summary>
    internal Vector2 Room
    {
        get
        {
            if (Content is null) return default;
            var more = Vector2.Max(Vector2.Zero, Content.Size * Content.Object.LocalScale.Flat() - View.Size);
            return new(Horizontal ? more.X : 0, Vertical ? more.Y : 0);
        }
    }

    /// <summary>How far the content's upper left corner is from the view's. An axis that doesn't scroll isn't changed.</summary>
    internal Vector2 Offset
    {
        get
        {
            if (Content is not { } content) return default;
            var (view, area, place) = (View.Area, content.Area, content.Object.LocalPosition);
            var scale = content.Object.LocalScale;
            return new(Horizontal ? view.X - (place.X + area.X * scale.X) : 0, Vertical ? place.Y + area.Top * scale.Y - view.Top : 0);
        }
        set
        {
            if (Content is not { } content) return;
            var way = value - Offset;
            content.Anchored += new Vector2(Horizontal ? -way.X : 0, Vertical ? way.Y : 0);
        }
    }

    internal void GlideToOffset(Vector2 offset, float seconds, Ease ease)
    {
        Stop();
        if (seconds > 0)
        {
            from = Offset;
            goal = offset;
            length = seconds;
            spent = 0;
            this.ease = ease;
        }
        else { Offset = offset; Tell(); }
    }

    public void Stop() => (speed, goal) = (default, null);

    internal override void Join()
    {
        if (Object.Placer is not Box) Object.Add<Box>();
    }

    internal override void Detach() => (fingers, leader) = (0, null);

    void IPress.OnPress(Touch touch) { fingers++; Stop(); }
    void IPress.OnRelease(Touch touch) => fingers = Math.Max(0, fingers - 1);

    void IDrag.OnDragStart(Touch touch) { leader ??= touch.Finger; Stop(); }

    void IDrag.OnDragMove(Touch touch)
    {
        if (!Usable || leader != touch.Finger || View.FromScreen(touch.Position) is not { } now || View.FromScreen(touch.Position - touch.Delta) is not { } before) return;
        var way = new Vector2(Horizontal ? before.X - now.X : 0, Vertical ? now.Y - before.Y : 0);
        var outside = Beyond(Offset);
        // Beyond its end it follows the finger less and less, like a rubber band.
        if (outside.X * way.X > 0) way.X *= MathF.Max(0.1f, 1 - MathF.Abs(outside.X) / View.Width * 2.5f) * 0.5f;
        if (outside.Y * way.Y > 0) way.Y *= MathF.Max(0.1f, 1 - MathF.Abs(outside.Y) / View.Height * 2.5f) * 0.5f;
        Offset += way;
        speed = Vector2.Lerp(speed, way / MathF.Max(Clock.RealDelta, 1e-4f), 0.35f);
        Tell();
    }

    void IDrag.OnDragEnd(Touch touch) { if (leader == touch.Finger) leader = null; }

    void IWheel.OnWheel(Touch touch, Vector2 turned)
    {
        if (!Usable) return;
        var way = new Vector2(turned.X, -turned.Y) * Notch;
        if (!Vertical) way = new(way.X + way.Y, 0);
        GlideToOffset(Vector2.Clamp((goal ?? Offset) + way, Vector2.Zero, Room), 0.2f, Ease.CubicOut);
    }

    Vector2 Beyond(Vector2 at) => at - Vector2.Clamp(at, Vector2.Zero, Room);

    public override void OnFrame()
    {
        if (leader is not null || Content is null) return;
        var at = Offset;
        var time = Clock.RealDelta;
        if (this.goal is { } goal)
        {
            spent += time;
            Offset = from + (goal - from) * ease.At(spent / length);
            if (spent >= length) Stop();
        }
        else
        {
            var outside = Beyond(at);
            if (speed == default && outside == default) return;
            speed *= MathF.Exp(-Friction * time);
            if (outside.X != 0) Pull(ref speed.X, outside.X, time);
            if (outside.Y != 0) Pull(ref speed.Y, outside.Y, time);
            var next = at + speed * time;
            // On the way back it stops as soon as it has reached the end.
            if (outside.X * Beyond(next).X <= 0 && outside.X != 0) (next.X, speed.X) = (at.X - outside.X, 0);
            if (outside.Y * Beyond(next).Y <= 0 && outside.Y != 0) (next.Y, speed.Y) = (at.Y - outside.Y, 0);
            Offset = next;
            if (speed.Length() < 5 && Beyond(next).Length() < 0.5f) { Offset = next - Beyond(next); speed = default; }
        }
        Tell();
    }

    static void Pull(ref float speed, float outside, float time)
    {
        // A spring that doesn't swing.
        const float stiff = 1 / Return;
        speed += (-outside * stiff * stiff - 2 * stiff * speed) * time;
    }

    void Tell()
    {
        var now = Scrolled;
        if (now == told) return;
        told = now;
        Changed.Send(now);
    }
}
