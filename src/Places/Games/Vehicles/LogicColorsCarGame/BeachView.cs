namespace Places.Games.Vehicles.LogicColorsCarGame;

/// <summary>
/// Lets the camera stand as near as possible: one sees the whole road, with room for the next towel, beside Zuri and above the tray with the offered towels. The tray moves
/// along. Before the race both are gone, and the road has the picture for itself. Its object is the middle of the road on the ground.
/// </summary>
public sealed class BeachView : Component
{
    public const float Lens = 24, Pitch = 57;
    /// <summary>Half the tray, and how far a new towel reaches beyond the road.</summary>
    public const float TrayWide = 5.1f, TrayDeep = 1.25f;
    const float Room = 1.7f, Border = 1;
    /// <summary>The free part of the picture, from -1 to 1; Zuri stands left of it. On a narrow screen she is wider.</summary>
    const float Top = 0.93f, Bottom = -0.87f, Right = 0.97f;
    const float Nearest = 14, Farthest = 60, Speed = 3;
    /// <summary>From there on the tray grows with the distance, or its towels would be too small for fingers.</summary>
    const float TooFar = 27;

    static readonly Quaternion Turn = Turns.Of(Pitch, 0, 0);
    static readonly float Half = MathF.Tan(Lens / 2 * Calc.ToRadians);

    Vector3 eye, tray;
    float traySize = 1;

    public LogicColorsCarGameLevel Road { get; set; } = null!;
    public Camera Camera { get; set; } = null!;
    /// <summary>The shot of the whole road.</summary>
    public SceneObject Shot { get; set; } = null!;
    public SceneObject Tray { get; set; } = null!;

    /// <summary>Where the sea begins: far enough behind the road, and near enough to be seen.</summary>
    public float Shore { get; private set; }

    /// <summary>Whether a towel, the tray or the sea is nearer to this place than that.</summary>
    public bool InTheWay(Vector3 place, float distance)
    {
        var fromTray = Tray.ToLocal(place);
        if (Tray.Active && MathF.Abs(fromTray.X) < TrayWide + 0.5f && MathF.Abs(fromTray.Z) < TrayDeep + 0.6f || place.Z > Shore - 0.9f) return true;
        // From there one looks back at the gate.
        return Road.Gate is { } gate && gate.Object.ToLocal(place) is { Z: > -1 and < 6 } seen && MathF.Abs(seen.X) < distance || OnRoad(place, distance);
    }

    public bool OnRoad(Vector3 place, float distance)
    {
        foreach (var square in Road.squares) if (Vector2.DistanceSquared(new(square.Object.Position.X, square.Object.Position.Z), new(place.X, place.Z)) < distance * distance) return true;
        return false;
    }

    public override void OnStart()
    {
        Shot.Turn = Turn;
        Place(1);
    }

    public override void OnFrame() => Place(Speed * Clock.Delta);

    void Place(float share)
    {
        var (newEye, newTray, newSize) = Fit();
        share = Math.Min(1, share);
        (eye, tray, traySize) = (Vector3.Lerp(eye, newEye, share), Vector3.Lerp(tray, newTray, share), Calc.Lerp(traySize, newSize, share));
        (Shot.Position, Tray.Position, Tray.LocalScale) = (Object.Position + eye, Object.Position + tray, new(traySize));
        Shore = Object.Position.Z + MathF.Max(Ground(eye, new(0, 0.8f)).Z, Road.Height / 2f + 1.6f);
    }

    (Vector3 Eye, Vector3 Tray, float TraySize) Fit()
    {
        var builds = Tray.Active;
        var (left, room) = builds ? (0.373f / Camera.Aspect - 0.81f, Room) : (-Right, Border);
        var (wide, deep) = (Road.Width / 2f + room, Road.Height / 2f + room);
        ReadOnlySpan<Vector3> corners = [new(-wide, 0, -deep), new(wide, 0, -deep), new(-wide, 0, deep), new(wide, 0, deep)];
        float? grows = null;
        for (var distance = Nearest; ; distance += 0.25f)
        {
            var eye = Turn.Apply(new(0, 0, -distance));
            // The tray is nearer than the road.
            var size = MathF.Max(1, distance / (grows ?? distance));
            var trayHigh = 2 * TrayDeep * size * MathF.Sin(Pitch * Calc.ToRadians) / (distance * Half) * 1.15f;
            var low = Bottom + (builds ? trayHigh : 0);
            for (var i = 0; i < 3; i++)
            {
                var (from, to) = Bounds(corners, eye);
                eye += Turn.Apply(new Vector3((from.X + to.X - left - Right) / 2 * Camera.Aspect, (from.Y + to.Y - low - Top) / 2, 0) * distance * Half);
            }
            var seen = Bounds(corners, eye);
            var tray = Ground(eye, new((left + Right) / 2, Bottom + trayHigh / 2));
            var sides = Bounds([tray + new Vector3(-TrayWide, 0, -TrayDeep), tray + new Vector3(TrayWide, 0, -TrayDeep)], eye);
            // Where it fits, it also fits from farther away.
            if (grows is null && sides.To.X - sides.From.X < Right - left) grows = MathF.Max(TooFar, distance);
            var fits = seen.To.X - seen.From.X < Right - left && seen.To.Y - seen.From.Y < Top - low && (!builds || grows is not null);
            if (fits || distance > Farthest) return (eye, tray, size);
        }
    }

    /// <summary>The part of the picture in which these points are.</summary>
    (Vector2 From, Vector2 To) Bounds(ReadOnlySpan<Vector3> points, Vector3 eye)
    {
        var (from, to) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in points)
        {
            var seen = Quaternion.Inverse(Turn).Apply(point - eye);
            var at = new Vector2(seen.X / Camera.Aspect, seen.Y) / (seen.Z * Half);
            (from, to) = (Vector2.Min(from, at), Vector2.Max(to, at));
        }
        return (from, to);
    }

    /// <summary>The point of the ground that is seen there.</summary>
    Vector3 Ground(Vector3 eye, Vector2 seen)
    {
        var way = Turn.Apply(new(seen.X * Half * Camera.Aspect, seen.Y * Half, 1));
        return eye - way * (eye.Y / way.Y);
    }
}
