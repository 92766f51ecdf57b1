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

    Entry[] row = new Entry[256], other = [];
    ulong last, differences;
    bool inOrder;

    public int Count { get; private set; }

    /// <summary>The number under which the thing at this place was added.</summary>
    public int this[int place] => row[place].Number;

    public void Clear() => (Count, last, differences, inOrder) = (0, 0, 0, true);

    public void Add(int number, int order, float distance)
    {
        var front = (ulong)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue);
        var key = front << 32 | (uint)(int.MaxValue - (int)(distance * StepsPerUnit));
        if (Count == row.Length) Array.Resize(ref row, Count * 2);
        if (Count > 0) differences |= key ^ last;
        if (key < last) inOrder = false;
        last = key;
        row[Count++] = new(key, number);
    }

    /// <summary>Sorts by one byte of the key after the other, the lowest first. Bytes that are the same in all keys are skipped.</summary>
    public void Sort()
    {
        if (inOrder) return;
        if (other.Length < row.Length) other = new Entry[row.Length];
        Span<int> places = stackalloc int[256];
        for (var shift = 0; shift < 48; shift += 8)
        {
            if ((differences >> shift & 255) == 0) continue;
            places.Clear();
            var from = row.AsSpan(0, Count);
            foreach (ref readonly var entry in from) places[(int)(entry.Key >> shift & 255)]++;
            var sum = 0;
            foreach (ref var place in places) (place, sum) = (sum, sum + place);
            foreach (ref readonly var entry in from) other[places[(int)(entry.Key >> shift & 255)]++] = entry;
            (row, other) = (other, row);
        }
    }
}
