/*
 * Builds the ball that the child shoots, and lends its look to balls that only lie in the grass.
 * Instance wires one object whose parts TargetGameBall drives: hook, dotted line, touch area, body
 * and spring. Show hangs just the striped mesh under a given object. Meshes and materials are
 * static and shared, so a change to one shows on every object that uses it.
 */
namespace Places.Games.Puzzles.TargetGame;

/// <summary>The striped ball, as big as Red.</summary>
static class FairBall
{
    /// <summary>
    /// The angle about the x axis times 3/π runs from -3 to 3; floor and mod make six stripes of
    /// it, 0 to 5, each 60 degrees wide. Odd ones are cream, and 0, 2 and 4 get the three bright
    /// colours. An angle of -1.5 gives -1.43, floor -2, stripe 4: blue.
    /// </summary>
    static readonly Surface Stripes = new("fairball", """
        void paint(inout Paint p)
        {
            vec3 n = normalize(atLocal);
            float stripe = mod(floor(atan(n.z, n.y) * 0.95493), 6.0);
            vec3 cream = vec3(1.0, 0.95, 0.84);
            vec3 bright = stripe < 1.0 ? vec3(1.0, 0.34, 0.42) : stripe < 3.0 ? vec3(1.0, 0.72, 0.2) : vec3(0.2, 0.72, 0.86);
            p.colour.rgb = mod(stripe, 2.0) < 1.0 ? bright : cream;
            p.colour.rgb = mix(p.colour.rgb, vec3(1.0, 0.84, 0.36), smoothstep(0.93, 0.95, abs(n.x)));
        }
        """);

    static readonly Material Skin = new(Stripes) { Name = "Fair ball", Gloss = 0.7f, Rim = 0.6f, Ink = 5, Glow = 0.12f };
    static readonly Lazy<Mesh> Form = new(static () => Forms.Ball(BallLook.Radius, 40)), DotForm = new(static () => Forms.Ball(0.03f, 12));
    static readonly Material Pale = new() { Name = "Dot", Color = Color.Of("#FFF6E0"), Ink = 2, Glow = 0.7f }, Bright = new() { Name = "Bright dot", Color = Color.Of("#FF5E7E"), Ink = 2, Glow = 1 };

    /// <summary>The height of the ground for the small core of the flying ball, whose skin then just touches the grass.</summary>
    public const float RestsAt = BallLook.Radius * BallLook.FarAway - 0.1f;

    public static readonly Template Instance = new("Ball", static () =>
    {
        var ball = new SceneObject("Ball") { Active = false };
        var hook = new SceneObject("Hook", ball);
        var line = new SceneObject("Indicator", ball) { LocalPosition = new(0, 0, -0.7f), LocalScale = new(2.4f) };
        var dot = new SceneObject("Dot", line) { Active = false };
        dot.Add<Model>(m => (m.Mesh, m.Material) = (DotForm.Value, Pale));
        var indicator = line.Add<TargetGameStrikeIndicator>(i => (i.ElementInstance, i.unselectedMaterial, i.selectedMaterial) = (dot, Pale, Bright));
        new SceneObject("Touch", ball).Add<BallShape>(b => (b.Radius, b.Trigger) = (0.75f, true)).Object.Add<InteractableObject>();

        // This radius holds only until TargetGameBall.OnStart sets 0.5 for the ball at rest;
        // Strike then shrinks it to 0.1.
        var shape = ball.Add<FlatBall>(b => (b.Radius, b.Bounce) = (BallLook.Radius, 0.5f));
        // Kinematic until Strike makes it dynamic and pushes it.
        ball.Add<FlatBody>(b => (b.Kind, b.Mass, b.SpinDrag) = (BodyKind.Kinematic, 0.8f, 7));
        ball.Add<FlatSpring>(s => s.Enabled = false);
        ball.Add<Speaker>();
        ball.Add<Shadow>(s => s.Size = new(0.5f, 0.3f));
        ball.Add<TargetGameBall>(b => (b.Hook, b.indicator, b.col) = (hook, indicator, shape));
        ball.Add<BallLook>();
        return ball;
    });

    public static void Show(SceneObject under, Vector3 angles) => new SceneObject("Rubber", under) { LocalAngles = angles }.Add<Model>(m => (m.Mesh, m.Material) = (Form.Value, Skin));
}
