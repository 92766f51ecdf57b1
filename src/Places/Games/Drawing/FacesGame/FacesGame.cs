using Game.Characters.Commands.Reactions;
using Game.Edu.Places;
using Game.Play.Kit;
using static Game.Script.CharacterGameCommand;
using static Places.Games.Drawing.FacesGame.FacesGameEmotionSoundEnum;

namespace Places.Games.Drawing.FacesGame;

/// <summary>A weather house in the mountains, as large as life. Zimble and Zuri come out of its two doors, and who is right brings his weather.</summary>
public sealed class FacesGame : GameScene
{
    /// <summary>How high the picture is before the friends, in degrees. Narrow screens see more above and below, so that both doors fit.</summary>
    const float Sight = 21.2f, DownTo = 14.2f;

    protected override float HostAt => 0.33f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Zuri, 0.67f)];
    protected override string Task => Voices.FacesGame_task;
    protected override bool HostPlays => true;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Food", "Edu/Toys"];

    protected override void Aim(Camera eye)
    {
        var half = MathF.Atan(MathF.Tan(Sight / 2 * Calc.ToRadians) * MathF.Max(1, 1920f / Screen.Width)) / Calc.ToRadians;
        (eye.Object.Position, eye.Object.Angles) = (new(0, 1.05f, -Depth), new(DownTo - half, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (half * 2, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game) => Put("Weather").Add<Weather>(w => (w.Game, w.Board) = ((FacesGameController)game, TallBoard("Mountains", 14)));

    protected override GameBaseController PutGame(SceneObject game)
    {
        var house = new WeatherHouse(this);
        Put("Music").AddMusic(Sounds.WeatherHouseTune, 0.4f);
        foreach (var friend in Friends)
        {
            friend.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;
            // Above their heads one sees how they feel.
            friend.HideHat();
            // A yawn or a turn would hide the face that the child has to read.
            friend.Get<CharacterPivot>()!.DefaultIdleType = BaseIdleTypeEnum.None;
            WeatherHouse.Widen(friend);
        }
        CharacterBehaviorController[] both = [.. Friends.Select(friend => friend.Get<CharacterBehaviorController>()!)];
        game.Add<EduFXEffectsControl>(f => (f.confettiEffect, f.redLightEffect) = (WeatherHouse.Confetti, EduFurniture.RedLight(Hud.Object)));
        return game.Add<FacesGameController>(g =>
        {
            (g.Units, g.Characters) = (Situations.All, both);
            (g.FirstCharacterEmotionNames, g.SecondCharacterEmotionNames) = (Names("Zimble"), Names("Zuri"));
            g.Platforms = [.. Friends.Select((friend, i) => house.PutTray(friend, i * 2 - 1))];
            g.ReactionEffects = [.. both.Select((friend, i) => house.PutLamps(friend, i * 2 - 1))];
            (g.ObjectSpawnPositionParent, g.ObjectSpawnPosition) = house.PutThingHolder();
            (g.objectPos1, g.objectPos2, g.objectPos3) = (WeatherHouse.Hatch, WeatherHouse.Middle, WeatherHouse.Between);
            (g.ItemAppearEffect, g.ItemHideEffect) = (Bursts.Stars, Bursts.Puff);
            (g.ItemAppear1Sound, g.ItemAppear2Sound, g.PlatformSlideSound) = (Media.Find<Sound>(Sounds.Boing_2), Media.Find<Sound>(Sounds.Whoosh_1), Media.Find<Sound>(Sounds.TrolleyRoll));
            (g.RightChoiceSound, g.WrongChoiceSound, g.ConfettiSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Wrong), Media.Find<Sound>(Sounds.Sparkle));
        });
    }

    static CharacterEmotionReplic[] Names(string who) =>
    [..
        from name in new[]
        {
            (Sad, "grust", "sad"), (Interest, "interes", "interested"), (Disgust, "otvrashenie", "disgusted"), (Contempt, "podozritelnost", "suspicious"), (Joy, "radost", "happy"),
            (Grief, "razocharovanie", "disappointed"), (Shock, "shok", "shocked"), (Bored, "skuku", "bored"), (Shame, "styd", "ashamed"), (Surprise, "udivlenie", "surprised"),
            (Weariness, "ustalost", "tired"), (Excitation, "vostorg", "excited"), (Rage, "zlost", "angry")
        }
        select new CharacterEmotionReplic(name.Item1, $"Game.Faces.{who}.{name.Item2}", $"{who}_emotions_{name.Item3}")
    ];

    protected override void Write(CommandGraph table, Role zimble)
    {
        var zuri = Role.Of(CharacterNamesEnum.Zuri);
        // Who was tapped says how he feels, and keeps the face that belongs to it.
        table.On(RightReaction, () =>
            [
                new While(new Ask(board => board.Get<bool>(FacesGameController.UseFirstCharacter)), new InTurn(zimble.Say(Voices.Game_Faces_Zimble_ya_chuvstvuyu), Tells(zimble))),
                new While(new Ask(board => !board.Get<bool>(FacesGameController.UseFirstCharacter)), Tells(zuri))
            ])
            .Needs(RightReaction)
            // In a weather house only one of them is ever outside.
            .On(FinishGame, () =>
            [
                new AtOnce(zimble.Say(Voices.FacesGame_both, GestureTypeEnum.WavingHands), zuri.Gesture(GestureTypeEnum.JoyJumpWithClap)),
                new AtOnce(zimble.React(ComplexCommandType.GamePass), zuri.Gesture(GestureTypeEnum.WavingHands))
            ]);

        static GraphNode Tells(Role who) => new InTurn(who.SayFrom(FacesGameController.EmotionMessage1), who.SayFrom(FacesGameController.EmotionMessage2));
    }
}
