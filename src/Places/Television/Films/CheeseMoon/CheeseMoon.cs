using Game.Video;
using Places.Television.Films.Shared;

namespace Places.Television.Films.CheeseMoon;

/// <summary>Mouse, blob and chick have lunch on the full moon. Since then it is a crescent.</summary>
public sealed partial class CheeseMoon : PuppetFilm
{
    const float MoonX = -0.7f, MoonY = -1.3f;

    /// <summary>Where the three stand on what is left of the moon: chick, mouse, blob.</summary>
    static readonly Vector2[]
        Above = [new(-0.4f, 3.1f), new(0.62f, 3.08f), new(2.15f, 2.28f)],
        Hollow = [new(0.2f, 1.56f), new(1.25f, 1.16f), new(2.3f, 1.5f)],
        Deeper = [new(0.05f, -0.04f), new(1.15f, -0.36f), new(2.25f, 0)],
        Hammock = [new(0.02f, -1.46f), new(1.1f, -1.72f), new(2.32f, -1.26f)];

    sealed record Eater(SceneObject Whole, SceneObject Body, PuppetFace Face, Dial Belly);

    SceneObject moon = null!, basket = null!, planet = null!, spot = null!, gap = null!, hills = null!, piece = null!;
    SceneObject[] cheese = null!, clouds = null!;
    PuppetFace face = null!, neighbour = null!;
    Eater chick = null!, mouse = null!, blob = null!;
    Eater[] all = null!;
    Beat hum = null!;
    Dial night = null!;
    ParticleSource crumbs = null!, dust = null!, sparks = null!, snores = null!;

    protected override void Build()
    {
        Score(Sounds.CheeseMoonTune);
        Sky();
        Moon();
        chick = Guest("Chick", Pictures.MoonChick, 60, 0.7f, 1.32f, "#FFE9F0", 0.5f, 0.58f, beak: true);
        mouse = Guest("Mouse", Pictures.MoonMouse, 40, 0.62f, 1.5f, "#86C6F5", 0.52f, 0.6f);
        blob = Guest("Blob", Pictures.MoonBlob, 80, 0.7f, 1.45f, "#A2E24F", 0.82f, 0);
        all = [chick, mouse, blob];

        Arrive();
        NothingToEat();
        FirstBite();
        Feast();
        WhatIsLeft();
        Neighbour();
        Night();
        End(57);
    }

    void Sky()
    {
        var sky = Show(Pictures.DuskSky, 0, 0.6f, -100).Get<Sprite>()!;
        clouds = [Show(Pictures.CloudsFar, 0, -3.5f, -40), Show(Pictures.CloudsNear, 0, -4.5f, -38)];
        hills = Show(Pictures.QuietHills, 0, -8.5f, -30);
        night = Dial(0, dark => sky.Tint = Color.Lerp(Color.White, new(0.26f, 0.3f, 0.86f), dark));

        planet = Thing("Planet", 6.3f, 2.8f);
        hum = Dancer(planet, 0.25f, 8, 1);
        Show(Pictures.RingPlanet, 0, 0, -60, 0.95f, hum.Object);
        neighbour = Face(hum.Object, 0, 0.42f, -58, "#6FDCC8", 0.6f, 0.7f, 0.5f, 0.4f);
    }

    void Moon()
    {
        moon = Thing("Moon", MoonX, MoonY);
        var halo = Show(Pictures.Glow, 0, 0, -10, 9, moon).Get<Sprite>()!;
        (halo.Glow, halo.Tint) = (0.4f, Color.Of("#FFE9A038"));
        cheese = [.. new[] { Pictures.MoonWhole, Pictures.MoonNibbled, Pictures.MoonBitten, Pictures.MoonHollow, Pictures.MoonThin, Pictures.MoonCrescent }.Select(p => Show(p, 0, 0, 0, 1, moon))];
        face = Face(moon, -0.2f, -0.4f, 4, "#FFDE6E", 0.62f, 0.74f, 0.6f, 0.6f);
        face.Ink = Color.Of("#8A4A1C");
        face.Object.LocalScale = new(1.6f);
        (spot, gap) = (new("Spot", moon) { LocalPosition = new(0.95f, 3, 0) }, new("Gap", moon) { LocalPosition = new(1.6f, 1.8f, 0) });

        basket = new("Basket", moon) { LocalPosition = new(-10, 2.4f, 0) };
        var balloon = Show(Pictures.BalloonRed, 0, 2.5f, 20, 1.1f, basket);
        balloon.Add<Breathing>(b => (b.Depth, b.Float, b.Rock, b.Seconds) = (0, 0.05f, 3, 3.1f));
        Show(Pictures.LunchBasket, 0, 0, 100, 0.78f, basket);
        piece = Show(Pictures.CheesePiece, 0, 0, 130, 0, moon);

        crumbs = Pieces(0, 0, 120, Pictures.Ball, "#FFF3B8 #FFD65E #F2A940", (0.1f, 0.24f), 0.5f);
        sparks = Pieces(0, 0, 125, Pictures.LittleStar, "#FFF3B0 #FFFFFF #FFB8D8", (0.25f, 0.5f), 0.4f);
        dust = Particles(0, 0, 118, p =>
        {
            (p.Picture, p.PlaysItself, p.Life) = (Media.Find<Picture>(Pictures.Puff), false, (0.4f, 0.75f));
            (p.Shape, p.Speed, p.Size) = (EmitShape.Fan(360, 1.1f), (0.6f, 2.6f), (1, 1.9f));
            (p.Tint, p.ColorOverLife, p.Drag) = (Color.Of("#FFEFC0"), Gradient.Of("#FFFFFF #FFFFFFE0 #FFFFFF00"), 1);
        });
        snores = Particles(0, 0, 130, p =>
        {
            (p.Picture, p.PlaysItself, p.Life) = (Media.Find<Picture>(Pictures.SleepZ), false, 2.2f);
            (p.Shape, p.Speed, p.Sway) = (EmitShape.Fan(30), (0.4f, 0.7f), 0.3f);
            (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.6f, 0.9f), Curve.Smooth((0, 0.2f), (1, 1)), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
        });
    }

    /// <summary>Feet at his place, a belly that grows, and a face on it.</summary>
    Eater Guest(string name, string picture, int layer, float size, float eyesAt, string skin, float eyes, float apart, bool beak = false)
    {
        var whole = new SceneObject(name, moon) { LocalScale = new(size) };
        var (round, body) = (new SceneObject("Belly", whole), default(SceneObject)!);
        body = new("Body", round);
        Show(picture, 0, 0, layer, 1, body);
        var own = Face(body, 0, eyesAt, layer + 2, skin, eyes, apart, 0.62f, beak ? 0 : 0.5f);
        if (beak)
        {
            var lower = Show(Pictures.ChickBill, 0, 0.92f, layer + 8, 0.85f, body);
            lower.Get<Sprite>()!.FlipY = true;
            Show(Pictures.ChickBill, 0, 0.98f, layer + 9, 0.85f, body);
            own.Mouth = Dial(0, open => lower.LocalPosition = lower.LocalPosition with { Y = 0.92f - open * 0.28f });
        }
        return new(whole, body, own, Dial(1, wide => round.LocalScale = new(wide, 1 + (wide - 1) * 0.2f, 1)));
    }
}
