namespace Places.Games.Drawing.MirrorDrawingGame;

/// <summary>Shows a quarter of a picture four times: above in the still air, below in the water, which never is quite still.</summary>
static class LakeLight
{
    public static readonly Surface Surface = new("lake light", """
        uniform sampler2D _Light, _Glow;
        void paint(inout Paint p)
        {
            p.lit = 0.0;
            vec2 way = spot - 0.5, at = abs(way) * 2.0;
            float water = step(way.y, 0.0), deep = at.y * water;
            at.x += water * (sin(at.y * 64.0 + now * 2.1 + way.x * 7.0) * 0.0035 + sin(at.y * 23.0 - now * 1.3) * 0.003) * smoothstep(0.0, 0.2, at.y);
            vec2 pixel = 0.7 / vec2(textureSize(_Light, 0));
            vec4 light = (texture(_Light, at) * 2.0 + texture(_Light, at + vec2(pixel.x, 0.0)) + texture(_Light, at - vec2(pixel.x, 0.0))
                + texture(_Light, at + vec2(0.0, pixel.y)) + texture(_Light, at - vec2(0.0, pixel.y))) / 6.0;
            float soft = max(fwidth(light.a), 0.02), line = smoothstep(0.5 - soft, 0.5 + soft, light.a);
            vec3 colour = light.rgb / max(light.a, 0.001);
            // A line of light is whitest in its middle.
            colour = mix(colour, vec3(1.0), (0.75 - 0.5 * water) * smoothstep(0.7, 1.0, light.a));
            vec4 glow = texture(_Glow, at);
            float shine = 1.0 - exp(-2.4 * glow.a);
            vec3 sum = colour * line + glow.rgb / max(glow.a, 0.001) * shine * 0.85 * (1.0 - line);
            float all = max(line, shine * 0.85);
            p.colour = vec4(sum / max(all, 0.001) * mix(1.0, 0.92, water), all * (1.0 - 0.28 * water - 0.3 * deep));
        }
        """);
}
