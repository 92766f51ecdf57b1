using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// A small copy of a large picture, for games that check every frame which colours there are or how much is covered. It never waits for the graphics card:
/// <see cref="Ask"/> orders a new copy and delivers the one that was ordered before.
/// </summary>
public sealed class SmallView(int width, int height)
{
    uint buffer;
    bool ordered;

    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Rows start at the bottom, as in <see cref="Texture.Pixels"/>. All of them are 0 until the first copy arrives.</summary>
    public uint[] Pixels { get; } = new uint[width * height];

    RenderTarget? half, small;

    /// <summary>Call it in each frame in which you want to check the picture. True when <see cref="Pixels"/> are new.</summary>
    public unsafe bool Ask(RenderTarget from)
    {
        if (!Gpu.Ready) return false;
        var gl = Gpu.GL;
        if (buffer == 0)
        {
            buffer = gl.GenBuffer();
            gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
            gl.BufferData(BufferTargetARB.PixelPackBuffer, (nuint)(Pixels.Length * 4), null, BufferUsageARB.StreamRead);
        }
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, buffer);
        var came = ordered;
        if (ordered)
        {
            gl.GetBufferSubData<uint>(BufferTargetARB.PixelPackBuffer, 0, Pixels.AsSpan());
            for (var i = 0; i < Pixels.Length; i++) Pixels[i] = Inks.Uncover(Pixels[i]);
        }
        half ??= new(Width * 4, Height * 4);
        small ??= new(Width, Height);
        gl.Disable(EnableCap.ScissorTest);
        Shrink(from, half);
        Shrink(half, small);
        small.UseToRead();
        gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.BindBuffer(BufferTargetARB.PixelPackBuffer, 0);
        ordered = true;
        return came;
    }

    static void Shrink(RenderTarget from, RenderTarget to)
    {
        to.Use();
        from.UseToRead();
        Gpu.GL.BlitFramebuffer(0, 0, from.Width, from.Height, 0, 0, to.Width, to.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
    }
}
