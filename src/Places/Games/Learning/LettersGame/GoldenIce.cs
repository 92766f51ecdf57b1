namespace Places.Games.Learning.LettersGame;

/// <summary>What the child's paint looks like: polished ice in one colour, over which light runs.</summary>
static class GoldenIce
{
    public static readonly Color Gold = Color.Of("#FFC52E");

    public static readonly Surface Surface = new("golden ice", """
        void paint(inout Paint p)
        {
            p.lit = 0.0;
            // What the otter has only shown is half transparent in the picture. It looks like hoarfrost.
            p.colour.rgb = mix(vec3(1.0), p.colour.rgb, smoothstep(0.2, 1.0, p.colour.a));
            p.colour.a = smoothstep(0.1, 0.5, p.colour.a);
            float slant = spot.x * 0.8 + spot.y;
            float streaks = smoothstep(0.55, 1.0, sin(slant * 26.0) * 0.5 + 0.5) * 0.22;
            float glint = smoothstep(0.06, 0.0, abs(fract(slant * 0.5 - now * 0.22) - 0.5)) * 0.45;
            p.colour.rgb = mix(p.colour.rgb, vec3(1.0), streaks + glint);
        }
        """);

    public static Color Of(LettersBucketColorType bucket) => Color.Of(bucket switch
    {
        LettersBucketColorType.Red => "#F2504A",
        LettersBucketColorType.Green => "#48BF62",
        LettersBucketColorType.Blue => "#3F6FE6",
        _ => "#514767"
    });
}
