namespace Places.Games.Drawing.Shared;

/// <summary>Stands on a plane that is painted away. It wakes what lies under it as soon as its place is free: <c>under.Wakes(new(0.3f, 0.5f), flower.Open);</c></summary>
public sealed class Uncovered : Component
{
    const int Samples = 12;

    readonly List<(Vector2 Spot, Action Wake)> asleep = [];
    Model plane = null!;

    /// <summary>How much of the plane is painted, from 0 to 1.</summary>
    public float Share { get; private set; }

    /// <summary>False until there is something to paint.</summary>
    public bool IsReady => Mask is not null;
    Texture? Mask => plane.Material.TextureOf("_Mask");

    public override void OnWake() => plane = Object.Get<Model>()!;

    /// <param name="spot">(0, 0) is the plane's lower left corner, (1, 1) its upper right one.</param>
    public void Wakes(Vector2 spot, Action wake) => asleep.Add((spot, wake));

    /// <summary>Whether this place is painted.</summary>
    public bool IsFree(Vector2 spot) => Mask is { } mask && IsFree(mask, spot);

    static bool IsFree(Texture mask, Vector2 spot) =>
        mask.Pixels[Math.Clamp((int)(spot.Y * mask.Height), 0, mask.Height - 1) * mask.Width + Math.Clamp((int)(spot.X * mask.Width), 0, mask.Width - 1)] >> 24 < 128;

    public override void OnFrame()
    {
        if (Mask is not { } mask) return;
        var free = 0;
        for (var i = 0; i < Samples * Samples; i++) if (IsFree(mask, new((i % Samples + 0.5f) / Samples, (i / Samples + 0.5f) / Samples))) free++;
        Share = (float)free / (Samples * Samples);
        for (var i = asleep.Count - 1; i >= 0; i--)
        {
            if (!IsFree(mask, asleep[i].Spot)) continue;
            var wake = asleep[i].Wake;
            asleep.RemoveAt(i);
            wake();
        }
    }
}
