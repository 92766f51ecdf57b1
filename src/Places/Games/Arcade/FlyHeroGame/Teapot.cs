using Game.Characters.Looks;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>
/// Vavo's teapot, with Zimble in it. Its steam drives it, so it flies with the handle ahead. The lid is his hat, and the saucer stays behind like the lowest part of a rocket until he lands.
/// </summary>
static class Teapot
{
    const string Green = "#4FC0A6", Light = "#FFD35E", Tea = "#B9693A";

    /// <summary>The end of the spout.</summary>
    public static readonly Vector3 Spout = new(0, 0.42f, -1.02f);

    static readonly Clip
        Simmers = new Clip("Simmers", 2, loop: true).Key(0, "Self x-2 up.02").Key(1, "Self x2 up-.02"),
        // As long as the countdown: it comes to the boil, jumps up with a jerk, and the saucer sails down like a leaf.
        TakesOff = new Clip("TakesOff", 3).Key(0, Pose.Rest).Key(0.5f, Pose.Rest)
            .Keys(0.6f, 0.09f, "Self z-1", "Self z1", "Self z-1.5", "Self z1.5 squash.02", "Self z-2 squash.03", "Self z2 squash.04", "Self z-2.5 squash.05").Key(1.3f, "Self squash.1")
            .Key(1.5f, "Self squash-.08 up.3, Saucer up-.3", Ease.QuadOut).Key(1.95f, "Self up.1, Saucer up-.75 right.4 z-20").Key(2.4f, "Saucer up-1.5 right-.35 z18")
            .Key(2.95f, "Saucer up-3.2 right.3 z-24", Ease.QuadIn).Event(2.95f, FlyHeroGameTransportController.HideParts),
        // The saucer has followed it, and slips under it.
        Lands = new Clip("Lands", 1.7f).Key(0, "Saucer ahead-4.4 up-.5 x-20").Key(0.2f, "Saucer ahead-4.4 up-.5 x-20").Event(0.2f, FlyHeroGameTransportController.ShowParts)
            .Key(1.2f, "Saucer ahead.15 up-.14 x5", Ease.QuadOut).Key(1.4f, "Self squash.06").Key(1.7f, Pose.Rest);

    static readonly AnimatorPlan Plan = new AnimatorPlan("Teapot").Numbers(FlyHeroGameTransportController.Speed).Flags("gameStarted")
        .State("Waits", Simmers).To("TakesOff", "gameStarted")
        .State("TakesOff", TakesOff).To("Fly")
        .State("Fly", new Blend(FlyHeroGameTransportController.Speed,
            (0, Simmers),
            (1, new Clip("Boils", 0.24f, loop: true).Key(0, "Self x9 z-1.5 squash.015").Key(0.12f, "Self x11 z1.5 squash-.015")))).To("Lands", "!gameStarted")
        .State("Lands", Lands).To("Waits");

    /// <summary>Vavo has made many lids, and no two are alike.</summary>
    static readonly List<Mesh> Knobs = [Forms.Ball(0.06f, 18), Forms.Cone(0.07f, 0.13f), Forms.Box(new(0.1f, 0.1f, 0.1f), 0.02f), Forms.Capsule(0.035f, 0.16f, 18)];

