using Game.Video;

namespace Places.Television.Films.Shared;

/// <summary>Lets a thing dance to the music of its film: it comes down on each beat and leans to another side.</summary>
public sealed class Beat : Component
{
    public Timeline Film { get; set; } = null!;
    /// <summary>How much it dances, 0 to 1.</summary>
    public Dial Joy { get; set; } = null!;
    /// <summary>Seconds between two beats, and the second of the first one.</summary>
    public float Seconds { get; set; } = 0.5f;
    public float First { get; set; }
    public float Height { get; set; } = 0.2f;
    public float Lean { get; set; } = 4;
    public float Squash { get; set; } = 0.1f;

    public override void OnLateFrame()
    {
        var way = (Film.Position - First) / Seconds;
        var up = MathF.Abs(MathF.Sin(way * MathF.PI));
        var flat = (1 - up) * (1 - up) * Squash * Joy.Now;
        Object.LocalPosition = new(0, up * Height * Joy.Now, 0);
        Object.LocalScale = new(1 + flat, 1 - flat, 1);
        Object.LocalAngles = new(0, 0, MathF.Sin(way * MathF.PI) * Lean * Joy.Now);
    }
}
