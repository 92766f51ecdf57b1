namespace Engine.Meshes;

/// <summary>The colours of a sky from the top to the horizon, and what is seen in it.</summary>
public sealed record SkyLook(Color Top, Color Middle, Color Horizon)
{
    public Color Sun { get; init; } = Color.Of("#FFF6CF");
    /// <summary>Half the width of the sun, in degrees; 0 for no sun.</summary>
    public float SunSize { get; init; } = 3;
    /// <summary>Where the sun is: degrees to the right and above the horizon.</summary>
    public Vector2 SunPlace { get; init; } = new(24, 20);
    public float Stars { get; init; }
    /// <summary>The colour for the clouds of the scene.</summary>
    public Color Cloud { get; init; } = Color.White;

    public static readonly SkyLook
        Day = new(Color.Of("#3F9BEF"), Color.Of("#8BD0FA"), Color.Of("#E4F7FF")),
        Morning = new(Color.Of("#6FA8F0"), Color.Of("#FFD3C2"), Color.Of("#FFF0C9")) { SunPlace = new(-20, 6), SunSize = 4, Cloud = Color.Of("#FFEDE6") },
        Evening = new(Color.Of("#5A4FB5"), Color.Of("#F58FA8"), Color.Of("#FFC978")) { SunPlace = new(16, 4), SunSize = 5, Sun = Color.Of("#FFE9A0"), Cloud = Color.Of("#FFC7CF") },
        Night = new(Color.Of("#151A4F"), Color.Of("#2E3A8C"), Color.Of("#5C63BF")) { Sun = Color.Of("#FFF7DC"), SunSize = 2.6f, Stars = 1, Cloud = Color.Of("#6F78C9") },
        Candy = new(Color.Of("#FF9EC9"), Color.Of("#FFCBE0"), Color.Of("#FFF3D9")) { Cloud = Color.Of("#FFFAFC") },
        Winter = new(Color.Of("#8FB8E8"), Color.Of("#C9E2F7"), Color.Of("#F4FAFF")) { Sun = Color.Of("#FFFFFF"), SunSize = 2.4f },
        Space = new(Color.Of("#0E0B2E"), Color.Of("#24185C"), Color.Of("#4A2C86")) { SunSize = 0, Stars = 1.6f };
}

/// <summary>
/// The sky over its scene, for the scene's cameras whose backdrop is <see cref="Backdrop.Sky"/>. Only the first switched-on one counts. Without any there is
/// the <see cref="Common"/> one.
/// </summary>
public sealed class Sky : Component
{
    static readonly List<Sky> Live = [];
    static Shader? shader;

    public SkyLook Look { get; set; } = SkyLook.Day;

    /// <summary>The sky of scenes that have none of their own.</summary>
    public static SkyLook Common { get; set; } = SkyLook.Day;
    public static SkyLook Over(Scene scene) => First(scene)?.Look ?? Common;

    static Sky? First(Scene scene)
    {
        foreach (var sky in Live) if (sky.Object.Scene == scene) return sky;
        return null;
    }

    internal override void Attach() => Live.Add(this);
    internal override void Detach() => Live.Remove(this);

    internal static void Draw(Painter painter, Camera camera)
    {
        var shader = Sky.shader ??= new Shader("sky", ScreenQuad.Vertex, """
            in vec2 at; out vec4 result;
            uniform vec4 top, middle, horizon, sun; uniform vec3 sunWay; uniform float sunSize, stars, now;
            uniform mat4 turn; uniform vec2 lens;
            float chance(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }
            void main()
            {
                vec3 way = normalize((turn * vec4((at * 2.0 - 1.0) * lens, 1, 0)).xyz);
                float up = way.y;
                vec3 c = mix(horizon.rgb, middle.rgb, smoothstep(-0.04, 0.17, up));
                c = mix(c, top.rgb, smoothstep(0.08, 0.52, up));
                if (stars > 0.0)
                {
                    vec2 p = vec2(atan(way.x, way.z), asin(up)) * 26.0;
                    vec2 cell = floor(p);
                    float lot = chance(cell);
                    vec2 place = vec2(chance(cell + 7.0), chance(cell + 13.0)) * 0.6 + 0.2;
                    float size = 0.03 + 0.05 * chance(cell + 3.0);
                    float glimmer = 0.75 + 0.25 * sin(now * (1.0 + lot * 3.0) + lot * 40.0);
                    c += step(0.72, lot) * smoothstep(size, size * 0.4, length(fract(p) - place)) * glimmer * stars * smoothstep(0.0, 0.25, up);
                }
                if (sunSize > 0.0)
                {
                    float off = acos(clamp(dot(way, sunWay), -1.0, 1.0));
                    c += (sun.rgb - c) * 0.35 * smoothstep(sunSize * 7.0, sunSize, off);
                    c = mix(c, sun.rgb, 0.45 * smoothstep(sunSize * 1.55, sunSize * 1.5, off) + 0.55 * smoothstep(sunSize * 1.03, sunSize, off));
                }
                result = vec4(c, 1);
            }
            """);
        var look = Over(camera.Object.Scene);
        shader.Use();
        shader.Set("top", look.Top);
        shader.Set("middle", look.Middle);
        shader.Set("horizon", look.Horizon);
        shader.Set("sun", look.Sun);
        shader.Set("sunWay", Turns.Of(-look.SunPlace.Y, look.SunPlace.X, 0).Apply(Vector3.UnitZ));
        shader.Set("sunSize", look.SunSize * Calc.ToRadians);
        shader.Set("stars", look.Stars);
        shader.Set("now", (float)(Clock.Now % 3600));
        // For a flat camera the sky looks as it does for an ordinary one.
        var slope = MathF.Tan((camera.Flat ? 40 : camera.FieldOfView) * Calc.ToRadians / 2);
        shader.Set("lens", new Vector2(slope * camera.Aspect, slope));
        shader.Set("turn", Matrix4x4.CreateFromQuaternion(camera.Object.Turn));
        ScreenQuad.Draw(behind: true);
    }
}
