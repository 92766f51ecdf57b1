using Game.Effects;
using Game.Input.Pads;
using Places.Games.Puzzles.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Puzzles.BarleyBreakPuzzleGame;

/// <summary>A warm tiled stove on a snowy evening. A mouse has moved the tiles of its picture, because she is looking for her front door.</summary>
public sealed class BarleyBreakPuzzleGame : RoomScene
{
    /// <summary>The stove's units from the lower to the upper edge of the screen.</summary>
    const float High = 2.42f;
    /// <summary>The place of the stove, and that of its picture above the middle of the screen.</summary>
    const float StoveX = 0.5f, PictureY = 0.22f;
    /// <summary>Its drawings have 500 pixels in a unit.</summary>
    const float Drawn = 0.2f;

    StoveMouse mouse = null!;
    BarleyBreakPuzzleGameController rules = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Pads"];
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.125f;
    protected override string Task => Voices.BarleyBreakPuzzleGame_task;
    protected override string Help => Voices.BarleyBreakPuzzleGame_help;

    protected override GameBaseController PutGame(SceneObject game)
    {
        const float scale = 10.8f / High;
        var stove = new SceneObject("Stove", PutFront()) { LocalScale = new(scale), LocalPosition = new(StoveX * scale, 0, 0) };
        StoveRoom.Put(this, Room, Elsewhere);
        stove.AddSprite(Pictures.TiledStove, 0, 0, order: 0).Object.LocalScale = new(Drawn);
        PutFire(stove);
        var picture = new SceneObject("Tiles", stove) { LocalPosition = new(-0.8f, PictureY - 0.8f, 0) };
        return rules = game.Add<BarleyBreakPuzzleGameController>(g =>
        {
            g.album = game.Add<Album>(a => a.Square = true);
            g.PutFrame(picture, Pictures.StoveFrame);
            g.mouse = mouse = new SceneObject("Mouse", picture).Add<StoveMouse>();
            (g.padGridController, g.BackButton) = PutMenu(g.BackButtonClicked);
            (g.SlideSound, g.CompleteSound) = (Media.Find<Sound>(Sounds.IceGlide_1), Media.Find<Sound>(Sounds.Win));
        });
    }

    static void PutFire(SceneObject stove)
    {
        var fire = new SceneObject("Fire", stove) { LocalPosition = new(0, -1.2f, 0) };
        foreach (var (x, size, seconds) in new[] { (-0.2f, 0.13f, 0.37f), (0.2f, 0.14f, 0.43f), (0, 0.17f, 0.31f) })
        {
            var flame = fire.AddSprite(Pictures.StoveFlame, x, 0.04f, order: 1).Object;
            flame.LocalScale = new(size, size * 0.85f, size);
            flame.ScaleTo(new Vector3(size * 0.9f, size * 1.1f, size), seconds).Ease(Ease.SineBoth).Loop(back: true);
        }
        fire.AddSprite(Pictures.StoveLogs, 0, -0.02f, order: 2).Object.LocalScale = new(0.16f);
        fire.Answers(Sounds.Fizz_1);
    }

    /// <summary>The photographs lie where the picture was, and an arrow in the free corner leads back to it.</summary>
    (PadGridController, SceneObject) PutMenu(Action back)
    {
        const float range = 244, pixels = 1080 / High;
        var menu = Put("Menu");
        menu.Add<Canvas>(c => (c.Order, c.Fit, c.Match) = (8, CanvasFit.Match, 1));
        var grid = new SceneObject("Grid", menu);
        Hang(grid.Add<Box>(), 0, 0);
        var arrow = menu.AddButton(Pictures.ButtonBack, 0, 0, back).Object;
        Hang(arrow.Get<Box>()!, range, -range);
        arrow.Add<Springy>();
        return (PadTemplates.MakeGrid(grid, PhotoPad, columns: 3, rows: 3, range), arrow);

        static void Hang(Box box, float x, float y) => (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(0.5f), new(0.5f), new(StoveX * pixels + x, PictureY * pixels + y));
    }

    static readonly Template PhotoPad = new("PhotoPad", () =>
    {
        var pad = PadTemplates.GridTile.Create();
        pad.LocalScale = new(0.8f);
        pad.Get<PadController>()!.content.Box.Size = new(236);
        return pad;
    });

    protected override void Write(CommandGraph table, Role zuri) => table
        .On(StartGame, () =>
        [
            Act.Once(zuri.Say(Voices.BarleyBreakPuzzleGame_cold, GestureTypeEnum.HandsToSides)), Act.Once(zuri.Say(Voices.BarleyBreakPuzzleGame_mouse, GestureTypeEnum.PointFingerLeftFar)),
            Act.Call(() => rules.ShowNext()), zuri.Say(Voices.BarleyBreakPuzzleGame_task, GestureTypeEnum.PointFingerLeftFar)
        ])
        .On(SayHelp2, () => [zuri.Say(Voices.BarleyBreakPuzzleGame_choose, GestureTypeEnum.PointFingerLeftFar)])
        .On(FinishGame, () =>
        [
            Act.Once(Act.Wait(0.8f), zuri.Say(Voices.BarleyBreakPuzzleGame_done, GestureTypeEnum.JoyJumpWithClap), Act.Call(() => mouse.HearKnock())),
            Act.Wait(0.6f), zuri.Say(Voices.BarleyBreakPuzzleGame_knock, GestureTypeEnum.PointFingerLeftFar)
        ]);
}
