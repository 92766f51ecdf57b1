using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Draws the whole picture. For each camera in its order: backdrop, solid things, then all others from back to front, then effects;
/// after all cameras the interface. <see cref="Passes"/> is where others join in.
/// </summary>
static class Painting
{
    static Painter? _painter;
    static readonly List<Visual> Solid = [], Sorted = [];

    public static void Draw()
    {
        if (!Gpu.Ready) return;
        var painter = _painter ??= new();
        var gl = Gpu.GL;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.ClearColor(0.11f, 0.10f, 0.16f, 1);  // the edges beside the picture: quiet, but not a hole
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        foreach (var camera in Camera.All) Draw(painter, camera);

        painter.BeginFlat(new(Screen.Width, Screen.Height), Screen.Picture);
        gl.DepthMask(false);
        gl.Disable(EnableCap.DepthTest);
        gl.Enable(EnableCap.Blend);
        Passes.Run(Moment.Interface, painter);
    }

    static void Draw(Painter painter, Camera camera)
    {
        var gl = Gpu.GL;
        var whole = camera.Target is { } target ? new Rect(0, 0, target.Width, target.Height) : Screen.Picture;
        var view = camera.View;
        var (left, bottom) = (MathF.Round(whole.X + whole.Width * view.X), MathF.Round(whole.Y + whole.Height * view.Y));
        var (right, top) = (MathF.Round(whole.X + whole.Width * view.Right), MathF.Round(whole.Y + whole.Height * view.Top));
        if (right <= left || top <= bottom) return;
        painter.Begin(camera, new(left, bottom, right - left, top - bottom));

        gl.DepthMask(true);
        gl.Enable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.ClearColor(camera.Color.R * camera.Color.A, camera.Color.G * camera.Color.A, camera.Color.B * camera.Color.A, camera.Color.A);
        if (camera.Backdrop != Backdrop.Nothing)
            gl.Clear(ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit | (camera.Backdrop == Backdrop.DepthOnly ? 0 : ClearBufferMask.ColorBufferBit));
        Passes.Run(Moment.Backdrop, painter);

        Solid.Clear();
        Sorted.Clear();
        foreach (var visual in Visual.Live)
            if ((camera.Layers & 1 << visual.Object.Layer) != 0) (visual.Solid ? Solid : Sorted).Add(visual);
        foreach (var visual in Solid) Draw(painter, visual);
        painter.Batch.Flush();

        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        Passes.Run(Moment.AfterSolid, painter);
        foreach (var visual in Sorted.OrderBy(v => v.Order).ThenByDescending(v => Vector3.Dot(v.Object.Position - painter.Eye, painter.Forward)).ThenBy(v => v.Serial))
            Draw(painter, visual);
        painter.Batch.Flush();
        Passes.Run(Moment.AfterWorld, painter);
    }

    static void Draw(Painter painter, Visual visual)
    {
        if (visual.Broken) return;
        try { visual.Draw(painter); }
        catch (Exception e)
        {
            // Sixty lines a second would bury the first one.
            visual.Broken = true;
            Calls.Failed(visual, e);
        }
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
