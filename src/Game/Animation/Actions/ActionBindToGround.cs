/*
 * Hands a thing back to the physics in a single step: Start switches its collider on, makes its
 * body dynamic and reports completion at once.
 */
namespace Game.Animation.Actions;

/// <summary>A thing that was let go falls and can be bumped into again.</summary>
public sealed class ActionBindToGround : ActionBase
{
    public ActionBindToGround(ActiveObjectAnimationController activeObject, Action? onComplete = null) : base(activeObject)
    {
        OnComplete = onComplete;
        activeObject.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        activeObject.Object.Get<Collider>()?.Enabled = true;
        activeObject.Object.Get<Body>()?.Kind = BodyKind.Dynamic;
        OnComplete?.Invoke();
    }

    /// <summary>
    /// Only the flag is cleared; the collider stays on and the body stays dynamic.
    /// </summary>
    public override void Stop() => IsActive = false;
}
