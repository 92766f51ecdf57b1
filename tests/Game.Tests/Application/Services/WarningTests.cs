using Game.Characters.Friends;
using Game.Play;

namespace Game.Tests.Application.Services;

public class WarningTests : GameTest
{
    sealed class Play : GameBaseController;

    readonly GlobalEventsService events = new();
    readonly Play game;

    public WarningTests()
    {
        ServiceLocator.Bind([typeof(GlobalEventsService)], events);
        game = new SceneObject("Game").Add<Play>(g => g.canBeInterrupted = true);
    }

    void Listen(bool dirt = false)
    {
        game.Object.Add<GlobalEventInterruptController>(c => (c.Character, c.listenDirtWarnings) = (Cast.Zimble.Create().Get<CharacterBehaviorController>()!, dirt));
        Steps(2);
    }

    /// <summary>A friend without a clip for it is done before the command is held: the game must not stay interrupted.</summary>
    [Fact]
    public void Warnings_are_said_one_after_another_and_the_game_goes_on()
    {
        events.AddGlobalEvent(GlobalEventType.SleepWarning);
        events.AddGlobalEvent(GlobalEventType.SleepWarningSoon);
        Listen();
        for (var i = 0; i < 1800 && events.GetEventToExecute() is not null; i++) World.Step();
        Assert.Null(events.GetEventToExecute());
        Assert.False(game.isBeingInterrupted);
    }

    [Fact]
    public void What_is_not_for_this_game_waits_for_the_next_and_so_do_those_behind_it()
    {
        events.AddGlobalEvent(GlobalEventType.DirtWarning);
        events.AddGlobalEvent(GlobalEventType.SleepWarning);
        Listen();
        Steps(300);
        Assert.True(events.HasGlobalEvent(GlobalEventType.SleepWarning));
        events.RemoveEvent(GlobalEventType.DirtWarning);
        for (var i = 0; i < 1800 && events.GetEventToExecute() is not null; i++) World.Step();
        Assert.Null(events.GetEventToExecute());
    }
}
