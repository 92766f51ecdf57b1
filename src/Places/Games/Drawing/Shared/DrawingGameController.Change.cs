namespace Places.Games.Drawing.Shared;

// How much of the picture has changed since the child began.
public partial class DrawingGameController
{
    const int Grid = 20;

    uint[]? initialColors;
    int updateCount;
    bool mostMatched;

    /// <summary>The share of the picture that must have changed on a narrow screen, and on a wide one.</summary>
    public float screenPercentMin { get; set; } = 0.57f;
    public float screenPercentMax { get; set; } = 1;
    /// <summary>Nobody paints into every corner.</summary>
    public float completePercent { get; set; } = 0.9f;
    /// <summary>Frames between two looks.</summary>
    public int updateCountMax { get; set; } = 30;

    /// <summary>The share of the picture that has changed by now.</summary>
    protected float Changed { get; private set; }

    /// <summary>The present picture is the one to compare with. It is looked at in the next frame, before a quick child has painted.</summary>
    protected void ForgetPicture() => (initialColors, updateCount) = (null, updateCountMax);

    /// <summary>Called once, when enough of the picture has changed.</summary>
    protected virtual void MostMatched() { }

    void ComparePictures()
    {
        if (++updateCount < updateCountMax) return;
        updateCount = 0;
        var painting = Canvas.Painting;
        var (pixels, colors) = (painting.Pixels, new uint[Grid * Grid]);
        for (var i = 0; i < colors.Length; i++) colors[i] = pixels[i / Grid * (painting.Height / Grid) * painting.Width + i % Grid * (painting.Width / Grid)];
        if (initialColors is null)
        {
            initialColors = colors;
            return;
        }
        Changed = colors.Zip(initialColors).Count(static c => c.First != c.Second) / (float)colors.Length;
        var wide = Calc.Clamp01(((float)Screen.Width / Screen.Height - 1.3f) / 0.8f);
        if (mostMatched || Changed < Calc.Lerp(screenPercentMin, screenPercentMax, wide) * completePercent) return;
        mostMatched = true;
        MostMatched();
    }
}
