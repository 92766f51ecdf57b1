namespace Game.Characters.Commands.Moving;

/// <summary>Walks straight to a place.</summary>
public sealed class CharacterCommandSimpleMove : CharacterCommandBase
{
    /// <summary>If the target is nearer than this, he doesn't move.</summary>
    const float rangeMinimum = 0.05f;
    /// <summary>Up to this distance he can step sideways without a turn.</summary>
    const float rotateDisableRangeMinimum = 0.5f;

    public CharacterCommandSimpleMove(
        CharacterBehaviorController behaviorController, Vector3 target, MoveType moveType = MoveType.Walk, Action? onComplete = null, float speed = 0,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.SimpleMove;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSimpleMove(behaviorController, target, moveType, InvokeComplete, speed, needSave: false, GetId()));
        behaviorController.SavedState.FrustumPosition = null;
        SaveTarget(target);
        if (Distance(target) < rangeMinimum) OnActionComplete();
        else _ = new ActionTune(animationController, target, target, moveType, OnTuneComplete, OnActionCancel, DebugSettings.Instance.Hurry(speed));
    }

    /// <summary>In the end he faces in the same direction as the target.</summary>
    /// <param name="rotateDisabled">True: he doesn't turn for a short step.</param>
    public CharacterCommandSimpleMove(
        CharacterBehaviorController behaviorController, SceneObject target, MoveType moveType = MoveType.Walk, bool rotateDisabled = false, Action? onComplete = null,
        float speed = 0, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.SimpleMove;
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandSimpleMove(behaviorController, target, moveType, rotateDisabled, InvokeComplete, speed, needSave: false, GetId()));
        var place = target.Position;
        SaveTarget(place);
        void Face()
        {
            if (target.Alive() is { } still) Rotate(still.Position + still.Forward);
            else OnTuneComplete();
        }
        var distance = Distance(place);
        if (distance < rangeMinimum && rotateDisabled) OnActionComplete();
        else if (distance < rangeMinimum) Face();
        else if (rotateDisabled && distance <= rotateDisableRangeMinimum) _ = new ActionTune(animationController, place, moveType, Face, OnActionCancel, DebugSettings.Instance.Hurry(speed));
        else _ = new ActionTune(animationController, place, place, moveType, Face, OnActionCancel, DebugSettings.Instance.Hurry(speed));
    }

    public void Rotate(Vector3 target) => _ = new ActionRotateAnimated(animationController, target, OnTuneComplete, OnActionCancel);

    public void OnTuneComplete() => CompleteHere();

    public override void OnActionComplete()
    {
        behaviorController.SavedState.PositionRestoreEndAction = null;
        base.OnActionComplete();
    }

    /// <summary>If the child drags him away, he comes back to the target itself, and then the move is complete.</summary>
    void SaveTarget(Vector3 target) => (behaviorController.SavedState.Position, behaviorController.SavedState.PositionRestoreEndAction) = (target, OnActionComplete);

    float Distance(Vector3 target) => Vector3.Distance(behaviorController.Object.Position, target);
}
