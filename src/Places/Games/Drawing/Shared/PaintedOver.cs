namespace Places.Games.Drawing.Shared;

/// <summary>
/// A layer that the child paints away, such as grey from the sky or snow from a meadow. Where a <see cref="Game.Effects.Painters.MaterialPainter"/> has made its
/// mask transparent, one sees what lies behind, and around it a rim of fresh paint with the marks of the bristles.
/// <code>plane.Add&lt;Model>(m => (m.Mesh, m.Material, m.Order) = (Forms.Page(), PaintedOver.Material("#C3C9D6", "#EDEFF5", "#4FA8F0"), PaintedOver.BelowShadows));</code>
/// </summary>
static class PaintedOver
{
    /// <summary>So friends' shadows fall on it.</summary>
    public const int BelowShadows = -950;

    // Most pixels are far from any edge: they cost five looks at the mask, and only the others are worth a closer one.
    static readonly Surface Surface = new("wet paint", """
        uniform sampler2D _Mask; uniform vec4 patches, wet; uniform float soft, lights;
        float cover(vec2 off) { return texture(_Mask, spot + off * soft).a; }
        float chance(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
        // Soft random bumps, for bristles that don't all reach equally far.
        float bristles(vec2 p)
        {
            vec2 cell = floor(p), in_ = fract(p);
            in_ = in_ * in_ * (3.0 - 2.0 * in_);
            return mix(mix(chance(cell), chance(cell + vec2(1, 0)), in_.x), mix(chance(cell + vec2(0, 1)), chance(cell + vec2(1)), in_.x), in_.y) - 0.5;
        }
        void paint(inout Paint p)
        {
            p.lit = lights; p.even = 1.0;
            float broad = sin(spot.x * 7.0 + sin(spot.y * 9.0) * 1.6) * sin(spot.y * 19.0 + sin(spot.x * 5.0) * 1.7);
            p.colour.rgb *= mix(vec3(1), patches.rgb, 0.5 + 0.5 * broad);
            float sum = cover(vec2(0)) + cover(vec2(1, 0)) + cover(vec2(-1, 0)) + cover(vec2(0, 1)) + cover(vec2(0, -1));
            if (sum > 4.99) return;
            if (sum < 0.01) { p.colour.a = 0.0; return; }
            for (int i = 0; i < 12; i++)
            {
                float turn = float(i) * 2.4;
                sum += cover(vec2(cos(turn), sin(turn)) * sqrt((float(i) + 0.5) / 12.0));
            }
            float left = sum / 17.0 + bristles(spot * 75.0) * 0.3 + bristles(spot * 210.0) * 0.12;
            float layer = smoothstep(0.5, 0.56, left), ridge = smoothstep(0.16, 0.24, left) * (1.0 - layer);
            // The ridge of paint shines on its upper side.
            vec3 fresh = wet.rgb * (0.86 + 0.3 * smoothstep(0.3, 0.5, left));
            p.colour.rgb = mix(fresh, p.colour.rgb * (0.8 + 0.2 * smoothstep(0.56, 0.8, left)), layer);
            p.colour.a = max(layer, ridge * wet.a);
        }
        """);

    /// <param name="clouds">Soft patches of the layer are tinted with it.</param>
    /// <param name="rim">Of the fresh paint.</param>
    /// <param name="soft">The width of its edge, as a share of the plane.</param>
    /// <param name="lit">How much the scene's light counts, 0 to 1.</param>
    public static Material Material(string color, string clouds, string rim, float soft = 0.012f, float lit = 1)
    {
        var material = new Material(Surface) { Color = Color.Of(color), Ink = 0, Gloss = 0, Rim = 0, SeeThrough = true };
        material.Set("patches", Color.Of(clouds));
        material.Set("wet", Color.Of(rim));
        material.Set("soft", soft);
        material.Set("lights", lit);
        material.Set("_Mask", (Texture?)null);
        return material;
    }
}
