using Game.Play.Kit;
using Game.Script;
using Places.Games.Puzzles.PuzzleGame;

namespace Game.Tests.Games.Puzzles;

/// <summary>The rules of the picture that falls to pieces.</summary>
public sealed class PuzzleGameTests : BlockGameTest
{
    PuzzleGameController game = null!;

    void Begin(int cols, int rows)
    {
        game = Begin<PuzzleGameController>("PuzzleGame", $$"""{ "cols": {{cols}}, "rows": {{rows}}, "pictureId": 7 }""");
        Until(() => game.Wanted.Way?.Count > 0, 30);
        Steps(60);
    }

    PuzzleGameOutputParameters Record => (PuzzleGameOutputParameters)game.GetOutputParameters();
    PuzzleGame_piece Piece(int i) => game.itemsParent.Find($"piece_{i}")!.Get<PuzzleGame_piece>()!;
    SceneObject Place(int i) => game.containersParent.Find($"piece_{i}")!;
    /// <summary>A place on the board, in units from the middle of the picture.</summary>
    Spot At(Vector2 place) => Spot.Of(() => Camera.Main!.ToScreen(game.containersParent.ToWorld(place.Deep())));

    [Theory]
    [InlineData(2, 2, 1)]
    [InlineData(4, 2, 0.75f)]
    [InlineData(3, 3, 0.6875f)]
    [InlineData(4, 3, 0.5f)]
    [InlineData(4, 4, 0.5f)]
    public void The_more_pieces_the_nearer_they_must_come(int cols, int rows, float distance)
    {
        game = Begin<PuzzleGameController>("PuzzleGame", $$"""{ "cols": {{cols}}, "rows": {{rows}} }""");
        Assert.Equal((distance, cols * rows), (game.assemblyDistance, Record.pieces));
    }

    [Fact]
    public void A_piece_snaps_in_while_it_is_dragged_and_flies_back_from_a_wrong_place()
    {
        Begin(3, 3);
        // Piece 0 belongs to the upper left; the lower right is nobody's but piece 8's.
        Hands.Script.Drag(Piece(0).Object, Place(8), 0.6f);
        // The red light shines over the whole picture.
        Until(() => Scenes.All<EduBlinkingImage>().Single().Object.Get<Image>()!.Enabled, 2);
        Steps(60);
        Assert.Equal((PieceState.Idle, true), (Piece(0).CurrentState, game.itemsPanel.ItemIsVisible(Piece(0).Object)));

        // The finger is still half a unit away from the place, and still down.
        Hands.Script.Drag(Piece(0).Object, At(Place(0).LocalPosition.Flat() + new Vector2(0.5f, 0)), 1);
        Steps(63);
        Assert.Equal((true, PieceState.Asseble), (HandScript.Busy, Piece(0).CurrentState));
        Steps(60);
        Assert.True(Vector3.Distance(Place(0).Position, Piece(0).Object.Position) < 0.001f);
        Assert.Equal((2, 7), (Record.touches, Record.pictureId));
    }

    [Fact]
    public void Who_begins_while_Vavo_still_explains_the_game_is_helped_later_too()
    {
        Begin(3, 3);
        Assert.Equal(nameof(CharacterGameCommand.StartGame), game.currentCommand);
        Hands.Script.Drag(Piece(0).Object, Place(0));
        Until(() => Hint.Way.Count > 1, 15);
        Assert.Equal(PieceState.Asseble, Piece(0).CurrentState);
    }

    [Fact]
    public void Who_puts_piece_after_piece_in_by_taps_needs_no_hand_and_who_taps_in_vain_does()
    {
        Begin(3, 3);
        for (var i = 0; i < 5; i++) Assert.False(HandAfterTap(game.Wanted.Way![0]));
        for (var i = 0; i < 3; i++) HandAfterTap(Place(8));
        Assert.True(HandAfterTap(Place(8)));
        // The piece that it shows.
        Assert.False(HandAfterTap(Hint.Way[0]));

        static bool HandAfterTap(Spot spot)
        {
            Hands.Script.Tap(spot, 0.1f);
            Steps(60);
            return Hint.Way.Count > 1;
        }
    }

    [Fact]
    public void A_tap_sends_a_piece_home_and_the_last_one_ends_the_game()
    {
        Begin(2, 2);
        for (var i = 0; i < 4; i++)
        {
            Until(() => game.Wanted.Way?.Count > 0, 5);
            Hands.Script.Tap(Piece(i).Object);
            Steps(60);
            Assert.Equal((PieceState.Asseble, i == 3), (Piece(i).CurrentState, game.currentCommand == "Complete"));
        }
        Assert.Equal((1, false), (game.targetImgRend.Tint.A, Piece(0).Object.Active));
        Until(() => Record.success, 40);
        Assert.Equal(4, Record.touches);
    }
}
