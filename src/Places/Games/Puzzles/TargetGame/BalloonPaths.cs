namespace Places.Games.Puzzles.TargetGame;

/// <summary>Eight ways through the air, from the nearest to the farthest: two to seven units ahead of the ball, and up to three above it.</summary>
static class BalloonPaths
{
    /// <summary>The middle of each way as seen from the ball, half its width and half its height. Neighbours float one before the other.</summary>
    static readonly (Vector3 Middle, float Wide, float High, int Corners)[] Ways =
    [
        (new(2.6f, 1.5f, 0.3f), 0.5f, 0.4f, 4), (new(3.4f, 2.6f, -0.4f), 0.7f, 0.4f, 5), (new(3.9f, 0.9f, -0.3f), 0.6f, 0.35f, 4), (new(4.6f, 1.8f, 0.4f), 0.6f, 0.5f, 6),
        (new(5.2f, 2.7f, -0.3f), 0.8f, 0.3f, 5), (new(5.5f, 1, 0.3f), 0.6f, 0.4f, 4), (new(6.3f, 1.9f, -0.4f), 0.6f, 0.5f, 5), (new(6.5f, 2.7f, 0.4f), 0.5f, 0.3f, 4)
    ];

    public static List<TargetGameBalloonsPathf> Put(SceneObject field, Vector3 ball) => [.. Ways.Select((way, number) =>
    {
        var path = new SceneObject($"Path{number + 1}", field) { Position = ball + way.Middle };
        return new TargetGameBalloonsPathf
        {
            points = [.. Enumerable.Range(0, way.Corners).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / way.Corners + number);
                return new SceneObject($"Corner{i + 1}", path) { LocalPosition = new(cos * way.Wide, sin * way.High, 0) };
            })]
        };
    })];
}
