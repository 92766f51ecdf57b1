namespace Game.Characters;

/// <summary>A second after the last thing that was asked of a friend, he stands about again as he likes it. Until then he keeps his last pose.</summary>
public sealed class CharacterIdleController : Component
{
    const float Pause = 1;

    CharacterAnimationController animationController = null!;
    CharacterPivot pivot = null!;
    float waitingTime;
    bool waitingForIdle;

    public override void OnStart()
    {
        (animationController, pivot) = (Object.Get<CharacterAnimationController>()!, Object.Get<CharacterPivot>()!);
        animationController.OnActionAdded += OnActionAdded;
    }

    void OnActionAdded(BodyChanelEnum chanel)
    {
        // What he does next with his body ends his pastime, or he would begin the same yawn again and again.
        if (chanel == BodyChanelEnum.Base) animationController.Animator.Set(AnimatorNames.IdleBreakIndex, 0);
        Wait();
    }

    void Wait() => (waitingForIdle, waitingTime) = (true, Pause);

    public override void OnFrame()
    {
        var action = animationController.GetActionInChannel(BodyChanelEnum.Base);
        if (action is CharacterActionIdle) return;
        if (action is { IsActive: true }) waitingForIdle = false;
        else if (!waitingForIdle) Wait();
        else if ((waitingTime -= Clock.Delta) <= 0)
        {
            waitingForIdle = false;
            _ = new CharacterActionIdle(animationController, pivot.DefaultIdleType, null, null, setKinematicImmediately: true);
        }
    }
}
