using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// What drawing code can use while a picture is made. Flat things go into <see cref="Batch"/>. Code that calls the graphics card itself must
/// call <see cref="Own"/> first and restore depth, blending, stencil and scissor afterwards; program, buffers and textures need not be restored.
/// In the solid pass depth is tested and written and nothing is blended. In the sorted pass depth is only tested, and premultiplied colours are blended.
/// </summary>
sealed class Painter
{
    readonly Vector4[] sides = new Vector4[5];

    public Batch Batch { get; } = new();

    /// <summary>The camera whose picture is drawn; null while the interface is drawn.</summary>
    public Camera? Camera { get; private set; }
    /// <summary>From the world to the picture: <see cref="ToEye"/>, then <see cref="Lens"/>.</summary>
    public Matrix4x4 View { get; private set; }
    public Matrix4x4 ToEye { get; private set; }
    public Matrix4x4 Lens { get; private set; }
    public Vector3 Eye { get; private set; }
    public Vector3 Forward { get; private set; }

    /// <summary>The rectangle that is drawn into, in the real pixels of <see cref="Target"/> or of the window.</summary>
    public Rect Port { get; private set; }
    public RenderTarget? Target { get; private set; }

    /// <summary>Draws what the batch has collected, so that whatever is drawn now covers it.</summary>
    public void Own() => Batch.Flush();

    /// <summary>False when the whole box is outside of the picture.</summary>
    public bool Sees(in Bounds box)
    {
        foreach (var side in sides)
        {
            var far = new Vector3(side.X > 0 ? box.Max.X : box.Min.X, side.Y > 0 ? box.Max.Y : box.Min.Y, side.Z > 0 ? box.Max.Z : box.Min.Z);
            if (side.X * far.X + side.Y * far.Y + side.Z * far.Z + side.W < 0) return false;
        }
        return true;
    }

    /// <summary>Where a point of the world is in the picture, in the pixels of <see cref="Batch.Clip"/>.</summary>
    public Vector2 ToPicture(Vector3 point)
    {
        var at = Vector4.Transform(point, View);
        return (new Vector2(at.X, at.Y) / at.W + Vector2.One) / 2 * Batch.Size;
    }

    /// <summary>The direction from the camera to a point.</summary>
    public Vector3 SightOf(Vector3 point) => Camera is { Flat: false } ? Calc.Normal(point - Eye) : Forward;

    /// <summary>The direction in the world that points to the right in the picture.</summary>
    public Vector3 Across { get; private set; }

    /// <summary>The size of one real pixel at a point of the world; soft edges need it.</summary>
    public float PixelAt(Vector3 point) => pixel * (Camera is { Flat: false } ? MathF.Max(0.01f, Vector3.Dot(point - Eye, Forward)) : 1);
    float pixel;

    /// <summary>Continues with this picture after drawing into another target.</summary>
    public void Return() => Use(Target, Port);

    internal void Begin(Camera camera, Rect port)
    {
        Camera = camera;
        (Eye, Forward) = (camera.Object.Position, camera.Object.Forward);
        (ToEye, Lens) = (camera.ToEye, camera.Lens);
        View = ToEye * Lens;
        Across = camera.Object.Right;
        pixel = camera.HeightAt(1) / port.Height;
        var v = View;
        var (x, y, z, w) = (new Vector4(v.M11, v.M21, v.M31, v.M41), new Vector4(v.M12, v.M22, v.M32, v.M42), new Vector4(v.M13, v.M23, v.M33, v.M43), new Vector4(v.M14, v.M24, v.M34, v.M44));
        sides[0] = w + x;
        sides[1] = w - x;
        sides[2] = w + y;
        sides[3] = w - y;
        sides[4] = w + z;
        Use(camera.Target, port);
        Batch.Begin(View, port, port.Size);
    }

    /// <summary>For pictures without a world: x and y are pixels.</summary>
    internal void BeginFlat(Vector2 size, Rect port)
    {
        Camera = null;
        (Eye, Forward) = (Vector3.Zero, Vector3.UnitZ);
        ToEye = Matrix4x4.Identity;
        Across = Vector3.UnitX;
        pixel = size.Y / port.Height;
        View = Lens = new(2 / size.X, 0, 0, 0, 0, 2 / size.Y, 0, 0, 0, 0, 0, 0, -1, -1, 0, 1);
        Use(null, port);
        Batch.Begin(View, port, size);
    }

    void Use(RenderTarget? target, Rect port)
    {
        (Target, Port) = (target, port);
        if (target is not null) target.Use();
        else ScreenFrame.Use();
        Gpu.GL.Viewport((int)port.X, (int)port.Y, (uint)port.Width, (uint)port.Height);
        Gpu.GL.Scissor((int)port.X, (int)port.Y, (uint)port.Width, (uint)port.Height);
        Gpu.GL.Enable(EnableCap.ScissorTest);
    }
}
