using Game.Audio;

namespace Game.Tests.Audio;

/// <summary>The child hears the friends in its own language, and a girl is addressed as a girl.</summary>
public sealed class VoiceTests : GameTest
{
    readonly LocalizationService language = new();
    readonly AudioService audio;

    public VoiceTests()
    {
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
        audio = new SceneObject("Audio").Add<AudioService>();
    }

    void Child(Language language, string gender) => (this.language.CurrentLanguage, UserSettings.Instance.Gender.Value) = (language, gender);

    static bool IsHeard(Sound? sound) => sound is { Length: > 0.2f } && Enumerable.Range(0, (int)(sound.Length * 30)).Any(i => sound.LoudnessAt(i / 30f) > 0.2f);

    [Theory]
    [InlineData(Language.English, "male", "_.en")]
    [InlineData(Language.English, "female", "_.en")]
    [InlineData(Language.Russian, "", "_.ru")]
    [InlineData(Language.Russian, "female", "_.f.ru")]
    [InlineData(Language.Spanish, "female", "_.en")]
    public void Lines_numbers_and_names_are_heard(Language language, string gender, string ending)
    {
        Child(language, gender);
        var line = audio.GetVoiceAudioClip("MenuMain.Zimble.1");
        Assert.Equal("MenuMain.Zimble.1" + ending, line?.Name);
        Assert.True(IsHeard(line));
        Assert.All([0, 7, 20, 21, 30, 45, 99], number =>
        {
            var clips = SoundBank.Instance.GetSoundsByNumber(CharacterNamesEnum.Zimble, number)!;
            Assert.Equal(number > 20 && number % 10 > 0 ? 2 : 1, clips.Count);
            Assert.All(clips, clip => Assert.True(IsHeard(clip)));
        });
        Assert.Null(SoundBank.Instance.GetSoundsByNumber(CharacterNamesEnum.Zimble, 100));
        Assert.Null(SoundBank.Instance.GetSoundsByNumber(CharacterNamesEnum.Zimble, -3));
        if (language == Language.Spanish) return;
        foreach (var name in (string[])["drug", language == Language.Russian ? "МАША" : "masha"])
            foreach (var padej in Enum.GetValues<Case>())
                Assert.True(IsHeard(SoundBank.Instance.GetNameById(CharacterNamesEnum.Zimble, padej, name)), $"{name}, {padej}");
    }

    /// <summary>Parents type names as it comes, and not each name was recorded.</summary>
    [Theory]
    [InlineData(Language.English, "masha", "Masha")]
    [InlineData(Language.Russian, "Артем", "Артём")]
    [InlineData(Language.Russian, "masha", "Маша")]
    [InlineData(Language.Russian, "дмитрий", "Дмитрий")]     // the friends say "Дима"
    [InlineData(Language.Russian, "Кирилл", "Кирилл")]
    [InlineData(Language.English, "Анастасия", "Nastya")]
    [InlineData(Language.Russian, "Emily", "Эмили")]
    [InlineData(Language.Russian, "Maria", "Мария")]         // the friends say "Маша"
    [InlineData(Language.English, "Мария", "Maria")]
    [InlineData(Language.Russian, "Акакий", null)]
    public void Friends_call_a_child_by_name_or_my_friend(Language language, string typed, string? known)
    {
        Child(language, "");
        Assert.Equal(known, SoundBank.Instance.NameIn(language, typed));
        UserSettings.Instance.Name.Value = typed;
        var called = SoundBank.Instance.CallChild(CharacterNamesEnum.Zimble);
        Assert.True(IsHeard(called));
        Assert.Equal(known is null, called == SoundBank.Instance.GetNameById(CharacterNamesEnum.Zimble, Case.Im, SoundBank.AnyChild));
    }

