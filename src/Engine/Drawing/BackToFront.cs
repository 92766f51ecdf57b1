namespace Engine.Drawing;

/// <summary>
/// Sorts visuals into the order in which they are drawn. They are added in the order of the tree, and equal ones keep that order.
/// When they are in order already, as in most flat scenes, nothing is sorted.
/// </summary>
sealed class BackToFront
{
    readonly record struct Entry(ulong Key, int Number);

    /// <summary>Distances that differ by less than a quarter of a millimetre count as equal, so that rounding errors can't shuffle a flat scene.</summary>
    const float StepsPerUnit = 4096;

    Entry[] _row = new Entry[256], _other = [];
    ulong _last, _differences;
    bool _inOrder;

    public int Count { get; private set; }

    /// <summary>The number under which the thing at this place was added.</summary>
    public int this[int place] => _row[place].Number;

    public void Clear() => (Count, _last, _differences, _inOrder) = (0, 0, 0, true);

    public void Add(int number, int order, float distance)
    {
        var front = (ulong)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue);
        var key = front << 32 | (uint)(int.MaxValue - (int)(distance * StepsPerUnit));
        if (Count == _row.Length) Array.Resize(ref _row, Count * 2);
        if (Count > 0) _differences |= key ^ _last;
        if (key < _last) _inOrder = false;
        _last = key;
        _row[Count++] = new(key, number);
    }

    /// <summary>Sorts by one byte of the key after the other, the lowest first. Bytes that are the same in all keys are skipped.</summary>
    public void Sort()
    {
        if (_inOrder) return;
        if (_other.Length < _row.Length) _other = new Entry[_row.Length];
        Span<int> places = stackalloc int[256];
        for (var shift = 0; shift < 48; shift += 8)
        {
            if ((_differences >> shift & 255) == 0) continue;
            places.Clear();
            var from = _row.AsSpan(0, Count);
            foreach (ref readonly var entry in from) places[(int)(entry.Key >> shift & 255)]++;
            var sum = 0;
            foreach (ref var place in places) (place, sum) = (sum, sum + place);
            foreach (ref readonly var entry in from) _other[places[(int)(entry.Key >> shift & 255)]++] = entry;
            (_row, _other) = (_other, _row);
        }
    }
}
