namespace Game.Animation.Actions;

/// <summary>A thing falls to the floor after a hand has let go.</summary>
public sealed class ActionFallSimple : ActionBase
{
    readonly FallingBody fall;

    /// <param name="waitForReaction">Things have no reaction; only a friend gets up from a hard landing.</param>
    public ActionFallSimple(
        ActiveObjectAnimationController activeObject, Action? onComplete = null, Action? onCancel = null, bool waitForReaction = true)
        : base(activeObject)
    {
        (OnComplete, OnCancel, fall) = (onComplete, onCancel, new(activeObject));
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        if (fall.Body is not { } body) return;
        if (!fall.Grounded) body.Kind = BodyKind.Dynamic;
        body.Velocity = default;
        if (activeObject.LastCollisionObject.Alive() is { } obstacle) fall.SlipOff(obstacle);
    }

    public override void OnCollisionEnter(Contact collision)
    {
        if (IsActive && activeObject.LastCollisionObject.Alive() is { } obstacle) fall.SlipOff(obstacle);
    }

    public override void Update()
    {
        if (!IsActive) return;
        fall.Watch();
        fall.ComeDownOutside();
        if (!fall.Grounded && !fall.LiesStill) return;
        activeObject.Landed();
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop() => IsActive = false;
}
