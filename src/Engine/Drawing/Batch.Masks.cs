using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>Restricts drawing to a part of the screen: clips are upright rectangles, masks have any shape. Each begin and end costs one draw call.</summary>
sealed partial class Batch
{
    readonly Stack<Rect> clips = [];
    int masks;
    MaskUse use;
    float least;

    /// <summary>The whole picture in the units of <see cref="Clip"/>.</summary>
    public Vector2 Size => size;

    /// <summary>
    /// From here to <see cref="Unclip"/> only what lies inside this rectangle is drawn, and inside those set before it. In the interface's pixels.
    /// </summary>
    public void Clip(Rect part)
    {
        Flush();
        var (x, y, right, top) = (part.X, part.Y, part.Right, part.Top);
        if (clips.TryPeek(out var outer))
            (x, y, right, top) = (MathF.Max(x, outer.X), MathF.Max(y, outer.Y), MathF.Min(right, outer.Right), MathF.Min(top, outer.Top));
        clips.Push(new(x, y, MathF.Max(0, right - x), MathF.Max(0, top - y)));
        Scissor();
    }

    public void Unclip()
    {
        Flush();
        clips.Pop();
        Scissor();
    }

    void Scissor()
    {
        var part = clips.TryPeek(out var top) ? top : new(0, 0, size.X, size.Y);
        var scale = port.Size / size;
        var (x, y) = ((int)MathF.Round(port.X + part.X * scale.X), (int)MathF.Round(port.Y + part.Y * scale.Y));
        var (right, up) = ((int)MathF.Round(port.X + part.Right * scale.X), (int)MathF.Round(port.Y + part.Top * scale.Y));
        Gpu.GL.Scissor(x, y, (uint)(right - x), (uint)(up - y));
    }

    /// <summary>
    /// What is drawn from here to <see cref="EndMask"/> stays invisible. Its shape is a window: after <see cref="UseMask"/>, things are seen only through it.
    /// Masks can be nested.
    /// </summary>
    public void BeginMask()
    {
        Flush();
        Gpu.GL.Enable(EnableCap.StencilTest);
        Stencil(0x7F, StencilFunction.Equal, masks, StencilOp.Incr);
        Unseen(true);
        Least(0.5f);
    }

    public void UseMask()
    {
        Flush();
        Stencil(0x7F, StencilFunction.Equal, ++masks, StencilOp.Keep);
        Unseen(false);
    }

    /// <summary>Ends the latest mask.</summary>
    public void EndMask()
    {
        Flush();
        Stencil(0x7F, StencilFunction.Equal, masks, StencilOp.Decr);
        Unseen(true);
        var view = this.view;
        this.view = Matrix4x4.Identity;
        Quad(Texture.White, Matrix4x4.Identity, new(-1, -1, 2, 2), new(0, 0, 1, 1), uint.MaxValue);
        Flush();
        this.view = view;
        Stencil(0x7F, StencilFunction.Equal, --masks, StencilOp.Keep);
        Unseen(false);
        if (masks == 0) Gpu.GL.Disable(EnableCap.StencilTest);
    }

    /// <summary>The <see cref="SpriteMask"/>s of the world use a bit of their own, apart from nested masks.</summary>
    internal void BeginWindows()
    {
        Flush();
        Gpu.GL.Enable(EnableCap.StencilTest);
        Stencil(0x80, StencilFunction.Always, 0x80, StencilOp.Replace);
        Unseen(true);
        Gpu.GL.Disable(EnableCap.DepthTest);
    }

    internal void EndWindows()
    {
        Flush();
        Unseen(false);
        Gpu.GL.Enable(EnableCap.DepthTest);
        Gpu.GL.Disable(EnableCap.StencilTest);
        use = MaskUse.None;
    }

    /// <summary>Draws what follows everywhere, or only inside or outside of the <see cref="SpriteMask"/>s.</summary>
    public void Inside(MaskUse use)
    {
        if (use == this.use) return;
        Flush();
        this.use = use;
        if (use == MaskUse.None) { Gpu.GL.Disable(EnableCap.StencilTest); return; }
        Gpu.GL.Enable(EnableCap.StencilTest);
        Stencil(0x80, use == MaskUse.Inside ? StencilFunction.Equal : StencilFunction.Notequal, 0x80, StencilOp.Keep);
    }

    /// <summary>While masks are drawn: pixels with a lower alpha than this don't count.</summary>
    internal void Least(float cover)
    {
        if (cover == least) return;
        Flush();
        least = cover;
        masking.Use();
        masking.Set("least", cover);
    }

    /// <summary>Ends all clips and masks, also those that drawing code has left open because it failed.</summary>
    void DropMasks()
    {
        clips.Clear();
        (masks, use) = (0, MaskUse.None);
        Gpu.GL.Disable(EnableCap.StencilTest);
        Unseen(false);
    }

    static void Stencil(uint bits, StencilFunction function, int value, StencilOp passed)
    {
        Gpu.GL.StencilMask(bits);
        Gpu.GL.StencilFunc(function, value, bits);
        Gpu.GL.StencilOp(StencilOp.Keep, StencilOp.Keep, passed);
    }

    void Unseen(bool unseen)
    {
        Gpu.GL.ColorMask(!unseen, !unseen, !unseen, !unseen);
        program = unseen ? masking : plain;
    }
}
