using Places.Garden.Bombs;

namespace Places.Stories.PaintBalls;

/// <summary>A fat ball of paint with a burning fuse. It can hardly wait, and giggles.</summary>
static class PaintBall
{
    const float Radius = 0.17f;

    public static BombController Put(SceneObject ball, Color color)
    {
        var (body, paint) = (new SceneObject("Body", ball), Html(color));
        body.Show("Paint", Forms.Ball(Radius, 32), default, paint).Get<Model>()!.Material.Gloss = 0.6f;
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Eye", Forms.Ball(0.036f, 18), new(side * 0.055f, 0.035f, -0.155f), "#FFFFFF", ink: 2).LocalScale = new(1, 1.2f, 0.5f);
            body.Show("Pupil", Forms.Ball(0.02f, 14), new(side * 0.05f, 0.03f, -0.172f), "#3A2350", ink: 0).LocalScale = new(1, 1.2f, 0.5f);
        }
        body.Show("Smile", Terrace.Arc(0.045f, 0.009f), new(0, -0.03f, -0.168f), "#3A2350", ink: 0);
        body.Show("Lid", Forms.Cylinder(0.05f, 0.05f, 0.012f, 20), new(0, Radius, 0), "#6B5A7E", ink: 3);
        body.Show("Fuse", Forms.Tube([new(0, 0.19f, 0), new(0.02f, 0.25f, 0), new(0.07f, 0.29f, 0)], static _ => 0.01f, 8), default, "#FFF3DC", ink: 2);
        new SceneObject("Spark", body) { LocalPosition = new(0.07f, 0.3f, 0), LocalScale = new(0.3f) }.Add<ParticleSource>(Recipes.Sparks);
        body.Add<Giggling>(g => g.Shift = ball.Position.X);

        var splash = new SceneObject("Splash", ball) { Active = false };
        var effect = splash.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Ball);
            p.Tint = color;
            p.Bursts = [(0, 34)];
            p.Loop = false;
            p.PlaysItself = false;
            p.Order = 100;
            p.Shape = EmitShape.Fan(360, 0.08f);
            p.Speed = (0.8f, 3.2f);
            p.Drag = 2;
            p.Pull = new(0, -5, 0);
            p.Life = (0.5f, 1.1f);
            (p.Size, p.SizeOverLife) = ((0.05f, 0.2f), Curve.Smooth((0, 0.6f), (0.2f, 1), (1, 0)));
        });
        // Small hands hit beside it.
        ball.Add<BallShape>(s => (s.Radius, s.Trigger) = (Radius * 1.35f, true));
        ball.Add<InteractableObject>();
        return ball.Add<BombController>(b => (b.bombGo, b.effect) = (body, effect));
    }

    static string Html(Color color) => $"#{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}";

    sealed class Giggling : Component
    {
        public float Shift { get; set; }

        public override void OnFrame()
        {
            var now = (float)(Clock.Now % 600) + Shift;
            // It shakes with laughter now and then.
            var laughs = MathF.Max(0, MathF.Sin(now * 1.7f)) * MathF.Sin(now * 26);
            (Object.LocalPosition, Object.LocalAngles) = (new(0, 0.04f * MathF.Sin(now * 2.4f), 0), new(0, 0, 7 * laughs + 5 * MathF.Sin(now * 1.3f)));
            Object.LocalScale = new(1 + 0.03f * laughs, 1 - 0.03f * laughs, 1);
        }
    }
}
