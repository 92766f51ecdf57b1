using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Where the screen's picture is made. Things with volume have edges that no texture softens: as long as any live, each pixel is measured at
/// four points; the result goes to the window before the interface is drawn. Flat scenes draw into the window itself and pay nothing.
/// Without a real card the points triple a picture's time (16 to 50 ms), so a visible window then goes without them; a hidden one makes
/// pictures for files, and nobody waits for those.
/// </summary>
static class ScreenFrame
{
    static uint _frame, _color, _depth;
    static Vector2 _size;
    static bool _smooth;
    static int? _samples;

    /// <summary>How many things need it.</summary>
    public static int Edges { get; set; }

    /// <summary>Points for each pixel, 1 to 8.</summary>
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

    /// <summary>Brings the picture to the window; what follows is drawn there.</summary>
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
