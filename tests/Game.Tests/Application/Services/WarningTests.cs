using Game.Characters.Friends;
using Game.Play;
using Game.Script;

namespace Game.Tests.Application.Services;

public class WarningTests : GameTest
{
    sealed class Play : GameBaseController;

    readonly GlobalEventsService _events = new();
    readonly Play _game;

    public WarningTests()
    {
        ServiceLocator.Bind([typeof(GlobalEventsService)], _events);
        _game = new SceneObject("Game").Add<Play>(g => g.canBeInterrupted = true);
    }

    void Listen(bool dirt = false)
    {
        _game.Object.Add<GlobalEventInterruptController>(c => (c.Character, c.listenDirtWarnings) = (Cast.Zimble.Create().Get<CharacterBehaviorController>()!, dirt));
        Steps(2);
    }

    /// <summary>A friend without a clip for it is done before the command is held: the game must not stay interrupted.</summary>
    [Fact]
    public void Warnings_are_said_one_after_another_and_the_game_goes_on()
    {
        _events.AddGlobalEvent(GlobalEventType.SleepWarning);
        _events.AddGlobalEvent(GlobalEventType.SleepWarningSoon);
        Listen();
        for (var i = 0; i < 1800 && _events.GetEventToExecute() is not null; i++) World.Step();
        Assert.Null(_events.GetEventToExecute());
        Assert.False(_game.isBeingInterrupted);
    }

    [Fact]
    public void What_is_not_for_this_game_waits_for_the_next_and_so_do_those_behind_it()
    {
        _events.AddGlobalEvent(GlobalEventType.DirtWarning);
        _events.AddGlobalEvent(GlobalEventType.SleepWarning);
        Listen();
        Steps(300);
        Assert.True(_events.HasGlobalEvent(GlobalEventType.SleepWarning));
        _events.RemoveEvent(GlobalEventType.DirtWarning);
        for (var i = 0; i < 1800 && _events.GetEventToExecute() is not null; i++) World.Step();
        Assert.Null(_events.GetEventToExecute());
    }
}
