namespace Places.Television;

/// <summary>The living room's television. For an evening outdoors it has come out on its own four feet.</summary>
public sealed class WalkingSet : Component
{
    /// <summary>The size of its picture, in metres, and how high above the ground its middle is.</summary>
    public static readonly Vector2 Glass = new(1.6f, 0.9f);
    public const float GlassHeight = 0.8f;

    const float Rim = 0.085f, Front = -0.17f;

    /// <summary>Steps in a second, and how far a leg swings, in degrees.</summary>
    const float Pace = 4.2f, Swing = 32;

    SceneObject[] legs = [];
    SceneObject body = null!;
    Vector3 home, before;
    float stride, effort, lean;

    /// <summary>Where it goes when nobody wants it.</summary>
    public Vector3 Away { get; set; } = new(-6, 0, 3.5f);

    /// <summary>In the middle of the glass, so far before the case as the film's picture.</summary>
    public SceneObject Screen { get; private set; } = null!;

    /// <param name="lean">How far it leans back to face the child, in degrees.</param>
    public static WalkingSet Put(SceneObject set, float lean)
    {
        var legs = new SceneObject[4];
        foreach (var i in Enumerable.Range(0, 4))
        {
            var leg = legs[i] = new SceneObject("Leg", set) { LocalPosition = new((i % 2 * 2 - 1) * 0.62f, 0.3f, (i / 2 * 2 - 1) * 0.1f) };
            leg.Show("Shin", Forms.Cylinder(0.05f, 0.22f, 0.02f, 16), new(0, -0.12f, 0), "#B97C48", ink: 3);
            leg.Show("Shoe", Forms.Ball(0.1f, 20), new(0, -0.24f, -0.04f), "#4FA8DE", ink: 3).LocalScale = new(1, 0.62f, 1.35f);
        }
        var body = new SceneObject("Body", set) { LocalAngles = new(lean, 0, 0) };
        var middle = new Vector3(0.06f, GlassHeight, 0);
        body.Show("Case", Forms.Box(new(Glass.X + 0.42f, Glass.Y + 0.2f, 0.3f), 0.13f), middle, "#F2A65A");
        body.Show("Dark", Forms.Box(new(Glass.X, Glass.Y, 0.04f), 0.01f), new(0, GlassHeight, Front + 0.015f), "#2B2450", ink: 0);
        var (x, y) = (Glass.X / 2, Glass.Y / 2);
        var frame = Forms.Rounded([new(-x, -y), new(x, -y), new(x, y), new(-x, y)], 0.1f, 6).Select(p => new Vector3(p.X, p.Y, 0)).ToList();
        body.Show("Rim", Forms.Tube([.. frame, frame[0], frame[1]], static _ => Rim / 2, 12), new(0, GlassHeight, Front - 0.005f), "#FFE3B0", ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Feeler", Forms.Tube([new(0, 0, 0), new(side * 0.12f, 0.1f, 0), new(side * 0.2f, 0.24f, 0)], static _ => 0.014f, 8), new(side * 0.05f, GlassHeight + 0.54f, 0), "#8A6A5B", ink: 2);
            body.Show("Bulb", Forms.Ball(0.04f, 16), new(side * 0.25f, GlassHeight + 0.79f, 0), "#FFD95E", ink: 2, glow: 0.5f);
        }
        foreach (var (up, color) in new[] { (0.3f, "#F2604E"), (0.1f, "#7BD089") }) body.Show("Button", Forms.Ball(0.05f, 16), new(x + 0.14f, GlassHeight + up, Front + 0.02f), color, ink: 3);
        for (var i = 0; i < 4; i++) body.Show("Slit", Forms.Box(new(0.11f, 0.018f, 0.02f), 0.008f), new(x + 0.14f, GlassHeight - 0.12f - i * 0.06f, Front + 0.02f), "#B5742F", ink: 0);
        set.Add<Shadow>(s => s.Size = new(2.2f, 0.7f));
        return set.Add<WalkingSet>(s => (s.legs, s.body, s.lean, s.Screen) = (legs, body, lean, new SceneObject("Screen", body) { LocalPosition = new(0, GlassHeight, Front - 0.012f) }));
    }

    public override void OnStart() => home = before = Object.Position;

    /// <summary>Comes running.</summary>
    public void Come() => Go(home, Furniture.Walk - 0.4f, Ease.SineOut);

    /// <summary>Toddles off in a huff.</summary>
    public void Leave() => Go(Away, 2.4f, Ease.SineIn);

    void Go(Vector3 goal, float seconds, Ease ease)
    {
        Object.StopMotion();
        Object.MoveTo(goal, seconds).Ease(ease);
    }

    /// <summary>It steps as fast as it moves, and rocks from side to side.</summary>
    public override void OnLateFrame()
    {
        var speed = Vector3.Distance(Object.Position, before) / MathF.Max(Clock.Delta, 1e-4f);
        before = Object.Position;
        effort = Calc.Lerp(effort, Calc.Clamp01(speed / 1.5f), MathF.Min(1, Clock.Delta * 10));
        stride += Clock.Delta * Pace * MathF.Tau * MathF.Max(0.4f, effort);
        for (var i = 0; i < 4; i++) legs[i].LocalAngles = new(0, 0, MathF.Sin(stride + (i is 0 or 3 ? 0 : MathF.PI)) * Swing * effort);
        body.LocalAngles = new(lean, 0, MathF.Sin(stride) * 4 * effort);
        body.LocalPosition = new(0, MathF.Abs(MathF.Cos(stride)) * 0.05f * effort, 0);
    }
}
