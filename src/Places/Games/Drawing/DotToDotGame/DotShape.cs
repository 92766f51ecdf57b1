namespace Places.Games.Drawing.DotToDotGame;

/// <summary>A soft hole in the cloth over a hidden picture.</summary>
public sealed class MaskDot
{
    public Vector3 dot;
    /// <summary>In pixels of the picture: up to the inner radius all of it is seen, beyond the outer one nothing.</summary>
    public int radius, innerRadius;
}

/// <summary>
/// A hidden picture: the dots in the order in which they are joined, and the circles that uncover it. Both lists are cut into segments: a boundary is the index
/// at which the next segment begins. Who has joined all dots of a segment sees the circles of the same one.
/// </summary>
public sealed class DotShape
{
    public List<Vector3> dots = [];
    public List<int> segments = [];
    public List<MaskDot> maskDots = [];
    public List<int> maskSegments = [];
    public int nDotsConnected;

    public DotShape() => Clean();

    public void Clean()
    {
        dots = [];
        segments = [];
        maskDots = [];
        maskSegments = [];
        nDotsConnected = 0;
    }

    public void MakeAllConnected()
    {
        if (dots.Count > 1) nDotsConnected = dots.Count - 1;
    }

    public void AddDot(Vector3 point, bool editorMode)
    {
        dots.Add(point);
        if (editorMode) nDotsConnected = dots.Count;
    }

    /// <summary>Halfway to the next one.</summary>
    public void InsertDotAfter(int i)
    {
        dots.Insert(i + 1, (dots[i] + dots[i + 1]) / 2);
        nDotsConnected = dots.Count;
        Shift(segments, i, 1);
    }

    public void RemoveDot(int i)
    {
        dots.RemoveAt(i);
        nDotsConnected = dots.Count;
        Shift(segments, i, -1);
    }

    public void RemoveLastDot()
    {
        if (dots.Count == 0) return;
        dots.RemoveAt(dots.Count - 1);
        nDotsConnected = dots.Count;
    }

    public void ChangeDot(int i, Vector3 point) => dots[i] = point;

    /// <summary>False when the present segment is still empty.</summary>
    public bool NewSegment() => Cut(segments, dots.Count);

    /// <returns>-1 in a shape that isn't cut.</returns>
    public int GetSegmentForDotIndex(int i) => SegmentOf(segments, i);

    /// <summary>The segment that is complete with this dot, or -1.</summary>
    public int NewSegmentForDotIndex(int i)
    {
        var at = segments.FindIndex(boundary => i < boundary);
        if (at >= 0) return i == segments[at] - 1 ? at : -1;
        return i == dots.Count - 1 ? segments.Count : -1;
    }

    public int GetCurrentSegment() => segments.Count == 0 || nDotsConnected <= 1 ? 0 : GetSegmentForDotIndex(nDotsConnected - 1);

    public void AddMaskDot(Vector3 point, int radius, int innerRadius) => maskDots.Add(new() { dot = point, radius = radius, innerRadius = innerRadius });
    public void ChangeMaskRadius(int i, int radius, int innerRadius) => (maskDots[i].radius, maskDots[i].innerRadius) = (radius, innerRadius);
    public void ChangeMaskDot(int i, Vector3 point) => maskDots[i].dot = point;

    public void RemoveMaskDot(int i)
    {
        maskDots.RemoveAt(i);
        Shift(maskSegments, i, -1);
    }

    public void RemoveLastMaskDot()
    {
        if (maskDots.Count > 0) maskDots.RemoveAt(maskDots.Count - 1);
    }

    public bool NewMaskSegment() => Cut(maskSegments, maskDots.Count);
    public int GetSegmentForMaskDotIndex(int i) => SegmentOf(maskSegments, i);

    /// <summary>For play: nobody could ever complete an empty segment. Its circles come with its neighbour's.</summary>
    public void DropEmptySegments()
    {
        // The first dot is joined from the beginning, so there it doesn't count. After the last boundary there may be nothing, too.
        var begin = 1;
        for (var k = 0; k < segments.Count;)
        {
            if (segments[k] > begin && segments[k] < dots.Count) begin = segments[k++];
            else
            {
                segments.RemoveAt(k);
                if (k < maskSegments.Count) maskSegments.RemoveAt(k);
            }
        }
    }

    static bool Cut(List<int> boundaries, int count)
    {
        if (boundaries.Count > 0 && boundaries[^1] == count) return false;
        boundaries.Add(count);
        return true;
    }

    static int SegmentOf(List<int> boundaries, int i) => boundaries.Count == 0 ? -1 : boundaries.Count(boundary => boundary <= i);

    static void Shift(List<int> boundaries, int after, int by)
    {
        for (var k = 0; k < boundaries.Count; k++) if (boundaries[k] > after) boundaries[k] += by;
    }
}
