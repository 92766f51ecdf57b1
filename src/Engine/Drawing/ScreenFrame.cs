using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Makes the edges of 3D things smooth. As long as there are any, the picture is drawn into a frame of its own with four samples for each pixel, and copied to
/// the window before the interface is drawn. Flat scenes don't need that and draw straight into the window.
/// Without a real graphics card the samples take up to twice the time, so a visible window does without them. A hidden window
/// makes pictures for files, where time doesn't matter.
/// </summary>
static class ScreenFrame
{
    static RenderTarget? frame;
    static int? samples;

    /// <summary>The number of things that need smooth edges.</summary>
    public static int Edges { get; set; }

    /// <summary>True while each picture begins with a copy of what rests in it. That can't be copied into a window.</summary>
    public static bool Repeats { get; set; }

    /// <summary>What the picture is drawn into; null for the window.</summary>
    public static RenderTarget? Now { get; private set; }

    /// <summary>Samples for each pixel, 1 to 8.</summary>
    public static int Samples
    {
        get => samples ??= Gpu.Imitated && !Window.Hidden ? 1 : 4;
        set => samples = Math.Clamp(value, 1, 8);
    }

    public static void Begin()
    {
        Now = Edges > 0 && (Samples > 1 || Repeats) ? Fitting(ref frame) : null;
        Use();
    }

    public static void Use()
    {
        if (Now is { } own) own.Use();
        else Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Copies the picture to the window. What follows is drawn there.</summary>
    public static void Finish()
    {
        if (Now is not { } own) return;
        Now = null;
        own.CopyTo(null, new(0, 0, own.Width, own.Height));
    }

    /// <summary>A target like the window: the same one as before, as long as it fits.</summary>
    public static RenderTarget Fitting(ref RenderTarget? target)
    {
        var (width, height) = ((int)Screen.Window.X, (int)Screen.Window.Y);
        if (target is not null && (target.Width, target.Height, target.Samples) == (width, height, Samples)) return target;
        target?.Dispose();
        return target = new(width, height, Samples);
    }
}
