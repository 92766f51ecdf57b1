namespace Game.Effects;

/// <summary>
/// Effects for any scene, in a few lines each: <c>chimney.Add&lt;ParticleSource&gt;(Recipes.Smoke);</c>
/// Their size suits a thing that is about one unit high. The object's scale makes the whole effect bigger.
/// </summary>
public static class Recipes
{
    static readonly Curve Pop = Curve.Smooth((0, 0), (0.12f, 1.15f), (0.2f, 1), (1, 1));
    static readonly Curve Shrink = Curve.Smooth((0, 1), (0.5f, 0.9f), (1, 0));
    static readonly Gradient FadeOut = Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00");

    public static readonly Color[] Party = Array.ConvertAll("#FF5C7A #FFB03D #FFE14D #63D471 #4CC3F7 #B98CFF".Split(' '), Color.Of);

    public static void Smoke(ParticleSource p)
    {
        p.Picture = Media.Find<Picture>(Pictures.Puff);
        p.Rate = 5; p.Life = (1.6f, 2.4f);
        p.Shape = EmitShape.Fan(20, 0.04f); p.Speed = (1, 1.5f); p.Drag = 1.2f; p.Pull = new(0, 0.5f, 0); p.Sway = 0.12f;
        p.Size = (0.45f, 0.7f); p.SizeOverLife = Curve.Smooth((0, 0.35f), (0.3f, 0.9f), (1, 1.7f));
        p.Spin = (-40, 40); p.ColorOverLife = Gradient.Of("#FFFFFFF0 #FFF2FAC0 #F0D8F000");
    }

    /// <summary>Soap bubbles. They burst when they touch something on their <see cref="ParticleSource.HitLayers"/>.</summary>
    public static void Bubbles(ParticleSource p)
    {
        p.Picture = Media.Find<Picture>(Pictures.SoapBubble);
        p.Rate = 4; p.Life = (3, 6);
        p.Shape = EmitShape.Fan(100, 0.25f); p.Speed = (0.8f, 2.2f); p.Drag = 1.4f; p.Pull = new(0, 0.75f, 0); p.Sway = 0.45f;
        p.Size = (0.25f, 0.85f); p.SizeOverLife = Pop;
        p.Angle = (-15, 15); p.Spin = (-8, 8);
    }

    public static void Drops(ParticleSource p)
    {
        p.Picture = Media.Find<Picture>(Pictures.Ball); p.Tint = Color.Of("#BDEBFF");
        p.PlaysItself = false; p.Life = (0.25f, 0.5f);
        p.Shape = EmitShape.Fan(360, 0.2f); p.Speed = (1.2f, 2.6f); p.Pull = new(0, -7, 0);
        p.Size = (0.08f, 0.17f); p.SizeOverLife = Shrink;
    }

    public static void Confetti(ParticleSource p)
    {
        // Paper of all kinds: mostly strips, some streamers and stars.
        p.Pictures = [.. new[] { Pictures.Confetti, Pictures.Confetti, Pictures.Confetti, Pictures.Streamer, Pictures.Streamer, Pictures.LittleStar }.Select(name => Media.Find<Picture>(name)!)];
        p.Colors = Party; p.ColorOverLife = FadeOut;
        p.Bursts = [(0, 70), (0.12f, 45), (0.3f, 30)]; p.Loop = false; p.Life = (2.2f, 3.6f);
        p.Shape = EmitShape.Fan(70); p.Speed = (5, 12); p.Drag = 1.8f; p.Pull = new(0, -4.5f, 0); p.Sway = 0.9f;
        p.Size = (0.2f, 0.42f); p.Angle = (0, 360); p.Spin = (-400, 400);
    }

    /// <summary>The sparks behind a rocket or a wand.</summary>
    public static void Sparks(ParticleSource p)
    {
        p.Rate = 60; p.Life = (0.25f, 0.7f); p.Glow = 1;
        p.Speed = (0.1f, 0.7f); p.Pull = new(0, -2, 0);
        p.Size = (0.1f, 0.3f); p.SizeOverLife = Shrink; p.ColorOverLife = Gradient.Of("#FFF3C4 #FFC24D #FF6A3D00");
    }

    /// <summary>A flash, falling sparks and a few late twinkles. It removes itself.</summary>
    public static SceneObject Firework(Vector3 place, Color color, float size = 1)
    {
        var whole = new SceneObject("Firework") { Position = place, LocalScale = new(size) };
        whole.Add<ParticleSource>(p =>
        {
            p.Bursts = [(0, 1)]; p.Loop = false; p.Life = 0.3f; p.Speed = 0; p.Size = 4.5f;
            p.Glow = 0.8f; p.Tint = color; p.ColorOverLife = Gradient.Of("#FFFFFF90 #FFFFFF00"); p.RemovesItself = true;
        });
        new SceneObject("Crown", whole).Add<ParticleSource>(p =>
        {
            Sparks(p);
            p.Rate = 0; p.Bursts = [(0, 120)]; p.Loop = false; p.Life = (0.9f, 1.8f);
            p.Shape = EmitShape.Fan(); p.Speed = (1.5f, 7); p.Drag = 2.2f; p.Pull = new(0, -1.5f, 0);
            p.Size = (0.13f, 0.26f); p.Stretch = 0.4f; p.Tint = color; p.Glow = 0.8f;
            p.ColorOverLife = Gradient.Of("#FFFFFF #FFFFFF #FFFFFFE0 #FFFFFF00");
        });
        new SceneObject("Twinkles", whole).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Spark);
            p.Bursts = [(0.35f, 14), (0.6f, 14)]; p.Loop = false; p.Life = (0.3f, 0.8f); p.Glow = 0.5f;
            p.Shape = EmitShape.Fan(360, 1.9f); p.Speed = (0, 0.3f); p.Pull = new(0, -0.6f, 0);
            p.Size = (0.15f, 0.4f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (1, 0)); p.Spin = (-90, 90);
        });
        return whole;
    }
}
