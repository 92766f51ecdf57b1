namespace Game.Unplayed;

/// <summary>
/// Runs one of its steps by chance, and never the one that it ran last; so a single step runs once and then fails. When a step fails, another one is chosen.
/// </summary>
/// <param name="steps">Each with its weight. A step that is added later weighs 1.</param>
public sealed class ProbabilitySelectorExtended(params (Param<float> Weight, GraphNode Step)[] steps) : GraphList([.. steps.Select(step => step.Step)])
{
    readonly Dictionary<GraphNode, Param<float>> childWeights = steps.ToDictionary(step => step.Step, step => step.Weight);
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
        var left = Enumerable.Range(0, Children.Count).Where(i => !failedIndeces.Contains(i)).ToList();
        var chance = World.Luck.Float(0, failChance.Value + left.Sum(Weight));
        active = -1;
        foreach (var i in left)
        {
            if (chance <= Weight(i))
            {
                active = i;
                return;
            }
            chance -= Weight(i);
        }
    }

    float Weight(int child) => childWeights.TryGetValue(Children[child], out var weight) ? weight.In(Board) : 1;
}
