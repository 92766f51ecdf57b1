using Game.Video;

namespace Places.Television.Films.SleepyLighthouse;

/// <summary>Little fish that glow, and together form pictures. Each of them sets out in its own time.</summary>
public sealed class Shoal : Component
{
    public const int Count = 42;

    static readonly Vector2[] ArrowCorners = [new(-2.9f, -0.42f), new(0.5f, -0.42f), new(0.5f, -1.15f), new(2.7f, 0), new(0.5f, 1.15f), new(0.5f, 0.42f), new(-2.9f, 0.42f)];
    static readonly Vector2[] SharkCorners =
        [new(-2.9f, 0.9f), new(-2.1f, 0.1f), new(-0.9f, 0.62f), new(0, 1.35f), new(0.4f, 0.7f), new(1.7f, 0.55f), new(2.7f, 0), new(1.5f, -0.1f), new(2.3f, -0.5f), new(0, -0.75f), new(-2.1f, -0.15f), new(-2.9f, -0.9f)];

    readonly SceneObject[] fish = new SceneObject[Count];
    readonly Vector2[] last = new Vector2[Count];
    Vector2[][] shapes = [];

    /// <summary>0 nobody, 1 one alone, 2 a heap, 3 a heart, 4 a shark, 5 an arrow, 6 nobody again; in between they are on their way.</summary>
    public Dial Shape { get; set; } = null!;
    public Dial X { get; set; } = null!;
    public Func<SceneObject> Fish { get; set; } = null!;

    public override void OnWake()
    {
        shapes = [Each(Away), Each(i => i == 0 ? default : Away(i)), Each(Heap), Each(Heart), Along(SharkCorners), Along(ArrowCorners), Each(Away)];
        for (var i = 0; i < Count; i++) fish[i] = Fish();
    }

    static Vector2[] Each(Func<int, Vector2> place) => [.. Enumerable.Range(0, Count).Select(place)];

    /// <summary>Beside the picture, half of them on each side.</summary>
    static Vector2 Away(int i) => new((i % 2 * 2 - 1) * (13 + i * 0.2f), -1 - i % 5 * 0.4f);

    static Vector2 Heap(int i)
    {
        var (far, angle) = (MathF.Sqrt(i / (float)Count), i * 2.4f);
        return new(MathF.Cos(angle) * far * 2.4f, MathF.Sin(angle) * far * 0.95f);
    }

    static Vector2 Heart(int i)
    {
        var t = i * MathF.Tau / Count;
        return new Vector2(16 * MathF.Pow(MathF.Sin(t), 3), 13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t) + 2) * 0.082f;
    }

    /// <summary>Evenly along a line that ends where it begins.</summary>
    static Vector2[] Along(Vector2[] corners)
    {
        var round = corners.Select((c, i) => (corners[(i + 1) % corners.Length] - c).Length()).Sum();
        return Each(i =>
        {
            var way = round * i / Count;
            for (var corner = 0; ; corner++)
            {
                var (from, to) = (corners[corner], corners[(corner + 1) % corners.Length]);
                var side = (to - from).Length();
                if (way <= side) return Vector2.Lerp(from, to, way / side);
                way -= side;
            }
        });
    }

    public override void OnLateFrame()
    {
        var (from, share) = ((int)Shape.Now, Shape.Now - (int)Shape.Now);
        var to = Math.Min(from + 1, shapes.Length - 1);
        for (var i = 0; i < Count; i++)
        {
            var own = Calc.Clamp01(share * 1.7f - i * 0.7f / Count);
            var place = Vector2.Lerp(shapes[from][i], shapes[to][i], own * own * (3 - 2 * own)) + new Vector2(X.Now, 0);
            var swims = Clock.Now * 3 + i;
            fish[i].LocalPosition = new(place.X + 0.05f * (float)Math.Sin(swims), place.Y + 0.05f * (float)Math.Cos(swims * 0.8), fish[i].LocalPosition.Z);
            // They look where they swim; in a picture, to the harbour.
            var way = place.X - last[i].X;
            fish[i].LocalScale = fish[i].LocalScale with { X = (way < -0.01f ? -1 : 1) * fish[i].LocalScale.Y };
            last[i] = place;
        }
    }
}
