namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>The lake, its shore, and who lives there. Where a line's reflection is being drawn, the water makes rings, and the light falls on everybody.</summary>
public sealed class Lake : Component
{
    static readonly SkyLook Sky = new(Color.Of("#0D0F33"), Color.Of("#1F2560"), Color.Of("#080B26")) { SunSize = 0 };

    ParticleSource rings = null!;
    Light shine = null!;
    Vector2 last;

    /// <summary>A board as high as the picture; its middle is the horizon.</summary>
    public SceneObject Water { get; set; } = null!;
    /// <summary>One just behind the friends.</summary>
    public SceneObject Jetty { get; set; } = null!;
    public MirrorDrawable Canvas { get; set; } = null!;

    float Half => 5.4f * Screen.Width / Screen.Height;

    public override void OnWake()
    {
        new SceneObject("Sky", Object).Add<Sky>(s => s.Look = Sky);
        new SceneObject("Moon", Object).Add<Light>(l => (l.Color, l.Object.Angles) = (new(0.78f, 0.8f, 1.08f), new(40, -32, 0)));
        new SceneObject("Room", Object).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.44f, 0.42f, 0.74f)));
        shine = new SceneObject("Shine", Object).Add<Light>(l => (l.Kind, l.Strength, l.Reach) = (LightKind.Lamp, 0, 5));
        Water.AddSprite(Pictures.LakeNight, 0, 0, -60).Object.LocalScale = new(1.08f, 1, 1);
        Jetty.AddSprite(Pictures.LakeJetty, -Half - 1.6f, -5.75f, -10);
        foreach (var (x, size, turns) in new[] { (Half - 0.9f, 1.05f, 4.6f), (Half - 3, 0.7f, 3.7f) })
        {
            var reeds = Jetty.AddSprite(Pictures.LakeReeds, x, -5.7f, 8).Object;
            reeds.LocalScale = new(size);
            reeds.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (1.6f, 0, turns));
        }
        PutFireflies(-Half * 0.7f);
        PutFireflies(Half * 0.7f);
        rings = new SceneObject("Rings", Water).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.LakeRipple);
            p.PlaysItself = false;
            p.Order = -25;
            p.Life = (1.1f, 1.7f);
            p.Speed = 0;
            (p.Size, p.SizeOverLife, p.ColorOverLife, p.Glow) = ((0.35f, 0.55f), Curve.Smooth((0, 0.15f), (1, 1)), Gradient.Of("#FFFFFFA0 #FFFFFF00"), 0.6f);
        });
    }

    void PutFireflies(float x) => new SceneObject("Fireflies", Water) { LocalPosition = new(x, -1, 0) }.Add<ParticleSource>(p =>
    {
        Fly(p);
        p.Rate = 1.3f;
        p.Ahead = 5;
        p.Order = -20;
        p.Shape = EmitShape.Box(4, 3);
        p.Size = (0.16f, 0.3f);
    });

    /// <summary>When nobody draws, all fireflies of the lake come to see who has put the lights there.</summary>
    public static void Swarm(ParticleSource p)
    {
        Fly(p);
        p.Rate = 5;
        p.Life = (8, 11);
        p.Speed = (0.7f, 1.4f);
        p.Pull = new(0, 0.06f, 0);
        p.Size = (0.35f, 0.6f);
    }

    static void Fly(ParticleSource p)
    {
        p.Life = (4, 7);
        p.Glow = 1;
        p.Tint = Color.Of("#F3FF9A");
        p.Speed = (0.1f, 0.4f);
        p.Sway = 0.5f;
        p.Pull = new(0, 0.05f, 0);
        p.SizeOverLife = Curve.Smooth((0, 0), (0.2f, 1), (0.4f, 0.3f), (0.6f, 1), (0.8f, 0.3f), (1, 0));
    }

    /// <summary>Two dotted lines between the four parts of the picture. They aren't in the photo.</summary>
    public SceneObject PutGuides()
    {
        var guides = new SceneObject("Guides", Water);
        foreach (var (name, turn, length) in new[] { ("PunktX", 0, Half * 2), ("PunktY", 90, 10.8f) })
        {
            var line = guides.AddSprite(Pictures.LakeGuide, 0, 0, -28);
            line.Object.Name = name;
            line.Object.LocalAngles = new(0, 0, turn);
            line.FixedSize = new(length, 0.12f);
            line.Filling = Filling.Tiled;
            line.Tint = Color.White.Fade(0.28f);
        }
        return guides;
    }

    public override void OnFrame()
    {
        var draws = false;
        foreach (var finger in Hands.Fingers)
        {
            if (!Canvas.Paints(finger.Id)) continue;
            draws = true;
            var place = Canvas.PlaceOf(finger.Position);
            shine.Object.Position = Vector3.Lerp(place, Camera.Main!.Object.Position, 0.45f);
            shine.Color = Canvas.Pen_Colour;
            var at = Water.ToLocal(place).Flat();
            if (Vector2.Distance(at, last) < 0.7f) continue;
            last = at;
            foreach (var side in new[] { -1, 1 }) rings.Emit(1, Water.ToWorld(new(at.X * side, -MathF.Abs(at.Y), 0)));
        }
        shine.Strength += ((draws ? 0.9f : 0) - shine.Strength) * MathF.Min(1, Clock.Delta * 6);
    }

    /// <summary>A fish wants to be in the photo, too, and comes a moment late.</summary>
    public void FishJumps()
    {
        var fish = Water.AddSprite(Pictures.LakeFish, -2.2f, -2.6f, -15).Object;
        fish.LocalScale = new(1.3f);
        var speaker = fish.Add<Speaker>();
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Splash));
        Splash(-2.2f);
        fish.Value(0, 1, 1.25f, t =>
        {
            fish.LocalPosition = new(-2.2f + 4.4f * t, -2.6f + 3.6f * Calc.Arc(t), 0);
            fish.LocalAngles = new(0, 0, 62 - 124 * t);
        }).Ease(Ease.Linear).Then(() =>
        {
            Splash(2.2f);
            speaker.PlayOnce(Media.Find<Sound>(Sounds.Splash));
            fish.Get<Sprite>()!.Enabled = false;
        });
    }

    void Splash(float x)
    {
        for (var i = 0; i < 3; i++) rings.Emit(1, Water.ToWorld(new(x, -2.6f + i * 0.12f, 0)));
    }
}
