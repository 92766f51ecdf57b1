using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Shader;

namespace Engine.Meshes;

/// <summary>Lets everything on this object and below it shine: models in one colour, flat pictures in their own. Animate its <see cref="Tint"/>.</summary>
public sealed class Glow : Component, ITinted
{
    static readonly List<Glow> Live = [];
    static RenderTarget? _a, _b, _shape;
    static Shader? _blur, _show;

    Below<Visual>? _all;
    readonly List<Model> _models = [];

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
        if (_a?.Width != width || _a.Height != height)
        {
            _a?.Dispose();
            _b?.Dispose();
            _shape?.Dispose();
            (_a, _b, _shape) = (new(width, height), new(width, height), new(width, height));
        }
        var gl = Gpu.GL;
        Into(_shape!);
        gl.Disable(EnableCap.DepthTest);
        foreach (var glow in Live) if (glow.Shines(painter)) glow.Draw(painter);
        painter.Own();

        var blur = _blur ??= new("blur", ScreenQuad.Vertex, """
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
            Blur(round == 0 ? _shape! : _a, _b!, new((1 + round) / (float)width, 0));
            Blur(_b!, _a, new(0, (1 + round) / (float)height));
        }
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.One);
        painter.Return();
        var show = _show ??= new("glow", ScreenQuad.Vertex, """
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
        _a.Texture.Bind(0);
        _shape!.Texture.Bind(1);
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
        _models.Clear();
        foreach (var visual in (_all ??= new(Object)).Found)
            if (visual is Model model) _models.Add(model);
            else visual.Draw(painter);
        painter.Own();
        var light = Tint.A * Strength;
        MeshPass.DrawFlat(painter, _models, new(Tint.R * light, Tint.G * light, Tint.B * light), 0);
    }
}
