namespace Engine.Drawing;

public enum ScreenTurn { Landscape, Portrait }

/// <summary>
/// The screen as game code sees it: its short side always has 1080 pixels, and (0, 0) is bottom left. In the real window, borders fill the rest.
/// </summary>
public static class Screen
{
    public const int ShortSide = 1080;

    public static int Width { get; private set; } = 1920;
    public static int Height { get; private set; } = ShortSide;
    public static ScreenTurn Turn { get; private set; }

    /// <summary>Where the picture lies in the window, in the window's own pixels, (0, 0) bottom left.</summary>
    public static Rect Picture { get; private set; } = new(0, 0, 1920, 1080);

    /// <summary>Chooses the shape of the screen: the long side divided by the short one, from 4:3 to 21:9. It stays until the next call.</summary>
    public static void Shape(ScreenTurn turn, float longToShort = 16 / 9f)
    {
        var longSide = (int)MathF.Round(ShortSide * Math.Clamp(longToShort, 4 / 3f, 21 / 9f));
        (Width, Height) = turn == ScreenTurn.Landscape ? (longSide, ShortSide) : (ShortSide, longSide);
        Turn = turn;
        Fit();
        Reshaped?.Invoke();
    }

    /// <summary>Whether the picture may take the window's shape. The stage and the tests choose a shape themselves.</summary>
    public static bool FollowsWindow { get; set; }

    /// <summary>Takes the shape that the window has now. Scenes arrange themselves when they open, so the moment for it is between two of them.</summary>
    public static void FollowWindow()
    {
        if (FollowsWindow) Shape(Turn, Turn == ScreenTurn.Landscape ? window.X / window.Y : window.Y / window.X);
    }

    /// <summary>Whether a screen pixel lies in the picture. Fingers also report places beside it: in the black bars, or when they leave the window.</summary>
    public static bool Shows(Vector3 place) => place.X >= 0 && place.Y >= 0 && place.X <= Width && place.Y <= Height;

    /// <summary>
    /// Whether a real graphics card draws. Otherwise the processor does it, where each pixel takes time, or nobody sees the picture: then leave out what only decorates.
    /// </summary>
    public static bool HasCard => Gpu.Ready && !Gpu.Imitated;

    /// <summary>Samples for each pixel, 1 to 8. More of them make smoother edges and take longer. The default suits the machine.</summary>
    public static int Samples { get => ScreenFrame.Samples; set => ScreenFrame.Samples = value; }

    /// <summary>Raised by <see cref="Shape"/>, so that interfaces can arrange themselves anew.</summary>
    internal static event Action? Reshaped;

    /// <summary>Sets the size of the real window or of the picture file.</summary>
    public static void Fill(int width, int height)
    {
        window = new Vector2(MathF.Max(1, width), MathF.Max(1, height));
        Fit();
    }

    static Vector2 window = new(1920, 1080);

    /// <summary>The size of the real window in its own pixels.</summary>
    internal static Vector2 Window => window;

    static void Fit()
    {
        var scale = MathF.Min(window.X / Width, window.Y / Height);
        var size = new Vector2(MathF.Round(Width * scale), MathF.Round(Height * scale));
        var corner = (window - size) / 2;
        Picture = new(MathF.Floor(corner.X), MathF.Floor(corner.Y), size.X, size.Y);
    }

    /// <summary>Converts a window pixel, (0, 0) top left as the system reports it, into a screen pixel.</summary>
    public static Vector3 FromWindow(float x, float y) => new(
        (x - Picture.X) / Picture.Width * Width,
        (window.Y - y - Picture.Y) / Picture.Height * Height, 0);
}
