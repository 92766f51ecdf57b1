using Game.Video;

namespace Places.Television.Films.LastWagon;

/// <summary>Wheels that turn as far as their car moves, and when the land moves instead.</summary>
public sealed class Wheels : Component
{
    /// <summary>A car that is this much farther after a single frame was put there.</summary>
    const float Carried = 2;

    float before, way;

    public SceneObject[] All { get; set; } = [];
    public float Radius { get; set; } = 0.3f;
    /// <summary>How far the land has moved.</summary>
    public Dial Land { get; set; } = null!;

    public override void OnLateFrame()
    {
        var at = Object.Position.X + Land.Now;
        if (MathF.Abs(at - before) < Carried) way += at - before;
        before = at;
        foreach (var wheel in All) wheel.LocalAngles = new(0, 0, -way / Radius * Calc.ToDegrees);
    }
}
