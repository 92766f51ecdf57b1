namespace Places.Games.Puzzles.PuzzleGame;

/// <summary>A band of light that sweeps over a picture of this size.</summary>
public sealed class Gleam : Component
{
    const float Lean = 0.35f, Wide = 0.3f, Seconds = 0.9f;

    FlatMesh light = null!;

    public Vector2 Size { get; set; }
    public int Order { get; set; }

    public override void OnWake() => light = Object.Add<FlatMesh>(m =>
    {
        (m.Colors, m.Triangles, m.Order) = ([Color.Clear, Color.Clear, Color.White.Fade(0.6f), Color.White.Fade(0.6f), Color.Clear, Color.Clear], [0, 1, 2, 1, 3, 2, 2, 3, 4, 3, 5, 4], Order);
        m.Tint = Color.Clear;
    });

    public void Animate() => Object.Value(-Wide - Lean, 1 + Wide, Seconds, Sweep).Ease(Ease.SineBoth).Then(() => light.Tint = Color.Clear);

    /// <summary>It never leaves the picture.</summary>
    void Sweep(float at)
    {
        light.Tint = Color.White;
        light.Places =
        [
            Corner(at, 0), Corner(at + Lean, 1), Corner(at + Wide / 2, 0), Corner(at + Wide / 2 + Lean, 1), Corner(at + Wide, 0), Corner(at + Wide + Lean, 1)
        ];
    }

    Vector3 Corner(float x, float y) => ((new Vector2(Calc.Clamp01(x), y) - new Vector2(0.5f)) * Size).Deep();
}
