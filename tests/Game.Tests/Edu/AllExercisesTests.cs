using Game.Audio;
using Game.Edu.Catalogue;
using Game.Edu.Data;
using Game.Edu.Elements;
using Game.Edu.Flow;
using Game.Edu.Layouts;
using Game.Flow.Models;
using Game.Play.Kit;
using Game.Ui;
using Game.Ui.Result;
using Game.Ui.Result.Elements;
using Places;
using Stage;

namespace Game.Tests.Edu;

/// <summary>Walks through all exercises as the files describe them, and tells what a child would miss.</summary>
public class AllExercisesTests : GameTest
{
    static readonly string[] Series = ["EduSameDifferent", "EduAmount1to3", "EduAmount1to5", "EduNumbers1to5", "EduAmount6to10", "EduNumbers6to10"];

    public AllExercisesTests()
    {
        SceneList.Fill();
        EduElements.ListAll();
        EduLayouts.ListAll();
        EduGameMockDataBuilder.InitMockData();
    }

    public static TheoryData<string> Names
    {
        get
        {
            EduGameMockDataBuilder.InitMockData();
            return [.. EduGameMockDataBuilder.GetAllGameNames(), "stars"];
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void All_that_it_shows_and_says_is_there(string name)
    {
        var exercise = LocalBlocks.Load(name)!.eduGameModel!;
        var trouble = new List<string>();
        var rounds = exercise.AllRounds();
        if (Template.Named(EduResourceLoader.GetLayoutKey(exercise.GetLayoutName())) is not { } board) trouble.Add($"no place {exercise.GetLayoutName()}");
        // Any round may ask for it.
        else if (board.Create().Get<EduDragLayout>()?.containers.Any(place => place.Get<IEduIndicatable>() is null) is true) trouble.Add("a place can't glow");
        foreach (var id in rounds.SelectMany(round => ((IEduResources)round).GetUsedResources()).Where(id => id.Length > 0).Distinct())
            if (Template.Named(EduResourceLoader.GetResourceKey(id)) is null) trouble.Add($"no thing {id}");

        // Questions of rounds that don't exist are never said.
        var said = exercise.voiceData!.roundVoices!.Take(rounds.Count).SelectMany(lines => lines).Concat(exercise.maxFails > 0 ? exercise.voiceData.outro1! : [])
            .Concat(rounds.SelectMany(round => Items(round).SelectMany(item => new[] { EduWords.Wrong(item, round), EduWords.Together(item, round) }).OfType<string>()));
        foreach (var line in said.Where(line => line != "name" && !int.TryParse(line, out _)).Distinct())
            foreach (var language in new[] { "en", "ru" })
                if (!Media.TryFind<Sound>($"{line}_.{language}", out _)) trouble.Add($"no clip {line} in {language}");
        Assert.Empty(trouble);
    }

    [Fact]
    public void Menus_and_boxes_have_pictures_and_a_line_for_each_series()
    {
        foreach (var series in Series)
        {
            Assert.All(["1", "2", "3"], picture => Assert.NotNull(AtlasBank.Instance.GetAtlas(series)!.Find(picture)));
            Assert.All(SoundBank.Instance.Of(CharacterNamesEnum.Zimble)!.Replics.Find(group => group.Name == $"Menu{series}Tap")!.replies!,
                line => Assert.All(["en", "ru"], language => Assert.True(Media.TryFind<Sound>($"{line}_.{language}", out _))));
        }
    }

    static IEnumerable<EduGameElement> Items(RoundData round) => round switch
    {
        EduTapCorrectRoundData tap => tap.items,
        EduLineCorrectRoundData line => line.items,
        _ => ((EduDragToCountRoundData)round).items!
    };

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_greeting_leads_to_the_first_exercise_by_the_hint_hand_and_without_any_hands(bool follows)
    {
        SceneList.Open(Series[0]);
        if (follows) new SceneObject("Child").Add<PatientChild>();
        for (var i = 0; i < (follows ? 30 : 60) * 60 && Director.CurrentBlock?.moduleName != "EduGame"; i++) World.Step();
        Assert.Equal("EduGame", Director.CurrentBlock?.moduleName);
    }

    [Fact]
    public void The_picture_that_leads_in_pops_up_when_the_child_can_see_it_and_its_stars_are_soon_gone()
    {
        SceneList.Open(Series[0]);
        Until(() => Scenes.All<EduTransferSceneController>().Any() && !LoadingScreenService.IsVisible, 10);
        var greeting = Scenes.All<EduTransferSceneController>().First();
        Assert.Equal(default, greeting.btnObj.LocalScale);
        Until(() => greeting.btnEffect!.Count > 0, 1);
        Steps(60);
        Assert.True(greeting.btnObj.LocalScale.X > 0 && greeting.btnEffect!.Finished);
    }

    [Fact]
    public void At_the_end_he_claps_who_has_asked_and_not_the_host_of_the_last_game()
    {
        static CharacterNamesEnum? Clapping() => Scenes.All<PartyStage>(sleeping: true).FirstOrDefault()?.Who;
        SceneList.Open(Series[0]);
        for (var i = 0; i < 600 && ServiceLocator.Resolve<UIService>()?.GetWindow<GameResultWindow>() is null; i++) World.Step();
        ServiceLocator.Resolve<UIService>()!.GetWindow<GameResultWindow>()!.PrepareFor(CharacterNamesEnum.Zuri);
        Steps(60);
        Assert.Equal(CharacterNamesEnum.Zuri, Clapping());
        for (var i = 0; i < 60 * 60 && ServiceLocator.Resolve<EduInjectionService>()?.EduBaseGameController is null; i++) World.Step();
        Steps(60);
        Assert.Equal(CharacterNamesEnum.Zimble, Clapping());
    }

    [Fact]
    public void Each_series_leads_from_its_greeting_through_all_exercises_and_home_whether_they_are_won_or_lost()
    {
        var met = new List<string>();
        foreach (var series in Series)
        {
            var way = LocalBlocks.Load(series)!.onEduGame!.transition!.moduleName!;
            for (; way != "House"; met.Add(way), way = LocalBlocks.Load(way)!.onComplete!.transition!.moduleName!)
                Assert.Equal(LocalBlocks.Load(way)!.onComplete!.transition!.moduleName, LocalBlocks.Load(way)!.onFailure!.transition!.moduleName);
        }
        Assert.Equal(EduGameMockDataBuilder.GetAllGameNames(), met);
    }
}

/// <summary>What Zimble calls a thing depends on what he has asked for.</summary>
public class EduWordsTests
{
    static EduGameElement Thing(string id, int count = 1, string? color = null) => new() { view = new() { contentId = id, count = count, color = color } };

    [Theory]
    [InlineData("Primitives/Cube", 1, "#31A7BE", "BubbleHints/green", "blue", "blue")]
    [InlineData("Primitives/Sphere", 1, "#BE3155", "BubbleHints/cube", "Sphere", "Sphere")]
    [InlineData("Primitives/Star", 1, null, "BubbleHints/blue", "yellow", "yellow")]
    [InlineData("Ciphers3d/4_number_default", 1, "#00B6D9", "BubbleHints/cipher_one", "4", null)]
    [InlineData("Animals/Zebra", 7, null, null, "7", null)]
    [InlineData("Animals/Zebra", 70, null, null, null, null)]
    [InlineData("Toys/Clock", 1, null, null, "Clock", null)]
    [InlineData("Flowers/Flower_blueLight", 1, null, "BubbleHints/lavender", "blue", "blue")]
    public void A_thing_is_called_what_matters_in_the_round(string id, int count, string? color, string? hint, string? wrong, string? together)
    {
        var (thing, round) = (Thing(id, count, color), new EduTapCorrectRoundData { bubbleHintId = hint });
        Assert.Equal((wrong, together), (EduWords.Wrong(thing, round)?.Split('.')[^1], EduWords.Together(thing, round)?.Split('.')[^1]));
    }
}
