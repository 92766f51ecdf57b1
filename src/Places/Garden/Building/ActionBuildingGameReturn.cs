namespace Places.Garden.Building;

/// <summary>Lets a part of a house fly to a place and turn there as it should. It is done when both have been reached.</summary>
public sealed class ActionBuildingGameReturn : ActionBase
{
    const float dragSpeed = 15, rotateSpeed = 180;

    readonly SceneObject transform;
    readonly Body? rigidBody;
    readonly Vector3 backPosition;
    readonly Quaternion backRotation;
    bool moveEnded, rotateEnded;

    public ActionBuildingGameReturn(
        ActiveObjectAnimationController activeObject, Vector3 backPosition, Quaternion backRotation, Action? onComplete = null, Action? onCancel = null) : base(activeObject)
    {
        (transform, rigidBody) = (activeObject.Object, activeObject.Object.Get<Body>());
        (this.backPosition, this.backRotation, OnComplete, OnCancel) = (backPosition, backRotation, onComplete, onCancel);
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        if (rigidBody.Alive() is { } body) (body.Kind, body.Gravity) = (BodyKind.Kinematic, false);
    }

    public override void FixedUpdate()
    {
        if (!IsActive) return;
        var (way, turn) = (dragSpeed * Clock.StepTime, rotateSpeed * Clock.StepTime);
        if (!moveEnded)
        {
            moveEnded = Vector3.Distance(transform.Position, backPosition) <= way;
            transform.Position = moveEnded ? backPosition : Calc.MoveTowards(transform.Position, backPosition, way);
        }
        if (!rotateEnded)
        {
            rotateEnded = Turns.Between(transform.Turn, backRotation) <= turn;
            transform.Turn = rotateEnded ? backRotation : Turns.Towards(transform.Turn, backRotation, turn);
        }
        if (!moveEnded || !rotateEnded) return;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
