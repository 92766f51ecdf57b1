using Game.Effects.Switches;
using Game.Script.Commands;

namespace Game.Script.Tasks;

// Things appear, move and change.

public sealed class TaskSetActive(Thing target, bool active = true) : TaskAtOnce(t => target.OrNull(t)?.Active = active);

public sealed class TaskSetActiveFromParameter(Thing target, Param<bool> active) : TaskAtOnce(t => target.OrNull(t)?.Active = active.Value(t));

/// <param name="active">Tells whether the thing itself is switched on, whatever its parents are.</param>
public sealed class TaskGetActive(Thing target, Param<bool> active) : TaskAtOnce(t => active.Set(t, target.Of(t).Active));

/// <summary>Base of rows that switch a component on or off and write an error when there is none. They wait for nobody.</summary>
public abstract class SwitchTask<T>(Thing target, string missing, Action<T> change) : TaskAtOnce(t =>
{
    if (target.OrNull(t) is not { } thing) Log.Error("no target!");
    else if (thing.Get<T>() is { } part) change(part);
    else Log.Error(missing);
}, waits: false) where T : class;

public sealed class TaskEnableCollider(Thing target, bool enable = false) : SwitchTask<Collider>(target, "no collider!", collider => collider.Enabled = enable);

/// <summary>Whether one sees the thing. It may have many parts.</summary>
public sealed class TaskEnableMeshRenderer(Thing target, bool enable = false) : TaskAtOnce(t =>
{
    if (target.OrNull(t) is not { } thing) Log.Error("no target!");
    else foreach (var visual in thing.AllBelow<Visual>()) if (visual is not ParticleSource) visual.Enabled = enable;
}, waits: false);

public sealed class TaskSetKinamatic(Thing target, bool enable = false)
    : SwitchTask<Body>(target, "no rigidbody!", body => body.Kind = enable ? BodyKind.Kinematic : BodyKind.Dynamic);

/// <summary>The thing falls and rolls, but stays upright.</summary>
public sealed class ReleaseRigidBodyTask(Thing target)
    : TaskAtOnce(t => (target.Get<Body>(t).Kind, target.Get<Body>(t).LockedTurns, target.Get<Body>(t).LockedMoves) = (BodyKind.Dynamic, Axes.All, Axes.None));

/// <param name="destination">Only the direction counts.</param>
/// <param name="power">In metres per second.</param>
public sealed class TaskAddImpulse(Thing transform, Vector3 destination, float power)
    : TaskAtOnce(t => (transform.Get<Body>(t).Kind, transform.Get<Body>(t).Velocity) = (BodyKind.Dynamic, Calc.Normal(destination) * power));

public sealed class CopyTransformTask(Thing from, Thing to, bool copyRotation = false) : TaskAtOnce(t =>
{
    to.Of(t).Position = from.At(t);
    if (copyRotation) to.Of(t).Turn = from.Of(t).Turn;
});

public sealed class TeleportTask(Thing transform, Thing target) : TaskAtOnce(t => (transform.Of(t).Position, transform.Of(t).Turn) = (target.At(t), target.Of(t).Turn));

public sealed class ScaleTask(Thing target, Param<float> newValue) : TaskAtOnce(t => target.Of(t).LocalScale = new(newValue.Value(t)), waits: false);

/// <summary>The script goes on while the thing moves.</summary>
public sealed class TweenMoveTask(Thing obj, Thing target, float time = 0) : TaskAtOnce(t => obj.Of(t).MoveTo(target.At(t), time));

/// <summary>Ends too when the child takes the thing out of the air.</summary>
public sealed class ParabolaFlyTask(Thing obj, Thing target, float speed = 2, float maxHeight = 2, bool setKinematicOnEnd = true, bool setParentOnEnd = false)
    : WaitableTask(t => new ActionParabolaFly(
        obj.Awake<ActiveObjectAnimationController>(t), target.Of(t), speed, maxHeight, t.Done, t.Done, setKinematicOnEnd: setKinematicOnEnd, setParentOnEnd: setParentOnEnd));

/// <param name="speed">In metres per second.</param>
public sealed class SimpleMoveTask(Thing obj, Thing target, float speed)
    : WaitableTask(t => new SimpleMoveCommand(obj.Of(t), target.At(t), speed) { OnComplete = t.Done }.Start());

/// <summary>Moves to a thing and becomes a part of it.</summary>
public sealed class SimpleMoveToTransformTask(Thing obj, Thing target, float speed, Thing? transitionParent = null)
    : WaitableTask(t => new MoveToNewParentCommand(obj.Of(t), target.Of(t), speed, transitionParent.OrNull(t)) { OnComplete = t.Done }.Start());

/// <param name="speed">In degrees per second.</param>
public sealed class SimpleRotateTask(Thing obj, Param<Vector3> target, float speed)
    : WaitableTask(t => new SimpleRotateCommand(obj.Of(t), target.Value(t), speed) { OnComplete = t.Done }.Start());

/// <summary>Two friends walk at the same time.</summary>
public sealed class TaskParallelMove(Thing character1, Thing target1, MoveType moveType1, Thing character2, Thing target2, MoveType moveType2) : CharacterTaskWithTimeout(t =>
{
    var (first, second) = (character1.Get<CharacterBehaviorController>(t), character2.Get<CharacterBehaviorController>(t));
    var (here, there, walking, done) = (target1.At(t), target2.At(t), 2, t.Done);
    _ = new CharacterCommandMove(first, here, moveType1, Arrived);
    _ = new CharacterCommandMove(second, there, moveType2, Arrived);

    void Arrived()
    {
        if (--walking == 0) done?.Invoke();
    }
});

/// <summary>The thing stops what it is doing.</summary>
public sealed class SimpleIdleTask(Thing target) : TaskAtOnce(t =>
{
    if (target.OrNull(t)?.Get<ActiveObjectAnimationController>() is { } thing) _ = new ActionIdle(thing);
});

/// <summary>A switch is pressed, without anybody there.</summary>
public sealed class TaskPushButtonImmediate(Thing LightSwitch, Thing? SceneLightSwitcher = null) : TaskAtOnce(t =>
{
    LightSwitch.OrNull(t)?.Get<SwitchObject>()?.AnimateTap();
    SceneLightSwitcher.OrNull(t)?.Get<SceneLightSwitcher>()?.Tap(byPlayer: false);
});

/// <summary>Switches a thing of the scene by a number.</summary>
public sealed class InitActivatedObjectTask(Thing target, int num = 0) : TaskAtOnce(t => target.OrNull(t)?.Get<INodeActivated>()?.Init(num));

/// <summary>The switch appears there.</summary>
public sealed class GenerateSwitchTask(Thing target) : TaskAtOnce(t => Scenes.Find("SwitchGenerator")?.Get<SwitchGenerator>()?.Use(target.At(t), isScreenPosition: false));

/// <summary>The switch appears where the child taps next.</summary>
public sealed class ActivateSwitchGeneratorTask() : TaskAtOnce(_ => Scenes.Find("SwitchGenerator")?.Get<SwitchGenerator>()?.Activate());
