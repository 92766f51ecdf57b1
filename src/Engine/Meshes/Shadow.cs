using Silk.NET.OpenGL;
using Shader = Engine.Drawing.Shader;

namespace Engine.Meshes;

/// <summary>A soft round shadow on the ground below its object. It gets paler and wider as the object rises.</summary>
public sealed class Shadow : Component
{
    const int Most = 60;

    static readonly List<Shadow> Live = [];
    static readonly Vector4[] Places = new Vector4[Most], Ups = new Vector4[Most];
    static Shader? shader;

    /// <summary>How strong all shadows are: 1 is as they were made, 0 shows none.</summary>
    public static float Common { get; set; } = 1;

    /// <summary>Half its width and depth, in metres.</summary>
    public Vector2 Size { get; set; } = new(0.25f, 0.2f);
    public float Strength { get; set; } = 0.4f;
    /// <summary>The height of the ground.</summary>
    public float Ground { get; set; }
    /// <summary>For hills: gives the height of the ground at x and z, instead of <see cref="Ground"/>.</summary>
    public Func<float, float, float>? Hills { get; set; }

    internal float GroundAt(Vector3 place) => Hills?.Invoke(place.X, place.Z) ?? Ground;

    static Shadow() => Passes.Join(Moment.AfterSolid, typeof(Shadow), DrawAll, order: -900);

    internal override void Attach() => Live.Add(this);
    internal override void Detach() => Live.Remove(this);

    static void DrawAll(Painter painter)
    {
        var count = 0;
        foreach (var shadow in Live)
        {
            if ((painter.Camera!.Layers & 1 << shadow.Object.Layer) == 0 || !shadow.Measure(ref Places[count], ref Ups[count])) continue;
            if (++count == Most) { Draw(painter, count); count = 0; }
        }
        if (count > 0) Draw(painter, count);
    }

    bool Measure(ref Vector4 place, ref Vector4 up)
    {
        ref readonly var at = ref Object.World;
        var (x, y, z) = (at.M41, at.M42, at.M43);
        var ground = GroundAt(new(x, y, z));
        var height = MathF.Max(0, y - ground);
        var strength = Common * Strength / (1 + height * 2.2f);
        if (strength < 0.01f) return false;
        var wide = (1 + height * 0.5f) * new Vector2(at.M11, at.M13).Length();
        // The higher the object is, the farther the shadow moves away from the light.
        place = new(x + height * 0.2f, ground, z + height * 0.1f, strength);
        up = new(0, 0, Size.X * wide, Size.Y * wide);
        if (Hills is null) return true;
        const float step = 0.1f;
        up.X = (Hills(x + step, z) - Hills(x - step, z)) / (2 * step);
        up.Y = (Hills(x, z + step) - Hills(x, z - step)) / (2 * step);
        return true;
    }

    static void Draw(Painter painter, int count)
    {
        var shader = Shadow.shader ??= new("shadows", $$"""
            uniform mat4 view; uniform vec3 eye; uniform vec4 places[{{Most}}], ups[{{Most}}];
            out vec2 at; out float strength;
            void main()
            {
                at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;
                vec4 p = places[gl_InstanceID], u = ups[gl_InstanceID];
                strength = p.w;
                vec2 off = at * u.zw;
                vec3 place = p.xyz + vec3(off.x, dot(off, u.xy) + 0.014, off.y);
                // Moves it a little towards the camera, in front of the ground.
                gl_Position = view * vec4(place + normalize(eye - place) * 0.035, 1);
            }
            """, """
            in vec2 at; in float strength; out vec4 result;
            void main()
            {
                float r = length(at);
                result = vec4(0.16, 0.10, 0.30, 1) * strength * (0.55 * smoothstep(1.0, 0.45, r) + 0.45 * smoothstep(0.72, 0.4, r));
            }
            """);
        painter.Own();
        shader.Use();
        shader.Set("view", painter.View);
        shader.Set("eye", painter.Eye);
        shader.Set("places", Places.AsSpan(0, count));
        shader.Set("ups", Ups.AsSpan(0, count));
        ScreenQuad.DrawSquares(count);
    }
}
