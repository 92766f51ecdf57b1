using Game.Characters.Commands.Reactions;

namespace Places.House.Sleep;

/// <summary>At home nothing ends by itself: when the day's play is over, a friend says good night, and all go to bed.</summary>
sealed class Bedtime : Component
{
    bool saying;

    /// <summary>Says good night before all go to bed.</summary>
    public CharacterBehaviorController? Friend { get; set; }

    static Director? Director => ServiceLocator.Resolve<Director>();

    public override void OnFrame()
    {
        if (saying || Director is not { waitingNextSceneForSleep: true }) return;
        saying = true;
        if (Friend is not null) _ = new CharacterComplexCommandSleepWarningInstant(Friend, Go, Go);
        else Go();
    }

    /// <summary>Unless somebody has woken them up meanwhile.</summary>
    void Go()
    {
        saying = false;
        if (Director is { waitingNextSceneForSleep: true } director) director.GoSleepForce();
    }
}
