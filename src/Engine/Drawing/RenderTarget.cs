using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// A picture that cameras draw into instead of the screen. Its <see cref="Texture"/> can be shown like
/// any other; <see cref="Read"/> copies it into the program.
/// </summary>
/// <param name="width">In pixels.</param>
/// <param name="height">In pixels.</param>
/// <param name="samples">4 makes the edges of meshes smooth. Without a real graphics card that is slow.</param>
public sealed class RenderTarget(int width, int height, int samples = 1) : IDisposable
{
    uint frame, depth, rough, colours;

    public int Width { get; } = width;
    public int Height { get; } = height;
    internal int Samples => samples;
    public Texture Texture { get; } = new(width, height) { Mips = false };

    internal void Use()
    {
        if (frame == 0) Make();
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, rough != 0 ? rough : frame);
    }

    /// <summary>Copies what was drawn into the texture. With a single sample it is already there.</summary>
    internal void Settle()
    {
        if (rough == 0) return;
        var gl = Gpu.GL;
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, rough);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>
    /// Copies a part of what was drawn into the window, or into another target of the same size and samples, which also gets the depth. What follows is drawn there.
    /// </summary>
    internal void CopyTo(RenderTarget? other, Rect part)
    {
        var gl = Gpu.GL;
        if (other is null) gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        else other.Use();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, rough != 0 ? rough : frame);
        gl.Disable(EnableCap.ScissorTest);
        Copy(ClearBufferMask.ColorBufferBit);
        if (other is not null) Copy(ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        gl.Enable(EnableCap.ScissorTest);

        void Copy(ClearBufferMask what)
        {
            var (left, bottom, right, top) = ((int)part.X, (int)part.Y, (int)part.Right, (int)part.Top);
            gl.BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, what, BlitFramebufferFilter.Nearest);
        }
    }

    /// <summary>For reading only, after <see cref="Settle"/>.</summary>
    internal void UseToRead()
    {
        if (frame == 0) Make();
        Gpu.GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
    }

    /// <summary>For a copy from the target that was used last. This one must have been used before.</summary>
    internal void UseToWrite() => Gpu.GL.BindFramebuffer(FramebufferTarget.DrawFramebuffer, frame);

    void Make()
    {
        var gl = Gpu.GL;
        Texture.Bind(0);
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture.Handle, 0);
        if (samples > 1)
        {
            rough = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, rough);
            colours = Attach(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        }
        depth = Attach(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
    }

    uint Attach(InternalFormat format, FramebufferAttachment place)
    {
        var gl = Gpu.GL;
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        if (samples > 1) gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)Width, (uint)Height);
        else gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    /// <summary>Copies what was drawn, or a part of it. This waits for the graphics card; to look at every frame use a <see cref="SmallView"/>.</summary>
    public Texture Read(Rect? part = null)
    {
        var p = ReadBack.Within(part, Width, Height);
        if (!Gpu.Ready) return new Texture(p.Width, p.Height) { Mips = false };
        UseToRead();
        return ReadBack.Texture(p, opaque: false);
    }

    public void Dispose()
    {
        Texture.Dispose();
        if (Gpu.Ready) Free(frame, rough, depth, colours);
        (frame, rough, depth, colours) = (0, 0, 0, 0);
        GC.SuppressFinalize(this);
    }

    /// <summary>Nobody has disposed of it: the card's memory is freed later; the texture frees itself.</summary>
    ~RenderTarget()
    {
        var (frame, rough, depth, colours) = (this.frame, this.rough, this.depth, this.colours);
        if (frame != 0) Gpu.FreeLater(() => Free(frame, rough, depth, colours));
    }

    // The card ignores the number 0.
    static void Free(uint frame, uint rough, uint depth, uint colours)
    {
        Gpu.GL.DeleteFramebuffer(frame);
        Gpu.GL.DeleteFramebuffer(rough);
        Gpu.GL.DeleteRenderbuffer(depth);
        Gpu.GL.DeleteRenderbuffer(colours);
    }
}
