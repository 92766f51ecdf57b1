using Game.Characters.Faces;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Arcade.EatMeGame;

/// <summary>
/// A picnic late in the afternoon. Vavo is hungry, and food peeps out of basket, bush and molehill, but boots do too. Tapped food flies
/// into his mouth.
/// </summary>
public sealed class EatMeGame : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;

    /// <summary>Nearer than the friends, or Vavo would hide food from the fingers when he is carried about.</summary>
    const float Near = 3.7f;

    HungryMouth mouth = null!;

    protected override void PutPlace(GameBaseController game) => Picnic.PutClearing(this, TallBoard("Far", 24));

    protected override GameBaseController PutGame(SceneObject game)
    {
        mouth = Friends[0].Add<HungryMouth>();
        game.Add<GameIntroSkipper>();
        return game.Add<EatMeGameController>(g =>
        {
            (g.AppearPlacesList, g.Targets) = (new Picnic(TallBoard("Picnic", Near)).Places, Things.All);
            (g.ScoreNumberImage, g.TimerImage) = (Hud.Score(Pictures.FoodApple), Hud.Clock());
            (g.CorrectEffect, g.Canvas, g.Mouth) = (Bursts.Tap, Hud.Object, mouth);
        });
    }

    protected override void Write(CommandGraph table, Role vavo)
    {
        table
            .On(StartGame, () =>
            [
                vavo.Say(Voices.EatMe_hungry, GestureTypeEnum.StrokingBigBelly),
                vavo.Say(Voices.EatMe_task, GestureTypeEnum.PointFingerLeftFar),
                vavo.Say(Voices.EatMe_rule, GestureTypeEnum.WagFingerLeft)
            ])
            .On(StartGame2, () => [vavo.Say(Voices.EatMe_again, GestureTypeEnum.StrokingBelly)])
            // He names what he gets, so that a child learns the words on the way. With the next one already in his mouth he doesn't begin anew.
            .On(RightReaction, () => [Reminder.NotAgain(vavo.SayFrom(EatMeGameController.Word))]).Meanwhile(RightReaction, static _ => { })
            .On(WrongReaction, () => [vavo.Feel(EmotionTypeEnum.Disgust, 1.6f), vavo.SayFrom(EatMeGameController.Word, GestureTypeEnum.HeadRetraction)])
            .Help(LongPauseHint, () => [vavo.Say(Voices.EatMe_help, GestureTypeEnum.StrokingBelly)])
            .On(Complete, () =>
            [
                vavo.SayFrom(EatMeGameController.Word, GestureTypeEnum.StrokingBigBelly),
                new While(new Ask(_ => mouth.Full), new InTurn(Act.Call(mouth.Burp), Act.Wait(0.9f), vavo.Say(Voices.EatMe_oops, GestureTypeEnum.GigleOneHand)))
            ]);
    }
}
