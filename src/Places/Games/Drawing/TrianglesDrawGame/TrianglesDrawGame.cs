using Game.Characters.Commands.Reactions;
using Game.Characters.Props;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>An old greenhouse at sunrise. Its great window has lost its colours, and the buds under it wait for them.</summary>
public sealed class TrianglesDrawGame : GameScene
{
    static readonly string[] Windows =
    [
        Pictures.WindowHeart, Pictures.WindowFish, Pictures.WindowHouse, Pictures.WindowFir, Pictures.WindowCrown, Pictures.WindowTulip,
        Pictures.WindowFox, Pictures.WindowBoat, Pictures.WindowWhale, Pictures.WindowRocket, Pictures.WindowButterfly, Pictures.WindowLantern
    ];

    /// <summary>Old glass, and coloured glass while the sun isn't behind it.</summary>
    static readonly Color Dust = Color.Of("#93A8A6"), Shade = Color.Of("#5C5A90");

    TrianglesDrawGameController rules = null!;

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
    protected override float HostAt => 0.16f;
    protected override bool HostPlays => true;
    /// <summary>In a scenario they look on and cheer.</summary>
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zimble, 0.81f), (CharacterNamesEnum.Red, 0.915f)];
    protected override string Task => Voices.TrianglesDrawGame_task;

    protected override void PutPlace(GameBaseController game)
    {
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 0.96f, 0.84f), new(24, -38, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.86f, 0.74f, 0.82f)));
        Put("Music").AddMusic(Sounds.GreenhouseTune, 0.4f);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var room = TallBoard("Greenhouse", 14).AddSprite(Pictures.GreenhouseRoom, 0, 0, -30).Object;
        var (window, garden) = (new Window(Board("Window", 6.4f), room), Put("Garden"));
        var host = Friends[0].Get<CharacterBehaviorController>()!;
        rules = game.Add<TrianglesDrawGameController>(g =>
        {
            (g.characterBehaviorController, g.Brush, g.SpriteParent) = (host, PaintBrush.Put(Friends[0], game), window.Panes);
            g.Colors = [.. Media.Find<string>(Texts.GlassColours)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select((colour, i) => Glass(i, Color.Of(colour)))];
            (g.colorBuckets, g.instruments) = window.PutPots(g, g.Colors.Count);
            (g.levels, g.ExtraCharacters) = (Windows, [.. Friends.Skip(1)]);
            g.Finished += () =>
            {
                foreach (var friend in g.ExtraCharacters) if (friend.Active) _ = new CharacterCommandGesture(friend.Get<CharacterBehaviorController>()!, GestureTypeEnum.JoyJumpWithClap);
            };
            g.EndButton = Hud.EndButton(g, g.OnEndButton).Object;
            (g.HomeButtonHelpReplic, g.VideoButtonHelpReplic) = (Voices.PianoGame_tired, Voices.Common_GameNext_Zuri_u_menya_ideya_bezhi);
            g.NextStageButton = Hud.Object.AddButton(Pictures.ButtonNext, 620, -480, g.OnNextStageButton).Object;
            g.SingleTriangleOpenSounds = [.. new[] { Sounds.Pane_1, Sounds.Pane_3, Sounds.Pane_2, Sounds.Pane_4, Sounds.Pane_3, Sounds.Pane_5, Sounds.Pane_4, Sounds.Pane_6, Sounds.Pane_5, Sounds.Pane_2 }.Select(name => Media.Find<Sound>(name)!)];
            (g.LevelCompleteSound, g.PictureCompleteSound, g.PictureAssembleSound) = (Media.Find<Sound>(Sounds.Sparkle), Media.Find<Sound>(Sounds.PanesFall), Media.Find<Sound>(Sounds.PanesCome));
        });
        garden.Add<Garden>(b => (b.Game, b.Bed, b.Window) = (rules, Board("Bed", 4.5f), window));
        return rules;
    }

    /// <summary>The blank pane is the brightest while it can be painted.</summary>
    static TrianglesDrawGameColorInfo Glass(int index, Color colour) => new(index, colour, index == 0 ? Dust : Color.Lerp(colour, Shade, 0.25f));

    protected override void Write(CommandGraph table, Role zuri)
    {
        // First she takes her brush from behind her back.
        foreach (var start in new[] { StartGame, StartGame2 })
            table.On(start, () => [Act.Wait(1.2f), zuri.Greet(), zuri.Say(Voices.TrianglesDrawGame_task, GestureTypeEnum.TalkInterrupt1)]);
        // When the hand shows the way out, she doesn't ask for more colour.
        table.Help(LongPause, () => [new If(_ => rules.PaintedEnough, zuri.SayFrom(GameBaseController.EndButtonMessage),
            otherwise: zuri.SayOneOf(Voices.TrianglesDrawGame_task, Voices.TrianglesDrawGame_slide, Voices.TrianglesDrawGame_buds))]);
        // Her hands are busy with the next colour.
        table.On(RightReaction, () => [zuri.React(ComplexCommandType.CorrectAction)]);
        foreach (var done in new[] { FinishGame, FinishGame2 })
            table.On(done, () => [Act.Once(Act.Wait(1.4f), zuri.Say(Voices.TrianglesDrawGame_done, GestureTypeEnum.WavingHands)), zuri.Say(Voices.TrianglesDrawGame_bee), zuri.React(ComplexCommandType.GamePass)]);
    }
}
