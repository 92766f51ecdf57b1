using Game.Characters.Commands.Reactions;

namespace Game.Play;

/// <summary>For places that don't end by themselves: when the day's play is over, a friend says good night, and all go to bed.</summary>
public sealed class Bedtime : Component
{
    bool saying, wasCutOff;
    float late;

    /// <summary>Says good night before all go to bed.</summary>
    public CharacterBehaviorController? Friend { get; set; }
    /// <summary>For so many seconds the child may finish what he has begun.</summary>
    public float Patience { get; set; }
    /// <summary>Called before he says good night, for whoever might interrupt him.</summary>
    public Action Begins { get; set; } = static () => { };

    static Director? Director => ServiceLocator.Resolve<Director>();

    public override void OnFrame()
    {
        late = Director is { waitingNextSceneForSleep: true } ? late + Clock.Delta : 0;
        if (saying || late <= Patience + (CharactersService.InMidSentence ? CharactersService.LongestSentence : 0)) return;
        saying = true;
        Begins();
        if (Friend is not null) _ = new CharacterComplexCommandSleepWarningInstant(Friend, Go, SayAgain);
        else Go();
    }

    /// <summary>He was poked, or the child has answered. The second time nobody waits any more.</summary>
    void SayAgain()
    {
        if (wasCutOff) Go();
        else (wasCutOff, saying, late) = (true, false, Patience);
    }

    /// <summary>Unless somebody has woken them up meanwhile.</summary>
    void Go()
    {
        saying = wasCutOff = false;
        if (Director is { waitingNextSceneForSleep: true } director) director.GoSleepForce();
    }
}
