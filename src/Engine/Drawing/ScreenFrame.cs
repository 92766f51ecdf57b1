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
    static uint _frame, _color, _depth;
    static Vector2 _size;
    static bool _smooth;
    static int? _samples;

    /// <summary>The number of things that need smooth edges.</summary>
    public static int Edges { get; set; }

    /// <summary>Samples for each pixel, 1 to 8.</summary>
    public static int Samples
    {
        get => _samples ??= Gpu.Imitated && !Window.Hidden ? 1 : 4;
        set
        {
            _samples = Math.Clamp(value, 1, 8);
            _size = default;
        }
    }

    public static void Begin()
    {
        _smooth = Edges > 0 && Samples > 1;
        if (_smooth && _size != Screen.Window) Make();
        Use();
    }

    public static void Use() => Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, _smooth ? _frame : 0);

    /// <summary>Copies the picture to the window. What follows is drawn there.</summary>
    public static void Finish()
    {
        if (!_smooth) return;
        _smooth = false;
        var gl = Gpu.GL;
        var (width, height) = ((int)_size.X, (int)_size.Y);
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, width, height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    static void Make()
    {
        var gl = Gpu.GL;
        if (_frame == 0) (_frame, _color, _depth) = (gl.GenFramebuffer(), gl.GenRenderbuffer(), gl.GenRenderbuffer());
        _size = Screen.Window;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        Part(_color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Part(_depth, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);

        void Part(uint buffer, InternalFormat format, FramebufferAttachment place)
        {
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)_size.X, (uint)_size.Y);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        }
    }
}
