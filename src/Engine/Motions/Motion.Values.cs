namespace Engine.Motions;

/// <summary>Motions of colours, and of any value that a callback applies.</summary>
public static partial class Motion
{
    static readonly MotionKind
        Number = new(_ => { }, (t, share) => ((Action<float>)t.Tool!)(t.At(share).X)),
        Point = new(_ => { }, (t, share) => ((Action<Vector3>)t.Tool!)(t.At(share).AsVector3())),
        Shade = new(_ => { }, (t, share) => ((Action<Color>)t.Tool!)(AsColor(t.At(share)))),
        Tint = Tinting(o => o.Get<ITinted>()),
        // When there is a group, everything below it fades too.
        Cover = Tinting(o => o.Get<Group>() ?? o.Get<ITinted>()),
        Anchored = new(
            t => t.From = new(((Box)t.Tool!).Anchored, 0, 0),
            (t, share) => { if (t.Tool.Alive() is Box box) box.Anchored = t.At(share).AsVector3().Flat(); });

    /// <summary>Calls back with the value in each frame, first with <paramref name="from"/> and at the end with exactly <paramref name="to"/>.</summary>
    public static Tween Value(this SceneObject o, float from, float to, float seconds, Action<float> each) =>
        new(o, seconds, Number) { From = new(from, 0, 0, 0), To = new(to, 0, 0, 0), Tool = each };
    public static Tween Value(this SceneObject o, Vector3 from, Vector3 to, float seconds, Action<Vector3> each) =>
        new(o, seconds, Point) { From = new(from, 0), To = new(to, 0), Tool = each };
    public static Tween Value(this SceneObject o, Color from, Color to, float seconds, Action<Color> each) =>
        new(o, seconds, Shade) { From = from.Vector, To = to.Vector, Tool = each };

    /// <summary>Changes the tint of what the object itself shows; its children keep theirs.</summary>
    public static Tween TintTo(this SceneObject o, Color to, float seconds = 1) => new(o, seconds, Tint) { To = to.Vector };

    /// <summary>Changes only the alpha of the tint: 0 is invisible. With a <see cref="Group"/> everything below fades too.</summary>
    public static Tween FadeTo(this SceneObject o, float alpha, float seconds = 1) => new(o, seconds, Cover) { To = new(Keep, Keep, Keep, alpha) };

    /// <summary>Moves the box to another distance from its anchor on the parent.</summary>
    public static Tween SlideTo(this Box box, Vector2 anchored, float seconds = 1) => new(box.Object, seconds, Anchored) { To = new(anchored, 0, 0), Tool = box };

    static MotionKind Tinting(Func<SceneObject, ITinted?> find) => new(
        t => { t.Tool = find(t.Target); if (t.Tool is ITinted part) t.From = part.Tint.Vector; },
        (t, share) => { if (t.Tool.Alive() is ITinted part) part.Tint = AsColor(t.At(share, part.Tint.Vector)); });

    static Color AsColor(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
}
