namespace Game.DevTools.Overlay;

/// <summary>
/// Words over the picture, for developers only; what is written in a frame is seen in that frame:
/// <code>GizmoText.Flow.Color(Color32Preset.Orange).Draw("scene : ").Draw(name).Down();</code>
/// </summary>
public static class GizmoText
{
    static int startX, currentX, currentY, verticesStored;

    public static GizmoServices.Flow Flow => default;
    public static Color Color { get => DrawTextUtility.color; set => DrawTextUtility.color = value; }
    public static Color Shadow { get => DrawTextUtility.shadow; set => DrawTextUtility.shadow = value; }
    public static int LineHeight => DrawTextUtility.LineHeight;
    public static int LastWidth { get; private set; }

    /// <summary>From the upper left corner.</summary>
    public static void Point(int x, int y) => (startX, currentX, currentY, verticesStored) = (x, x, y, DrawTextUtility.VerticesIndex);

    /// <summary>Where a place in the world is seen.</summary>
    public static void Point3d(Vector3 position)
    {
        if (Camera.Main?.ToScreen(position) is { } place) Point((int)place.X, Screen.Height - (int)place.Y);
    }

    public static void Down() => Point(startX, currentY + LineHeight);
    public static void Up() => Point(startX, currentY - LineHeight);

    public static void Draw(string? value) => Draw(value.AsSpan());
    public static void Draw(string value, int start, int length) => Draw(start >= value.Length ? default : value.AsSpan(start, Math.Min(length, value.Length - start)));
    public static void Draw(int value) => Draw(NumberUtility.ToString(value));
    public static void Draw(float value) => Draw(NumberUtility.ToString(value));
    public static void Draw(bool value) => Draw(value ? "True" : "False");

    static void Draw(ReadOnlySpan<char> text)
    {
        DrawTextUtility.DrawTextShadow(text, currentX, currentY, out var width);
        LastWidth = width;
        currentX += width;
    }

    /// <summary>Moves the line so that its middle is where it began.</summary>
    public static void Center() => DrawTextUtility.MoveLeft(verticesStored, (currentX - startX) / 2);
    /// <summary>Moves the line so that it ends where it began.</summary>
    public static void Right() => DrawTextUtility.MoveLeft(verticesStored, currentX - startX);
}

public static class GizmoServices
{
    /// <summary>Lets calls follow one another.</summary>
    public readonly struct Flow;
}

/// <summary>The same as <see cref="GizmoText"/>, call after call.</summary>
public static class GizmoTextExtensions
{
    extension(GizmoServices.Flow flow)
    {
        public GizmoServices.Flow Color(Color color) { GizmoText.Color = color; return flow; }
        public GizmoServices.Flow Shadow(Color color) { GizmoText.Shadow = color; return flow; }
        public GizmoServices.Flow Point(int x, int y) { GizmoText.Point(x, y); return flow; }
        public GizmoServices.Flow Point3d(Vector3 point) { GizmoText.Point3d(point); return flow; }
        public GizmoServices.Flow Down() { GizmoText.Down(); return flow; }
        public GizmoServices.Flow Up() { GizmoText.Up(); return flow; }
        public GizmoServices.Flow Center() { GizmoText.Center(); return flow; }
        public GizmoServices.Flow Right() { GizmoText.Right(); return flow; }
        public GizmoServices.Flow Draw(string? value) { GizmoText.Draw(value); return flow; }
        public GizmoServices.Flow Draw(string value, int start, int length) { GizmoText.Draw(value, start, length); return flow; }
        public GizmoServices.Flow Draw(int value) { GizmoText.Draw(value); return flow; }
        public GizmoServices.Flow Draw(float value) { GizmoText.Draw(value); return flow; }
        public GizmoServices.Flow Draw(bool value) { GizmoText.Draw(value); return flow; }
    }
}
