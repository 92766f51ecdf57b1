using Game.Play.Kit;
using Places.Games.Learning.QuizGame;
using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the village school.</summary>
public sealed class QuizGameTests : BlockGameTest
{
    QuizGameController game = null!;

    QuizGameOutputParameters Record
    {
        get
        {
            game.RefreshOutputData(true);
            return (QuizGameOutputParameters)game.GetOutputParameters();
        }
    }

    bool Asked => game.Wanted.Way is not null;

    void Answer(bool right)
    {
        Until(() => Asked, 30);
        Hands.Script.Tap(game.cards.First(card => card.index == (right ? 1 : 0)).Object);
        Steps(20);
    }

    [Fact]
    public void Each_letter_gets_one_answer_and_one_right_one_is_enough()
    {
        game = Begin<QuizGameController>("QuizGame", """{ "gameMode": 0, "levelsCount": 2 }""");
        Steps(90);
        Hands.Script.Tap(game.cards[0].Object);    // nobody has asked yet: it only ends the greeting
        Steps(20);
        Assert.Equal(("SayTask", false), (game.currentCommand, Asked));
        Answer(right: false);
        Assert.Equal(("WrongReaction", false, 1), (game.currentCommand, Asked, game.cards.Count(card => card.index == 1)));
        Answer(right: true);
        Assert.Equal("RightReaction", game.currentCommand);
        Until(() => game.currentCommand == "FinishGame", 20);
        Assert.Equal((1, 1, 3), (Record.userRightCount, Record.userWrongCount, game.CountCurrentStars()));
        Assert.Equal((false, true), (Record.rounds[0]!.success, Record.rounds[1]!.success));
        Assert.NotEqual(Record.rounds[0]!.letter, Record.rounds[1]!.letter);
    }

    [Fact]
    public void Who_knows_none_is_comforted()
    {
        game = Begin<QuizGameController>("QuizGame", """{ "gameMode": 1, "levelsCount": 1 }""");
        Answer(right: false);
        Until(() => game.currentCommand == "Complete2", 20);
        Assert.Equal((0, 1, 1), (Record.userRightCount, Record.userWrongCount, game.CountCurrentStars()));
    }

    [Fact]
    public void A_picture_may_be_sought_until_it_is_found()
    {
        game = Begin<QuizGameController>("QuizGame", """{ "gameMode": 3, "levelsCount": 1 }""");
        Steps(90);
        Hands.Script.Tap(game.cards[0].Object);
        Steps(20);
        Assert.Equal("SayTask2", game.currentCommand);
        Answer(right: false);
        Answer(right: false);
        Answer(right: true);
        Until(() => game.currentCommand == "FinishGame", 20);
        Assert.Equal((1, 0, 3), (Record.userRightCount, Record.userWrongCount, game.CountCurrentStars()));
    }

    [Fact]
    public void Who_carries_the_teacher_about_can_answer_too()
    {
        game = Begin<QuizGameController>("QuizGame", """{ "gameMode": 0, "levelsCount": 1 }""");
        Steps(90);
        Hands.Script.With(finger: 3).Press(game.Host!.Object).Move(Spot.Of(350, 700), 0.5f).Wait(40).Release();
        Answer(right: true);
        Assert.Equal(1, Record.userRightCount);
    }

    [Fact]
    public void A_scene_can_deal_the_cards_anew_and_explain_its_menu()
    {
        game = Begin<QuizGameController>("QuizGame", """{ "gameMode": 0, "levelsCount": 1 }""");
        Until(() => Asked, 30);
        string Row() => string.Join(" ", game.cards.Select(card => $"{card.index}{card.Sprite.Picture!.GetHashCode()}"));
        var (before, right) = (Row(), game.cards.First(card => card.index == 1).Sprite.Picture);
        game.ResetCards();
        Steps(130);
        Assert.NotEqual(before, Row());
        Assert.Same(right, game.cards.Single(card => card.index == 1).Sprite.Picture);

        // The teacher explains the menu once, until it has been hidden.
        List<string?> said = [];
        foreach (var show in new Action[] { game.ShowMenu, game.ShowMenu, game.HideMenu, game.ShowMenu })
        {
            Until(() => game.currentCommand == "Idle", 20);
            show();
            said.Add(game.currentCommand);
        }
        Assert.Equal(["SayHelp", "Idle", "Idle", "SayHelp"], said);
        Answer(right: true);
        Until(() => game.currentCommand == "FinishGame", 20);
    }

    [Theory]
    [InlineData("""{ "gameMode": 1, "levelsCount": 99, "cardsCount": 99 }""", 10, 4)]
    [InlineData("""{ "gameMode": 77, "levelsCount": 0, "cardsCount": 0 }""", 1, 2)]
    [InlineData("""{ "gameMode": 0, "levelsCount": 99 }""", 26, 3)]
    public void A_block_gets_as_many_rounds_and_cards_as_there_are(string data, int rounds, int cards)
    {
        game = Begin<QuizGameController>("QuizGame", data);
        World.Step();
        Assert.Equal((rounds, cards), (Record.rounds.Select(round => round!.letter).Distinct().Count(), game.cards.Count));
    }

    [Fact]
    public void Each_letter_and_each_way_to_ask_for_it_is_spoken()
    {
        foreach (var (code, count) in new[] { ("en", 34), ("ru", 40) })
        {
            var lines = QuizGameController.GetReplicsIds(code);
            Assert.Equal((count, 0), (lines.Distinct().Count(), lines.Count(line => !Media.TryFind<Sound>($"{line}_.{code}", out _))));
        }
    }

    /// <summary>It only counts them, so that a failure prints none.</summary>
    [Fact]
    public void No_row_spells_an_unwanted_word_in_either_language()
    {
        Assert.Equal(0, UnwantedWords.All.Count(word => QuizGameController.Suits([.. word.Select(letter => $"{letter}".ToUpperInvariant())], inWords: false)));
        Assert.Equal((true, true), (UnwantedWords.All.Any(word => word[0] < 128), UnwantedWords.All.Any(word => word[0] > 128)));
    }

    [Theory]
    [InlineData("А", "О", "0"), InlineData("3", "Б", "З"), InlineData("I", "M", "1"), InlineData("0", "B", "O")]
    public void What_looks_alike_never_lies_in_one_row(params string[] row) => Assert.False(QuizGameController.Suits(row, inWords: false));

    [Fact]
    public void C_and_K_lie_side_by_side_only_where_they_are_read() =>
        Assert.Equal((true, false), (QuizGameController.Suits(["C", "A", "K"], inWords: false), QuizGameController.Suits(["C", "A", "K"], inWords: true)));
}
