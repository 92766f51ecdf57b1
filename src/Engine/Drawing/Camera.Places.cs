namespace Engine.Drawing;

/// <summary>
/// Converts between the world, the screen (pixels, (0, 0) bottom left) and the camera's own view (fractions, (0, 0) bottom left, (1, 1) top right).
/// A camera with a <see cref="Target"/> uses the target's pixels instead of the screen's. In all of them z is the distance from the camera.
/// </summary>
public sealed partial class Camera
{
    /// <summary>Where in the view a point of the world is seen; z is negative behind the camera.</summary>
    public Vector3 ToView(Vector3 world)
    {
        var eye = Quaternion.Conjugate(Object.Turn).Apply(world - Object.Position);
        // At distance 0 the picture has no size, so a tiny distance is used; its sign keeps things behind the camera on the other side.
        var half = HalfHeight(eye.Z);
        if (MathF.Abs(half) < 1e-6f) half = half < 0 ? -1e-6f : 1e-6f;
        return new((eye.X / (half * Aspect) + 1) / 2, (eye.Y / half + 1) / 2, eye.Z);
    }

    /// <summary>The point in the world at this place of the view, z units before the camera.</summary>
    public Vector3 FromView(Vector3 fractionsAndDepth)
    {
        var (x, y, depth) = (fractionsAndDepth.X * 2 - 1, fractionsAndDepth.Y * 2 - 1, fractionsAndDepth.Z);
        var half = HalfHeight(depth);
        return Object.Position + Object.Turn.Apply(new(x * half * Aspect, y * half, depth));
    }

    public Vector3 ScreenToView(Vector3 screen) => new((screen.X / Width - View.X) / View.Width, (screen.Y / Height - View.Y) / View.Height, screen.Z);
    public Vector3 ViewToScreen(Vector3 view) => new((View.X + view.X * View.Width) * Width, (View.Y + view.Y * View.Height) * Height, view.Z);

    /// <summary>The screen pixel of a point; z is its distance from the camera, negative behind it.</summary>
    public Vector3 ToScreen(Vector3 world) => ViewToScreen(ToView(world));

    /// <summary>The point in the world under a screen pixel, z units before the camera.</summary>
    public Vector3 ToWorld(Vector3 screenAndDepth) => FromView(ScreenToView(screenAndDepth));

    /// <summary>The ray into the world under a screen pixel; it begins at the near plane.</summary>
    public Ray RayAt(Vector3 screen) => RayAtView(ScreenToView(screen));

    public Ray RayAtView(Vector3 fractions)
    {
        var near = FromView(fractions with { Z = Near });
        return new(near, Flat ? Object.Forward : Calc.Normal(near - Object.Position));
    }

    /// <summary>The corners of the area that is seen at this distance, or of a part of it: bottom left, top left, top right, bottom right.</summary>
    public (Vector3 BottomLeft, Vector3 TopLeft, Vector3 TopRight, Vector3 BottomRight) Corners(float distance, Rect? part = null)
    {
        var p = part ?? new Rect(0, 0, 1, 1);
        return (FromView(new(p.X, p.Y, distance)), FromView(new(p.X, p.Top, distance)), FromView(new(p.Right, p.Top, distance)), FromView(new(p.Right, p.Y, distance)));
    }

    /// <summary>The height of the area that is seen at this distance.</summary>
    public float HeightAt(float distance) => 2 * HalfHeight(distance);

    float HalfHeight(float distance) => Flat ? FlatHeight / 2 : MathF.Tan(FieldOfView * Calc.ToRadians / 2) * distance;
}
