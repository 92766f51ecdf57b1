using Game.Characters.Walls;
using Game.Input.Positions;
using Game.Script.Commands;

namespace Game.Script.Tasks;

// Friends go somewhere, turn, or are put somewhere.

/// <summary>Walks there around obstacles.</summary>
public sealed class CharacterTaskWalk(Thing target, MoveType moveType = MoveType.Walk)
    : CharacterTaskWithTimeout(t => new CharacterCommandMove(t.Who, target.At(t), moveType, t.Done));

public sealed class CharacterTaskMove(Thing target, MoveType MoveType = MoveType.None)
    : CharacterTaskWithTimeout(t => new CharacterCommandMove(t.Who, target.At(t), MoveType, t.Done));

/// <summary>Walks to the place from which the thing is used, and not into its middle.</summary>
public sealed class CharacterTaskWalkToInteractable(Thing target, MoveType moveType = MoveType.Walk)
    : CharacterTaskWithTimeout(t => new CharacterCommandMove(t.Who, target.Get<IInteractPosition>(t).GetInteractEnterPosition(t.Who), moveType, t.Done));

/// <summary>The same, and in the end he faces as the place tells him.</summary>
public sealed class CharacterTaskWalkToInteractableTransform(Thing target, MoveType moveType = MoveType.Walk) : CharacterTaskWithTimeout(t =>
{
    if (target.Get<IInteractPosition>(t) is InteractPositionBase { interactPoint: { } point }) _ = new CharacterCommandSimpleMove(t.Who, point, moveType, onComplete: t.Done);
    else _ = new CharacterCommandMove(t.Who, target.Get<IInteractPosition>(t).GetInteractEnterPosition(t.Who), moveType, t.Done);
});

/// <summary>Walks straight there.</summary>
/// <param name="rotateByTarget">True: in the end he faces in the same direction as the target.</param>
/// <param name="precisionRange">When he is nearer than this, he stays where he is.</param>
/// <param name="rotateDisabled">True: he doesn't turn for a short step.</param>
public sealed class CharacterSimpleTaskWalk(
    Thing target, MoveType moveType = MoveType.Walk, bool rotateByTarget = true, float precisionRange = 0.05f, bool rotateDisabled = false) : CharacterTaskWithTimeout(t =>
{
    if (Vector3.Distance(target.At(t), t.Who.Object.Position) < precisionRange && !(rotateByTarget && !rotateDisabled)) t.Done?.Invoke();
    else if (rotateByTarget) _ = new CharacterCommandSimpleMove(t.Who, target.Of(t), moveType, rotateDisabled, t.Done);
    else _ = new CharacterCommandSimpleMove(t.Who, target.At(t), moveType, t.Done);
});

/// <summary>Walks to one of two places: the one that is farther from the target.</summary>
public sealed class CharacterTaskMoveAwayFrom(Thing target, Thing point1, Thing point2) : CharacterTaskWithTimeout(t =>
{
    float Far(Thing point) => Vector3.Distance(point.At(t), target.At(t));
    var place = Far(point1) > Far(point2) ? point1.At(t) : point2.At(t);
    var (who, body, done) = (t.Who, t.Body, t.Done);
    who.SavedState.Position = place;
    void Stand() => _ = new ActionTune(body, place, place, MoveType.Walk, done, speed: DebugSettings.Instance.Hurry(0));
    if (DebugSettings.Instance.FastWalk.Value) _ = new ActionMove(body, place, DebugSettings.Instance.FastWalkSpeed.Value, Stand);
    else _ = new ActionMove(body, place, MoveType.Walk, Stand);
});

/// <summary>Walks to a place at the edge of the screen.</summary>
public sealed class CharacterTaskMoveToFrustumPoint(Thing target, MoveType moveType = MoveType.None)
    : CharacterTaskWithTimeout(t => new CharacterCommandMoveToFrustumPoint(t.Who, target.Get<FrustumPoint>(t), moveType, t.Done));

/// <summary>Turns to a thing, or to the face of another friend.</summary>
public sealed class CharacterTaskRotateTo(Thing target)
    : CharacterTaskWithTimeout(t => new CharacterCommandRotateTo(t.Who, target.Face(t).Position, t.Done));

public sealed class CharacterTaskRotateToImmediate(Thing target) : CharacterTaskAtOnce(t => new ActionRotateImmediate(t.Body, target.Of(t)).Start());

/// <summary>Stands there at once, and comes back there when the child has carried him off.</summary>
public sealed class CharacterTaskTeleport(Thing target) : CharacterTaskAtOnce(t => new DoActionTeleportCommand(t.Who, target.Of(t)).Start());

/// <summary>Stands at once on an edge of the screen, with his feet on it.</summary>
public sealed class CharacterTaskTeleportToFrustumPoint(Thing target, FrustumSide side = FrustumSide.None) : CharacterTaskAtOnce(t =>
{
    t.Body.ScreenSide = side;
    (t.Who.Object.Position, t.Who.Object.Angles) = (target.At(t), new(0, 180, side switch { FrustumSide.Left => 90, FrustumSide.Top => 180, FrustumSide.Right => 270, _ => 0 }));
});

/// <summary>When the child carries him off, he comes back to the other friend, wherever that one is by then.</summary>
public sealed class CharacterTaskPairWithOtherCharacter(Thing otherCharacterTransform) : CharacterTaskAtOnce(t =>
{
    t.Who.SavedState.PairCharacter(otherCharacterTransform.Of(t), t.Who.Object.Position);
    t.Who.SavedState.ForwardLook = t.Who.Object.Forward;
});

/// <summary>Hangs on the child's finger.</summary>
public sealed class CharacterTaskDrag(DragType dragType = DragType.None, Thing? dragAnchor = null)
    : CharacterTaskWithTimeout(t => new CharacterCommandDrag(t.Who, dragType, t.Done, anchor: dragAnchor.OrNull(t)));

// Walks with a joke.

/// <summary>Arrives on fluttering legs.</summary>
public sealed class CharacterTaskSpecialMoveFluterRun(Thing target, bool orientedLeft = true, bool needStop = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandSpecialTuneFluterRun(t.Who, target.At(t), t.Done, orientedLeft, needStop));

/// <summary>Runs too fast and has to brake.</summary>
public sealed class CharacterTaskSpecialMoveWithBreaking(Thing target, bool orientedLeft = true, bool needStop = true)
    : CharacterTaskWithTimeout(t => new CharacterCommandSpecialTuneWithBreaking(t.Who, target.At(t), t.Done, orientedLeft, needStop));

/// <summary>Runs into the edge of the screen and sticks there.</summary>
public sealed class CharacterTaskSpecialMovePlugInWall(Thing target, bool orientedLeft = true, bool endOnBeginFall = false)
    : CharacterTaskWithTimeout(t => new CharacterCommandSpecialTunePlugInWall(t.Who, target.At(t), t.Done, orientedLeft, endOnBeginFall));

public sealed class CharacterTaskSpecialMovePlugOutOfWall() : CharacterTaskWithTimeout(t => new CharacterCommandSpecialTunePlugOutOfWall(t.Who, t.Done));

public sealed class CharacterTaskSpecialMoveLookDown(SpecialMoveLookDownTypeEnum lookDownType = SpecialMoveLookDownTypeEnum.None)
    : CharacterTaskWithTimeout(t => new CharacterCommandSpecialLookDown(t.Who, t.Done, lookDownType));
