namespace Game.Characters;

/// <summary>
/// Makes the dirt that lies on the friend's skin: splashes of mud, each with its place on the body as one sees it from the front. A stage takes some of
/// the splashes that it knows, so he never looks the same twice.
/// </summary>
public sealed class DirtCreator : Component
{
    const int Size = 256;

    /// <param name="X">From 0 to 1 across the body, and up it.</param>
    /// <param name="Radius">In the same measure.</param>
    readonly record struct Splash(string Name, float X, float Y, float Radius);

    /// <summary>Where on the body, and how many of its splashes to take.</summary>
    readonly record struct Zone(int Count, params Splash[] Splashes);

    static readonly Zone[][] Stages =
    [
        [new(2, new("Foot.1", 0.40f, 0.04f, 0.05f), new("Foot.2", 0.60f, 0.05f, 0.055f), new("Foot.3", 0.62f, 0.1f, 0.04f), new("Foot.4", 0.38f, 0.1f, 0.04f)),
         new(1, new("Belly.1", 0.43f, 0.29f, 0.045f), new("Belly.2", 0.57f, 0.3f, 0.05f), new("Belly.3", 0.52f, 0.35f, 0.045f))],
        [new(1, new("Cheek.1", 0.34f, 0.53f, 0.05f), new("Cheek.2", 0.66f, 0.54f, 0.05f)),
         new(2, new("Arm.1", 0.24f, 0.3f, 0.05f), new("Arm.2", 0.76f, 0.3f, 0.05f), new("Side.1", 0.36f, 0.34f, 0.05f), new("Side.2", 0.65f, 0.25f, 0.05f))],
        [new(2, new("Chest.1", 0.52f, 0.37f, 0.07f), new("Chest.2", 0.42f, 0.3f, 0.08f), new("Chest.3", 0.6f, 0.29f, 0.07f)),
         new(1, new("Brow.1", 0.42f, 0.75f, 0.06f), new("Brow.2", 0.6f, 0.76f, 0.065f))],
        [new(3, new("Head.1", 0.5f, 0.79f, 0.075f), new("Head.2", 0.3f, 0.63f, 0.065f), new("Head.3", 0.7f, 0.64f, 0.065f), new("Chin.1", 0.57f, 0.47f, 0.05f)),
         new(2, new("Leg.1", 0.4f, 0.13f, 0.08f), new("Leg.2", 0.6f, 0.12f, 0.08f), new("Hand.1", 0.18f, 0.22f, 0.07f), new("Hand.2", 0.82f, 0.22f, 0.07f))]
    ];

    static readonly Dictionary<string, Splash> Known = Stages.SelectMany(s => s).SelectMany(z => z.Splashes).ToDictionary(s => s.Name, StringComparer.Ordinal);

    static readonly Vector3 Mud = new(0.47f, 0.3f, 0.17f), Wet = new(0.36f, 0.21f, 0.12f);

    readonly Texture combined = new(Size, Size) { Mips = false };

    /// <summary>A choice of the splashes that come with this stage, from 1 to 4.</summary>
    public List<string> GetFilesForStage(int nStage)
    {
        var names = new List<string>();
        foreach (var zone in Stages[nStage - 1])
        {
            var files = zone.Splashes.ToArray();
            World.Looks.Shuffle(files);
            names.AddRange(files.Take(zone.Count).Select(s => s.Name));
        }
        return names;
    }

    /// <summary>All of these in one texture, later ones above; it is always the same one.</summary>
    public Texture Combine(List<string> list)
    {
        Array.Clear(combined.Pixels);
        foreach (var name in list)
            if (Known.TryGetValue(name, out var splash)) Paint(splash);
            else Log.Error($"DRT cant find key: {name}");
        combined.Apply();
        return combined;
    }

    void Paint(Splash splash)
    {
        // By its name, so that it looks as it did yesterday.
        var luck = new Chance(splash.Name.Aggregate(7ul, (sum, letter) => sum * 31 + letter));
        var (a, b) = (luck.Float(0, MathF.Tau), luck.Float(0, MathF.Tau));
        Blot(splash.X, splash.Y, splash.Radius, turn => 1 + 0.16f * MathF.Sin(3 * turn + a) + 0.12f * MathF.Sin(5 * turn + b));
        for (var i = 0; i < 5; i++)
        {
            var (way, far) = (luck.Float(0, MathF.Tau), splash.Radius * luck.Float(1.25f, 1.8f));
            Blot(splash.X + MathF.Cos(way) * far, splash.Y + MathF.Sin(way) * far, splash.Radius * luck.Float(0.1f, 0.22f), _ => 1);
        }
    }

    /// <summary>A blot with a darker edge, where the mud is still wet.</summary>
    void Blot(float x, float y, float radius, Func<float, float> reach)
    {
        var (cx, cy, r) = (x * Size, y * Size, radius * Size);
        for (var py = Math.Max(0, (int)(cy - r * 1.4f)); py <= Math.Min(Size - 1, cy + r * 1.4f); py++)
            for (var px = Math.Max(0, (int)(cx - r * 1.4f)); px <= Math.Min(Size - 1, cx + r * 1.4f); px++)
            {
                var (dx, dy) = (px - cx, py - cy);
                var inside = r * reach(MathF.Atan2(dy, dx)) - MathF.Sqrt(dx * dx + dy * dy);
                var cover = Calc.Clamp01(inside / 1.5f + 0.5f) * 0.86f;
                if (cover <= 0) continue;
                ref var pixel = ref combined.Pixels[py * Size + px];
                pixel = Over(pixel, Vector3.Lerp(Wet, Mud, Calc.Clamp01(inside / (r * 0.35f))), cover);
            }
    }

    static uint Over(uint below, Vector3 color, float cover)
    {
        var under = new Vector3(below & 255, below >> 8 & 255, below >> 16 & 255) / 255;
        var rest = (below >> 24) / 255f * (1 - cover);
        var mixed = (color * cover + under * rest) / (cover + rest) * 255;
        return (uint)mixed.X | (uint)mixed.Y << 8 | (uint)mixed.Z << 16 | (uint)((cover + rest) * 255) << 24;
    }
}
