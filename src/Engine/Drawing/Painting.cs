using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Draws the whole picture. Each camera, in order, draws its backdrop, then solid things, then all others from back to front, then effects.
/// The interface follows after all cameras. Other code can add drawing of its own through <see cref="Passes"/>.
/// </summary>
static class Painting
{
    static Painter? painter;
    static readonly List<int> Solid = [];
    static readonly BackToFront Sorted = new();

    public static void Draw()
    {
        if (!Gpu.Ready) return;
        Sketch.Ask();
        var painter = Painting.painter ??= new();
        var gl = Gpu.GL;
        ScreenFrame.Begin();
        gl.Disable(EnableCap.ScissorTest);
        gl.DepthMask(true);
        gl.StencilMask(255);
        gl.ClearColor(0.11f, 0.10f, 0.16f, 1);  // the borders beside the picture: dark, but not black
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        Rehearsal.Begin();
        for (var i = 0; i < Camera.All.Count; i++) if (!Rehearsal.Rests || Camera.All[i].Target is not null) Draw(painter, Camera.All[i]);
        Rehearsal.End();
        ScreenFrame.Finish();

        painter.BeginFlat(new(Screen.Width, Screen.Height), Screen.Picture);
        gl.DepthMask(false);
        gl.Disable(EnableCap.DepthTest);
        gl.Enable(EnableCap.Blend);
        Passes.Run(Moment.Interface, painter);
    }

    /// <summary>Draws the picture of one camera only.</summary>
    public static void DrawOnly(Camera camera) => Draw(painter ??= new(), camera);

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
        gl.StencilMask(255);
        gl.Enable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        gl.ClearColor(camera.Color.R * camera.Color.A, camera.Color.G * camera.Color.A, camera.Color.B * camera.Color.A, camera.Color.A);
        if (camera.Backdrop != Backdrop.Nothing)
            gl.Clear(ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit | (camera.Backdrop == Backdrop.DepthOnly ? 0 : ClearBufferMask.ColorBufferBit));

        Solid.Clear();
        Sorted.Clear();
        var seen = CollectionsMarshal.AsSpan(Visuals.InTreeOrder());
        var (eye, forward, layers) = (painter.Eye, painter.Forward, camera.Layers);
        for (var i = 0; i < seen.Length; i++)
        {
            var visual = seen[i];
            if ((layers & 1 << visual.Object.Layer) == 0 || visual.Broken) continue;
            if (visual.Solid) Solid.Add(i);
            else Sorted.Add(i, visual.Order, Vector3.Dot(visual.Object.World.Translation - eye, forward));
        }
        for (var i = 0; i < Solid.Count;) i = Draw(painter, seen, i, Solid.Count, sorted: false);
        painter.Batch.Flush();
        MeshPass.Flush(painter);

        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        Passes.Run(Moment.AfterSolid, painter);
        SpriteMask.DrawAll(painter);
        Sorted.Sort();
        for (var i = 0; i < Sorted.Count;) i = Draw(painter, seen, i, Sorted.Count, sorted: true);
        painter.Batch.Inside(MaskUse.None);
        painter.Batch.Flush();
        Passes.Run(Moment.AfterWorld, painter);
        camera.Target?.Settle();
    }

    /// <summary>Draws visuals from this one on and returns where to continue. One that fails is logged once and skipped until it is switched on again.</summary>
    static int Draw(Painter painter, Span<Visual> seen, int from, int end, bool sorted)
    {
        var at = from;
        try
        {
            if (sorted) for (; at < end; at++) seen[Sorted[at]].Draw(painter);
            else for (; at < end; at++) seen[Solid[at]].Draw(painter);
        }
        catch (Exception e)
        {
            var visual = seen[sorted ? Sorted[at] : Solid[at]];
            visual.Broken = true;
            Calls.Failed(visual, e);
            at++;
        }
        return at;
    }

    /// <summary>The picture that was last drawn to the screen, without the borders beside it. Rows start at the bottom.</summary>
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
