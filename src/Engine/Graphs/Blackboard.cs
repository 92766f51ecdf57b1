using System.Globalization;

namespace Engine.Graphs;

/// <summary>Named values that a graph and its scene share. Setting an unknown name creates it. The names keep their order.</summary>
[Order(-50)]
public sealed class Blackboard : Component, ICloneOf
{
    readonly OrderedDictionary<string, object?> values = new(StringComparer.Ordinal);
    readonly HashSet<string> missed = [];

    public IReadOnlyList<string> Names => [.. values.Keys];

    public bool Has(string name) => values.ContainsKey(name);

    /// <summary>
    /// The value of this name. Whole numbers and fractions are converted into each other. A missing value,
    /// or one of another type, gives the default and one warning.
    /// </summary>
    public T? Get<T>(string name)
    {
        if (values.TryGetValue(name, out var value))
        {
            if (value is T fits) return fits;
            if (value is null or Living { Gone: true }) return default;
            var wanted = Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T);
            if (value is IConvertible && value is not string && wanted.IsPrimitive)
                try { return (T)Convert.ChangeType(value, wanted, CultureInfo.InvariantCulture); }
                catch (OverflowException) { }
        }
        if (missed.Add(name))
            Log.Warning($"{Object.Path}: the blackboard has no {typeof(T).Name} named \"{name}\"");
        return default;
    }

    public void Set(string name, object? value) => values[name] = value;

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy)
    {
        foreach (var (name, value) in ((Blackboard)original).values) values[name] = value is null ? null : inCopy(value);
    }
}
