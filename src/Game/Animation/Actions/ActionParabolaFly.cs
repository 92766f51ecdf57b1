namespace Game.Animation.Actions;

/// <summary>A thrown thing flies in an arc to whoever catches it.</summary>
public sealed class ActionParabolaFly : ActionBase
{
    /// <summary>Metres a second with which it bounces back from its aim.</summary>
    const float BounceSpeed = 1.5f;
    const float LetGoAt = 0.9f;

    readonly SceneObject? aim;
    readonly float speed, maxHeightAdd;
    readonly bool setKinematicOnEnd, setParentOnEnd;
    Vector3 startPos;
    float time, timeMax;

    /// <param name="aim">It may move.</param>
    /// <param name="maxHeightAdd">How high the arc rises over the straight way.</param>
    /// <param name="setKinematicOnEnd">True: it bounces off just before the aim and falls. False: it stays a body that only the game moves.</param>
    /// <param name="setParentOnEnd">Afterwards it moves along with the aim.</param>
    public ActionParabolaFly(
        ActiveObjectAnimationController activeObject, SceneObject? aim, float speed, float maxHeightAdd, Action? onComplete = null, Action? onCancel = null, bool setKinematicOnEnd = false, bool setParentOnEnd = false)
        : base(activeObject)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.aim = aim;
        this.speed = speed;
        this.maxHeightAdd = maxHeightAdd;
        (this.setKinematicOnEnd, this.setParentOnEnd) = (setKinematicOnEnd, setParentOnEnd);
        activeObject.AddActionToChanels(this);
        if (!setKinematicOnEnd) activeObject.Object.Get<Body>()?.Kind = BodyKind.Kinematic;
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        startPos = activeObject.Object.Position;
        if (aim.Alive() is { } there && speed > 0) timeMax = Vector3.Distance(startPos, there.Position) / speed;
    }

    public override void Update()
    {
        if (!IsActive) return;
        if (aim.Alive() is not { } there)
        {
            // Nobody is there to catch it.
            activeObject.Object.Get<Body>()?.Kind = BodyKind.Dynamic;
            Finish();
            return;
        }
        time += Clock.Delta;
        var way = timeMax > 0 ? Calc.Clamp01(time / timeMax) : 1;
        var place = Vector3.Lerp(startPos, there.Position, way) + Vector3.UnitY * maxHeightAdd * Calc.Arc(way);
        if (way < (setKinematicOnEnd ? LetGoAt : 1)) activeObject.Object.Position = place;
        else Arrive(there, place);
    }

    void Arrive(SceneObject there, Vector3 place)
    {
        if (setKinematicOnEnd && activeObject.Object.Get<Body>() is { } body)
        {
            body.Kind = BodyKind.Dynamic;
            body.Velocity = Calc.Normal(Calc.Normal(activeObject.Object.Position - place) + Vector3.UnitZ) * BounceSpeed;
        }
        if (setParentOnEnd) activeObject.Object.MoveUnder(there);
        Finish();
    }

    void Finish()
    {
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
