using Game.Input.Dragging;
using Game.Input.Positions;

namespace Places.Playground;

/// <summary>Builds the toys of the playground.</summary>
static class Playthings
{
    internal const float BallRadius = 0.13f, DrumTop = 0.24f, CushionTop = 0.11f;

    /// <summary>Six slices that meet under a cap.</summary>
    static readonly Surface Slices = new("slices", """
        void paint(inout Paint p) {
            vec3 at = normalize(atLocal);
            float slice = floor((atan(at.z, at.x) / 6.2832 + 0.5) * 6.0);
            vec3 bright = slice < 1.5 ? vec3(1.0, 0.36, 0.36) : slice < 3.5 ? vec3(1.0, 0.76, 0.25) : vec3(0.28, 0.67, 0.95);
            p.colour.rgb = mod(slice, 2.0) > 0.5 || abs(at.y) > 0.95 ? vec3(1.0, 0.96, 0.88) : bright;
        }
        """);

    /// <summary>Only what there is to see of it.</summary>
    public static void ShowBall(SceneObject rubber) => rubber.Add<Model>(m => (m.Mesh, m.Material) = (Forms.Ball(BallRadius, 40), new(Slices) { Ink = 4, Gloss = 0.5f, Rim = 0.3f }));

    public static void Ball(SceneObject ball)
    {
        ShowBall(new("Rubber", ball));
        ball.Add<BallShape>(b => b.Radius = BallRadius);
        // It moves only sideways and up, so it never rolls out of the friends' reach.
        ball.Add<Body>(b => (b.Bounce, b.Mass, b.LockedMoves) = (0.55f, 0.3f, Axes.Z));
        ball.Add<Shadow>(s => s.Size = new(0.26f, 0.24f));
        ball.Add<Speaker>();
        var handles = new SceneObject("Handles", ball);
        ball.Add<InteractPositionBall>(b =>
        {
            (b.radius, b.handles) = (0.36f, handles);
            (b.leftHandPoint, b.rightHandPoint) = (new("Left", handles) { LocalPosition = new(BallRadius, 0, 0) }, new("Right", handles) { LocalPosition = new(-BallRadius, 0, 0) });
            (b.PickSound, b.DropSound) = (Media.Find<Sound>(Sounds.Pop_1), Media.Find<Sound>(Sounds.Thud_1));
        });
        ball.Add<ActiveObjectAnimationController>();
        ball.Add<ActiveObjectBehaviorController>();
    }

    /// <summary>One that the child picks up and throws.</summary>
    public static DraggableBallController ThrownBall(SceneObject ball)
    {
        Ball(ball);
        ball.Add<InteractableObject>();
        return ball.Add<DraggableBallController>(b => (b.audioSource, b.GrabSound, b.ReleaseSound, b.LandSound) =
            (ball.Get<Speaker>(), Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Throw), Media.Find<Sound>(Sounds.Boing_2)));
    }

    /// <returns>The upper part, which rings. It is raised to the hand of the friend who presses it.</returns>
    public static SceneObject Bell(SceneObject all)
    {
        all.Show("Foot", Forms.Cylinder(0.12f, 0.05f, 0.02f, 40), new(0, 0.01f, 0), "#B98352", ink: 3);
        var top = new SceneObject("Top", all) { LocalPosition = new(0, 0.3f, 0) };
        // Long enough for the tallest friend; the rest stays in the ground.
        top.Show("Pole", Forms.Cylinder(0.028f, 0.9f, 0.01f, 20), new(0, -0.52f, 0), "#FFF3DC", ink: 2.5f);
        top.Show("Plate", Forms.Cylinder(0.125f, 0.03f, 0.012f, 40), new(0, -0.105f, 0), "#6E6AA8", ink: 3);
        var dome = top.Show("Dome", Forms.Ball(0.11f, 32), new(0, -0.09f, 0), "#FFC94D", ink: 4);
        dome.LocalScale = new(1, 0.8f, 1);
        dome.Get<Model>()!.Material = new() { Color = Color.Of("#FFC94D"), Ink = 4, Gloss = 0.8f, Rim = 0.4f };
        top.Show("Knob", Forms.Ball(0.03f, 20), new(0, 0.005f, 0), "#FF6B6B", ink: 3);
        all.Add<Shadow>(s => s.Size = new(0.3f, 0.24f));
        return top;
    }

    public static void Drum(SceneObject drum)
    {
        drum.Show("Side", Forms.Cylinder(0.3f, 0.2f, 0.02f, 48), new(0, 0.1f, 0), "#FF6B6B", ink: 4);
        foreach (var y in new[] { 0.02f, 0.2f }) drum.Show("Hoop", Forms.Cylinder(0.315f, 0.04f, 0.015f, 48), new(0, y, 0), "#FFC94D", ink: 3);
        drum.Show("Skin", Forms.Cylinder(0.285f, 0.03f, 0.01f, 48), new(0, DrumTop - 0.015f, 0), "#FFF6E4", ink: 0);
        for (var i = 0; i < 12; i++)
        {
            var path = new[] { Rim(i * 30, 0.04f), Rim(i * 30 + 15, 0.18f), Rim(i * 30 + 30, 0.04f) };
            drum.Show("Cord", Forms.Tube(path, _ => 0.007f, 6), default, "#FFF3DC", ink: 0);
        }
        drum.Add<Shadow>(s => s.Size = new(0.7f, 0.6f));
        drum.Add<WalkObstacle>(o => o.Radius = 0.3f);
        drum.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, DrumTop / 2, 0), new(0.5f, DrumTop, 0.5f)));
        drum.Add<Springy>(s => (s.Give, s.Sound) = (0.16f, Media.Find<Sound>(Sounds.Drum_1)));

        static Vector3 Rim(float degrees, float y)
        {
            var (sin, cos) = MathF.SinCos(degrees * Calc.ToRadians);
            return new(cos * 0.305f, y, sin * 0.305f);
        }
    }

    public static void Cushion(SceneObject cushion)
    {
        cushion.Show("Cloth", Forms.Box(new(0.66f, 0.16f, 0.52f), 0.075f), new(0, 0.05f, 0), "#A98BE8", ink: 4);
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            cushion.Show("Tassel", Forms.Ball(0.04f, 16), new(x * 0.33f, 0.05f, z * 0.26f), "#FFD95E", ink: 2.5f);
        cushion.Add<Shadow>(s => s.Size = new(0.8f, 0.6f));
        cushion.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.05f, 0), new(0.66f, 0.16f, 0.52f)));
        cushion.Add<Springy>(s => (s.Give, s.Sound) = (0.2f, Media.Find<Sound>(Sounds.Bubble_1)));
    }
}
