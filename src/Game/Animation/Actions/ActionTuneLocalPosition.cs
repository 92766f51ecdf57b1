namespace Game.Animation.Actions;

/// <summary>A thing glides into a hand and slows down as it comes near. When the action is stopped, the thing returns to its old parent and falls.</summary>
public sealed class ActionTuneLocalPosition : ActionBase
{
    const float speed = 5;

    readonly SceneObject transform, newParent, pivot;
    bool moveComplete, stopped;

    /// <param name="pivot">The place of the thing that comes to rest in the hand.</param>
    public ActionTuneLocalPosition(ActiveObjectAnimationController activeObject, SceneObject newParent, SceneObject pivot, bool needRotate = false, Action? onComplete = null, Action? onCancel = null)
        : base(activeObject)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.newParent = newParent;
        this.pivot = pivot;
        transform = activeObject.Object;
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        HeldThing.Take(transform, newParent);
        IsActive = true;
        (moveComplete, stopped) = (false, false);
    }

    public override void Update()
    {
        if (stopped || moveComplete || pivot.Alive() is null) return;
        var way = transform.ToLocal(pivot.Position) - transform.LocalPosition;
        transform.LocalPosition += way * MathF.Min(speed * Clock.Delta, way.Length());
        moveComplete = way.Length() < 1e-3f;
        if (moveComplete) OnComplete?.Invoke();
    }

    public override void Stop()
    {
        HeldThing.LetGo(transform);
        stopped = true;
        IsActive = false;
    }
}
