using Game.Play.Kit;
using Places.Games.Learning.MemoGame;

namespace Game.Tests.Games.Learning;

/// <summary>The rules of the magic theatre.</summary>
public sealed class MemoGameTests : BlockGameTest
{
    MemoGameController game = null!;

    MemoGameOutputParameters Record
    {
        get
        {
            game.RefreshOutputData(true);
            return (MemoGameOutputParameters)game.GetOutputParameters();
        }
    }

    List<MemoGameCard> Cards => [.. game.CardsPlace.AllBelow<MemoGameCard>(sleeping: true)];
    MemoGameCard Partner(MemoGameCard card) => Cards.First(other => other != card && other.index == card.index);
    MemoGameCard Stranger(MemoGameCard card) => Cards.First(other => other.index != card.index && !other.isComplete);

    void Tap(params MemoGameCard[] cards)
    {
        foreach (var card in cards)
        {
            Hands.Script.Tap(Spot.Of(() => game.cardsCamera.ToScreen(card.Object.Position)));
            Steps(20);
        }
    }

    [Fact]
    public void Two_cards_that_match_stay_open_and_others_close_again()
    {
        game = Begin<MemoGameController>("MemoGame", """{ "rounds": [ { "pairs": 3 } ] }""");
        Until(() => Cards.TrueForAll(card => card.IsOpen), 2);
        Tap(Cards[0]);
        Assert.Equal(0, Cards.Count(card => !card.IsOpen));    // while the child looks, a touch does nothing
        Until(() => game.Wanted.Way is not null, 8);

        var (one, other) = (Cards[0], Stranger(Cards[0]));
        Tap(one, one, other);
        Assert.Equal((true, true), (one.IsOpen, other.IsOpen));
        Tap(Partner(one));    // a third one closes them at once
        Assert.Equal((false, false, true), (one.IsOpen, other.IsOpen, Partner(one).IsOpen));
        Tap(one);
        Assert.Equal((true, true, "RightReaction"), (one.isComplete, Partner(one).isComplete, game.currentCommand));
        Tap(other, Stranger(other));
        Until(() => !other.IsOpen, 3);    // alone they close after two seconds
        while (Cards.Find(card => !card.isComplete) is { } left) Tap(left, Partner(left));

        Assert.Equal("Complete2", game.currentCommand);
        var round = Assert.Single(Record.rounds);
        Assert.Equal((3, 5, 3, 2, true), (round.pairs, round.triedPairs, round.userRightCount, round.userWrongCount, round.success));
        Assert.Equal(3, game.CountCurrentStars());
    }

    [Theory]
    [InlineData("""{ "rounds": [ { "pairs": 4 } ] }""", 1, 8, 4)]    // the middle of three times three stays empty
    [InlineData("""{ "rounds": [ { "pairs": 8 }, { "pairs": 3 } ], "pairsMax": 2 }""", 2, 16, 4)]
    [InlineData("""{ "rounds": [ { "pairs": 99 }, { "pairs": 6 } ] }""", 1, 12, 6)]
    [InlineData("""{ "rounds": [ { "pairs": 0 } ] }""", 3, 6, 3)]
    [InlineData("""{ "rounds": "many", "pairsMax": -1 }""", 3, 6, 3)]
    public void A_block_says_how_many_cards_there_are(string data, int rounds, int cards, int pictures)
    {
        game = Begin<MemoGameController>("MemoGame", data);
        World.Step();
        Assert.Equal((rounds, cards, pictures), (game.roundsCount, Cards.Count, Cards.Select(card => card.index).Distinct().Count()));
        Assert.All(Cards.GroupBy(card => card.index), same => Assert.Equal((0, 1), (same.Count() % 2, same.Select(card => card.Sprite.Picture).Distinct().Count())));
    }

    [Fact]
    public void Who_never_begins_sees_a_hand()
    {
        game = Begin<MemoGameController>("MemoGame", """{ "rounds": [ { "pairs": 3 } ] }""");
        Until(() => Hint.Way.Count > 0, 40);
        Hands.Script.Tap(Hint.From!.Value);
        Steps(30);
        Assert.Single(Cards, card => card.IsOpen);
    }
}
