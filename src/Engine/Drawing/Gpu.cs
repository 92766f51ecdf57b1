using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>The graphics card. Without one, as in tests and fast runs, <see cref="Ready"/> is false: nothing is drawn, but everything else works.</summary>
static class Gpu
{
    public static GL GL { get; private set; } = null!;
    public static bool Ready { get; private set; }
    /// <summary>True when there is no real card and a software driver draws. The result is the same, but each pixel is slow.</summary>
    public static bool Imitated { get; private set; }

    public static void Begin(Func<string, nint> find)
    {
        GL = GL.GetApi(find);
        Ready = true;
        var name = GL.GetStringS(StringName.Renderer) ?? "";
        Imitated = name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader") || name.Contains("Basic Render");
        if (Imitated) Machine.KeepMemory();
        GL.Enable(EnableCap.Blend);
        // All textures are premultiplied by alpha: soft edges stay clean, and light can simply be added.
        GL.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        GL.DepthFunc(DepthFunction.Lequal);
    }

    public static void End() => Ready = false;

    static readonly System.Collections.Concurrent.ConcurrentQueue<Action> Orphans = new();

    /// <summary>For finalizers: they run on a thread that must not call the graphics card.</summary>
    public static void FreeLater(Action free) => Orphans.Enqueue(free);

    public static void Sweep()
    {
        while (Orphans.TryDequeue(out var free)) if (Ready) free();
    }
}
