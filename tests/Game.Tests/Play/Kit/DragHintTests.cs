using Game.Play.Kit;
using Game.Tests.Input;
using Game.Ui;

namespace Game.Tests.Play.Kit;

public sealed class DragHintTests : HandsTest
{
    /// <summary>A game with a piece, a place, and a hint for both.</summary>
    sealed class Rules : Component, IPuzzleGameHintGetter
    {
        public SceneObject? Piece, Place;
        public KeyValuePair<SceneObject?, SceneObject?> GetHintTarget() => new(Piece, Place);
    }

    readonly PuzzleGameHints hints;
    readonly EduHintController ghosts;
    readonly Rules rules;

    public DragHintTests()
    {
        var (game, piece) = (new SceneObject("Game"), Thing("Piece", -3));
        new SceneObject("Picture", piece).Add<Sprite>();
        ghosts = game.Add<EduHintController>();
        rules = game.Add<Rules>(r => (r.Piece, r.Place) = (piece, Thing("Place", 3)));
        hints = game.Add<PuzzleGameHints>();
        Steps(1);
    }

    /// <summary>The second in which the hand comes, counted from now.</summary>
    float Wait(float most = 12)
    {
        for (var t = 0; t < most * 60; t++)
        {
            if (ghosts.currentGhost.Alive() is not null) return MathF.Round(t / 60f, 1);
            Steps(1);
        }
        return -1;
    }

    [Fact]
    public void The_first_question_is_shown_at_once_and_later_ones_after_some_quiet_seconds()
    {
        hints.InitStaticHints(true);
        Assert.Equal(1, Wait());
        // What the hand drags is only a picture: nobody can touch it.
        Assert.Null(ghosts.currentGhost!.GetBelow<Collider>(sleeping: true));
        Assert.NotNull(ghosts.currentGhost!.GetBelow<Sprite>());

        // A press ends it, and the quiet time begins when the finger is lifted.
        Play(Hands.Script.Press(Spot.Of(100, 100)).Wait(5).Release(), 0);
        Assert.Null(ghosts.currentGhost.Alive());
        Assert.Equal(4, Wait());

        hints.SetTimeout(6);
        hints.InitStaticHints(true);
        Assert.Equal(7, Wait());
    }

    [Fact]
    public void A_child_who_only_watches_sees_it_again_or_hears_the_question_again()
    {
        var asked = 0;
        hints.InitStaticHints(false);
        hints.InitStaticHints(true, () => asked++);
        Steps(60 * 13);
        Assert.Equal(1, asked);
        hints.InitStaticHints(true);
        Steps(60 * 13);
        Assert.Equal(3, Wait(), 0.5f);
    }

    [Fact]
    public void There_is_no_hint_while_the_game_is_paused_has_nothing_to_show_or_is_over()
    {
        hints.PauseHints(true);
        hints.InitStaticHints(false);
        Assert.Equal(-1, Wait());
        var piece = rules.Piece;
        rules.Piece = null;
        hints.PauseHints(false);
        Assert.Equal(-1, Wait());
        rules.Piece = piece;
        Assert.Equal(4, Wait());
        hints.StopHints();
        hints.InitStaticHints(true);
        Assert.Equal(-1, Wait());
    }

    [Fact]
    public void Who_only_taps_sees_the_hand_at_once_until_he_drags()
    {
        hints.InitStaticHints(false);
        void Tap() => Play(Hands.Script.Tap(Spot.Of(300, 300)));
        for (var i = 0; i < 3; i++) Tap();
        Steps(2);
        Assert.NotNull(ghosts.currentGhost.Alive());
        // He goes on tapping, and sees the same hand all the same.
        var seen = ghosts.currentGhost;
        for (var i = 0; i < 2; i++) Tap();
        Assert.Equal(seen, ghosts.currentGhost.Alive());
        Play(Hands.Script.Press(Spot.Of(300, 300)).Move(Spot.Of(600, 300), 0.3f), 0);
        Steps(25);
        Assert.Null(ghosts.currentGhost.Alive());
    }

    [Fact]
    public void When_the_piece_lies_out_of_sight_the_hand_taps_the_arrow()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        HintWindow.Create(canvas);
        canvas.Add<UIService>(s => s.MainCanvas = canvas.Get<Canvas>());
        var panel = new SceneObject("Panel") { Position = new(-7, 4, 0) }.Add<EduItemsPanelView>(p => p.hintPlace = Thing("Arrow", -7, -4));
        panel.Init([Thing("a"), Thing("b"), Thing("c"), rules.Piece!]);
        panel.UpdateGroupElements();
        hints.itemsPanelView = panel;
        hints.InitStaticHints(true);
        Steps(70);
        Assert.Null(ghosts.currentGhost);
        Assert.Equal(140, Hint.From!.Value.Pixel.Y, 0.1f);
        // The child follows it, and now the piece is there.
        panel.MoveDown();
        Play(Hands.Script.Tap(Spot.Of(260, 140)));
        Assert.Equal(4, Wait());
        // It slides out of sight before the next hint, but another one will do.
        hints.InitStaticHints(true);
        panel.MoveUp();
        rules.Piece = panel.elems[0];
        Assert.Equal(4, Wait());
        // The same for who only taps, and turns the panel meanwhile.
        for (var i = 0; i < 3; i++) Play(Hands.Script.Tap(Spot.Of(260, 140)));
        panel.MoveDown();
        rules.Piece = panel.elems[1];
        Steps(60 * 3 + 10);
        Assert.NotNull(ghosts.currentGhost.Alive());
    }
}
