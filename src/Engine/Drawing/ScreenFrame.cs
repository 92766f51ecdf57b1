using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// Makes the edges of 3D things smooth. As long as there are any, the picture is drawn into a frame of its own and copied to the window before the interface is drawn.
/// A graphics card takes four samples for each pixel, and so does a hidden window, whose pictures are for files. In a visible one without a card that is slow,
/// so the finished picture is softened along its edges. Flat scenes need neither and draw straight into the window.
/// </summary>
static class ScreenFrame
{
    /// <summary>On fewer cores each picture takes long enough without soft edges.</summary>
    const int EnoughCores = 4;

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

    static bool Softens => Samples == 1 && Environment.ProcessorCount >= EnoughCores;

    public static void Begin()
    {
        Now = Edges > 0 && (Samples > 1 || Softens || Repeats) ? Fitting(ref frame) : null;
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
        if (Softens) SoftEdges.Draw(own.Texture);
        else own.CopyTo(null, new(0, 0, own.Width, own.Height));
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
