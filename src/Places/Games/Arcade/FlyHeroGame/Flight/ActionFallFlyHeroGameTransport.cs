namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>The engine of what carries him runs down, until another action takes over.</summary>
public sealed class ActionFallFlyHeroGameTransport : ActionBase
{
    readonly Animator? animator;

    /// <param name="onComplete">Called as soon as it begins.</param>
    public ActionFallFlyHeroGameTransport(ActiveObjectAnimationController transport, Action? onComplete = null, Action? onCancel = null) : base(transport)
    {
        (OnComplete, OnCancel, animator) = (onComplete, onCancel, transport.Object.Get<FlyHeroGameTransportController>()?.Animator);
        transport.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        OnComplete?.Invoke();
    }

    public override void Update()
    {
        if (IsActive) animator?.Set(FlyHeroGameTransportController.Speed, Calc.MoveTowards(animator.Number(FlyHeroGameTransportController.Speed), 0, 2 * Clock.Delta));
    }

    public override void Stop() => IsActive = false;
}
