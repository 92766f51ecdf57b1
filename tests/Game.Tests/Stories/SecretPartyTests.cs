using Game.Sets;
using Places.Stories.SecretParty;

namespace Game.Tests.Stories;

/// <summary>Small hands that are faster than the story.</summary>
public sealed class SecretPartyTests : GameTest
{
    public SecretPartyTests()
    {
        Scenes.List("SecretParty", () => new SecretParty());
        var loading = Scenes.Open("SecretParty");
        while (!loading.Done) World.Step();
        Steps(30);
    }

    static T The<T>() where T : Component => Scenes.All<T>().First();
    static void Tap(Component thing) => Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(thing.Object.Position)));

    [Fact]
    public void A_lantern_only_blinks_before_its_time_and_later_stays_awake()
    {
        var lantern = The<Lantern>();
        Tap(lantern);
        Steps(10);
        Assert.False(lantern.Awake);
        The<Lanterns>().Evening = true;
        Tap(lantern);
        Steps(10);
        Assert.True(lantern.Awake);
        Assert.NotEqual(lantern.Object.Position, The<Lanterns>().Sleeper.Object.Position);
    }

    [Fact]
    public void The_lamp_goes_on_again_when_nobody_has_asked_for_the_dark()
    {
        Tap(The<PaperLamp>());
        Steps(5);
        Assert.False(The<SceneLightService>().IsLightOn);
        Steps(30);
        Assert.True(The<SceneLightService>().IsLightOn);
    }

    [Fact]
    public void The_cake_stands_upside_down_on_the_table_with_the_cherry_on_top()
    {
        var cake = The<TallCake>();
        cake.HopAll();
        Steps(150);
        var parts = cake.Plate.Children.Where(part => part.Name is "Layer" or "Cherry").OrderBy(part => part.Position.Y).ToArray();
        Assert.Equal("Cherry", parts[^1].Name);
        var widths = parts[..3].Select(layer => layer.Bounds.Size.X).ToArray();
        Assert.Equal(widths.Order(), widths);
    }
}
