using Game.Edu.Catalogue;
using Game.Edu.Data;

namespace Game.Tests.Edu.Catalogue;

public class CatalogueTests : GameTest
{
    public CatalogueTests() => EduGameMockDataBuilder.InitMockData();

    static List<EduGameElement> Things => [.. EduGameMockDataBuilder.GetAllGameNames().SelectMany(name => EduGameMockDataBuilder.GetBlockByGameName(name)!.eduGameModel!.rounds!)
        .SelectMany(round => round switch
        {
            EduTapCorrectRoundData tap => (tap.targets ?? []).Concat(tap.items),
            EduDragToCountRoundData drag => drag.containers?.Concat(drag.items!) ?? drag.items!,
            _ => []
        })];

    [Fact]
    public void Every_exercise_is_found_by_its_name_and_by_its_title()
    {
        Assert.Empty(Lines(EduGameMockDataBuilder.InitMockData));
        var (names, aliases) = (EduGameMockDataBuilder.GetAllGameNames(), EduGameMockDataBuilder.GetAllGameAliases());
        Assert.Equal((names.Count, "sameDifferent.check", "numbers6to10.control"), (aliases.Distinct().Count(), names[0], names[^1]));
        var check = EduGameMockDataBuilder.GetBlockByGameName("numbers1to5.check")!;
        Assert.Same(check, EduGameMockDataBuilder.GetBlockByGameAlias("Цифры от 1 до 5. Проверочное"));
        Assert.Equal((1111, ModuleType.Video, ModuleType.Video), (check.id, check.onComplete!.transition!.moduleType, check.onFailure!.transition!.moduleType));
        foreach (var unknown in new[] { null, "", "Цифры от 1 до 5. Проверочное" }) Assert.Null(EduGameMockDataBuilder.GetBlockByGameName(unknown));
        Assert.Null(EduGameMockDataBuilder.GetBlockByGameAlias("numbers1to5.check"));
    }

    [Fact]
    public void All_rounds_and_things_are_read_and_each_thing_has_an_id_of_its_own()
    {
        var before = Things;
        EduGameMockDataBuilder.InitMockData();
        Assert.True(before.Count > 500);
        Assert.Equal((before.Count, before.Count), (before.DistinctBy(thing => thing.id).Count(), Things.Count));
        Assert.True(Things.Min(thing => thing.id) > before.Max(thing => thing.id));
    }

    [Fact]
    public void A_block_that_names_an_exercise_gets_a_copy_and_keeps_what_it_says_itself()
    {
        LevelBlock Named(List<object?>? rounds) => new() { id = 7, onComplete = new(), eduGameModel = new() { gameName = "amount1to5.educational.1", isLast = true, rounds = rounds } };
        var (block, own) = (Named(null), Named([new EduDragToCountRoundData(), new EduDragToCountRoundData()]));
        EduGameMockDataBuilder.FillIn(block);
        EduGameMockDataBuilder.FillIn(own);
        var model = block.eduGameModel!;
        Assert.Equal((7, true, 1, 2, ActionType.None), (block.id, model.isLast, model.rounds!.Count, own.eduGameModel!.rounds!.Count, block.onComplete!.type));
        Assert.Equal("FeedAnimal.Drag.IT_Panel.TL_1", model.GetLayoutName());
        var round = model.Rounds<EduDragToCountRoundData>()[0];
        Assert.Equal((5, "BubbleHints/cipher_five", 8), (round.correctAnswerCount, round.bubbleHintId, round.items!.Count));
        Assert.Equal((EduGameElementType.Container, 5, "Crocodile_container"), (round.containers![0].elemType, round.containers[0].balance!.capacity, round.items[0].balance!.pairKey));
        model.voiceData!.roundVoices!.Clear();
        Assert.NotEmpty(EduGameMockDataBuilder.GetBlockByGameName(model.gameName)!.eduGameModel!.voiceData!.roundVoices!);
    }
}

/// <summary>A teacher has changed a file and made mistakes.</summary>
public class CatalogueMistakesTests : Game.Tests.Flow.FlowTest
{
    [Fact]
    public void A_wrong_line_is_told_with_file_and_number_and_the_rest_counts()
    {
        void Write(string file, string text) => File.WriteAllText(Path.Combine(App.MediaFolder, file + ".yaml"), text);
        Write("allSeries", "colours:\n  green: \"#00FF00\"\n");
        Write("sameDifferent", """
            # a remark
            mine.check:
              template: Tap
              maxFails: many
              layout: { Type: Empty, Shape: round }
              tune: loud
              round 1:
                play: answers 2, dance, hint BubbleHints/cube
                items:
                  - Primitives/Cube grreen x2, correct
                  - Primitives/Cone green, big, correct   # this one is right
                  -
            """);
        var series = new List<EduGameModel>();
        var told = Lines(() => series = EduGameMockData.InitDataSameDifferent());
        Assert.Equal([4, 5, 6, 8, 10, 11, 12], told.Select(line => int.Parse(line.Split("sameDifferent.yaml, line ")[1].Split(':')[0])));
        var round = (EduTapCorrectRoundData)series[0].rounds![0]!;
        Assert.Equal(("Empty", 2, "BubbleHints/cube"), (series[0].GetLayoutName(), round.correctAnswerCount, round.bubbleHintId));
        Assert.Equal([(2, null, true), (1, "#00FF00", true)], round.items.Select(item => (item.view!.count, item.view.color, item.balance!.isCorrectAnswer)));
    }
}
