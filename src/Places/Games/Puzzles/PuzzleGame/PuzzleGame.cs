using Game.Edu.Places;
using Game.Effects;
using Game.Play.Kit;
using Places.Games.Puzzles.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.PuzzleGame;

/// <summary>A little museum on a rainy day. Vavo only wants to hang a picture straight, and it falls to pieces. The friends in it are alive.</summary>
public sealed class PuzzleGame : RoomScene
{
    /// <summary>The board's units from bottom to top, and from left to right at least.</summary>
    const float High = 3.4f, Wide = 5.95f;
    const float FrameScale = 0.25f, CrateWide = 1.3f;
    /// <summary>Above the crate the parents' button has its corner.</summary>
    const float CrateY = -0.18f;

    PuzzleGameController rules = null!;
    CrookedPicture hung = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    protected override float HostAt => 0.115f;

    protected override GameBaseController PutGame(SceneObject game)
    {
        var wall = PutFront();
        Museum.Put(this, Room, Elsewhere);
        var shape = (float)Screen.Width / Screen.Height;
        var high = MathF.Max(High, Wide / shape);
        var board = new SceneObject("Board", wall) { LocalScale = new(10.8f / high) };
        var edge = high * shape / 2;
        var (crate, middle) = (edge - CrateWide / 2 - 0.06f, edge - CrateWide - 0.12f - 1.72f);

        hung = new SceneObject("Hung", board) { LocalPosition = new(middle, 0.05f, 0) }.Add<CrookedPicture>();
        hung.Object.AddSprite(Pictures.PuzzleFrame, 0, 0, order: 0).Object.LocalScale = new(FrameScale);
        var places = new SceneObject("Places", hung.Object);
        var album = game.Add<Album>();
        var whole = new SceneObject("Whole", places);
        var picture = album.Cut(whole, default, Vector2.One, PuzzleGameController.PictureSize);
        (picture.Order, picture.Tint) = (PuzzleGameController.Pieces, Color.White.Fade(0));

        game.Add<EduHintController>();
        game.Add<EduFXEffectsControl>(f => f.redLightEffect = EduFurniture.RedLight(Hud.Object));
        game.Add<EduSoundController>(s => s.audioSource = game.Get<Speaker>());
        var (back, items, panel) = PutCrate(board, crate);
        game.Add<PuzzleGameHints>(h => h.itemsPanelView = panel);
        return rules = game.Add<PuzzleGameController>(g =>
        {
            (g.album, g.containersParent, g.itemsParent, g.targetImgRend) = (album, places, new("Pieces", hung.Object), picture);
            (g.itemsPanel, g.panelBackAnim, g.panelItemsAnim) = (panel, back, items);
            g.dragAnchor = new("DragAnchor", board) { LocalPosition = new(0, 0, -0.1f) };
            g.highlightAnim = new SceneObject("Gleam", whole).Add<Gleam>(l => (l.Size, l.Order) = (PuzzleGameController.PictureSize, PuzzleGameController.Pieces + 1));
            g.Falls = hung.Fall;
            g.finalX = (middle + edge - 1.75f) / 2;
            (g.matchEffect, g.startEffect, g.winEffect) = (Small(Bursts.Tap, board), Small(Bursts.Puff, board), Small(Bursts.Stars, board));
            (g.startGameClip, g.puzzlesMoveToPanelClip, g.startDragClip) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Whoosh_2), Media.Find<Sound>(Sounds.Pop_2));
            (g.rightReactionClip, g.winClip) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Win));
            (g.wrongReactionClip, g.emptyReactionClip) = (Media.Find<Sound>(Sounds.Boing_1), Media.Find<Sound>(Sounds.Release));
            g.pieceScaleCurve = Curve.Straight((0, 0.5f), (1, 0.52f));
            // Small fingers press long.
            g.clickTimeBorder = 5;
        });
    }

    /// <summary>Bursts are made for things of two metres.</summary>
    static Template Small(Template effect, SceneObject board) => new(effect.Name, () =>
    {
        var shown = effect.Create();
        shown.LocalScale = board.WorldScale * 0.5f;
        return shown;
    });

    /// <summary>A crate in which pictures travel. It comes from the right when it is needed.</summary>
    (PuzzleGame_itemsPanelElemsAnim Back, PuzzleGame_itemsPanelElemsAnim Items, EduItemsPanelView Panel) PutCrate(SceneObject board, float x)
    {
        const float away = CrateWide + 0.3f;
        var back = new SceneObject("Crate", board) { LocalPosition = new(x + away, CrateY, 0) }.Add<PuzzleGame_itemsPanelElemsAnim>(a =>
            (a.hideOffcet, a.source, a.moveClip) = (away, a.Object.Add<Speaker>(), Media.Find<Sound>(Sounds.TrolleyRoll)));
        back.Object.AddSprite(Pictures.PuzzleCrate, 0, 0, order: 15).Object.LocalScale = new(0.25f);
        var items = new SceneObject("CrateItems", board) { LocalPosition = new(x, CrateY, -0.05f) }.Add<PuzzleGame_itemsPanelElemsAnim>(a => a.hideOffcet = away);
        items.Object.Add<Speaker>();
        var panel = items.Object.Add<EduItemsPanelView>(p =>
        {
            (p.elemHeight, p.spacing, p.clickToArrowClip) = (0.66f, 0.06f, Media.Find<Sound>(Sounds.Tap));
            p.pivot = new SceneObject("Pivot", items.Object) { LocalPosition = new(0, 1.05f, 0) };
            (p.upBtn, p.upBtnView) = Arrow(Pictures.ButtonUp, 1.24f);
            (p.downBtn, p.downBtnView) = Arrow(Pictures.ButtonDown, -1.24f);
            p.hintPlace = p.downBtnView;
        });
        return (back, items, panel);

        (InteractableObject, SceneObject) Arrow(string picture, float y)
        {
            var arrow = back.Object.AddTouchPicture(picture, 0, y, 0.36f, order: 70);
            return (arrow, arrow.Object.Find("Picture")!);
        }
    }

    protected override void Write(CommandGraph table, Role vavo) => table
        .On(StartGame, () =>
        [
            // Who has been carried about meanwhile begins anew.
            new If(_ => !hung.Fallen, new InTurn(
                StandardRows.Story(Act.Call(() => hung.Tilt(5)), vavo.Say(Voices.PuzzleGame_left, GestureTypeEnum.PointFingerLeftFar), Act.Call(() => hung.Tilt(-6)), vavo.Say(Voices.PuzzleGame_right)),
                Act.Call(rules.FallApart), vavo.Say(Voices.PuzzleGame_crash, GestureTypeEnum.HandsToSides))),
            vavo.Say(Voices.PuzzleGame_task, GestureTypeEnum.PointFingerLeftFar)
        ])
        // A picture has up to a dozen pieces.
        .Often(RightReaction)
        .On(SayHelp, () => [new OneOf(vavo.Say(Voices.PuzzleGame_help, GestureTypeEnum.PointFingerLeftFar), vavo.Say(Voices.PuzzleGame_task, GestureTypeEnum.PointFingerLeftFar))])
        .On(Complete, () =>
        [
            Act.Once(Act.Wait(0.8f), vavo.Say(Voices.PuzzleGame_giggle)), Act.Once(vavo.Say(Voices.PuzzleGame_done, GestureTypeEnum.WavingHand)),
            Act.Wait(0.5f), Act.Call(() => hung.Tilt(3)), vavo.Say(Voices.PuzzleGame_again, GestureTypeEnum.HandsToSides), Act.Call(() => hung.Tilt(0))
        ]);
}
