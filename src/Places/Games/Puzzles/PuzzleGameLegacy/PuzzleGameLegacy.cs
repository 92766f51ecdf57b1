using Game.Effects;
using Game.Input.Pads;
using Places.Games.Puzzles.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.PuzzleGameLegacy;

/// <summary>A night train. Zuri's box has fallen off the rack, and the pieces of her pictures lie about. A tap on her opens the album.</summary>
public sealed class PuzzleGameLegacy : RoomScene
{
    /// <summary>The units from bottom to top, and from left to right at least.</summary>
    const float High = 4.5f, Wide = 8.1f;
    /// <summary>What the host and the buttons need.</summary>
    const float HostWide = 1.5f, ButtonsWide = 0.55f;
    static readonly Vector2 Size = new(3, 2.25f);

    PuzzleGameController_legacy rules = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Pads"];
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.1f;
    protected override string Task => Voices.PuzzleGameLegacy_task;
    protected override string Help => Voices.PuzzleGameLegacy_help;

    protected override GameBaseController PutGame(SceneObject game)
    {
        var wall = PutFront();
        NightTrain.Put(this, Elsewhere);

        var shape = (float)Screen.Width / Screen.Height;
        var high = MathF.Max(High, Wide / shape);
        var edge = high * shape / 2;
        var board = new SceneObject("Board", wall) { LocalScale = new(10.8f / high) };
        var lid = new SceneObject("Lid", board) { LocalPosition = new(-edge + HostWide + Size.X / 2 + 0.2f, 0.1f, 0) };
        lid.AddSprite(Pictures.BoxLid, 0, 0, order: 0).Object.LocalScale = new(0.25f);
        // The pieces lie to the right of the lid, above the end button.
        var room = new Rect(Size.X / 2 + 0.25f, -0.345f * high, edge - ButtonsWide - lid.LocalPosition.X - Size.X / 2 - 0.25f, 0.755f * high);
        var album = game.Add<Album>();
        var driver = lid.Add<JigsawDriver>(d =>
        {
            (d.Album, d.Size, d.DragAnchor) = (album, Size, new("DragAnchor", board) { LocalPosition = new(0, 0, -0.1f) });
            d.Reach = new(-Size.X / 2, -0.44f * high, Size.X / 2 + room.Right, 0.88f * high);
        });
        return rules = game.Add<PuzzleGameController_legacy>(g =>
        {
            g.album = album;
            g.images = Album.Pictures;
            g.gameController = driver;
            g.EndGameEffectPlace = lid;
            g.PuzzleEndGameEffect = Small(Bursts.Stars, board);
            g.presetPlaces = count => Spots(room, count);
            g.padGridController = PutMenu();
            g.endButton = Hud.EndButton(g, g.OnVideoButton, earned: true).Object;
            // The album, below the way back, which is larger on a narrow screen.
            var pictures = Hud.Object.AddButton(Pictures.ButtonPhoto, 0, 0, g.OnPicturesButton).Object;
            pictures.Add<Springy>();
            pictures.LocalScale = new(0.9f);
            var box = pictures.Get<Box>()!;
            (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(0, 1), new(0, 1), new(104, -318));
            (g.ThrowPiecesSound, g.FlyOutSound, g.FlyInSound) = (Media.Find<Sound>(Sounds.BoxFalls), Media.Find<Sound>(Sounds.Whoosh_1), Media.Find<Sound>(Sounds.Whoosh_2));
        });
    }

    /// <summary>In rows, but not too tidy.</summary>
    static List<Vector3> Spots(Rect room, int count)
    {
        var columns = count > 6 ? 3 : 2;
        var rows = (count + columns - 1) / columns;
        return [.. Enumerable.Range(0, count).Select(i => new Vector3(
            room.X + (i % columns + 0.5f + World.Looks.Float(-0.06f, 0.06f)) * room.Width / columns, room.Y + (i / columns + 0.5f + World.Looks.Float(-0.06f, 0.06f)) * room.Height / rows, -0.01f))];
    }

    static Template Small(Template effect, SceneObject board) => new(effect.Name, () =>
    {
        var shown = effect.Create();
        shown.LocalScale = board.WorldScale * 0.7f;
        return shown;
    });

    PadGridController PutMenu()
    {
        var menu = Put("Menu");
        menu.Add<Canvas>(c => (c.Order, c.Fit, c.Match) = (8, CanvasFit.Match, 1));
        var grid = new SceneObject("Grid", menu);
        grid.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Anchored) = (new(0.57f, 0.5f), new(0.57f, 0.5f), default));
        return PadTemplates.MakeGrid(grid, PhotoPad, columns: 3, rows: 3, apart: 330);
    }

    static readonly Template PhotoPad = new("PhotoPad", () =>
    {
        var pad = PadTemplates.GridTile.Create();
        pad.Get<PadController>()!.content.Box.Size = new(250);
        return pad;
    });

    protected override void Write(CommandGraph table, Role zuri)
    {
        table
            .On(StartGame, () => [Act.Once(zuri.Say(Voices.PuzzleGameLegacy_fell, GestureTypeEnum.HandsToSides)), zuri.Say(Voices.PuzzleGameLegacy_task, GestureTypeEnum.PointFingerLeftFar)])
            .On(LongPauseHint, () => [OrChoose(zuri.Say(Voices.PuzzleGameLegacy_help, GestureTypeEnum.PointFingerLeftFar))])
            .On(LongPauseHint2, () => [OrChoose(zuri.Say(Voices.PuzzleGameLegacy_tap, GestureTypeEnum.PointToSelf))])
            .On(SayHelp6, () => [Choose()])
            // A picture has up to a dozen pieces, and each touch of her shows the pictures or takes them away.
            .Often(RightReaction, SayHelp6)
            .On(Complete, () => [Act.Once(Act.Wait(0.5f), zuri.Say(Voices.PuzzleGameLegacy_done, GestureTypeEnum.JoyJumpWithClap)), Act.Wait(2)])
            .On(FinishGame, () => [zuri.Say(Voices.PuzzleGameLegacy_bye, GestureTypeEnum.Hugs)]);

        GraphNode Choose() => zuri.Say(Voices.PuzzleGameLegacy_choose, GestureTypeEnum.PointFingerLeftFar);
        // While the album lies open there are no pieces, and a touch of her would close it.
        GraphNode OrChoose(GraphNode help) => new If(_ => rules.ChoosesPicture, new If(_ => rules.PlayedEnough, zuri.SayAnyInTime("GameNext"), otherwise: Choose()), otherwise: help);
    }
}
