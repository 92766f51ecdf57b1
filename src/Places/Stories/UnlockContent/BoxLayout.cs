namespace Places.Stories.UnlockContent;

/// <summary>Where boxes stand and pictures hang. Five boxes stand in two rows, and their pictures are a little smaller.</summary>
static class BoxLayout
{
    /// <summary>How high an opened box flies.</summary>
    const float Opened = 1.87f;
    /// <summary>The depth of the first row when there are several boxes, and of all pictures.</summary>
    const float FirstRow = -13;

    /// <summary>For each number of boxes: place of the box (x, z), then of its picture (x).</summary>
    static readonly (float X, float Z, float PictureX)[][] Places =
    [
        [(0, -13.37f, 0)],
        [(-0.22f, -13.5f, -0.22f), (0.6f, -13.5f, 0.6f)],
        [(-0.38f, -13, -0.53f), (0.3f, -13, 0.3f), (1, -13, 1.12f)],
        [(-0.6f, -13, -0.93f), (-0.03f, -13, -0.2f), (0.54f, -13, 0.51f), (1.11f, -13, 1.22f)],
        [(-0.8f, -12, -1.13f), (-0.27f, -13, -0.5f), (0.3f, -12, 0.12f), (0.83f, -13, 0.75f), (1.4f, -12, 1.38f)],
    ];

    public static UnlockContentBoxConfiguration Of(int boxes, int box)
    {
        var (x, z, pictureX) = Places[boxes - 1][box];
        // The second row is wider, as it is further away: otherwise its boxes hide behind those of the first one.
        if (z > FirstRow) x *= 1.19f;
        // The pictures hang side by side, also those of the boxes in the second row.
        return new(new(x, 1, z), new(pictureX, Opened, MathF.Min(z, FirstRow)), new(boxes < 5 ? 0.2f : 0.18f));
    }
}
