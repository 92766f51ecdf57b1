using Game.Script.Tasks;

namespace Game.Script;

/// <summary>
/// Help in words, which may come again and again:
/// <code>table.Help(CharacterGameCommand.SayHelp, () => [vavo.Say(Voices.EatMe_help)])</code>
/// While a hand shows the way nobody speaks at once, because a child who follows it needs no words. And nobody asks in the same words while the child still has them
/// in his ear.
/// </summary>
public static class Reminder
{
    /// <summary>So many seconds the child has to do what the hand shows.</summary>
    const float HandAlone = 3;

    public static GraphNode Of(params GraphNode[] steps) => new InTurn
    (
        // A hand that was sent for together with the words is seen a frame later.
        Act.Wait(0.1f), new If(static _ => Hint.Way.Count > 0, Act.Wait(HandAlone)),
        // Who is just following it has as long again.
        new If(static _ => Hands.Held, Act.Wait(HandAlone)), NotAgain(steps)
    );

    /// <summary>Leaves no time for the hand: for words that a child who follows it should hear, too, such as the name of a shape.</summary>
    public static GraphNode NotAgain(params GraphNode[] steps)
    {
        // While the hand was alone, somebody may have begun to speak: another friend, or he himself, that it will soon be bedtime.
        var words = new InTurn([Role.LetAllFinish(), .. steps.SelectMany(CommandGraph.AfterTheOthers)]) { GoesOn = true };
        return new If(_ => !words.Below<CharacterTaskSpeak>().Any(static line => line.JustSaid), words);
    }
}