    [Fact]
    public void Replies_take_turns_and_each_friend_counts_his_own()
    {
        var replies = SoundBank.Instance.GetAllSoundsById(CharacterNamesEnum.Zimble, "CorrectAction")!;
        string Next(CharacterNamesEnum who) => SoundBank.Instance.GetSoundById(who, "CorrectAction")!.Name.Split("_.")[0];
        var first = replies.IndexOf(Next(CharacterNamesEnum.Zimble));
        for (var i = 1; i < 12; i++)
        {
            Assert.Equal(replies[(first + i) % replies.Count], Next(CharacterNamesEnum.Zimble));
            if (i % 3 == 0) Next(CharacterNamesEnum.Zuri);
        }
        Assert.Null(SoundBank.Instance.GetSoundById(CharacterNamesEnum.Zimble, "correctaction"));
        Assert.Null(SoundBank.Instance.GetSoundById(CharacterNamesEnum.None, "CorrectAction"));
    }

    [Fact]
    public void Who_says_any_line_of_a_group_takes_another_one_than_before()
    {
        string? before = null;
        for (var i = 0; i < 30; i++)
        {
            var next = SoundBank.Instance.GetSoundNameById(CharacterNamesEnum.Zimble, "AtHomeLate", but: before);
            Assert.NotEqual(before, next);
            before = next;
        }
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("female", true)]
    public void Friends_tell_boys_from_girls_only_when_they_know(string gender, bool tell)
    {
        Child(Language.Russian, gender);
        var said = Enumerable.Range(0, 3).Select(_ => SoundBank.Instance.GetSoundById(CharacterNamesEnum.Red, "Welcome")!.Name);
        Assert.Equal(tell, said.Any(static clip => SpokenLine.Forms().IsMatch(SpokenLine.Find(clip.Split("_.")[0])!.Russian)));
        // Better than to say nothing.
        Assert.Single(SoundBank.SuitingTheChild(["Common.GoodDay.Red.ty_prishel_prishel"]));
    }

    [Fact]
    public void A_line_ends_after_its_time_and_a_missing_one_at_once()
    {
        var ended = new List<string>();
        audio.PlayVoice("MenuMain.Zimble.1", id => ended.Add("cut off " + id));
        Steps(5);
        audio.PlayVoice("Emotion.Joy.Zimble.kruto", ended.Add);
        Steps(5);
        Assert.Empty(ended);
        Steps(120);
        Assert.Equal(["Emotion.Joy.Zimble.kruto"], ended);
        // An id from outside is only a name, never a path.
        Assert.Single(Lines(() => audio.PlayVoice("../../Music/Music.Default.1", ended.Add)));
        Steps(1);
        Assert.Equal("../../Music/Music.Default.1", ended[^1]);
    }

    [Fact]
    public void The_games_own_clips_are_found_before_downloaded_ones()
    {
        Sound Clip(string name) => new(name, 1, 24000, new short[24000]);
        Child(Language.Russian, "female");
        foreach (var name in (string[])["Late_.ru", "Bare", "Emotion.Joy.Zimble.kruto_.ru"]) audio.clipsDictionary[name] = Clip(name);
        Assert.Equal("Late_.ru", audio.GetVoiceAudioClip("Late")?.Name);
        Assert.Equal("Bare", audio.GetVoiceAudioClip("Bare")?.Name);
        Assert.NotSame(audio.clipsDictionary["Emotion.Joy.Zimble.kruto_.ru"], audio.GetVoiceAudioClip("Emotion.Joy.Zimble.kruto"));
        audio.clipsDictionary["Late_.f.ru"] = Clip("Late_.f.ru");
        Assert.Equal("Late_.f.ru", audio.GetVoiceAudioClip("Late")?.Name);
    }

    [Fact]
    public void Exercises_show_English_letters_but_speak_the_childs_language()
    {
        Child(Language.Russian, "");
        language.DebugEduGameRunning = true;
        Assert.Equal("Menu.Hello_.ru", language.GetAudioFileNameForReply("Menu.Hello", ""));
        Assert.Equal((Language.English, "en"), (language.CurrentLanguage, LocalizationService.GetLocaleCode()));
        Assert.Equal("Молодец!", language.GetText("Emotion.Compliment.Zimble.molodec"));
        Assert.Equal("Привет! Ты готов поиграть?", language.GetText("MenuMain.Zimble.1"));
        Assert.Equal("[NOT FOUND] : MenuMain", language.GetText("MenuMain"));
        language.StopState();
        Assert.Equal((Language.Russian, "ru"), (language.CurrentLanguage, LocalizationService.GetLocaleCode()));
    }
}
