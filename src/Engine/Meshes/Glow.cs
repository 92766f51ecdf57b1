using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Shader;

namespace Engine.Meshes;

/// <summary>
/// Lets everything on this object and below it shine: models in one colour, flat pictures in their own. What is hidden doesn't shine. Animate its <see cref="Tint"/>.
/// </summary>
public sealed class Glow : Component, ITinted
{
    static readonly List<Glow> Live = [];
    static RenderTarget? a, b, shape, depth;
    static Shader? blur, show;

    Below<Visual>? all;
    readonly List<Model> models = [];

    public Color Tint { get; set; } = Color.Of("#FFE07A");
    public float Strength { get; set; } = 1.4f;

    internal override void Attach()
    {
        if (Live.Count == 0) Passes.Join(Moment.AfterWorld, typeof(Glow), DrawAll);
        Live.Add(this);
    }

    internal override void Detach()
    {
        Live.Remove(this);
        if (Live.Count == 0) Passes.Leave(typeof(Glow));
    }

    static void DrawAll(Painter painter)
    {
        var any = false;
        foreach (var glow in Live) any |= glow.Shines(painter);
        if (!any) return;
        // A quarter of the width is enough, because it is blurred anyway.
        var (width, height) = (Math.Max(16, (int)painter.Port.Width / 4), Math.Max(16, (int)painter.Port.Height / 4));
        if (a?.Width != width || a.Height != height)
        {
            a?.Dispose();
            b?.Dispose();
            shape?.Dispose();
            (a, b, shape) = (new(width, height), new(width, height), new(width, height));
        }
        var gl = Gpu.GL;
        TakeDepth(painter, shape!);
        Into(shape!);
        gl.Enable(EnableCap.DepthTest);
        // The copy is coarser than the picture. Without an offset the thing would hide itself in places.
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-2, -2);
        foreach (var glow in Live) if (glow.Shines(painter)) glow.Draw(painter);
        painter.Own();
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.Disable(EnableCap.DepthTest);

        var blur = Glow.blur ??= new("blur", ScreenQuad.Vertex, """
            in vec2 at; out vec4 result; uniform sampler2D picture; uniform vec2 reach;
            void main()
            {
                result = texture(picture, at) * 0.2270 + (texture(picture, at + reach * 1.3846) + texture(picture, at - reach * 1.3846)) * 0.3162
                    + (texture(picture, at + reach * 3.2308) + texture(picture, at - reach * 3.2308)) * 0.0703;
            }
            """);
        gl.Disable(EnableCap.Blend);
        for (var round = 0; round < 3; round++)
        {
            Blur(round == 0 ? shape! : a, b!, new((1 + round) / (float)width, 0));
            Blur(b!, a, new(0, (1 + round) / (float)height));
        }
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        painter.Return();
        var show = Glow.show ??= new("glow", ScreenQuad.Vertex, """
            in vec2 at; out vec4 result; uniform sampler2D picture, shape;
            void main()
            {
                // The thing itself gets brighter too, but it must stay recognisable.
                result = vec4(texture(picture, at).rgb * (1.0 - 0.75 * texture(shape, at).a), 0);
            }
            """);
        show.Use();
        show.Set("picture", 0);
        show.Set("shape", 1);
        a.Texture.Bind(0);
        shape!.Texture.Bind(1);
        ScreenQuad.Draw();
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);

        void Blur(RenderTarget from, RenderTarget to, Vector2 reach)
        {
            Into(to);
            blur.Use();
            blur.Set("picture", 0);
            blur.Set("reach", reach);
            from.Texture.Bind(0);
            ScreenQuad.Draw();
        }
    }

    /// <summary>Copies the depth of the picture into that of the shape, so that the same things hide what shines.</summary>
    static void TakeDepth(Painter painter, RenderTarget shape)
    {
        var (gl, port) = (Gpu.GL, painter.Port);
        var (left, bottom, width, height) = ((int)port.X, (int)port.Y, (int)port.Width, (int)port.Height);
        if (depth?.Width != width || depth.Height != height)
        {
            depth?.Dispose();
            depth = new(width, height);
            depth.Use();
        }
        shape.Use();
        painter.Return();
        gl.Disable(EnableCap.ScissorTest);
        // A picture with several samples can only be copied in its full size.
        Copy(depth, left, bottom);
        depth.UseToRead();
        Copy(shape, 0, 0);

        void Copy(RenderTarget to, int x, int y)
        {
            to.UseToWrite();
            gl.BlitFramebuffer(x, y, x + width, y + height, 0, 0, to.Width, to.Height, ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
        }
    }

    static void Into(RenderTarget target)
    {
        var gl = Gpu.GL;
        target.Use();
        gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        gl.Scissor(0, 0, (uint)target.Width, (uint)target.Height);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    bool Shines(Painter painter) => Tint.A > 0 && Strength > 0 && (painter.Camera!.Layers & 1 << Object.Layer) != 0;

    void Draw(Painter painter)
    {
        models.Clear();
        foreach (var visual in (all ??= new(Object)).Found)
            if (visual is Model model) models.Add(model);
            else visual.Draw(painter);
        painter.Own();
        var light = Tint.A * Strength;
        MeshPass.DrawFlat(painter, models, new(Tint.R * light, Tint.G * light, Tint.B * light), 0);
    }
}
