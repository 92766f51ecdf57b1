using Game.Audio;
using Game.Characters.Commands.Reactions;
using Game.Characters.Friends;
using Places.House;

namespace Game.Tests.Audio;

/// <summary>A game waits until a friend has reacted. If it weren't told about the end, it would stand still.</summary>
public sealed class ReactionTests : GameTest
{
    readonly Func<DateTimeOffset> clock = App.WallClock;
    readonly CharacterBehaviorController zimble;
    readonly Speaker voice;
    readonly List<string> heard = [];
    int done, cut;

    public ReactionTests()
    {
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
        new SceneObject("Audio").Add<AudioService>();
        zimble = Cast.Zimble.Create().Get<CharacterBehaviorController>()!;
        voice = zimble.Object.Get<CharacterPivot>()!.AudioSource!;
    }

    public override void Dispose()
    {
        App.WallClock = clock;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    void Listen(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            Steps(1);
            if (voice is { Playing: true, Sound.Name: var name } && (heard.Count == 0 || heard[^1] != name)) heard.Add(name);
        }
    }

    CharacterComplexCommandBase Make(ComplexCommandType kind)
    {
        var type = typeof(CharacterComplexCommandBase).Assembly.GetType($"{typeof(ComplexCommandType).Namespace}.CharacterComplexCommand{kind}")!;
        Action done = () => this.done++, cut = () => this.cut++;
        var wanted = type.GetConstructors()[0].GetParameters().Length;
        return (CharacterComplexCommandBase)Activator.CreateInstance(type, wanted == 3 ? [zimble, done, cut] : [zimble, done])!;
    }

    [Fact]
    public void Each_reaction_is_heard_and_ends_once()
    {
        DebugSettings.Instance.FastSpeak.Value = true;
        foreach (var kind in Enum.GetValues<ComplexCommandType>()[1..])
        {
            (done, cut) = (0, 0);
            heard.Clear();
            Make(kind);
            Listen(1.5f);
            Assert.Equal((kind, 1, 0, 1), (kind, done, cut, heard.Count));
        }
    }

    [Fact]
    public void A_child_without_a_name_is_called_my_friend()
    {
        Make(ComplexCommandType.DirtWarning);
        Listen(9);
        Assert.Equal(1, done);
        Assert.Contains("Name.Zimble.drug.im_.en", heard);
        Assert.InRange(heard.Count, 2, 3);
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
        Assert.Equal((true, 1, 0), (voice.Playing, done, cut));
        second.Cancel();
        Listen(0.2f);
        Assert.Equal((false, 1, 1), (voice.Playing, done, cut));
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
        Assert.Contains(Said, SoundBank.Instance.GetAllSoundsById(CharacterNamesEnum.Zimble, group)!);
    }

    string Said => heard[^1].Split("_.")[0];

    [Fact]
    public void A_good_morning_is_wished_once_and_again_on_the_next_one()
    {
        foreach (var (day, hour, starry, words) in new[]
        {
            // Before a picture of the night nobody says that the sun is up, and it counts for nothing.
            (1, 7, true, "Welcome"), (1, 7, false, "GoodMorning"), (1, 10, false, "Welcome"), (1, 11, false, "GoodDay"), (1, 17, false, "Welcome"),
            (1, 18, false, "GoodEvening"), (1, 22, true, "Welcome"), (2, 3, true, "Welcome"), (2, 4, false, "GoodMorning"), (2, 22, true, "StarryEvening"), (2, 23, false, "Welcome"),
            // Somebody sets the clock: a week on, and back again.
            (9, 9, false, "GoodMorning"), (9, 9, false, "Welcome"), (2, 9, false, "GoodMorning")
        })
        {
            App.WallClock = () => new(2030, 5, day, hour, 59, 0, TimeSpan.FromHours(3));
            Sky.Common = starry ? SkyLook.Night : SkyLook.Day;
            heard.Clear();
            _ = new CharacterCommandGreet(zimble);
            Listen(0.2f);
            Assert.True(SoundBank.Instance.GetAllSoundsById(CharacterNamesEnum.Zimble, words)!.Contains(Said), $"{words} on day {day} at {hour}: {Said}");
        }
    }

    [Fact]
    public void At_home_a_greeting_fits_what_the_window_shows_at_every_hour()
    {
        for (var hour = 0; hour < 24; hour++)
        {
            var now = new DateTimeOffset(2030, 5, hour + 1, hour, 30, 0, TimeSpan.Zero);
            App.WallClock = () => now;
            Sky.Common = HouseLook.Sky();
            var words = CharacterCommandGreet.TakeGreeting(zimble.Object.Scene);
            Assert.Contains((HouseLook.Now, words), new[]
            {
                (Daytime.Morning, "GoodMorning"), (Daytime.Day, "GoodMorning"), (Daytime.Day, "GoodDay"), (Daytime.Evening, "GoodEvening"), (Daytime.Night, "StarryEvening")
            });
            var lines = SoundBank.Instance.GetSoundNamesById(words).ConvertAll(id => SpokenLine.Find(id)!.English);
            Assert.Equal(words == "StarryEvening", lines.Exists(line => line.Contains("moon") || line.Contains("stars")));
            Assert.Equal(words == "GoodMorning", lines.Exists(line => line.Contains("morning") || line.Contains("sun")));
        }
    }
}
