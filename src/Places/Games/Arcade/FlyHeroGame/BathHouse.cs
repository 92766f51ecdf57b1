using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>The bath-house of the clouds in the late sun. Below him lies the foam, behind it are tubs and showers, and far away the arches.</summary>
static class BathHouse
{
    static readonly SkyLook Late = new(Color.Of("#58B5C4"), Color.Of("#BFE3D0"), Color.Of("#FFDDA6")) { SunSize = 0 };

    public static List<FlyHeroGameBackgroundElement> Put(Scene scene, SceneObject eye)
    {
        var house = scene.Put("BathHouse");
        new SceneObject("Sky", house).Add<Sky>(s => s.Look = Late);
        new SceneObject("Sun", house) { Angles = new(32, -36, 0) }.Add<Light>(l => l.Color = new(1.12f, 1, 0.86f));
        new SceneObject("Room", house).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.84f, 0.94f)));
        Scenery.Hang(eye, Pictures.SaunaSun, 3.4f, 1.3f, 1.5f);
        Steam(eye);
        return
        [
            house.Strip(Pictures.SaunaFar, 0.12f, 0, 3, -50, 1.1f, 0.3f, Late.Horizon),
            house.Strip(Pictures.SaunaMid, 0.4f, -0.45f, 2, -40, 1, 0.1f, Late.Horizon),
            house.Strip(Pictures.SaunaPool, 1, -0.85f, 1, -30),
            house.Strip(Pictures.SaunaFront, 1.5f, -0.9f, -1.5f, 60)
        ];
    }

    /// <summary>It rises everywhere, wherever he flies.</summary>
    static void Steam(SceneObject eye) => new SceneObject("Steam", eye) { LocalPosition = new(0, -4, -eye.LocalPosition.Z + 1) }.Add<ParticleSource>(p =>
    {
        p.Picture = Media.Find<Picture>(Pictures.Puff);
        p.Order = -35;
        p.Shape = EmitShape.Box(16, 0.4f, 0.4f);
        p.Rate = 2.2f;
        p.Life = (5, 8);
        p.Ahead = 8;
        (p.Speed, p.Pull, p.Drag, p.Sway) = (0.3f, new(0, 0.9f, 0), 1, 0.3f);
        (p.Size, p.SizeOverLife, p.ColorOverLife) = ((1.2f, 2.4f), Curve.Smooth((0, 0.5f), (1, 1.6f)), Gradient.Of("#FFFFFF00 #FFFFFF70 #FFF4E050 #FFF0D000"));
    });
}
