namespace Game.DevTools.Overlay;

/// <summary>Lines in the world, for one frame, in the ink of <see cref="GizmoText.Color"/>. They are seen through everything.</summary>
public static class Gizmo3d
{
    public static Color Color { get => DrawTextUtility.color; set => DrawTextUtility.color = value; }

    public static void DrawLine(Vector3 start, Vector3 end) => Sketch.Line(start, end, Color);
    public static void DrawBox(Vector3 min, Vector3 max) => Sketch.Box(new(min, max), Color);
    /// <param name="solid">False: dashed.</param>
    public static void DrawCircle(Vector3 position, float radius, bool solid) => GizmoShapeUtility.DrawCircle(position, radius, solid);
    /// <summary>A piece of a cake, between two angles in degrees.</summary>
    public static void DrawSector(Vector3 position, float radius, float startAngle, float endAngle, bool solid) =>
        GizmoShapeUtility.DrawSector(position, radius, startAngle, endAngle, solid, FunctionUtility.DefaultFunction);
    /// <summary>The same, but it reaches farthest in its middle, as one sees.</summary>
    public static void DrawEyeSector(Vector3 position, float radius, float startAngle, float endAngle, bool solid) =>
        GizmoShapeUtility.DrawSector(position, radius, startAngle, endAngle, solid, FunctionUtility.EyeFunction);
}

/// <summary>How far a sector reaches in each direction, as a share of its radius.</summary>
public static class FunctionUtility
{
    public static float DefaultFunction(float progress, float total) => 1;

    public static float EyeFunction(float progress, float total)
    {
        var p = progress / (total * 0.5f) - 1;
        return Calc.Clamp01(1 - p * p) * 0.5f + 0.5f;
    }
}

public static class GizmoShapeUtility
{
    const int minSegmentCount = 32, maxSegmentCount = 100;
    const float segmentLen = 0.5f;

    public static int SegmentsOf(float length) => Math.Clamp((int)(length / segmentLen), minSegmentCount, maxSegmentCount);

    public static void DrawCircle(Vector3 position, float radius, bool solid)
    {
        var count = SegmentsOf(radius * MathF.Tau) / 2 * 2;
        var last = At(position, radius, 0);
        for (var i = 0; i < count; i++)
        {
            var next = At(position, radius, MathF.Tau * (i + 1) / count);
            if (solid || i % 2 == 0) Gizmo3d.DrawLine(last, next);
            last = next;
        }
    }

    public static void DrawSector(Vector3 position, float radius, float startAngle, float endAngle, bool solid, Func<float, float, float> func)
    {
        var (start, end) = (Turned(startAngle), Turned(endAngle));
        if (start > end) end += MathF.Tau;
        var arc = end - start;
        var count = SegmentsOf(arc * radius) / 2 * 2 + 1;
        var (first, final) = (At(position, radius * func(0, arc), start), At(position, radius * func(arc, arc), end));
        Gizmo3d.DrawLine(first, position);
        Gizmo3d.DrawLine(final, position);
        var last = first;
        for (var i = 0; i < count; i++)
        {
            var angle = start + arc * (i + 1) / count;
            var next = At(position, radius * func(angle - start, arc), angle);
            if (solid || i % 2 == 0) Gizmo3d.DrawLine(last, next);
            last = next;
        }
        Gizmo3d.DrawLine(last, final);
    }

    static float Turned(float angle) => (angle % 360 + 360) % 360 * MathF.Tau / 360;
    static Vector3 At(Vector3 middle, float radius, float angle) => middle + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * radius;
}