    public static ActiveObjectAnimationController Put(Scene scene, SceneObject rider)
    {
        var teapot = scene.Put("Teapot");
        (teapot.Position, teapot.Angles) = (new(0, 2.4f, 0), new(0, 118, 0));
        teapot.Add<Body>(b => (b.Kind, b.Gravity, b.Drag, b.LockedTurns) = (BodyKind.Kinematic, false, 0.9f, Axes.All));
        teapot.Add<BallShape>(b => (b.Radius, b.Pickable, b.Enabled) = (0.72f, false, false));

        var pot = new SceneObject("Pot", teapot);
        pot.Show("Belly", Forms.Ball(0.72f, 40), default, Green).LocalScale = new(1, 0.84f, 1);
        pot.Show("Foot", Forms.Cylinder(0.42f, 0.12f, 0.04f), new(0, -0.58f, 0), Light);
        var saucer = pot.Show("Saucer", Plate, new(0, -0.74f, 0), Green);
        saucer.Show("Edge", Ring(0.98f, 0.045f), new(0, 0.18f, 0), Light);
        pot.Show("Rim", Ring(0.47f, 0.06f), new(0, 0.47f, 0), Light);
        pot.Show("Tea", Forms.Cylinder(0.45f, 0.02f, 0.005f), new(0, 0.47f, 0), Tea, ink: 0);
        pot.Show("Spout", Forms.Tube(Bend(new(0, -0.24f, -0.52f), new(0, -0.2f, -1.02f), new(0, 0.2f, -0.78f), Spout), t => 0.19f - 0.1f * t, 20), default, Green);
        pot.Show("Lip", Forms.Ball(0.11f, 20), Spout, Light).LocalScale = new(1, 0.7f, 1);
        pot.Show("Handle", Forms.Tube(Bend(new(0, 0.34f, 0.5f), new(0, 0.66f, 1.3f), new(0, -0.3f, 1.36f), new(0, -0.34f, 0.5f)), _ => 0.075f, 18), default, Light);
        // Vavo has such plates on his back.
        for (var i = 0; i < 8; i++)
        {
            var angle = (i + 0.5f) / 8 * MathF.Tau;
            pot.Show("Dot", Forms.Ball(0.09f, 16), new(MathF.Sin(angle) * 0.7f, -0.02f, MathF.Cos(angle) * 0.7f), Light, ink: 2).LocalScale = new(1, 1, 1);
        }
        var animator = pot.Add<Animator>(a => a.Plan = Plan);
        pot.Add<FlyHeroGameTransportAnimatorListener>();

        // He sits in it up to his chest, and only the teapot bumps into things.
        rider.MoveUnder(pot, keepWorld: false);
        (rider.LocalPosition, rider.LocalAngles) = (new(0, 0.1f, 0), default);
        rider.Get<Body>()!.Enabled = rider.Get<CapsuleShape>()!.Enabled = false;
        rider.HideHat();
        var lid = new SceneObject("Lid", rider.Get<CharacterPivot>()!.Head) { LocalPosition = new(0, 0.27f, -0.02f), LocalAngles = new(-8, 0, 5) };
        lid.Show("Dome", Forms.Ball(0.2f, 28), default, Green, ink: 3).LocalScale = new(1, 0.42f, 1);
        lid.Show("Edge", Ring(0.19f, 0.025f), default, Light, ink: 3);
        lid.Show("Knob", Knobs[0], new(0, 0.125f, 0), Light, ink: 3).Add<FlyHeroGameRandomMesh>(k => k.meshes = Knobs);
        lid.Add<TeapotLid>();

        teapot.Add<FlyHeroGameTransportController>(t => (t.Animator, t.HidingParts) = (animator, [saucer]));
        return teapot.Add<ActiveObjectAnimationController>();
    }

    static Mesh Plate { get; } = Forms.Lathe([new(0, 0), new(0.42f, 0), new(0.5f, 0.03f), new(0.96f, 0.15f), new(0.98f, 0.18f), new(0.94f, 0.2f), new(0.5f, 0.1f), new(0, 0.09f)], 40, name: "saucer");

    static Vector3[] Bend(Vector3 from, Vector3 pull, Vector3 pullEnd, Vector3 to)
    {
        var way = Rail.Bezier([from, pull, pullEnd, to]);
        return [.. Enumerable.Range(0, 17).Select(i => way.At(way.Length * i / 16))];
    }

    static Mesh Ring(float radius, float thick) =>
        Forms.Tube([.. Enumerable.Range(0, 33).Select(i => i / 32f * MathF.Tau).Select(a => new Vector3(MathF.Cos(a) * radius, 0, MathF.Sin(a) * radius))], _ => thick, 10);
}

/// <summary>Hops when the teapot bumps into something, turns over and lands on his head again.</summary>
public sealed class TeapotLid : Component
{
    const float Seconds = 0.7f, Height = 0.7f;

    Vector3 place;
    bool hops;

    public override void OnWake() => place = Object.LocalPosition;

    public void Hop()
    {
        if (hops) return;
        hops = true;
        var turn = Object.LocalAngles;
        Object.Value(0, 1, Seconds, way =>
        {
            Object.LocalPosition = place + new Vector3(0, Height * Calc.Arc(way), 0);
            Object.LocalAngles = turn + new Vector3(360 * way, 0, 0);
        }).Then(() =>
        {
            hops = false;
            Object.Punch(0.3f, 0.4f);
        });
    }
}
