namespace Game.Sets;

/// <summary>Flutters around over the heads of friends, and away from a finger.</summary>
sealed class Butterfly : Component, IPress
{
    // Two round halves that meet at the shoulder, the upper one larger.
    static readonly Mesh WingMesh = Forms.Extruded([.. Enumerable.Range(0, 40).Select(i => (i * 6.2f - 121) * Calc.ToRadians).Select(a =>
        new Vector2(MathF.Cos(a), MathF.Sin(a)) * MathF.Max(0.15f * MathF.Cos(a - 0.65f), 0.11f * MathF.Cos(a + 0.6f)))], 0.008f, 0.003f);
    static readonly string[] Colors = ["#FF8FB8", "#FFD23F", "#7CC8FF"];

    SceneObject left = null!, right = null!;
    Vector3 speed;
    float beat;

    public int Number { get; set; }
    /// <summary>It comes and sits down there.</summary>
    public SceneObject? Seat { get; set; }

    public override void OnWake()
    {
        var wing = new Material { Color = Color.Of(Colors[Number % 3]), Ink = 4, Glow = 0.2f, TwoSided = true };
        new SceneObject("Body", Object) { LocalPosition = new(0, 0, -0.02f) }.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Capsule(0.02f, 0.15f, 10), new() { Color = Color.Of("#6B4A8C"), Ink = 4 }));
        (left, right) = (new("Wing", Object), new("Wing", Object));
        left.Add<Model>(m => (m.Mesh, m.Material) = (WingMesh, wing));
        right.Add<Model>(m => (m.Mesh, m.Material) = (WingMesh, wing));
        Object.Position = Goal(0);
        Object.LocalScale = new(1.15f);
        Object.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.14f, true));
    }

    public void OnPress(Touch touch)
    {
        speed += new Vector3(World.Looks.Of([-3f, 3f]), 2, 0);
        Object.PlayOnce(Sounds.Sparkle, 0.4f);
    }

    public void OnRelease(Touch touch) { }

    /// <summary>The place where it wants to be; its path never quite repeats.</summary>
    Vector3 Goal(double time)
    {
        var t = (float)(time % 10000) * 0.32f + Number * 40;
        return new(MathF.Sin(t * 0.9f) * 2.3f + MathF.Sin(t * 2.1f) * 0.5f, 1.55f + MathF.Sin(t * 1.7f) * 0.3f, -0.9f + MathF.Cos(t * 0.7f) * 0.5f);
    }

    public override void OnFrame()
    {
        var delta = Clock.Delta;
        var way = (Seat.Alive()?.Position ?? Goal(Clock.Now)) - Object.Position;
        speed += (way * 5 - speed * 3) * delta;
        // Each beat of the wings lifts it a little.
        beat += delta * (11 + speed.Length() * 4);
        Object.Position += (speed + new Vector3(0, MathF.Cos(beat) * 0.25f, 0)) * delta;
        Object.Angles = new(-18, Math.Clamp(speed.X * 25, -40, 40), -speed.X * 16);
        var flap = 12 + 58 * (0.5f + 0.5f * MathF.Sin(beat));
        right.LocalAngles = new(0, flap, 12);
        left.LocalAngles = new(0, 180 - flap, -12);
    }
}
