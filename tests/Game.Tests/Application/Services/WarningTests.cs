using Game.Audio;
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

    void Listen(bool dirt = false, CharacterNamesEnum host = CharacterNamesEnum.Zimble)
    {
        game.Object.Add<GlobalEventInterruptController>(c => (c.Character, c.listenDirtWarnings) = (Cast.Of(host).Create().Get<CharacterBehaviorController>()!, dirt));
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

    [Fact]
    public void While_a_warning_waits_the_log_stays_short()
    {
        events.AddGlobalEvent(GlobalEventType.DirtWarning);
        var lines = 0;
        Log.Written += Count;
        Listen(dirt: true, CharacterNamesEnum.Vavo);
        Steps(1800);
        Log.Written -= Count;
        Assert.InRange(lines, 1, 5);

        void Count(LogLevel level, string text) => lines += text.StartsWith("SWUS", StringComparison.Ordinal) ? 1 : 0;
    }

    [Theory]
    [InlineData(CharacterNamesEnum.Zimble, false)]
    [InlineData(CharacterNamesEnum.Vavo, true)]
    public void Only_the_dirty_friend_asks_for_a_bath_and_in_the_games_of_others_it_waits(CharacterNamesEnum host, bool waits)
    {
        events.AddGlobalEvent(GlobalEventType.DirtWarning);
        events.AddGlobalEvent(GlobalEventType.SleepWarning);
        Listen(dirt: true, host);
        Steps(1800);
        Assert.Equal((waits, false), (events.HasGlobalEvent(GlobalEventType.DirtWarning), events.HasGlobalEvent(GlobalEventType.SleepWarning)));
    }

    /// <summary>A muddy friend who complains first doesn't keep it back.</summary>
    [Theory]
    [InlineData("EatMeGame")]
    [InlineData("WorkoutGame")]
    [InlineData("HouseBuilder")]
    [InlineData("Railroad")]
    [InlineData("BubblesGame2")]
    [InlineData("House")]
    [InlineData("HouseWardrobe")]
    [InlineData("HouseBathroom")]
    [InlineData("PaintGame")]
    [InlineData("Playground")]
    [InlineData("SecretParty")]
    public void Every_place_tells_that_it_will_soon_be_bedtime(string scene)
    {
        World.Clear();
        OpenScene(scene);
        Steps(120);
        var pool = ServiceLocator.Resolve<GlobalEventsService>() ?? events;
        pool.AddGlobalEvent(GlobalEventType.DirtWarning);
        pool.AddGlobalEvent(GlobalEventType.SleepWarning);
        // All of it is heard, whatever the friends were about to say.
        var heard = 0f;
        var warnings = Enum.GetValues<CharacterNamesEnum>()[1..].SelectMany(static friend => SoundBank.Instance.GetAllSoundsById(friend, "SleepWarning")!).ToHashSet();
        for (var i = 0; i < 60 * 60 && heard < 0.9f; i++)
        {
            World.Step();
            foreach (var voice in Scenes.All<Speaker>())
                if (voice is { Playing: true, Sound: { } line } && warnings.Contains(line.Name.Split("_.")[0])) heard = MathF.Max(heard, voice.Position / line.Length);
        }
        Assert.InRange(heard, 0.9f, 1);
    }
}
