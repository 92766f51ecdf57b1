using Game.Characters.Walls;

namespace Game.Characters.Commands.Moving;

/// <summary>Walks along the edges of the screen to a place on one of them, and jumps from edge to edge.</summary>
public sealed class CharacterCommandMoveToFrustumPoint : CharacterCommandBase
{
    readonly FrustumPoint point;
    MoveType moveType;
    List<FrustumPoint> path = [];
    FrustumPoint? nextPoint;

    /// <summary>The part of the way that he is on.</summary>
    public ActionBase? Step { get; private set; }

    public CharacterCommandMoveToFrustumPoint(
        CharacterBehaviorController behaviorController, FrustumPoint point, MoveType moveType = MoveType.Walk, Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.MoveToFrustumPoint;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandMoveToFrustumPoint(behaviorController, point, moveType, onComplete, needSave: false, GetId()));
        behaviorController.SavedState.FrustumPosition = this.point = point;
        Activate(point, moveType);
    }

    public void Activate(FrustumPoint point, MoveType moveType = MoveType.Walk)
    {
        this.moveType = moveType;
        // If he is interrupted, he must come back to the edge and not to the floor.
        behaviorController.SavedState.Position = null;
        path = ServiceLocator.Resolve<FrustumSidesService>()?.GetFullPath(behaviorController, point) ?? [];
        nextPoint = path.FirstOrDefault();
        if (nextPoint is null) OnActionComplete();
        else MoveToNextPoint();
    }

    public void MoveToNextPoint()
    {
        if (nextPoint is not { } goal) return;
        var next = path.IndexOf(goal) + 1;
        Action then = OnActionComplete;
        if (next < path.Count) (nextPoint, then) = (path[next], MoveToNextPoint);
        if (goal.frustumSide == animationController.ScreenSide)
            Step = new ActionTune(animationController, goal.Object.Position, (goal.lookPoint.Alive() ?? goal.Object).Position, moveType, then, OnActionCancel);
        else Step = new ActionJumpOnWall(animationController, goal, then, OnActionCancel);
    }

    public override void OnActionComplete()
    {
        // The lower edge is the floor: from there he finds his way back by walking.
        if (point.frustumSide == FrustumSide.Bottom) behaviorController.SavedState.FrustumPosition = null;
        base.OnActionComplete();
    }
}
