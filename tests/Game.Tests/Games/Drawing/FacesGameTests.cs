using Game.Script;
using Places.Games.Drawing.FacesGame;

namespace Game.Tests.Games.Drawing;

/// <summary>The rules of the weather house.</summary>
public sealed class FacesGameTests : BlockGameTest
{
    FacesGameController game = null!;

    FacesGameOutputParameters Record => (FacesGameOutputParameters)game.GetOutputParameters();
    static Spot Face(CharacterBehaviorController friend) => friend.Object.Get<CharacterPivot>()!.Head!;
    CharacterBehaviorController Right => game.Characters.First(friend => game.Wanted.Way![0].Thing == Face(friend).Thing);
    bool Asks => game.Wanted.Way is not null;

    void Tap(CharacterBehaviorController friend)
    {
        Hands.Script.Tap(Face(friend));
        Steps(10);
    }

    [Fact]
    public void Who_is_wrong_tries_again_and_each_right_answer_ends_a_round()
    {
        game = Begin<FacesGameController>("FacesGame", """{ "rounds": 2 }""");
        Until(() => Asks, 20);
        Tap(game.Characters.First(friend => friend != Right));
        Assert.Equal((1, 0, true), (Record.userWrongCount, Record.userRightCount, Asks));
        Tap(Right);
        Assert.Equal((1, 1, false, "RightReaction"), (Record.userWrongCount, Record.userRightCount, Asks, game.currentCommand));

        Until(() => Asks, 30);
        Tap(Right);
        Until(() => game.currentCommand == "FinishGame", 20);
        Assert.Equal((2, 3), (Record.userRightCount, game.CountCurrentStars()));

        Steps(7);
        var time = game.GetExitParameters()!.time;
        Assert.True(time > 5 && time == MathF.Floor(time), $"{time} s");
    }

    [Fact]
    public void An_answer_ends_the_question_that_is_told_again()
    {
        game = Begin<FacesGameController>("FacesGame", """{ "rounds": 3 }""");
        Until(() => Asks, 20);
        Steps(60 * 14);    // by now he tells it again
        Tap(Right);
        // The end of the question doesn't open this round once more.
        Assert.False(Happens(() => Asks, within: 2));
        Assert.Equal(1, Record.userRightCount);
    }

    [Fact]
    public void Each_situation_comes_once_before_any_comes_again_also_when_no_thing_is_new()
    {
        game = Begin<FacesGameController>("FacesGame");
        List<string> asked = [];
        for (var i = 0; i < 200; i++)
        {
            game.ChooseUnit();
            asked.Add(game.currentUnit.id);
        }
        Assert.Equal(game.Units.Count, asked.Take(game.Units.Count).Distinct().Count());
    }

    [Fact]
    public void A_block_without_rounds_ends_at_once()
    {
        game = Begin<FacesGameController>("FacesGame", """{ "rounds": 0 }""");
        Until(() => game.currentCommand == nameof(CharacterGameCommand.FinishGame), 1);
    }
}
