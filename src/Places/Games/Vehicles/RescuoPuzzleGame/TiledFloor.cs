namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>The floor from the child to the wall, with the lamp's light on it. It is a body and no drawing, so that friends throw their shadows on it.</summary>
static class TiledFloor
{
    /// <summary>Seen from the game's camera, it meets the wall there.</summary>
    const float WallFoot = 1.8f, Depth = 6;

    static readonly Surface Tiles = new("workshop floor", """
        void paint(inout Paint p) {
            vec2 tile = vec2(atWorld.x, atWorld.z + 0.2) / 0.62;
            vec2 soft = fwidth(tile);
            vec2 gap = smoothstep(vec2(0.485) - soft, vec2(0.485) + soft * 0.3, abs(fract(tile) - 0.5));
            float far = clamp((atWorld.z + 1.6) / 3.3, 0.0, 1.0);
            vec3 stone = mix(vec3(0.71, 0.64, 0.83), vec3(0.50, 0.42, 0.66), far);
            stone *= 1.0 + 0.05 * sin(floor(tile.x + 0.5) * 12.9 + floor(tile.y + 0.5) * 78.2);
            vec2 pool = (atWorld.xz - vec2(0.06, -0.6)) / vec2(1.25, 1.0);
            stone += vec3(0.16, 0.13, 0.02) * (1.0 - smoothstep(0.55, 1.0, length(pool)));
            p.colour.rgb = mix(stone, stone * 0.8, max(gap.x, gap.y));
            p.colour.rgb *= 1.0 - 0.25 * smoothstep(1.45, 1.8, atWorld.z);
            p.lit = 0.0;
        }
        """);

    public static void Put(Scene scene) => scene.Put("Tiles").Add<Model>(m =>
        (m.Mesh, m.Material, m.Object.Position) = (Forms.Ground(16, Depth), new(Tiles) { Ink = 0, Gloss = 0, Rim = 0 }, new(0, -0.03f, WallFoot - Depth / 2)));
}
