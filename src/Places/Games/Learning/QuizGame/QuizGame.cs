using Engine.Texts;
using Game.Audio;
using Game.Characters.Commands.Reactions;
using Game.Play.Kit;
using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.QuizGame;

/// <summary>A morning in the village school, in autumn. Zimble is the teacher, and his glasses are too big. Red always puts up his hand and never knows.</summary>
public sealed class QuizGame : GameScene
{
    static readonly Color[] Chalks = [.. new[] { "#FF5F6B", "#3FA2F5", "#46B85C", "#FF9A2E", "#9A66F0" }.Select(Color.Of)];

    QuizGameController rules = null!;

    protected override IReadOnlyList<(CharacterNamesEnum, float)> Guests => [(CharacterNamesEnum.Red, SchoolRoom.DeskAt)];
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Things"];

    protected override void PutPlace(GameBaseController game) => SchoolRoom.Light(this);

    protected override GameBaseController PutGame(SceneObject game)
    {
        var board = SchoolRoom.Put(TallBoard("Room", 14), TallBoard("Board", 8), TallBoard("Desk", 4.6f));
        Friends[0].Add<BigGlasses>();
        var russian = LocalizationService.GetLocaleCode() != "en";
        var letters = Units(Signs.Letters(russian).Where(sign => sign.Text != "Ё"), russian);
        // Who can't wait gets his task at once.
        game.Add<GameIntroSkipper>();
        return rules = game.Add<QuizGameController>(g =>
        {
            (g.CardInstance, g.CardsPlace, g.CardsScalesList) = (FlipCard.Of(Pictures.SchoolCard, c => c.ApearEffect = Bursts.Tap, opensToBack: true), board, [new(4)]);
            // The other alphabet is never asked for.
            (g.LettersRu, g.LettersEn, g.Numbers) = (russian ? letters : [], russian ? [] : letters, Units(Signs.Digits, russian));
            (g.cardColors, g.CardColor) = (Chalks, Color.Of("#FFF6DC"));
            (g.RightChoiceEffect, g.WrongChoiceEffect) = (Bursts.Stars, Bursts.Puff);
            (g.CardsOpenSound, g.CardsCloseSound) = (Media.Find<Sound>(Sounds.Card_Open), Media.Find<Sound>(Sounds.Card_Close));
            g.Guesses = [Voices.Quiz_guess_sausage, Voices.Quiz_guess_snail, Voices.Quiz_guess_forgot];
            Hud.EndButton(g, g.OnVideoButton, earned: true);
        });
    }

    static List<QuizGameUnit> Units(IEnumerable<Sign> signs, bool russian) => [..
        from sign in signs
        let things = Things.BeginningWith(sign.Text, russian)
        // No word begins with Ы, but there is a "рыба".
        let word = things.FirstOrDefault() ?? Things.All.FirstOrDefault(thing => !sign.IsNumber && thing.Word(russian)?.Contains(sign.Text, StringComparison.OrdinalIgnoreCase) == true)
        select new QuizGameUnit
        {
            letter = sign.Text, replicId = sign.Name, firstReplicId = word?.Line(russian) ?? "",
            sprite = ToyLetters.Paint(sign.Text, 1.5f, Color.White, Color.Of("#5B4A7C"), Media.Find<Font>(Fonts.Letters)), itemsSprites = [.. things.Select(thing => Media.Find<Picture>(thing.Picture)!)]
        }];

    protected override void Write(CommandGraph table, Role zimble)
    {
        var red = Role.Of(CharacterNamesEnum.Red);
        foreach (var start in new[] { StartGame, StartGame2 })
            table.On(start, () =>
            [
                StandardRows.Story(zimble.Say(Voices.Quiz_welcome, GestureTypeEnum.WavingHand), red.Say(Voices.Quiz_me, GestureTypeEnum.WavingHand),
                    zimble.Say(Voices.Quiz_yes, GestureTypeEnum.PointFingerLeftFar), red.Say(Voices.Quiz_forgotten, GestureTypeEnum.DontKnow))
            ]);
        foreach (var (asks, first) in new[] { (SayTask, zimble.SayFrom(QuizGameController.Message1, GestureTypeEnum.PointFingerLeftFar)), (SayTask2, zimble.Say(Voices.Quiz_picture, GestureTypeEnum.PointFingerLeftFar)) })
            table.On(asks, () =>
            [
                red.SayFrom(QuizGameController.Guess, GestureTypeEnum.WavingHand), first, zimble.SayFrom(QuizGameController.Message2), zimble.SayFrom(QuizGameController.Message3),
                red.Gesture(GestureTypeEnum.WavingHand, waits: false)
            ]);
        table.Needs(SayTask, SayTask2)
            .On(SayHelp, () => [zimble.SayFrom(GameBaseController.EndButtonMessage)])
            .On(RightReaction, () => [zimble.Gesture(GestureTypeEnum.JoyJump, waits: false), zimble.SayFrom(QuizGameController.Word), zimble.React(ComplexCommandType.CorrectAction)])
            // He only asks the child to try again where that is possible. Elsewhere the right card shows itself.
            .On(WrongReaction, () =>
            [
                new If(_ => rules.repeatTask, zimble.React(ComplexCommandType.WrongAction),
                    otherwise: zimble.SayOneOf(Voices.Common_WrongActionShort_Zimble_ne_sovsem, Voices.Common_WrongActionShort_Zimble_pochti, Voices.EduGame_Common_WrongResult_Zimble_ne_beda))
            ])
            .On(Complete2, () => [zimble.Gesture(GestureTypeEnum.Hugs, waits: false), zimble.SayOneOf(Voices.Quiz_again, Voices.Common_GameOver_Zimble_kak_horosho_my_sego)])
            .On(FinishGame, () => [red.Say(Voices.Quiz_knew, GestureTypeEnum.JoyJump), zimble.Say(Voices.Quiz_bell, GestureTypeEnum.GigleTwoHands)]);
    }
}
