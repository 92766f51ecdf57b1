namespace Engine.Drawing;

/// <summary>The shader for sprites with an outline or a blended colour. Each of them needs a draw call of its own.</summary>
static class SpriteLook
{
    static Shader? shader;

    // Outside of the picture's own part the shader must read nothing, because its neighbours on the same texture begin there.
    const string Fragment = """
        in vec2 at; in vec4 colour; out vec4 result;
        uniform sampler2D picture; uniform vec4 part, outline, blend; uniform vec2 reach; uniform float least;
        vec4 look(vec2 p) {
            vec2 inside = step(part.xy, p) * step(p, part.zw);
            return textureLod(picture, clamp(p, part.xy, part.zw), 0) * inside.x * inside.y;
        }
        void main() {
            vec4 own = look(at);
            own.rgb = mix(own.rgb, blend.rgb * own.a, blend.a);
            // The line stays around the shape when its inside fades.
            float inside = own.a;
            own *= colour;
            if (outline.a > 0) {
                float near = 0;
                for (int i = 0; i < 16; i++) {
                    vec2 way = vec2(cos(i * 0.3927), sin(i * 0.3927)) * reach;
                    near = max(near, max(look(at + way).a, look(at + way * 0.5).a));
                }
                own += vec4(outline.rgb, 1) * outline.a * near * (1 - inside);
            }
            if (own.a < least) discard;
            result = own;
        }
        """;

    public static void Draw(Batch batch, Sprite sprite, Picture picture, in Matrix4x4 place, Vector4 frame, uint ink, Color outline, float width)
    {
        var shader = SpriteLook.shader ??= new Shader("sprite look", Batch.Vertex, Fragment);
        batch.Use(shader);
        shader.Set("part", picture.Spots);
        shader.Set("outline", outline);
        shader.Set("blend", sprite.BlendColor.Fade(sprite.BlendColor.A * sprite.Blend));
        var texel = width * picture.PixelsPerUnit;
        shader.Set("reach", new Vector2(texel / picture.Texture.Width, texel / picture.Texture.Height));
        sprite.Fill(batch, picture, place, frame, ink, outline.A > 0 ? width : 0);
        batch.Use(null);
    }
}
