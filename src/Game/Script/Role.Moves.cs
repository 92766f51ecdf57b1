using Game.Effects;
using Game.Script.Tasks;

namespace Game.Script;

// What friends do in stories. Whatever isn't here: vavo.Does(new CharacterTaskComplexFall())
public sealed partial class Role
{
    /// <summary>Any task for a friend.</summary>
    public GraphTask Does(CharacterTask task)
    {
        task.characterTransform = Who;
        return task;
    }

    /// <summary>Does it while the script goes on.</summary>
    public GraphTask DoesMeanwhile(CharacterTask task)
    {
        task.waiting = false;
        return Does(task);
    }

    public GraphTask Walk(Thing to, MoveType how = MoveType.Walk) => Does(new CharacterTaskWalk(to, how));
    public GraphTask Run(Thing to) => Walk(to, MoveType.Run);
    public GraphTask Turn(Thing to) => Does(new CharacterTaskRotateTo(to));
    public GraphTask TurnToChild() => Does(static (who, done) => new CharacterCommandRotateTo(who, Camera.Main!.Object.Position, done));
    /// <summary>Is there at once.</summary>
    public GraphTask Stand(Thing at) => Does(new CharacterTaskTeleport(at));
    public GraphTask Jump(Thing to) => Does(new CharacterTaskJump(to, JumpTypeEnum.Forward));
    public GraphTask Hop() => Once(ActionOnceTypeEnum.Jump);

    public GraphTask SitDown() => Does(new CharacterTaskSitStart());
    /// <summary>Jumps onto a seat.</summary>
    public GraphTask SitOn(Thing seat) => Does(new CharacterTaskSitStartWithJump(seat));
    /// <summary>Turns without getting up.</summary>
    public GraphTask TurnInSeat(Thing to) => Does(new CharacterTaskSitRotateTo(to));
    public GraphTask StandUp() => Does(new CharacterTaskSitEnd());
    public GraphTask FallAsleep() => Does(new CharacterTaskSleep());
    public GraphTask WakeUp() => Does(new CharacterTaskSleepWakeUp());

    public GraphTask Take(Thing thing) => Does(new CharacterTaskTakeItem(thing));
    public GraphTask PutDown() => Does(new CharacterTaskPutItem());
    public GraphTask Throw(Role to) => Does(new CharacterTaskThrowItemToCharacter(to));
    /// <summary>The thing flies into his hand, from wherever it is.</summary>
    public GraphTask Catch(Thing thing) => Does(new CharacterTaskCatchFlyingItem(thing, flySpeed: 3));
    /// <summary>When the child takes him away in the middle of it, the script soon goes on.</summary>
    public GraphTask Kick() => Does(new CharacterTaskKick { BaseTimeout = 3 });

    public GraphTask Laugh() => Show(AnimatedEmotionTypeEnum.Laugh);
    public GraphTask Nod() => Show(AnimatedEmotionTypeEnum.Yes);
    public GraphTask ShakeHead() => Show(AnimatedEmotionTypeEnum.No);
    /// <summary>Shows the child where something is.</summary>
    public GraphTask Point(Thing at) => Does(new CharacterTaskPointAt(at));
    public GraphTask Wave() => Gesture(GestureTypeEnum.WavingHand);
    public GraphTask Dance(float seconds = 6) => Does(new CharacterTaskActionOnce(ActionOnceTypeEnum.Dancing, seconds));
    public GraphTask Cry(float tears = 1) => Does(new CharacterTaskTears(tears));
    /// <summary>A star flies from his hand to the thing, and bursts there.</summary>
    public GraphTask Enchant(SceneObject thing) => Does((who, done) =>
        new CharacterCommandCastDistantSpell(who, who.Object.Get<CharacterPivot>()!.RightHandCenter!, thing, Bursts.Spell, Bursts.SpellEnd, done));
    public GraphTask LookAt(Thing thing) => DoesMeanwhile(new CharacterTaskLookAt(thing));

    /// <summary>Peeks in from an edge of the picture.</summary>
    public GraphTask Peek() => Does(new CharacterTaskLookOutOfScreen());
    public GraphTask Hide() => Does(new CharacterTaskLookOutOfScreenHide());
    /// <summary>Sinks into the ground up to his chest, and stays there until he jumps out.</summary>
    public GraphTask Sink(Thing into) => Does(new CharacterTaskFallInsideFloor(into));
    public GraphTask JumpOut(Thing to) => Does(new CharacterTaskEscapeFromInsideFloor(to));
}
