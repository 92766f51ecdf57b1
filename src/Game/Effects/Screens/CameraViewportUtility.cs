namespace Game.Effects.Screens;

/// <summary>Fits cameras and scenes to boxes of the interface. Screen areas have their origin at the top left, views at the bottom left.</summary>
public static class CameraViewportUtility
{
    /// <summary>The pixels that a box covers.</summary>
    public static Rect RectTransformToScreenSpace(Box box)
    {
        var (from, to) = (box.PointAt(0, 0), box.PointAt(1, 1));
        return new(from.X, Screen.Height - to.Y, to.X - from.X, to.Y - from.Y);
    }

    public static Rect ConvertScreenSpaceToViewport(Rect rect) =>
        new(rect.X / Screen.Width, (Screen.Height - rect.Height - rect.Y) / Screen.Height, rect.Width / Screen.Width, rect.Height / Screen.Height);

    /// <summary>Half of the height that a flat camera must show, so that all of the content is seen.</summary>
    /// <param name="vieportSize">The part of the screen that the camera uses, as shares.</param>
    public static float CalculateOrtographicSize(Vector2 vieportSize, Vector2 size) =>
        MathF.Max(size.Y, size.X / (vieportSize.X * Screen.Width / (vieportSize.Y * Screen.Height))) / 2;
}
