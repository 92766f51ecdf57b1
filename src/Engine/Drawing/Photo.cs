using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>Takes pictures of the screen, for a photo album or a result window. Without a graphics card they have the right size but are empty.</summary>
public static class Photo
{
    /// <summary>What one camera sees now, without the interface. The part is in screen pixels; without it the whole picture is taken.</summary>
    public static Texture Of(Camera camera, Rect? part = null)
    {
        var (width, height) = camera.Target is { } own ? (own.Width, own.Height) : (Screen.Width, Screen.Height);
        if (!Gpu.Ready) return Empty(part, width, height);
        using var target = new RenderTarget(width, height, ScreenFrame.Samples);
        var before = camera.Target;
        try
        {
            camera.Target = target;
            Painting.DrawOnly(camera);
        }
        finally { camera.Target = before; }
        return target.Read(part);
    }

    /// <summary>The whole screen with the interface, in the resolution of the real window. The part is in screen pixels.</summary>
    public static Texture OfScreen(Rect? part = null)
    {
        if (!Gpu.Ready) return Empty(part, Screen.Width, Screen.Height);
        Painting.Draw();
        var (picture, scale) = (Screen.Picture, Screen.Picture.Width / Screen.Width);
        var p = part ?? new Rect(0, 0, Screen.Width, Screen.Height);
        var area = ReadBack.Within(new(p.X * scale, p.Y * scale, p.Width * scale, p.Height * scale), (int)picture.Width, (int)picture.Height);
        Gpu.GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        return ReadBack.Texture(area with { X = area.X + (int)picture.X, Y = area.Y + (int)picture.Y }, opaque: true);
    }

    static Texture Empty(Rect? part, int width, int height)
    {
        var area = ReadBack.Within(part, width, height);
        return new(area.Width, area.Height) { Mips = false };
    }
}
