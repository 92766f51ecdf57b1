namespace Engine.Tests.Meshes;

public class LightTests : WorldTest
{
    sealed class Place(SkyLook? sky, bool lit) : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];

        public override void Build()
        {
            if (sky is not null) Put("Sky").Add<Sky>(s => s.Look = sky);
            if (lit) foreach (var kind in Enum.GetValues<LightKind>()) Put($"{Name} {kind}").Add<Light>(l => l.Kind = kind);
        }
    }

    [Theory]
    [InlineData("Night", "Night Sun", "Night Room", "Night Lamp")]
    [InlineData("Film", "Film Sun", "Film Room", "Film Lamp")]
    [InlineData("Bare", null, null, null)]
    public void Each_scene_has_its_own_light_and_sky(string name, params string?[] lights)
    {
        Sky.Common = SkyLook.Winter;
        Scenes.List("Night", () => new Place(SkyLook.Night, lit: true));
        Scenes.List("Film", () => new Place(SkyLook.Candy, lit: true));
        Scenes.List("Bare", () => new Place(null, lit: false));
        foreach (var each in new[] { "Night", "Film", "Bare" }) Scenes.Open(each);
        Steps(3);
        var scene = Scenes.Opened.Single(s => s.Name == name);
        Assert.Equal(lights, Enum.GetValues<LightKind>().Select(kind => Light.First(kind, scene)?.Object.Name));
        Assert.Equal(name switch { "Night" => SkyLook.Night, "Film" => SkyLook.Candy, _ => SkyLook.Winter }, Sky.Over(scene));
    }
}
