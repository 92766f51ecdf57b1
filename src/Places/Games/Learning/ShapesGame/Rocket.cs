namespace Places.Games.Learning.ShapesGame;

/// <summary>The cabin of a rocket at night. Behind its windows stars pass by, and a moon that smiles.</summary>
static class Rocket
{
    static readonly SkyLook Night = new(Color.Of("#15154A"), Color.Of("#33277F"), Color.Of("#6B3FA0"));

    /// <param name="far">A board behind the friends.</param>
    public static void Put(Scene scene, SceneObject far)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = Night);
        scene.Put("Lamp").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 1.02f, 0.94f), new(40, -28, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.74f, 0.7f, 0.92f)));

        far.AddSprite(Pictures.RocketSpace, 0, 1.4f, -60);
        // It passes between the things and the hatches.
        var moon = far.AddSprite(Pictures.RocketMoon, 0, -0.55f, -58).Object;
        moon.LocalScale = new(0.46f);
        moon.Add<Drifting>(d => (d.Seconds, d.Way) = (60, 0.38f));
        moon.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (8, 0, 7));
        far.AddSprite(Pictures.RocketCabin, 0, 0, -50);
    }
}
