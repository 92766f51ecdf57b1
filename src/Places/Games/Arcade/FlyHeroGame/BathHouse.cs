using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>The bath-house of the clouds in the late sun. Below him lies the foam, behind it are tubs and showers, and far away the arches.</summary>
static class BathHouse
{
    /// <summary>Pictures are drawn for a screen of 1080 lines, which shows seven units.</summary>
    public const float Pixel = 7 / 1080f * 100;
    /// <summary>He flies no lower.</summary>
    public const float Foam = 0.5f;

    static readonly SkyLook Late = new(Color.Of("#58B5C4"), Color.Of("#BFE3D0"), Color.Of("#FFDDA6")) { SunSize = 0 };

    public static List<FlyHeroGameBackgroundElement> Put(Scene scene, SceneObject eye)
    {
        var house = scene.Put("BathHouse");
        new SceneObject("Sky", house).Add<Sky>(s => s.Look = Late);
        new SceneObject("Sun", house) { Angles = new(32, -36, 0) }.Add<Light>(l => l.Color = new(1.12f, 1, 0.86f));
        new SceneObject("Room", house).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.84f, 0.94f)));
        var sun = eye.AddSprite(Pictures.SaunaSun, 0, 0, -60).Object;
        (sun.LocalPosition, sun.LocalScale) = (new(3.4f, 1.3f, -eye.LocalPosition.Z + 4), new(Pixel * 1.5f));
        Steam(eye);
        return
        [
            Strip(house, Pictures.SaunaFar, 0.12f, 0, 3, -50, 1.1f, haze: 0.3f),
            Strip(house, Pictures.SaunaMid, 0.4f, -0.45f, 2, -40, haze: 0.1f),
            Strip(house, Pictures.SaunaPool, 1, -0.85f, 1, -30),
            Strip(house, Pictures.SaunaFront, 1.5f, -0.9f, -1.5f, 60)
        ];
    }

    /// <param name="speed">Its share of his way; 1 stands still in the world.</param>
    /// <param name="haze">How much it has of the sky's colour.</param>
    public static FlyHeroGameBackgroundElement Strip(SceneObject house, string picture, float speed, float y, float depth, int order, float size = 1, float haze = 0)
    {
        var strip = new SceneObject(picture, house);
        var piece = new SceneObject("Piece", strip) { Position = new(0, y, depth) };
        var look = piece.AddSprite(picture, 0, 0, order);
        (look.Object.LocalScale, look.Blend, look.BlendColor) = (new(Pixel * size), haze, Late.Horizon);
        // A hair's breadth of overlap, so that no gap shows.
        var width = Media.Find<Picture>(picture)!.Size.X * Pixel * size - 0.01f;
        return strip.Add<FlyHeroGameBackgroundElement>(e => (e.BaseObject, e.newParent, e.Width, e.Speed, e.plusCount) = (piece, house, width, speed, 2));
    }

    /// <summary>It rises everywhere, wherever he flies.</summary>
    static void Steam(SceneObject eye) => new SceneObject("Steam", eye) { LocalPosition = new(0, -4, -eye.LocalPosition.Z + 1) }.Add<ParticleSource>(p =>
    {
        (p.Picture, p.Order, p.Shape, p.Rate, p.Life, p.Ahead) = (Media.Find<Picture>(Pictures.Puff), -35, EmitShape.Box(16, 0.4f, 0.4f), 2.2f, (5, 8), 8);
        (p.Speed, p.Pull, p.Drag, p.Sway) = (0.3f, new(0, 0.9f, 0), 1, 0.3f);
        (p.Size, p.SizeOverLife, p.ColorOverLife) = ((1.2f, 2.4f), Curve.Smooth((0, 0.5f), (1, 1.6f)), Gradient.Of("#FFFFFF00 #FFFFFF70 #FFF4E050 #FFF0D000"));
    });
}
