namespace Engine.Animation;

enum ParameterKind { Trigger, Flag, Count, Number }

readonly record struct Parameter(string Name, ParameterKind Kind, float Start);

sealed class PlanLayer(string name, float weight, bool adds, string[] only)
{
    readonly Dictionary<string, PlanState> byName = new(StringComparer.Ordinal);

    public readonly string Name = name;
    public readonly float Weight = weight;
    public readonly bool Adds = adds;
    public readonly string[] Only = only;
    /// <summary>While the first layer is in one of these states, this layer moves the whole body.</summary>
    public readonly HashSet<string> WholeWhile = new(StringComparer.Ordinal);
    public readonly List<PlanState> States = [];
    public readonly List<Way> Enters = [];

    public PlanState? Find(string state) => byName.GetValueOrDefault(state);

    public PlanState Add(PlanState state)
    {
        byName.TryAdd(state.Name, state);
        States.Add(state);
        return state;
    }
}

sealed class PlanState(string name)
{
    public readonly string Name = name;
    public Clip? Clip;
    public Blend? Blend;
    public float Speed = 1;
    public int SpeedBy = -1;
    public readonly List<StateMark> Marks = [];
    public readonly List<Way> Ways = [];

    public bool Has(Type mark)
    {
        foreach (var own in Marks) if (own.GetType() == mark) return true;
        return false;
    }
}

/// <summary>A transition to another state. With <see cref="After"/> below 0 it is possible at any time.</summary>
sealed class Way(string to, Condition when, float after, float blend, bool again = true, bool fromAny = false)
{
    public readonly string To = to;
    public readonly Condition When = when;
    public readonly float After = after, Blend = blend;
    public readonly bool Again = again, FromAny = fromAny;
    public PlanState? Goal;

    /// <summary>A flag that stays set must not start its state again in every frame; a trigger may.</summary>
    public bool IsOpen(PlanState from, float[] values) =>
        Goal is not null && When.Holds(values) && (Goal != from || !FromAny || When.HasTrigger && Again);
}
