namespace Game.Graph;

/// <summary>
/// Runs one of its steps by chance, and never the one that it ran last; so a single step runs once and then fails. When a step fails, another one is chosen.
/// </summary>
/// <param name="steps">Each with its weight.</param>
public sealed class ProbabilitySelectorExtended(params (float Weight, GraphNode Step)[] steps) : GraphList([.. steps.Select(step => step.Step)])
{
    readonly HashSet<int> failedIndeces = [];
    int lastActiveIndex = -1, active = -1;

    /// <summary>The weight of doing nothing, which counts as a failure.</summary>
    public Param<float> failChance { get; init; } = 0;

    protected override void Begin()
    {
        failedIndeces.Clear();
        if (lastActiveIndex >= 0) failedIndeces.Add(lastActiveIndex);
        Choose();
        Continue();
    }

    protected override void Continue()
    {
        var run = ThisRun;
        if (active < 0)
        {
            EndRun(run, false);
            return;
        }
        lastActiveIndex = active;
        var status = TickChild(Children[active]);
        if (!StillIn(run) || status == GraphStatus.Running) return;
        if (status == GraphStatus.Success)
        {
            EndRun(run, true);
            return;
        }
        // The next tick tries another one.
        failedIndeces.Add(active);
        Choose();
    }

    void Choose()
    {
        var left = Enumerable.Range(0, steps.Length).Where(i => !failedIndeces.Contains(i)).ToList();
        var chance = World.Luck.Float(0, failChance.Value + left.Sum(i => steps[i].Weight));
        active = -1;
        foreach (var i in left)
        {
            if (chance <= steps[i].Weight)
            {
                active = i;
                return;
            }
            chance -= steps[i].Weight;
        }
    }
}
