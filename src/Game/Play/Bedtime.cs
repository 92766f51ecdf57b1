using Game.Characters.Commands.Reactions;
using Game.Parents;

namespace Game.Play;

/// <summary>
/// For places that don't end by themselves: when the day's play is over, a friend says good night, and all go to bed. In the last minutes before that nothing new begins
/// any more. So whatever a child may choose there begins through this, and who chooses too late is told good night, too:
/// <code>Bedtime.OrBegin(() => director.ExitCurrentBlock(null));</code>
/// </summary>
public sealed class Bedtime : Component
{
    /// <summary>A child may cut his good night off once. Then he says it again.</summary>
    const int Times = 2;

    // What the child has chosen too late. It begins after all when his parents give him more time during the good night.
    Action? chosen;
    Routine? goodNight;
    float overdue;

    /// <summary>Says good night.</summary>
    public CharacterBehaviorController Friend { get; set; } = null!;
    /// <summary>He isn't in the picture, and looks in for it.</summary>
    public bool LooksIn { get; set; }
    /// <summary>Silences whoever else might speak meanwhile.</summary>
    public Action Hush { get; set; } = static () => { };
    /// <summary>When the day is over, the child may still finish within so many seconds what he has begun.</summary>
    public float Patience { get; set; }

    /// <summary>Somebody is saying good night, or is about to.</summary>
    public static bool IsGoodNight => Scenes.Find<Bedtime>() is { goodNight.Running: true };
    static bool IsOver => ServiceLocator.Resolve<Director>() is { waitingNextSceneForSleep: true };
    static bool IsTooLate => IsOver || DayLimitService.TooLateToBegin;

    /// <summary>Begins what the child has chosen, or says good night.</summary>
    public static void OrBegin(Action choice)
    {
        if (IsTooLate && Scenes.Find<Bedtime>() is { } bedtime) bedtime.chosen = choice;
        else choice();
    }

    public override void OnFrame()
    {
        // Behind the stars after a game nobody sees him, and they lead to bed by themselves.
        overdue = IsOver && !Director.GameIsOver ? overdue + Clock.Delta : 0;
        if (chosen is null && overdue <= Patience) goodNight?.Stop();
        else if (goodNight is not { Running: true }) goodNight = StartRoutine(SayGoodNight());
    }

    IEnumerator<Wait> SayGoodNight()
    {
        var heard = false;
        for (var i = 0; i < Times && !heard; i++)
        {
            // Whoever is poked just now would begin in vain.
            yield return Soon(() => !CharactersService.InMidSentence && !Friend.KeepsScriptsWaiting);
            Hush();
            var ended = !LooksIn;
            if (LooksIn) _ = new CharacterCommandLookOutOfScreen(Friend, () => ended = true, shortVersion: true);
            yield return Soon(() => ended);
            ended = false;
            _ = new CharacterComplexCommandSleepWarningInstant(Friend, () => heard = ended = true, () => ended = true);
            yield return Soon(() => ended);
        }
        var choice = chosen;
        chosen = null;
        if (IsTooLate) GoToBed();
        else choice?.Invoke();
    }

    /// <summary>Waits for it, but not all night: the friend may hang on a finger.</summary>
    internal static Wait Soon(Func<bool> met)
    {
        var end = Clock.Now + CharactersService.LongestSentence;
        return Wait.Until(() => met() || Clock.Now > end);
    }

    static void GoToBed()
    {
        // Some minutes early. The night begins now, or nobody would wake them when parents change the limit.
        if (!IsOver) ServiceLocator.Resolve<DayLimitService>()!.UpdateUnavailableTime(-1);
        ServiceLocator.Resolve<Director>()!.GoSleepForce();
    }
}
