using Game.Edu.Elements;
using Game.Edu.Places;
using Game.Play.Kit;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>
/// Zuri's tailor's shop on a bright morning. The red wool runs from button to button, and what is sewn there gets up and walks off.
/// </summary>
public class DotToDotGame : GameScene
{
    const int Notes = 19;

    DotToDotGameController rules = null!;

    protected override string Task => Voices.DotToDotGame_task;
    protected override string Help => Voices.DotToDotGame_help;
    protected override float HostAt => 0.09f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zuri, 0.92f)];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Cards", .. EduElements.PacksOf($"Animals/{Animal}").Select(pack => $"Edu/{pack}")];

    /// <summary>True for the scene in which pictures are made.</summary>
    protected virtual bool Edits => false;

    static string? Animal => DotPictures.AnimalOf(JSonParseUtility.TryGetInt(Director.CurrentBlock?.gameModel?.data, "pictureId", DotPictures.Usual)) ?? DotPictures.AnimalOf(DotPictures.Usual);

    /// <summary>The friends stand low, behind the table.</summary>
    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        eye.Object.Angles = new(0.4f, 0, 0);
    }

    protected override void PutPlace(GameBaseController game)
    {
        Put("Morning").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 1.04f, 0.94f), new(40, 28, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.86f, 0.96f)));
        TallBoard("Shop", 12).AddSprite(Pictures.TailorShop, 0, 0, -20);
        foreach (var friend in Friends) friend.Add<PaintedShadow>(s => s.Order = -5);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        EduElements.ListAll();
        var (edge, middle) = (5.4f * Screen.Width / Screen.Height, new Vector3(0, 0.65f, 0));
        var cloth = Cloth.Put(new("Middle", TallBoard("Wall", 7)) { LocalPosition = middle }, Eye);
        cloth.Object.Add<ClothArea>(a => a.Engine = cloth);
        cloth.effectDotConnected = Bursts.Tap;
        cloth.Free = new(edge - 3.2f, 4.7f);
        // On a narrow screen, too, most pictures fit between the friends.
        cloth.ZoomInScale = MathF.Min(1, cloth.Free.X / 4.7f);
        var table = TallBoard("Table", 4.5f);
        table.AddSprite(Pictures.TailorTable, 0, -5.6f, Cloth.Table);
        var machine = new SceneObject("SewingMachine", table) { LocalPosition = new(edge - 1.8f, -4.1f, 0), LocalScale = new(0.75f) }.Add<SewingMachine>();

        Put("Music").AddMusic(Sounds.TailorShop);
        game.Add<EduFXEffectsControl>(f => f.redLightEffect = EduFurniture.RedLight(Hud.Object));
        rules = game.Add<DotToDotGameController>(g =>
        {
            (g.dotsEngine, g.animatedParent, g.Machine, g.Tailor) = (cloth, new("Animal", table) { LocalPosition = middle, LocalScale = new(cloth.ZoomOutAnimScale) }, machine, Friends[1].Get<CharacterAnimationController>()!);
            (g.Ground, g.Exit) = (new("Ground", table) { LocalPosition = new(0, -4.6f, 0) }, new("Exit", table) { LocalPosition = new(edge + 10, 0, 0) });
            g.RightPlaceSounds = [.. Enumerable.Range(1, Notes).Select(note => Media.Find<Sound>($"WoolPluck.{note}"))];
            (g.WrongPlaceSound, g.SegmentCompleteSound, g.PictureCompleteSound) = (Media.Find<Sound>(Sounds.Wrong), Media.Find<Sound>(Sounds.Sparkle), Media.Find<Sound>(Sounds.Win));
        });
        cloth.gameController = rules;
        if (Edits) game.Add<EditorMode>();
        if (Edits || Director.EditorModeForBlock) PutEditor(cloth);
        return rules;
    }

    void PutEditor(DotsEngine cloth)
    {
        cloth.debugText = new SceneObject("Status", cloth.Object.Parent) { LocalPosition = new(0, -4.25f, 0) }.Add<TextSprite>(t => (t.Style, t.Tint, t.Order, t.Width) = (new() { Size = 0.3f }, Color.Of("#3B2A5C"), 40, 12.4f));
        Hud.Object.Add<DotToDotEditorCanvas>(e => (e.dotsEngine, e.dotToDotGameController) = (cloth, rules));
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        var zuri = Role.Of(CharacterNamesEnum.Zuri);
        table
            .On(StartGame, () => [Act.Once(zimble.Say(Voices.DotToDotGame_start, GestureTypeEnum.Hello)), zimble.Say(Voices.DotToDotGame_task, GestureTypeEnum.TalkInterrupt1)])
            .On(StartGame2, () => [zimble.Say(Voices.DotToDotGame_task, GestureTypeEnum.TalkInterrupt1)])
            // Zimble still counts.
            .On(RightReaction2, () => [zuri.Gesture(GestureTypeEnum.GigleTwoHands)])
            .On(Complete, () =>
            [
                zimble.Gesture(GestureTypeEnum.JoyJump, waits: false), zuri.Say(Voices.DotToDotGame_guess, GestureTypeEnum.GigleTwoHands),
                new While(new Ask(board => board.Get<string?>(DotToDotGameController.PictureLine) is not null), new InTurn(zimble.Say(Voices.DotToDotGame_this, GestureTypeEnum.HandsToSides), zimble.SayFrom(DotToDotGameController.PictureLine)))
            ])
            .On(Complete2, () =>
            [
                Act.Once(() => rules.Animal?.Leave()), Act.Wait(1.4f), zuri.Say(Voices.DotToDotGame_wool, GestureTypeEnum.HandsToSides), Act.WaitUntil(() => rules.Animal is null or { Gone: true })
            ]);
    }

    /// <summary>As long as the scene is open.</summary>
    sealed class EditorMode : Component
    {
        public override void OnWake() => Director.EditorModeForBlock = true;
        public override void OnDestroyed() => Director.EditorModeForBlock = false;
    }
}
