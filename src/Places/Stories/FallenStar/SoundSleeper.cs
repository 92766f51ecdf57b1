namespace Places.Stories.FallenStar;

/// <summary>A friend who sleeps. Whatever the child does with him, a moment later he is asleep again.</summary>
public sealed class SoundSleeper : Component
{
    const float Moment = 0.5f;

    CharacterAnimationController body = null!;
    CharacterBehaviorController friend = null!;
    float awake;

    public override void OnWake() => (body, friend) = (Object.Get<CharacterAnimationController>()!, Object.Get<CharacterBehaviorController>()!);

    public override void OnFrame()
    {
        var idle = friend.State == CharacterStateEnum.Available && body.BaseAnimationState == BaseCharacterAnimationState.Idle;
        awake = idle ? awake + Clock.Delta : 0;
        if (awake > Moment) _ = new CharacterCommandSleep(friend, SleepTypeEnum.Default);
    }
}
