namespace Engine.Motions;

/// <summary>
/// Short shakes that are added to an object's own place, turn and scale and end exactly there. However fast a child taps, and whatever else moves
/// the object at the same time, it never stays crooked.
/// </summary>
public static partial class Motion
{
    const float Swings = 3.5f, Shakes = 9;

    static readonly MotionKind
        PunchPlace = Jolting((j, by) => j.Shift = by, Swing),
        PunchScale = Jolting((j, by) => j.Stretch = Vector3.One + by, Swing),
        PunchAngle = Jolting((j, by) => j.Angles = by, Swing),
        ShakePlace = Jolting((j, by) => j.Shift = by, Tremble),
        ShakeAngle = Jolting((j, by) => j.Angles = by, Tremble);

    /// <summary>Reacts to a touch like a spring: the object grows by this share of its size, swings, and is as before.</summary>
    public static Tween Punch(this SceneObject o, Vector3 scale, float seconds = 1) => Jolted(o, scale, seconds, PunchScale);
    public static Tween Punch(this SceneObject o, float scale = 0.2f, float seconds = 1) => o.Punch(new Vector3(scale), seconds);
    public static Tween PunchMove(this SceneObject o, Vector3 by, float seconds = 1) => Jolted(o, by, seconds, PunchPlace);
    public static Tween PunchTurn(this SceneObject o, Vector3 angles, float seconds = 1) => Jolted(o, angles, seconds, PunchAngle);

    /// <summary>Shakes it by this much along each axis, less and less.</summary>
    public static Tween Shake(this SceneObject o, Vector3 by, float seconds = 0.5f) => Jolted(o, by, seconds, ShakePlace);
    public static Tween ShakeTurn(this SceneObject o, Vector3 angles, float seconds = 0.5f) => Jolted(o, angles, seconds, ShakeAngle);

    static Tween Jolted(SceneObject o, Vector3 by, float seconds, MotionKind kind) => new Tween(o, seconds, kind) { To = new(by, 0) }.Ease(Ease.Linear);

    static MotionKind Jolting(Action<Jolt, Vector3> set, Func<Vector3, float, Vector3> wave) => new(
        t => t.Tool = new Jolt(),
        (t, share) =>
        {
            var jolt = (Jolt)t.Tool!;
            set(jolt, wave(t.To.AsVector3(), share));
            jolt.Show(t.Target);
        },
        t => ((Jolt)t.Tool!).Leave());

    static Vector3 Swing(Vector3 by, float share) => by * (MathF.Pow(2, -8 * share) * MathF.Sin(share * MathF.Tau * Swings) * 1.2f * (1 - share));

    static Vector3 Tremble(Vector3 by, float share)
    {
        var angle = share * MathF.Tau * Shakes;
        return by * new Vector3(MathF.Sin(angle), MathF.Sin(angle * 1.3f + 1), MathF.Sin(angle * 0.8f + 2)) * (1 - share);
    }
}
