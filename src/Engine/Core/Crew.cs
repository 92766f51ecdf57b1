using System.Collections;

namespace Engine.Core;

/// <summary>
/// The switched-on components of one kind that the engine updates once a frame, in the order in which they were added. Components may be added and removed
/// during the update; new ones are updated from the next frame on. When one fails, that is logged and the others go on.
/// </summary>
sealed class Crew<T>(Action<T> turn) : IEnumerable<T> where T : Component
{
    readonly List<T?> row = [];
    readonly Action<Component> turn = part => turn((T)part);

    public void Add(T part) => row.Add(part);

    /// <summary>Leaves an empty place until the next frame. If the others moved up now, one of them would be skipped.</summary>
    public void Remove(T part)
    {
        var at = row.IndexOf(part);
        if (at >= 0) row[at] = null;
    }

    public void Run()
    {
        row.RemoveAll(static part => part is null);
        for (int i = 0, count = row.Count; i < count && i < row.Count; i++)
            if (row[i] is { } part) Calls.Guard(part, this.turn);
    }

    public void Clear() => row.Clear();

    public Walk GetEnumerator() => new(row);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => row.OfType<T>().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => row.OfType<T>().GetEnumerator();

    /// <summary>Visits all of them without allocating memory.</summary>
    public struct Walk(List<T?> row)
    {
        int at = -1;
        public readonly T Current => row[at]!;

        public bool MoveNext()
        {
            while (++at < row.Count) if (row[at] is not null) return true;
            return false;
        }
    }
}
