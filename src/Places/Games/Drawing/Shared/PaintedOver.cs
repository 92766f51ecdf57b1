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
        uniform sampler2D _Mask; uniform vec4 patches, wet; uniform float soft, lights, drips;
        float chance(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
        // Soft random bumps, for bristles that don't all reach equally far.
        float bristles(vec2 p)
        {
            vec2 cell = floor(p), in_ = fract(p);
            in_ = in_ * in_ * (3.0 - 2.0 * in_);
            return mix(mix(chance(cell), chance(cell + vec2(1, 0)), in_.x), mix(chance(cell + vec2(0, 1)), chance(cell + vec2(1)), in_.x), in_.y) - 0.5;
        }
        float cover(vec2 at) { return texture(_Mask, at).a; }
        void paint(inout Paint p)
        {
            p.lit = lights; p.even = 1.0;
            float broad = sin(spot.x * 7.0 + sin(spot.y * 9.0) * 1.6) * sin(spot.y * 19.0 + sin(spot.x * 5.0) * 1.7);
            p.colour.rgb *= mix(vec3(1), patches.rgb, 0.5 + 0.5 * broad);
            float far = soft * 2.0;
            float sum = cover(spot) + cover(spot + vec2(far, 0)) + cover(spot - vec2(far, 0)) + cover(spot + vec2(0, far + drips)) + cover(spot - vec2(0, far));
            if (sum > 4.99) return;
            if (sum < 0.01) { p.colour.a = 0.0; return; }

            // No hand draws a straight edge.
            vec2 at = spot + soft * 0.7 * vec2(sin(spot.y * 23.0 + sin(spot.x * 15.0) * 1.2), sin(spot.x * 21.0 + sin(spot.y * 17.0) * 1.2));
            float left = 0.0;
            for (int i = 0; i < 20; i++)
            {
                float turn = float(i) * 2.4;
                left += cover(at + vec2(cos(turn), sin(turn)) * soft * sqrt((float(i) + 0.5) / 20.0)) / 20.0;
            }
            left += (bristles(spot * 75.0) + bristles(spot * 210.0) * 0.5) * left * (1.0 - left);
            float layer = smoothstep(0.62, 0.68, left), ridge = smoothstep(0.1, 0.2, left) * (1.0 - layer);
            // Each hair has drawn its line along the stroke, and the ridge of paint shines on its upper side.
            float hairs = sin(left * 34.0 + bristles(spot * 14.0) * 9.0);
            vec3 fresh = wet.rgb * (0.9 + 0.07 * hairs + 0.2 * smoothstep(0.4, 0.6, left));
            if (drips > 0.0)
            {
                float aside = (fract(spot.x * 34.0) - 0.5) / 0.3, strong = chance(vec2(floor(spot.x * 34.0), 7.0));
                // A drop hangs at the end of each run.
                float run = drips * strong * strong - soft * 0.6 * (1.0 - sqrt(max(0.0, 1.0 - aside * aside)));
                float drop = abs(aside) < 1.0 && run > 0.0 ? (1.0 - cover(at + vec2(0, run))) * layer : 0.0;
                fresh *= 1.0 + drop * (0.22 * (1.0 - smoothstep(0.1, 0.35, abs(aside + 0.3))) - 0.14 * smoothstep(0.5, 1.0, abs(aside)));
                ridge = max(ridge, drop);
                layer *= 1.0 - drop;
            }
            p.colour.rgb = mix(fresh, p.colour.rgb * (0.85 + 0.15 * smoothstep(0.68, 0.98, left)), layer);
            p.colour.a = max(layer, ridge * wet.a);
        }
        """);

    /// <param name="clouds">Soft patches of the layer are tinted with it.</param>
    /// <param name="rim">Of the fresh paint.</param>
    /// <param name="soft">The width of its edge, as a share of the plane.</param>
    /// <param name="lit">How much the scene's light counts, 0 to 1.</param>
    /// <param name="drips">How far fresh paint runs down, as a share of the plane.</param>
    public static Material Material(string color, string clouds, string rim, float soft = 0.02f, float lit = 1, float drips = 0)
    {
        var material = new Material(Surface) { Color = Color.Of(color), Ink = 0, Gloss = 0, Rim = 0, SeeThrough = true };
        material.Set("patches", Color.Of(clouds));
        material.Set("wet", Color.Of(rim));
        material.Set("soft", soft);
        material.Set("lights", lit);
        material.Set("drips", drips);
        material.Set("_Mask", (Texture?)null);
        return material;
    }
}
