using Game.Characters.Looks;
using Places.House.Sleep;

namespace Game.Tests.House;

/// <summary>The last picture of the day.</summary>
public sealed class BedroomTests : GameTest
{
    public BedroomTests()
    {
        OpenScene("SleepAndWakeup");
        Steps(60);
    }

    [Theory]
    [InlineData("Sun lamp")]
    [InlineData("Owl clock")]
    public void What_is_wished_good_night_falls_asleep_and_only_murmurs_from_then_on(string name)
    {
        var thing = Scenes.All<Drowsy>().Single(d => d.Object.Name == name);
        var light = Scenes.All<Light>().Single(l => l.Kind == LightKind.Lamp);
        float Lids() => thing.Object.Find("Upper")!.LocalAngles.X;

        Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(thing.Object.Position)));
        Steps(6);
        Assert.True(thing.Asleep);
        Until(() => thing.Asleep && Lids() is > 300 and < 320, 4);
        Steps(30);
        Assert.Equal(name == "Sun lamp", light.Strength < 0.3f);

        Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(thing.Object.Position)));
        Steps(120);
        Assert.True(thing.Asleep && Lids() is > 300 and < 320);
    }

    [Fact]
    public void Blankets_breathe_with_those_below_them_and_come_off_when_they_get_up()
    {
        var blankets = Scenes.All<Blanket>().ToList();
        Assert.Equal(4, blankets.Count);
        var (low, high) = (new float[4], new float[4]);
        Array.Fill(low, 9);
        for (var i = 0; i < 240; i++)
        {
            World.Step();
            for (var k = 0; k < 4; k++) (low[k], high[k]) = (MathF.Min(low[k], blankets[k].Object.LocalScale.Y), MathF.Max(high[k], blankets[k].Object.LocalScale.Y));
        }
        Assert.All(high.Zip(low), breath => Assert.InRange(breath.First - breath.Second, 0.03f, 0.2f));

        var lay = blankets.Select(b => b.Object.Position).ToList();
        foreach (var friend in Scenes.All<Sleeper>()) friend.GetUp();
        Steps(90);
        Assert.All(blankets.Zip(lay), b => Assert.True((b.First.Object.Position - b.Second).Length() > 0.2f));
        Assert.All(Scenes.All<Sleeper>(), friend => Assert.True(friend.Object.Get<Face>()![Emotion.Sleep] < 0.1f));
    }
}
