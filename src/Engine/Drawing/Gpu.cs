using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>The graphics card. Without one (tests, fast runs) <see cref="Ready"/> is false and nothing is drawn, while all else goes on.</summary>
static class Gpu
{
    public static GL GL { get; private set; } = null!;
    public static bool Ready { get; private set; }
    /// <summary>There is no card, a program does its work: correct, but slow with each pixel.</summary>
    public static bool Imitated { get; private set; }

    public static void Begin(Func<string, nint> find)
    {
        GL = GL.GetApi(find);
        Ready = true;
        var name = GL.GetStringS(StringName.Renderer) ?? "";
        Imitated = name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader") || name.Contains("Basic Render");
        GL.Enable(EnableCap.Blend);
        // All textures hold colours already multiplied by their cover: soft edges stay clean, and light can simply be added.
        GL.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        GL.DepthFunc(DepthFunction.Lequal);
    }

    public static void End() => Ready = false;

    static readonly System.Collections.Concurrent.ConcurrentQueue<Action> Orphans = new();

    /// <summary>For finalizers: things whose owner is gone are found on a thread that may not speak to the card.</summary>
    public static void FreeLater(Action free) => Orphans.Enqueue(free);

    public static void Sweep()
    {
        while (Orphans.TryDequeue(out var free)) if (Ready) free();
    }
}
