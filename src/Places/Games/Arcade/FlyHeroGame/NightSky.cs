using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>Night over a quilt. The clouds have gone to bed, cups of tea go round like planets, and the moon is a slice of lemon.</summary>
static class NightSky
{
    static readonly SkyLook Dark = new(Color.Of("#161650"), Color.Of("#2C3394"), Color.Of("#5B55B8")) { SunSize = 0, Stars = 0.7f };

    public static List<FlyHeroGameBackgroundElement> Put(Scene scene, SceneObject eye)
    {
        var night = scene.Put("Night");
        new SceneObject("Sky", night).Add<Sky>(s => s.Look = Dark);
        new SceneObject("Moon", night) { Angles = new(30, -30, 0) }.Add<Light>(l => l.Color = new(0.98f, 0.94f, 0.92f));
        new SceneObject("Room", night).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.72f, 0.74f, 1.05f)));
        Scenery.Hang(eye, Pictures.NightMoon, 4, 1.5f, 1.1f);
        return
        [
            night.Strip(Pictures.NightFar, 0.15f, 0.9f, 3, -50, 1.1f, 0.42f, Dark.Middle),
            night.Strip(Pictures.NightMid, 0.4f, -0.35f, 2, -40),
            night.Strip(Pictures.NightQuilt, 1, -0.95f, 1, -30)
        ];
    }
}
