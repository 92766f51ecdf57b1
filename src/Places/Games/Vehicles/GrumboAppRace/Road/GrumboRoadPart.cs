namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>A piece of the track. The next piece begins where this one ends.</summary>
public sealed class GrumboRoadPart : Component
{
    public SceneObject? startPoint { get; set; }
    public SceneObject? endPoint { get; set; }
    /// <summary>Its outline is the ground.</summary>
    public SpriteShape? shape { get; set; }
    /// <summary>The layer of the cake below it.</summary>
    public SpriteShape? under { get; set; }

    public Vector3 StartPoint => (startPoint ?? Object).Position;
    public Vector3 EndPoint => (endPoint ?? Object).Position;
    public SpriteShape? Shape => shape;

    /// <summary>The place on this piece at an x, both measured from its beginning, and the slope there in degrees.</summary>
    public Vector2 At(float x, out float slope)
    {
        var line = shape!.Outline;
        var (from, to) = (0, line.Count - 1);
        while (to - from > 1)
        {
            var middle = (from + to) / 2;
            if (line[middle].X <= x) from = middle;
            else to = middle;
        }
        var (a, b) = (line[from], line[to]);
        slope = MathF.Atan2(b.Y - a.Y, b.X - a.X) * Calc.ToDegrees;
        return new(x, Calc.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X)));
    }
}
