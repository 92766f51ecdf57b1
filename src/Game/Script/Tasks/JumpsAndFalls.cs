using Game.Characters.Walls;

namespace Game.Script.Tasks;

// Friends leave the ground, or sink into it.

/// <param name="landAfterJumping">False: he stays in the air, for whatever comes next.</param>
public sealed class CharacterTaskJump(Thing target, JumpTypeEnum JumpType = JumpTypeEnum.None, bool landAfterJumping = true, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandJump(t.Who, target.At(t), t.Done, JumpType, landAfterJumping, enableReplics));

/// <summary>Jumps after a thing that moves.</summary>
public sealed class CharacterTaskJumpFollowing(Thing target, JumpTypeEnum JumpType = JumpTypeEnum.None, bool landAfterJumping = true, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandJumpFollowing(t.Who, target.Of(t), t.Done, JumpType, landAfterJumping, enableReplics));

public sealed class CharacterTaskJumpFromBox(Thing box, Thing target, bool enableReplics = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandJumpFromBox(t.Who, box.Of(t), target.At(t), t.Done, enableReplics));

/// <summary>Flies along a route. Afterwards he doesn't go back to where he was.</summary>
/// <param name="highestPoint">Tells the height of the arc; without it that is 3 m.</param>
public sealed class CharacterTaskJumpInAir(
    Param<List<SceneObject>> route, Thing? highestPoint = null, JumpTypeEnum JumpType = JumpTypeEnum.None, bool landAfterJumping = true, bool enableReplics = true,
    float rotateSpeed = 0) : CharacterTaskWithTimeout(t =>
{
    var (who, done) = (t.Who, t.Done);
    _ = new CharacterCommandJumpInAir(
        who, [.. (route.Value(t) ?? []).Select(point => point.Position)], Landed, JumpType, landAfterJumping, highestPoint.OrNull(t)?.Position.Y ?? 3, rotateSpeed, enableReplics);
    void Landed()
    {
        who.Alive()?.Object.Get<BreakCharacterController>()?.EmptyRestore();
        done?.Invoke();
    }
});

/// <summary>Jumps onto an edge of the screen and stands there.</summary>
public sealed class CharacterTaskJumpToFrustumPoint(Thing target, bool full = false) : CharacterTaskWithTimeout(t =>
{
    var point = target.Get<FrustumPoint>(t);
    (t.Who.SavedState.Position, t.Who.SavedState.FrustumPosition) = (point.Object.Position, point);
    _ = new ActionJumpOnWall(t.Body, point, t.Done, full: full);
});

public sealed class CharacterTaskFallSimple(bool useHardFall = true) : CharacterTaskWithTimeout(t =>
{
    t.Who.Object.Get<Body>()?.Gravity = true;
    _ = new CharacterCommandFallSimple(t.Who, t.Done, useHardFall: useHardFall);
});

public sealed class CharacterTaskComplexFall() : CharacterTaskWithTimeout(t => new CharacterCommandComplexFall(t.Who, null, t.Done));

/// <summary>Base of tasks during which the child can't carry him off.</summary>
public abstract class FloorTask(Action<CharacterTask> act) : CharacterTaskWithTimeout(act)
{
    CharacterBehaviorController? held;

    protected override void OnExecuteCommand(Action? onComplete)
    {
        if (held is null) InteractionsEnabler.EnableNodeInteractionLayerForCharacter(this, held = Who, true);
        base.OnExecuteCommand(onComplete);
    }

    protected override void OnLateStop()
    {
        base.OnLateStop();
        if (held.Alive() is { } who && !Running) InteractionsEnabler.EnableNodeInteractionLayerForCharacter(this, who, false);
        if (!Running) held = null;
    }
}

/// <summary>Sinks into the ground up to his chest.</summary>
public sealed class CharacterTaskFallInsideFloor(Thing targetPoint, bool instant = false)
    : FloorTask(t => new CharacterCommandFallInsideFloor(t.Who, targetPoint.At(t), t.Done, instant));

/// <summary>Looks around in the ground, where he is stuck.</summary>
public sealed class CharacterTaskFallInsideFloorReaction() : CharacterTaskWithTimeout(t => new CharacterCommandIdleInsideFloor(t.Who, t.Done));

/// <summary>The same, until somebody helps him.</summary>
public sealed class CharacterTaskIdleInsideFloor(bool enableReplics = true)
    : FloorTask(t => new CharacterCommandIdleInsideFloor(t.Who, t.Done, enableReplics: enableReplics))
{
    protected override void OnTimeout() { }
}

public sealed class CharacterTaskEscapeFromInsideFloor(Thing targetPoint, float flyHeight = 0.5f) : CharacterTaskWithTimeout(t =>
{
    t.Who.Object.Get<BreakCharacterController>()?.ResetCharacterActions();
    _ = new ActionEscapeFromInsideFloor(t.Body, targetPoint.At(t), t.Done, t.Done, flyHeight);
});

/// <summary>Waits until the child has pulled him out of the ground, or has let him slip.</summary>
/// <param name="suceeded">Tells whether he is out.</param>
public sealed class CharacterTaskGetPulledFromInsideFloor(Param<bool> suceeded, Thing? dragAnchor = null) : CharacterTask(t =>
{
    var done = t.Done;
    _ = new CharacterCommandGetPulledFromInsideFloor(t.Who, dragAnchor.OrNull(t), () => Tell(true), () => Tell(false));
    void Tell(bool free)
    {
        suceeded.Set(t, free);
        done?.Invoke();
    }
});

/// <summary>Leans towards the child's finger until it has pulled him out of the ground.</summary>
public sealed class CharacterTaskPullFromInsideFloor() : CharacterTaskWithTimeout(t => new CharacterCommandPullFromInsideFloor(t.Who, t.Done));
