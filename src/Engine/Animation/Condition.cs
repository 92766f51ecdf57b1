using System.Globalization;

namespace Engine.Animation;

/// <summary>What must hold for a transition: "StartWalk &amp; Style = 2 &amp; !Busy &amp; Speed > 0.1". Read once, when the plan is written.</summary>
sealed class Condition
{
    enum Test { Set, Unset, Equal, Unequal, Less, LessEqual, More, MoreEqual }

    readonly record struct Term(int Parameter, Test Test, float Value);

    // The longer signs first: "<=" must not be read as "<".
    static readonly (string Sign, Test Test)[] Signs =
        [("!=", Test.Unequal), ("<=", Test.LessEqual), (">=", Test.MoreEqual), ("=", Test.Equal), ("<", Test.Less), (">", Test.More)];

    readonly List<Term> terms = [];
    /// <summary>The triggers that a transition with this condition uses up.</summary>
    readonly List<int> triggers = [];

    public bool HasTrigger => triggers.Count > 0;

    public Condition(string text, AnimatorPlan plan, string where)
    {
        foreach (var part in text.Split('&', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)) Read(part, plan, where);
    }

    void Read(string part, AnimatorPlan plan, string where)
    {
        foreach (var (sign, test) in Signs)
        {
            var at = part.IndexOf(sign, StringComparison.Ordinal);
            if (at <= 0) continue;
            if (!float.TryParse(part.AsSpan(at + sign.Length), NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
                plan.Complain($"{where}: \"{part}\" compares with something that is no number");
            Add(part[..at].Trim(), test, value);
            return;
        }
        var unset = part.StartsWith('!');
        Add(unset ? part[1..].Trim() : part, unset ? Test.Unset : Test.Set, 0);

        void Add(string name, Test test, float value)
        {
            var parameter = plan.IndexOf(name);
            if (parameter < 0) plan.Complain($"{where}: \"{name}\" is no parameter");
            else if (plan.Parameters[parameter].Kind == ParameterKind.Trigger && test == Test.Set) triggers.Add(parameter);
            terms.Add(new(parameter, test, value));
        }
    }

    public bool Holds(float[] values)
    {
        foreach (var term in terms)
        {
            if (term.Parameter < 0) return false;
            var value = values[term.Parameter];
            var holds = term.Test switch
            {
                Test.Set => value != 0,
                Test.Unset => value == 0,
                Test.Equal => value == term.Value,
                Test.Unequal => value != term.Value,
                Test.Less => value < term.Value,
                Test.LessEqual => value <= term.Value,
                Test.More => value > term.Value,
                _ => value >= term.Value,
            };
            if (!holds) return false;
        }
        return true;
    }

    /// <summary>Resets the triggers, because one trigger allows only one transition.</summary>
    public void Consume(float[] values)
    {
        foreach (var trigger in triggers) values[trigger] = 0;
    }
}
