using Game.Characters;
using Game.Core.Services;

namespace Game.Tests.Characters;

/// <summary>What lies on his skin stays until the bath, and more comes to it.</summary>
public sealed class DirtTests : GameTest
{
    static DirtService Start() => new SceneObject("Dirt").Add<DirtService>();

    static string[] Spots => UserSettings.Instance.DirtConfig.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    [Fact]
    public void More_dirt_keeps_the_old_and_less_begins_afresh()
    {
        var dirt = Start();
        dirt.SetDirtStage(2, sendToServer: false);
        var before = Spots;
        dirt.SetDirtStage(3, sendToServer: false);
        Assert.Equal(before, Spots.Take(before.Length));
        Assert.True(Spots.Length > before.Length);
        dirt.SetDirtStage(1, sendToServer: false);
        Assert.All(Spots, s => Assert.True(s.StartsWith("Foot", StringComparison.Ordinal) || s.StartsWith("Belly", StringComparison.Ordinal)));
        // No more than all of it.
        dirt.SetDirtStage(7, sendToServer: false);
        Assert.Equal((7, 4), (dirt.GetCurrentDirtStage(), UserSettings.Instance.DirtStage.Value));
        Assert.Contains(dirt.generatedDirtTexture!.Pixels, p => p != 0);
    }

    [Fact]
    public void He_looks_the_same_after_a_new_start_and_is_clean_before_the_server_answers()
    {
        (UserSettings.Instance.DirtStage.Value, UserSettings.Instance.DirtConfig.Value) = (2, "Foot.1 Cheek.2");
        var dirt = Start();
        dirt.StartApp();
        Assert.Equal(["Foot.1", "Cheek.2"], Spots);
        Assert.NotNull(dirt.generatedDirtTexture);
        dirt.Clean(null);
        Assert.Equal((0, 0), (UserSettings.Instance.DirtStage.Value, Spots.Length));
        Assert.Null(dirt.generatedDirtTexture);
    }

    [Theory]
    [InlineData(2, null)]
    [InlineData(3, GlobalEventType.DirtWarning)]
    [InlineData(4, GlobalEventType.DirtHardWarning)]
    public void Every_five_minutes_he_has_something_to_say_about_it(int stage, GlobalEventType? expected)
    {
        var events = new GlobalEventsService();
        ServiceLocator.Bind([typeof(GlobalEventsService)], events);
        UserSettings.Instance.DirtStage.Value = stage;
        Start();
        World.Step(1);
        for (var i = 0; i < 295; i++) World.Step(1);
        Assert.Null(events.GetEventToExecute());
        for (var i = 0; i < 700; i++) World.Step(1);
        Assert.Equal(expected, events.GetEventToExecute()?.type);
        if (events.GetEventToExecute() is not { } only) return;
        // Washed, he keeps silent.
        UserSettings.Instance.DirtStage.Value = 0;
        for (var i = 0; i < 31; i++) World.Step(1);
        Assert.Null(events.GetEventToExecute());
    }
}
