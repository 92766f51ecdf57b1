using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>The birch wood at dusk, while the first snow falls. All of it moves past him, the nearer the faster.</summary>
static class BirchWood
{
    static readonly SkyLook Dusk = new(Color.Of("#3E3F8F"), Color.Of("#A77BC0"), Color.Of("#FFC09A")) { Sun = Color.Of("#FFE3B0"), SunSize = 2.6f, SunPlace = new(5, 2.5f), Stars = 0.5f };

    public static List<ScrollerGameBackgroundElement> Put(Scene scene, Camera eye)
    {
        var wood = scene.Put("Wood");
        new SceneObject("Sky", wood).Add<Sky>(s => s.Look = Dusk);
        new SceneObject("Sun", wood) { Angles = new(28, 40, 0) }.Add<Light>(l => l.Color = new(1.08f, 0.92f, 0.86f));
        new SceneObject("Room", wood).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.78f, 0.68f, 0.98f)));
        Snow(wood, new(0, 3.4f, 0.6f), 12, 20, (0.03f, 0.07f));
        Snow(wood, new(0, 2.4f, -3), 6, 5, (0.03f, 0.05f));
        return
        [
            Strip("Far", 0.12f, 5, (Pictures.WoodFar, 0, 0.1f)),
            Strip("Middle", 0.35f, 3, (Pictures.WoodMid, 0, 0.1f)),
            Strip("Near", 0.8f, 1.2f, (Pictures.WoodBirch1, 1.6f, 0.3f), (Pictures.WoodBirch2, 6.4f, 0.34f)),
            Strip("Path", 1, 0.4f, (Pictures.WoodPath, 0, 0)),
            Strip("Front", 1.7f, -1, (Pictures.WoodFront, 0, -1.07f))
        ];

        ScrollerGameBackgroundElement Strip(string name, float speed, float depth, params (string Picture, float X, float Y)[] things) =>
            ScrollerGameBackgroundElement.Paint(wood, eye, SideScene.Pixel, name, speed, depth, things);
    }

    static void Snow(SceneObject wood, Vector3 from, float width, float rate, Between size) => new SceneObject("Snowfall", wood) { Position = from }.Add<ParticleSource>(p =>
    {
        p.Shape = EmitShape.Box(width, 0.2f, 2);
        p.Rate = rate;
        p.Life = 7;
        p.Ahead = 7;
        p.Order = 60;
        (p.Speed, p.Pull, p.Drag, p.Sway) = (0, new(-0.3f, -1.1f, 0), 1.5f, 0.3f);
        (p.Size, p.ColorOverLife) = (size, Gradient.Of("#FFFFFF00 #FFFFFF #FFFFFF #FFFFFF #FFFFFF00"));
    });
}
