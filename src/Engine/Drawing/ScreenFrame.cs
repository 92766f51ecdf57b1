using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Makes the edges of 3D things smooth. As long as there are any, the picture is drawn into a frame of its own with four samples for each pixel, and copied to
/// the window before the interface is drawn. Flat scenes don't need that and draw straight into the window.
/// Without a real graphics card the samples triple the time for a picture (from 16 to 50 ms), so a visible window does without them. A hidden window
/// makes pictures for files, where time doesn't matter.
/// </summary>
static class ScreenFrame
{
    static uint frame, color, depth;
    static Vector2 size;
    static bool smooth;
    static int? samples;

    /// <summary>The number of things that need smooth edges.</summary>
    public static int Edges { get; set; }

    /// <summary>Samples for each pixel, 1 to 8.</summary>
    public static int Samples
    {
        get => samples ??= Gpu.Imitated && !Window.Hidden ? 1 : 4;
        set
        {
            samples = Math.Clamp(value, 1, 8);
            size = default;
        }
    }

    public static void Begin()
    {
        smooth = Edges > 0 && Samples > 1;
        if (smooth && size != Screen.Window) Make();
        Use();
    }

    public static void Use() => Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, smooth ? frame : 0);

    /// <summary>Copies the picture to the window. What follows is drawn there.</summary>
    public static void Finish()
    {
        if (!smooth) return;
        smooth = false;
        var gl = Gpu.GL;
        var (width, height) = ((int)size.X, (int)size.Y);
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    static void Make()
    {
        var gl = Gpu.GL;
        if (frame == 0) (frame, color, depth) = (gl.GenFramebuffer(), gl.GenRenderbuffer(), gl.GenRenderbuffer());
        size = Screen.Window;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Part(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Part(depth, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);

        void Part(uint buffer, InternalFormat format, FramebufferAttachment place)
        {
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)size.X, (uint)size.Y);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        }
    }
}
