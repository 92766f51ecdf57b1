using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>Bursts of the result window, measured in its own units. They remove themselves.</summary>
static class WindowBursts
{
    /// <summary>Where a star lands: a flash, and little stars that fly apart.</summary>
    public static readonly Template Star = new("StarBurst", () => Burst(p =>
    {
        (p.Picture, p.Bursts, p.Colors) = (Media.Find<Picture>(Pictures.LittleStar), [(0, 14)], [Color.Of("#FFF3A0"), Color.Of("#FFD43A"), Color.White]);
        (p.Speed, p.Drag, p.Pull, p.Life) = ((3, 6.5f), 3, new(0, -5, 0), (0.5f, 0.95f));
        (p.Size, p.Spin, p.SizeOverLife) = ((0.22f, 0.5f), (-260, 260), Curve.Smooth((0, 0.4f), (0.15f, 1.1f), (1, 0)));
    }, flash: 3.4f));

    /// <summary>Larger, and behind everything that belongs to this object: the little stars come out from behind who appears, and leave his face free.</summary>
    public static void Behind(SceneObject thing)
    {
        var burst = Star.Create(thing);
        (burst.Place, burst.LocalScale) = (0, burst.LocalScale * 1.8f);
    }

    /// <summary>For a button that appears or is pressed.</summary>
    public static readonly Template Button = new("ButtonBurst", () => Burst(p =>
    {
        (p.Picture, p.Bursts, p.Colors) = (Media.Find<Picture>(Pictures.LittleStar), [(0, 10)], Recipes.Party);
        (p.Speed, p.Drag, p.Pull, p.Life) = ((3, 5), 3, new(0, -3, 0), (0.4f, 0.75f));
        (p.Size, p.Spin, p.SizeOverLife) = ((0.2f, 0.36f), (-200, 200), Curve.Smooth((0, 0.4f), (0.15f, 1.1f), (1, 0)));
    }));

    /// <summary>What is left of a balloon: confetti.</summary>
    public static readonly Template Balloon = new("BalloonBurst", () => Burst(p =>
    {
        (p.Picture, p.Bursts, p.Colors) = (Media.Find<Picture>(Pictures.Confetti), [(0, 16)], Recipes.Party);
        (p.Speed, p.Drag, p.Pull, p.Life) = ((2, 5), 2.4f, new(0, -6, 0), (0.6f, 1.1f));
        (p.Size, p.Angle, p.Spin, p.ColorOverLife) = ((0.16f, 0.28f), (0, 360), (-400, 400), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
    }, flash: 1.6f));

    /// <summary>A lot of confetti, for an opened box.</summary>
    public static readonly Template Party = new("PartyBurst", () => Burst(p =>
    {
        Recipes.Confetti(p);
        p.Bursts = [(0, 60)];
        p.Shape = EmitShape.Fan(120);
        p.Speed = (4, 11);
        p.Size = (0.18f, 0.34f);
        p.Pull = new(0, -7, 0);
    }, flash: 6));

    static SceneObject Burst(Action<ParticleSource> manner, float flash = 0)
    {
        var burst = new SceneObject("Burst") { LocalScale = new(100) };
        burst.Add<ParticleSource>(p =>
        {
            (p.Loop, p.RemovesItself, p.Shape, p.InWorld) = (false, true, EmitShape.Fan(360, 0.4f), false);
            manner(p);
        });
        if (flash > 0)
            new SceneObject("Flash", burst).Add<ParticleSource>(p =>
            {
                p.Bursts = [(0, 1)];
                p.Loop = false;
                p.Life = 0.35f;
                p.Speed = 0;
                p.Size = flash;
                p.Glow = 0.9f;
                p.InWorld = false;
                p.ColorOverLife = Gradient.Of("#FFF3B0C0 #FFE07000");
            });
        return burst;
    }
}
