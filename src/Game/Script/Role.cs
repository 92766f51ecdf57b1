using Game.Audio;
using Game.Characters.Commands.Reactions;
using Game.Characters.Faces;
using Game.Characters.Walls;
using Game.Parents;
using Game.Script.Tasks;

namespace Game.Script;

/// <summary>
/// A friend as the scripts of games name him, and what he can be told there:
/// <code>
/// var vavo = Role.Of(CharacterNamesEnum.Vavo);
/// [vavo.Say(Voices.Hungry, GestureTypeEnum.StrokingBelly), Act.Wait(0.5f), vavo.Feel(EmotionTypeEnum.Joy)]
/// </code>
/// He stands on the blackboard under his name.
/// </summary>
public sealed partial class Role(string name)
{
    Param<SceneObject?> Who => Param.Named<SceneObject?>(name);

    public string Name => name;
    public static Role Of(CharacterNamesEnum friend) => new($"{friend}");
    /// <summary>He can be a goal for others: <c>zuri.Walk(vavo)</c></summary>
    public static implicit operator Thing(Role role) => role.Who;

    /// <summary>Makes the gesture at once, while the script goes on.</summary>
    public void GestureNow(Blackboard board, GestureTypeEnum gesture)
    {
        if (board.Get<SceneObject>(name)?.Get<CharacterAnimationController>() is { } body) _ = new ActionGesture(body, gesture);
    }

    /// <param name="with">What his hands do meanwhile.</param>
    /// <param name="at">When they begin, as a share of the line.</param>
    public GraphTask Say(string line, GestureTypeEnum with = GestureTypeEnum.None, float at = 0) => new CharacterTaskSpeak(line, parameters: Hands(with, at)) { characterTransform = Who };

    /// <summary>The same, and he speaks on when the game goes on in the middle of it. The other friends let him finish.</summary>
    public GraphTask SayToTheEnd(string line) => new CharacterTaskSpeak(line) { characterTransform = Who, Manner = LineManner.ToTheEnd };

    /// <summary>Says a line that the game has put on the blackboard, or nothing if there is none.</summary>
    public GraphTask SayFrom(string variable, GestureTypeEnum with = GestureTypeEnum.None) =>
        new CharacterTaskSpeak(dynamicReplyId: Param.Named<string?>(variable), parameters: Hands(with)) { characterTransform = Who };

    /// <summary>One of these lines, another one each time.</summary>
    public GraphNode SayOneOf(params string[] lines) => new OneOf([.. SoundBank.SuitingTheChild(lines).Select(line => Say(line))]);

    /// <summary>Any line of a group in the sound bank, as this friend would say it.</summary>
    public GraphTask SayAny(string group) => new CharacterTaskSpeakFromSoundBank(group) { characterTransform = Who };

    /// <summary>The same for a group that promises another game. Shortly before bedtime none begins any more, and he takes a line of the group with "Late" at its end.</summary>
    public GraphNode SayAnyInTime(string group) => new If(static _ => DayLimitService.TooLateToOffer, SayAny($"{group}Late"), otherwise: SayAny(group));

    /// <summary>Waits until nobody speaks, so that the next line doesn't begin in the middle of another one.</summary>
    public static GraphTask LetAllFinish() => Act.WaitUntil(static () => !CharactersService.SomebodySpeaks);

    /// <summary>What friends say in any game: praise, comfort, a call.</summary>
    public GraphTask React(ComplexCommandType reaction) => new CharacterTaskComplexGameCommand(reaction) { characterTransform = Who };
    /// <summary>Says hello, as it fits when they meet.</summary>
    public GraphTask Greet() => Does(static (who, done) => new CharacterCommandGreet(who, done));
    public GraphTask SayNumber(string variable) => new CharacterTaskSpeakNumber(Param.Named<object?>(variable)) { characterTransform = Who };
    public GraphTask SayChildsName(Case form = Case.Im) => new CharacterTaskSpeakName(form, ignoreNoName: true) { characterTransform = Who };

    /// <param name="waits">False: the script goes on at once, and another gesture may replace this one.</param>
    public GraphTask Gesture(GestureTypeEnum gesture, bool waits = true) => new CharacterTaskGesture(gesture) { characterTransform = Who, waiting = waits };
    public GraphTask Once(ActionOnceTypeEnum action) => new CharacterTaskActionOnce(action) { characterTransform = Who };
    /// <summary>The script goes on while he feels so.</summary>
    public GraphTask Feel(EmotionTypeEnum feeling, float seconds = 3) => new CharacterTaskEmotion(feeling, time: seconds) { characterTransform = Who, waiting = false };
    public GraphTask Show(AnimatedEmotionTypeEnum feeling) => new CharacterTaskAnimatedEmotion(feeling) { characterTransform = Who };
    /// <summary>Any command of his: <c>zuri.Does((who, done) => new CharacterCommandMove(who, flower, MoveType.Walk, done))</c></summary>
    public GraphTask Does(Func<CharacterBehaviorController, Action?, CharacterCommandBase> command) => new CharacterTaskCommand(command) { characterTransform = Who };
    /// <summary>Walks out of the picture on the nearer side.</summary>
    public GraphTask Leave() => Does(static (who, done) =>
    {
        // Not only out of a near shot.
        var eye = ServiceLocator.Resolve<FrustumPhysics>()?.camera ?? Camera.Main!;
        var here = eye.ToView(who.Object.Position);
        return new CharacterCommandMove(who, eye.FromView(here with { X = here.X < 0.5f ? -0.2f : 1.2f }), MoveType.Walk, done);
    });
    /// <summary>Fetches a thing on the blackboard.</summary>
    public GraphTask Take(string variable) => new CharacterTaskTakeItem(Param.Named<SceneObject?>(variable)) { characterTransform = Who };
    /// <summary>Looks at a thing or a friend on the blackboard. With his own name he looks at the child.</summary>
    public GraphTask LookAt(string variable) => new CharacterTaskLookAt(Param.Named<SceneObject?>(variable)) { characterTransform = Who, waiting = false };

    static string Hands(GestureTypeEnum gesture, float at = 0) =>
        gesture == GestureTypeEnum.None ? "" : SpeakCommandParameters.Serialize(new() { elements = [new(SpeakCommandElementType.Gesture, (int)gesture, at)] });
}
