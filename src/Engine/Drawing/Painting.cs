using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>What a visual needs while one camera's picture is drawn.</summary>
sealed class Painter(Batch batch)
{
    public Batch Batch { get; } = batch;
    public Camera Camera { get; internal set; } = null!;
    /// <summary>From the world to the camera's picture.</summary>
    public Matrix4x4 View { get; internal set; }
}

/// <summary>Draws the whole picture: each camera in its order, then the interface.</summary>
static class Painting
{
    static Painter? _painter;
    static readonly List<Visual> Seen = [];

    public static void Draw()
    {
        if (!Gpu.Ready) return;
        _painter ??= new Painter(new Batch());
        var gl = Gpu.GL;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        foreach (var camera in Camera.All) Draw(camera);
    }

    static void Draw(Camera camera)
    {
        var gl = Gpu.GL;
        var painter = _painter!;
        if (camera.Target is { } target) target.Use();
        else gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        var whole = camera.Target is { } t ? new Rect(0, 0, t.Width, t.Height) : Screen.Picture;
        var (x, y) = ((int)(whole.X + whole.Width * camera.View.X), (int)(whole.Y + whole.Height * camera.View.Y));
        var (w, h) = ((uint)(whole.Width * camera.View.Width), (uint)(whole.Height * camera.View.Height));
        gl.Viewport(x, y, w, h);
        gl.Scissor(x, y, w, h);
        gl.Enable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        gl.ClearColor(camera.Color.R, camera.Color.G, camera.Color.B, 1);
        if (camera.Backdrop != Backdrop.Nothing)
            gl.Clear(ClearBufferMask.DepthBufferBit | (camera.Backdrop == Backdrop.DepthOnly ? 0 : ClearBufferMask.ColorBufferBit));

        painter.Camera = camera;
        painter.View = camera.ToEye * camera.Lens;
        Seen.Clear();
        foreach (var visual in Visual.Live)
            if ((camera.Layers & 1 << visual.Object.Layer) != 0) Seen.Add(visual);

        gl.Enable(EnableCap.DepthTest);
        foreach (var visual in Seen) if (visual.Solid) visual.Draw(painter);

        gl.DepthMask(false);
        var (eye, forward) = (camera.Object.Position, camera.Object.Forward);
        painter.Batch.Begin(painter.View);
        foreach (var visual in Seen.Where(v => !v.Solid).OrderBy(v => v.Order).ThenByDescending(v => Vector3.Dot(v.Object.Position - eye, forward)).ThenBy(v => v.Serial))
            visual.Draw(painter);
        painter.Batch.Flush();
    }

    /// <summary>The picture on the screen as it was drawn last, rows from the bottom, without the letterbox.</summary>
    public static (int Width, int Height, uint[] Pixels) ReadScreen()
    {
        var part = Screen.Picture;
        var pixels = new uint[(int)part.Width * (int)part.Height];
        var gl = Gpu.GL;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        gl.ReadPixels((int)part.X, (int)part.Y, (uint)part.Width, (uint)part.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        return ((int)part.Width, (int)part.Height, pixels);
    }
}
