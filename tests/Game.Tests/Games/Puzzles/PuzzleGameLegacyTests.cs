using Game.Play.Kit;
using Places.Games.Puzzles.PuzzleGameLegacy;

namespace Game.Tests.Games.Puzzles;

/// <summary>The rules of the pictures in the night train.</summary>
public sealed class PuzzleGameLegacyTests : BlockGameTest
{
    PuzzleGameController_legacy game = null!;

    void Begin()
    {
        game = Begin<PuzzleGameController_legacy>("PuzzleGameLegacy", """{ "cols": 2, "rows": 2 }""");
        Until(() => game.Wanted.Way?.Count > 0, 30);
        Steps(60);
    }

    void PutTogether()
    {
        foreach (var piece in game.gameController.LoosePieces)
        {
            Hands.Script.Drag(piece.Object, game.gameController.PlaceOf(piece));
            Steps(80);
            Assert.Equal(PieceState.Asseble, piece.CurrentState);
        }
    }

    bool MenuIsOpen => game.padGridController.Object.Active;

    [Fact]
    public void After_a_picture_the_child_chooses_the_next_one_and_only_the_button_ends_the_game()
    {
        Begin();
        var first = game.album.Shown;
        PutTogether();
        Until(() => MenuIsOpen && game.Wanted.Way?.Count > 0, 40);
        Steps(120);
        // A tap on her closes the album, and there are pieces again.
        Hands.Script.Tap(game.Host!.Object);
        Until(() => !MenuIsOpen && game.Wanted.Way?.Count > 1, 10);
        game.OnPicturesButton();
        Steps(120);
        Hands.Script.Tap(game.padGridController.padControllers[1].Object);
        Until(() => !MenuIsOpen, 10);
        Assert.NotEqual(first, game.album.Shown);
        Assert.Equal(4, game.gameController.LoosePieces.Count);

        PutTogether();
        Until(() => MenuIsOpen, 40);
        game.OnVideoButton();
        Until(() => game.GetOutputParameters().success, 40);
    }

    [Fact]
    public void A_look_into_the_album_changes_nothing_and_what_is_thrown_away_comes_back()
    {
        Begin();
        var piece = game.gameController.LoosePieces[0];
        var home = piece.Object.LocalPosition;
        Hands.Script.Drag(piece.Object, Spot.Of(40, 300));
        Steps(120);
        Assert.Equal((true, PieceState.Idle), (Calc.Near(home, piece.Object.LocalPosition), piece.CurrentState));

        game.OnPicturesButton();
        Steps(120);
        Assert.Equal((true, false), (MenuIsOpen, game.gameController.Playing));
        game.OnPicturesButton();
        Steps(180);
        Assert.Equal((false, true, true), (MenuIsOpen, game.gameController.Playing, Calc.Near(home, piece.Object.LocalPosition)));
    }

    [Fact]
    public void While_the_album_lies_open_she_asks_for_no_pieces_and_not_to_be_touched()
    {
        Begin();
        game.OnPicturesButton();
        var zuri = game.Host!.Object.Get<CharacterAnimationController>()!;
        for (var i = 0; i < 60 * 70; i++)
        {
            World.Step();
            Assert.False(zuri.HasJustSaid(Voices.PuzzleGameLegacy_help) || zuri.HasJustSaid(Voices.PuzzleGameLegacy_tap));
        }
        Assert.True(MenuIsOpen && zuri.HasJustSaid(Voices.PuzzleGameLegacy_choose));
    }

    [Fact]
    public void A_scene_can_offer_the_pictures_on_pads_of_its_own()
    {
        Begin();
        var pieces = game.gameController.LoosePieces;
        game.ShowMenu();
        Assert.DoesNotContain(pieces, piece => piece.Object.Active);
        Until(() => !game.longIntro, 20);

        game.OnPictureSelected(3, game.padGridController.padControllers[3]);
        Until(() => game.gameController.Playing, 5);
        Assert.Equal((game.images[3], 4), (game.album.Shown, game.gameController.LoosePieces.Count(piece => piece.Object.Active)));
    }
}
