using Places.Games.Drawing.StickerGame;

namespace Game.Tests.Games.Drawing;

/// <summary>The rules of the animals that are put together again.</summary>
public sealed class StickerGameTests : BlockGameTest
{
    StickerGameController game = null!;

    void Begin(string data)
    {
        game = Begin<StickerGameController>("StickerGame", data);
        Until(() => Offers.Count > 0, 10);
        Steps(120);
    }

    IReadOnlyList<StickerGamePiece> Offers => game.itemsPanel.objects;
    StickerGamePiece RightOne => Offers.First(piece => piece.Right);

    StickerGameRoundOutputParameters[] Rounds
    {
        get
        {
            game.RefreshOutputData(false);
            return ((StickerGameOutputParameters)game.GetOutputParameters()).rounds;
        }
    }

    void Drag(StickerGamePiece piece, Spot to)
    {
        Hands.Script.Drag(piece.Cap!, to);
        Steps(60);
    }

    [Fact]
    public void One_of_three_pieces_belongs_to_the_animal_and_only_that_one_stays()
    {
        Begin("""{ "roundsArr": [0] }""");
        Assert.Equal((1, 2), (Offers.Count(piece => piece.Right), Offers.Count(piece => !piece.Right)));

        var wrong = Offers.First(piece => !piece.Right);
        var home = wrong.Object.Position;
        Drag(wrong, game.PuzzlePlace);
        Assert.Equal((1, false), (Rounds[0].userWrongCount, wrong.Done));
        Steps(90);
        Assert.InRange(Vector3.Distance(home, wrong.Object.Position), 0, 0.01f);

        var right = RightOne;
        Drag(right, Spot.Of(1780, 60));
        Assert.Equal((false, 1), (right.Done, Rounds[0].userWrongCount));
        Drag(right, game.PuzzlePlace);
        Assert.Equal((true, 1, 1), (right.Done, Rounds[0].userRightCount, Offers.Count(piece => piece.Right)));
    }

    [Fact]
    public void The_hand_comes_also_for_a_finger_that_was_quicker_than_the_greeting()
    {
        Begin("""{ "roundsArr": [0] }""");
        Assert.Equal("StartGame", game.currentCommand);
        Hands.Script.Tap(Offers.First(piece => !piece.Right).Cap!);
        Until(() => Hint.Way.Count == 2, 30);
        Assert.Equal(1, Rounds[0].hints);
    }

    [Fact]
    public void Taps_put_an_animal_together_too_and_the_next_one_follows()
    {
        Begin("""{ "roundsArr": [0, 99, 7] }""");
        var strangers = new HashSet<SceneObject>();
        while (Rounds.Length == 1 && !Rounds[0].success)
        {
            strangers.UnionWith(Offers.Where(piece => !piece.Right).Select(piece => piece.Object));
            // Many children tap twice, and the second tap isn't meant for the piece that has just come.
            var place = RightOne.Panel;
            Hands.Script.Tap(RightOne.Cap!);
            Steps(30);
            Hands.Script.Tap(place);
            Steps(45);
        }
        Assert.Equal((Rounds[0].pieces, 0), (Rounds[0].userRightCount, Rounds[0].userWrongCount));
        // Friends who are carried about answer at once, and the animal leaves the table all the same before the next one comes.
        var left = 0;
        game.Leaves = _ => left = Rounds.Length;
        game.OnCommandFinish("FinishGame");
        Until(() => left == 1, 5);
        // Nobody is number 99.
        Until(() => Rounds is [_, { pictureId: 7 }], 40);
        Assert.DoesNotContain(strangers, piece => piece.Alive() is not null);
        Until(() => Offers.Any(piece => piece is { Right: true, Done: false }), 20);
    }

    [Fact]
    public void In_a_scenario_an_animal_completes_itself_and_that_is_celebrated_once()
    {
        game = Begin<StickerGameController>("StickerGame", """{ "roundsArr": [0], "gameMode": 1 }""");
        var (celebrated, rides) = (0, 0);
        (game.Leaves, game.Ends) = (_ => celebrated++, () => rides++);
        Until(() => Rounds[0].success, 90);
        // Also when the host is carried about, and has nothing to say, the last ride takes place.
        game.OnCommandFinish("FinishGame");
        Steps(600);
        Assert.Equal((1, 1, Rounds[0].pieces), (celebrated, rides, Rounds[0].userRightCount));
    }

    [Fact]
    public void Every_animal_has_enough_others_that_nobody_could_mistake_for_it()
    {
        Begin("""{ "roundsArr": [0] }""");
        Assert.All(game.StickerTemplates, animal => Assert.True(game.StickerTemplates.Count(other => !game.LookAlike(animal, other)) >= 5, animal.Name));
        Assert.All(Offers.Where(piece => !piece.Right), piece => Assert.False(game.SamePart(piece, RightOne)));
    }

    [Theory, InlineData(3, 1, 1), InlineData(3, 2, 2), InlineData(1, 1, 3), InlineData(0, 0, 3)]
    public void Stars_count_mistakes(int wrong, int right, int stars)
    {
        Begin("""{ "roundsArr": [0] }""");
        (Rounds[0].userWrongCount, Rounds[0].userRightCount) = (wrong, right);
        Assert.Equal(stars, game.CountCurrentStars());
    }
}
