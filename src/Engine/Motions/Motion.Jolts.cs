namespace Engine.Motions;

enum RestPart { Place, Scale, Turn }

/// <summary>
/// Jolts: they swing about the place of rest and end exactly there. However fast a child taps, and whatever else moves the object meanwhile,
/// it never stays crooked.
/// </summary>
public static partial class Motion
{
    const float Swings = 3.5f, Shakes = 9;

    static readonly MotionKind
        PunchPlace = Jolt(RestPart.Place, Swing), PunchScale = Jolt(RestPart.Scale, Swing), PunchAngle = Jolt(RestPart.Turn, Swing),
        ShakePlace = Jolt(RestPart.Place, Tremble), ShakeAngle = Jolt(RestPart.Turn, Tremble);

    /// <summary>A springy answer to a touch: grows by this much, swings and is as before.</summary>
    public static Tween Punch(this SceneObject o, Vector3 scale, float seconds = 1) => New(o, scale, seconds, PunchScale);
    public static Tween Punch(this SceneObject o, float scale = 0.2f, float seconds = 1) => o.Punch(new Vector3(scale), seconds);
    public static Tween PunchMove(this SceneObject o, Vector3 by, float seconds = 1) => New(o, by, seconds, PunchPlace);
    public static Tween PunchTurn(this SceneObject o, Vector3 angles, float seconds = 1) => New(o, angles, seconds, PunchAngle);

    /// <summary>Trembles by this much along each axis, less and less.</summary>
    public static Tween Shake(this SceneObject o, Vector3 by, float seconds = 0.5f) => New(o, by, seconds, ShakePlace);
    public static Tween ShakeTurn(this SceneObject o, Vector3 angles, float seconds = 0.5f) => New(o, angles, seconds, ShakeAngle);

    static Tween New(SceneObject o, Vector3 by, float seconds, MotionKind kind) => new Tween(o, seconds, kind) { To = new(by, 0) }.Ease(Ease.Linear);

    static MotionKind Jolt(RestPart part, Func<Vector3, float, Vector3> wave) => new(
        t => t.Tool = Tweens.RestOf(t.Target, part) ?? new Rest(t.Target, part),
        (t, share) =>
        {
            var offset = share is <= 0 or >= 1 ? Vector3.Zero : wave(t.To.AsVector3(), share);
            ((Rest)t.Tool!).Move(t.From.AsVector3(), offset);
            t.From = new(offset, 0);
        });

    static Vector3 Swing(Vector3 by, float share) => by * (MathF.Pow(2, -8 * share) * MathF.Sin(share * MathF.Tau * Swings) * 1.2f * (1 - share));

    static Vector3 Tremble(Vector3 by, float share)
    {
        var angle = share * MathF.Tau * Shakes;
        return by * new Vector3(MathF.Sin(angle), MathF.Sin(angle * 1.3f + 1), MathF.Sin(angle * 0.8f + 2)) * (1 - share);
    }
}

/// <summary>Where an object would be without its jolts. When somebody else has written the value, that is the new place of rest.</summary>
sealed class Rest(SceneObject target, RestPart part)
{
    Vector4 _rest, _written = new(float.NaN);
    Vector3 _offset;

    public RestPart Part { get; } = part;

    public void Move(Vector3 oldShare, Vector3 newShare)
    {
        var now = Read();
        if (!((now - _written).LengthSquared() <= 1e-8f * MathF.Max(1, now.LengthSquared()))) _rest = now;
        _offset += newShare - oldShare;
        if (_offset.LengthSquared() < 1e-10f) _offset = Vector3.Zero;
        Write();
        _written = Read();
    }

    Vector4 Read()
    {
        if (Part == RestPart.Turn) return new(target.LocalTurn.X, target.LocalTurn.Y, target.LocalTurn.Z, target.LocalTurn.W);
        return new(Part == RestPart.Place ? target.LocalPosition : target.LocalScale, 0);
    }

    void Write()
    {
        if (Part == RestPart.Place) target.LocalPosition = _rest.AsVector3() + _offset;
        else if (Part == RestPart.Scale) target.LocalScale = _rest.AsVector3() + _offset;
        else target.LocalTurn = new Quaternion(_rest.X, _rest.Y, _rest.Z, _rest.W) * Turns.Of(_offset);
    }
}
