using Game.Audio;
using Game.Characters.Commands.Reactions;
using Game.Characters.Friends;

namespace Game.Tests.Audio;

/// <summary>A game waits until a friend has reacted. If it weren't told about the end, it would stand still.</summary>
public sealed class ReactionTests : GameTest
{
    readonly Func<DateTimeOffset> _clock = App.WallClock;
    readonly CharacterBehaviorController _zimble;
    readonly Speaker _voice;
    readonly List<string> _heard = [];
    int _done, _cut;

    public ReactionTests()
    {
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
        new SceneObject("Audio").Add<AudioService>();
        _zimble = Cast.Zimble.Create().Get<CharacterBehaviorController>()!;
        _voice = _zimble.Object.Get<CharacterPivot>()!.AudioSource!;
    }

    public override void Dispose()
    {
        App.WallClock = _clock;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    void Listen(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            Steps(1);
            if (_voice is { Playing: true, Sound.Name: var name } && (_heard.Count == 0 || _heard[^1] != name)) _heard.Add(name);
        }
    }

    CharacterComplexCommandBase Make(ComplexCommandType kind)
    {
        var type = typeof(CharacterComplexCommandBase).Assembly.GetType($"{typeof(ComplexCommandType).Namespace}.CharacterComplexCommand{kind}")!;
        Action done = () => _done++, cut = () => _cut++;
        var wanted = type.GetConstructors()[0].GetParameters().Length;
        return (CharacterComplexCommandBase)Activator.CreateInstance(type, wanted == 3 ? [_zimble, done, cut] : [_zimble, done])!;
    }

    [Fact]
    public void Each_reaction_is_heard_and_ends_once()
    {
        DebugSettings.Instance.FastSpeak.Value = true;
        foreach (var kind in Enum.GetValues<ComplexCommandType>()[1..])
        {
            (_done, _cut) = (0, 0);
            _heard.Clear();
            Make(kind);
            Listen(1.5f);
            Assert.Equal((kind, 1, 0, 1), (kind, _done, _cut, _heard.Count));
        }
    }

    [Fact]
    public void A_child_without_a_name_is_called_my_friend()
    {
        Make(ComplexCommandType.DirtWarning);
        Listen(9);
        Assert.Equal(1, _done);
        Assert.Contains("Name.Zimble.drug.im_.en", _heard);
        Assert.InRange(_heard.Count, 2, 3);
    }

    [Fact]
    public void Cancelling_an_old_line_does_not_stop_the_next()
    {
        DebugSettings.Instance.FastSpeak.Value = true;
        var first = Make(ComplexCommandType.SleepWarning);
        Listen(1);
        DebugSettings.Instance.FastSpeak.Value = false;
        var second = Make(ComplexCommandType.SleepWarningSoon);
        Listen(0.2f);
        first.Cancel();
        Listen(0.2f);
        Assert.Equal((true, 1, 0), (_voice.Playing, _done, _cut));
        second.Cancel();
        Listen(0.2f);
        Assert.Equal((false, 1, 1), (_voice.Playing, _done, _cut));
    }

    [Theory]
    [InlineData(3, "GoodEvening")]
    [InlineData(4, "GoodMorning")]
    [InlineData(10, "GoodMorning")]
    [InlineData(11, "GoodDay")]
    [InlineData(17, "GoodDay")]
    [InlineData(18, "GoodEvening")]
    public void Greetings_follow_the_clock(int hour, string group)
    {
        App.WallClock = () => new(2030, 5, 1, hour, 59, 0, TimeSpan.FromHours(3));
        Make(ComplexCommandType.DayTimeGreeting);
        Listen(0.2f);
        Assert.StartsWith($"Common.{group}.", _heard[0]);
    }
}
