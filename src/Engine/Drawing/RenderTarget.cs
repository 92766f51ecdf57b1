using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>A picture that cameras draw into instead of the screen.</summary>
public sealed class RenderTarget(int width, int height) : IDisposable
{
    uint _frame, _depth;

    public int Width { get; } = width;
    public int Height { get; } = height;
    public Texture Texture { get; } = new(width, height);

    internal void Use()
    {
        var gl = Gpu.GL;
        if (_frame == 0)
        {
            Texture.Bind(0);
            _frame = gl.GenFramebuffer();
            _depth = gl.GenRenderbuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, _depth);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture.Handle, 0);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
    }

    public void Dispose()
    {
        Texture.Dispose();
        if (_frame == 0 || !Gpu.Ready) return;
        Gpu.GL.DeleteFramebuffer(_frame);
        Gpu.GL.DeleteRenderbuffer(_depth);
        _frame = 0;
    }
}
