/*
 * Supplies the stage and the words for SeekGame. PutGame hands it the progress bar, Red and the
 * three bushes, and Write says how Zimble and Red answer each command that the game sends. The two
 * halves meet only in the commands and in the blackboard value SeekGame.Hiding, which tells Zimble
 * where to look for a hint.
 */
using static Game.Script.CharacterGameCommand;

namespace Places.Showrooms.HideAndSeek;

/// <summary>Red hides behind one of three bushes, and Zimble asks where he is. The shortest complete game: the rules are in <see cref="SeekGame"/>.</summary>
public sealed class HideAndSeekScene : GameScene
{
    static readonly (float At, float Near)[] Bushes = [(0.36f, 0.1f), (0.61f, 0.35f), (0.86f, 0.05f)];

    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [(CharacterNamesEnum.Red, 0.5f)];

    protected override GameBaseController PutGame(SceneObject game) => game.Add<SeekGame>(g =>
    {
        g.Found = Hud.Segments(SeekGame.Rounds);
        g.Red = Friends[1].Get<CharacterBehaviorController>()!;
        // Until he hides, everybody can see him.
        Friends[1].Position -= new Vector3(0, 0, 0.8f);
        // The count is read before the bush joins the list, so the names run from 1 to 3 and the
        // kinds from 0 to 2. A larger near brings a bush further forward.
        foreach (var (at, near) in Bushes)
            g.Bushes.Add(Put($"Bush {g.Bushes.Count + 1}").Add<Bush>(b => (b.Object.Position, b.Kind) = (Spot(at) with { Z = -near }, g.Bushes.Count)));
    });

    protected override void Write(CommandGraph table, Role zimble)
    {
        var red = Role.Of(CharacterNamesEnum.Red);
        table
            .On(StartGame, () => [zimble.Say(Voices.HideAndSeek_start, GestureTypeEnum.Hello)])
            .On(StartRound, () => [zimble.Say(Voices.HideAndSeek_again)])
            .On(WrongReaction, () => [zimble.SayOneOf(Voices.HideAndSeek_wrong_1, Voices.HideAndSeek_wrong_2)])
            .On(LongPauseHint, () => [zimble.LookAt(SeekGame.Hiding), zimble.Say(Voices.HideAndSeek_hint)])
            .On(RightReaction, () => [new AtOnce(red.Say(Voices.HideAndSeek_found), zimble.Gesture(GestureTypeEnum.JoyJumpWithClap))])
            .Needs(RightReaction);
    }
}
