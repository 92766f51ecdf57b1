namespace Game.Sets;

/// <summary>One touch, and all its seeds fly. Soon it has new ones.</summary>
public sealed class Dandelion : Component, IPress
{
    const float Grows = 4;

    SceneObject fluff = null!;
    ParticleSource seeds = null!;

    public override void OnWake()
    {
        const float tall = 0.24f;
        Object.Show("Stalk", Forms.Tube([default, new(0.012f, tall * 0.5f, 0), new(0, tall, 0)], _ => 0.009f, 8), default, "#7DBB5A", ink: 2);
        Object.Show("Heart", Forms.Ball(0.02f, 12), new(0, tall, 0), "#B99A6B", ink: 1);
        fluff = new("Fluff", Object) { LocalPosition = new(0, tall + 0.02f, 0) };
        // Many small umbrellas around the heart.
        for (var i = 0; i < 34; i++)
        {
            var (up, turn) = (1 - i / 17f, i * 2.4f);
            var away = MathF.Sqrt(MathF.Max(0, 1 - up * up));
            fluff.Show("Seed", Forms.Ball(0.014f, 6), new Vector3(MathF.Cos(turn) * away, up, MathF.Sin(turn) * away) * 0.062f, "#FFFFFF", ink: 0, glow: 0.5f);
        }
        fluff.Show("Haze", Forms.Ball(0.056f, 18), default, "#EFF3FF", ink: 0, glow: 0.4f);
        seeds = new SceneObject("Flight", Object) { LocalPosition = fluff.LocalPosition }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Life, p.Tint) = (false, Media.Find<Picture>(Pictures.Spark), (2.5f, 4.5f), Color.Of("#FFFFFFE0"));
            p.Shape = EmitShape.Fan(150, 0.06f);
            p.Speed = (0.3f, 1.1f);
            p.Drag = 1.2f;
            p.Pull = new(0.12f, 0.09f, 0);
            p.Sway = 0.25f;
            (p.Size, p.Spin, p.ColorOverLife) = ((0.05f, 0.09f), (-40, 40), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
        });
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.16f, 0), new(0.26f, 0.38f, 0.2f), true));
        Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0, 3));
    }

    public void OnPress(Touch touch)
    {
        Object.PlayOnce(Sounds.Whoosh_2, 0.6f);
        if (!fluff.Active) return;
        fluff.Active = false;
        seeds.Emit(26);
        After(Grows, () =>
        {
            (fluff.Active, fluff.LocalScale) = (true, default);
            fluff.ScaleTo(1, 1.2f).Ease(Ease.BackOut);
        });
    }

    public void OnRelease(Touch touch) { }
}
