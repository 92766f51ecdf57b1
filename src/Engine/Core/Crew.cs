using System.Collections;

namespace Engine.Core;

/// <summary>
/// The switched-on components of one kind that the engine updates once a frame, in the order in which they were added. Components may be added and removed
/// during the update; new ones are updated from the next frame on. When one fails, that is logged and the others go on.
/// </summary>
sealed class Crew<T>(Action<T> turn) : IEnumerable<T> where T : Component
{
    readonly List<T?> _row = [];
    readonly Action<Component> _turn = part => turn((T)part);

    public void Add(T part) => _row.Add(part);

    /// <summary>Leaves an empty place until the next frame. If the others moved up now, one of them would be skipped.</summary>
    public void Remove(T part)
    {
        var at = _row.IndexOf(part);
        if (at >= 0) _row[at] = null;
    }

    public void Run()
    {
        _row.RemoveAll(static part => part is null);
        for (int i = 0, count = _row.Count; i < count && i < _row.Count; i++)
            if (_row[i] is { } part) Calls.Guard(part, _turn);
    }

    public void Clear() => _row.Clear();

    public Walk GetEnumerator() => new(_row);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => _row.OfType<T>().GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => _row.OfType<T>().GetEnumerator();

    /// <summary>Visits all of them without allocating memory.</summary>
    public struct Walk(List<T?> row)
    {
        int _at = -1;
        public readonly T Current => row[_at]!;

        public bool MoveNext()
        {
            while (++_at < row.Count) if (row[_at] is not null) return true;
            return false;
        }
    }
}
