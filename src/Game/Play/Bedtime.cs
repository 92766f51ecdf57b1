using Game.Characters.Commands.Reactions;
using Game.Parents;

namespace Game.Play;

/// <summary>
/// For places where children choose what comes next, and for long games: when the day's play is over, a friend says good night, and all go to bed. In the last minutes before
/// that nothing new begins any more, so whoever still chooses something is told good night, too:
/// <code>Bedtime.OrBegin(() => director.ExitCurrentBlock(null));</code>
/// </summary>
public sealed class Bedtime : Component
{
    bool saying, wasCutOff;
    float late;
    // What the child has chosen too late. It begins only if his parents give him more time before all are in bed.
    Action? chosen;

    /// <summary>Says good night before all go to bed.</summary>
    public CharacterBehaviorController? Friend { get; set; }
    /// <summary>For so many seconds the child may finish what he has begun.</summary>
    public float Patience { get; set; }
    /// <summary>Called before he says good night, with what to call when he may speak: somebody might interrupt him, or he isn't there yet.</summary>
    public Action<Action> Begins { get; set; } = static say => say();

    static Director? Director => ServiceLocator.Resolve<Director>();

    /// <summary>Begins what the child has chosen, or says good night.</summary>
    public static void OrBegin(Action choice)
    {
        if (!DayLimitService.TooLateToBegin || Scenes.All<Bedtime>() is not [var bedtime, ..]) choice();
        else (bedtime.chosen, bedtime.late) = (choice, bedtime.Patience);
    }

    public override void OnFrame()
    {
        late = chosen is not null || Director is { waitingNextSceneForSleep: true } ? late + Clock.Delta : 0;
        if (saying || late <= Patience + (CharactersService.InMidSentence ? CharactersService.LongestSentence : 0)) return;
        saying = true;
        Begins(Say);
    }

    void Say()
    {
        if (Friend is not null) _ = new CharacterComplexCommandSleepWarningInstant(Friend, Go, SayAgain);
        else Go();
    }

    /// <summary>He was poked, or the child has answered. The second time nobody waits any more.</summary>
    void SayAgain()
    {
        if (wasCutOff) Go();
        else (wasCutOff, saying, late) = (true, false, Patience);
    }

    /// <summary>Unless parents have let the child play on meanwhile.</summary>
    void Go()
    {
        var (choice, early) = (chosen, chosen is not null && DayLimitService.TooLateToBegin);
        (saying, wasCutOff, chosen) = (false, false, null);
        if (early) ServiceLocator.Resolve<DayLimitService>()!.UpdateUnavailableTime(-1);
        if (early || Director is { waitingNextSceneForSleep: true }) Director?.GoSleepForce();
        else choice?.Invoke();
    }
}
