namespace Places.Showrooms.Meadow;

/// <summary>The hill, its sky and everything that grows there, for every scene that needs them.</summary>
static class MeadowSet
{
    public static void Put(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = SkyLook.Day with { SunPlace = new(-11.5f, 8.2f), SunSize = 1.5f });
        scene.Put("Sun").Add<Light>(l => { l.Color = new(1.04f, 1, 0.93f); l.Object.Angles = new(42, 38, 0); });
        Clouds.Put(scene.Put("Clouds"));
        Land.Put(scene.Put("Land"));
        Trees.Put(scene.Put("Trees"));
        Grass.Put(scene.Put("Grass"), Land.Height);
    }
}
