namespace Game.Animation.Parametric;

/// <summary>
/// Lets a thing move by its <see cref="ParametricAnimation"/> until another action takes its body. A finger can drag it meanwhile.
/// <code>new ActionParametricAnimation(piece, ParametricAnimationType.Floating, new() { ["maxSpeed"] = 0.5f, ["maxDistance"] = 0.02f, ["maxAngle"] = 10 });</code>
/// </summary>
public sealed class ActionParametricAnimation : ActionBase
{
    readonly ParametricAnimation? parametricAnimation;
    readonly Dictionary<string, float> paramDict;

    /// <param name="animationType">Changes nothing: the component on the thing decides how it moves.</param>
    public ActionParametricAnimation(
        ActiveObjectAnimationController activeObject, ParametricAnimationType animationType, Dictionary<string, float> paramDict, Action? onComplete = null, Action? onCancel = null)
        : base(activeObject)
    {
        (OnComplete, OnCancel, this.paramDict) = (onComplete, onCancel, paramDict);
        parametricAnimation = activeObject.Object.GetBelow<ParametricAnimation>();
        if (parametricAnimation is null) Log.Error("cant find ParametricAnimation in children");
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        parametricAnimation.Alive()?.StartAnimation(paramDict);
    }

    public override void Stop()
    {
        IsActive = false;
        parametricAnimation.Alive()?.StopAnimation();
    }
}
