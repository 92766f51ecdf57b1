using Silk.NET.OpenGL;
using Engine.Meshes;

namespace Engine.Drawing;

/// <summary>
/// Draws a picture that has one sample for each pixel into the window, and softens the steps along its edges: there each pixel is mixed with its neighbours on the same side of the edge.
/// </summary>
static class SoftEdges
{
    static Shader? shader;

    public static void Draw(Texture picture)
    {
        var gl = Gpu.GL;
        shader ??= new("soft edges", ScreenQuad.Vertex, """
            in vec2 at; out vec4 result; uniform sampler2D picture; uniform vec2 pixel;
            vec3 near(vec2 off) { return texture(picture, at + off).rgb; }
            float light(vec3 c) { return dot(c, vec3(0.3, 0.6, 0.1)); }
            float corner(float x, float y) { return light(near(pixel * vec2(x, y) / 2.0)); }
            void main()
            {
                vec3 own = near(vec2(0));
                float here = light(own), upLeft = corner(-1.0, 1.0), upRight = corner(1.0, 1.0), downLeft = corner(-1.0, -1.0), downRight = corner(1.0, -1.0);
                float least = min(here, min(min(upLeft, upRight), min(downLeft, downRight))), most = max(here, max(max(upLeft, upRight), max(downLeft, downRight)));
                result = vec4(own, 1);
                if (most - least < 0.06) return;
                // Along the edge the light stays the same. The flatter the edge lies, the longer its steps are.
                vec2 along = vec2(downLeft + downRight - upLeft - upRight, upRight + downRight - upLeft - downLeft);
                along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.02 + 0.03 * (upLeft + upRight + downLeft + downRight)), -6.0, 6.0) * pixel;
                vec3 few = (near(along / 6.0) + near(-along / 6.0)) / 2.0, many = (few + (near(along / 2.0) + near(-along / 2.0)) / 2.0) / 2.0;
                float mean = light(many);
                // Farther away there may be something else.
                result.rgb = mean < least || mean > most ? few : many;
            }
            """);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.Blend);
        gl.Viewport(0, 0, (uint)picture.Width, (uint)picture.Height);
        shader.Use();
        picture.Bind(0);
        shader.Set("picture", 0);
        shader.Set("pixel", new Vector2(1f / picture.Width, 1f / picture.Height));
        ScreenQuad.Draw();
        gl.Enable(EnableCap.Blend);
    }
}
