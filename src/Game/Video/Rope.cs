namespace Game.Video;

/// <summary>A rope between two things. It hangs through while they are near, and is straight when they are as far apart as it is long.</summary>
public sealed class Rope : Component
{
    const int Parts = 14;

    Line line = null!;

    public SceneObject From { get; set; } = null!;
    public SceneObject To { get; set; } = null!;
    public float Length { get; set; } = 4;

    public override void OnWake()
    {
        line = Object.Get<Line>()!;
        line.Points = [.. new Vector3[Parts + 1]];
    }

    public override void OnLateFrame()
    {
        var (a, b, z) = (From.Position, To.Position, Object.Position.Z);
        var sag = MathF.Sqrt(MathF.Max(0, Length * Length - (b - a).Flat().LengthSquared())) * 0.5f;
        for (var i = 0; i <= Parts; i++)
        {
            var t = (float)i / Parts;
            line.Points[i] = Vector3.Lerp(a, b, t) with { Z = z } - new Vector3(0, Calc.Arc(t) * sag, 0);
        }
    }
}
