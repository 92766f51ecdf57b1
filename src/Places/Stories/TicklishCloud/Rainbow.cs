namespace Places.Stories.TicklishCloud;

/// <summary>Gets two more stripes each time that the cloud flies along it. The whole one plays a note under each finger.</summary>
public sealed class Rainbow : Component, IPress
{
    const float Inner = 4.5f, Outer = 5.9f;
    const int Stripes = 6, Corners = 60;

    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];

    static readonly Surface Colors = new("rainbow", """
        uniform float outer, wide, stripes, sweep;
        void paint(inout Paint p)
        {
            float at = (outer - length(atLocal.xy)) / wide * 6.0;
            float stripe = clamp(floor(at), 0.0, 5.0);
            vec3 c = stripe < 0.5 ? vec3(1.0, 0.42, 0.47) : stripe < 1.5 ? vec3(1.0, 0.68, 0.33) : stripe < 2.5 ? vec3(1.0, 0.9, 0.42)
                : stripe < 3.5 ? vec3(0.5, 0.86, 0.5) : stripe < 4.5 ? vec3(0.42, 0.74, 1.0) : vec3(0.73, 0.56, 1.0);
            float along = 1.0 - atan(atLocal.y, atLocal.x) / 3.14159;
            bool seen = stripe < stripes || (stripe < stripes + 2.0 && along < sweep);
            p.lit = 0.0;
            // It has soft edges, and fades towards the ground.
            p.colour = vec4(c, seen ? 0.8 * smoothstep(0.0, 0.12, at) * smoothstep(6.0, 5.88, at) * smoothstep(0.1, 0.27, min(along, 1.0 - along)) : 0.0);
        }
        """);

    Material skin = null!;
    int stripes, note;

    public Camera Eye { get; set; } = null!;
    public bool Done => stripes >= Stripes;

    public override void OnWake()
    {
        var arch = new MeshBuilder();
        for (var i = 0; i <= Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (1 - i / (float)Corners));
            var (low, high) = (arch.Corner(new(cos * Inner, sin * Inner, 0)), arch.Corner(new(cos * Outer, sin * Outer, 0)));
            if (i > 0) arch.Quad(low - 2, low, high, high - 2);
        }
        skin = new(Colors) { Ink = 0, Gloss = 0, Rim = 0, SeeThrough = true, TwoSided = true };
        skin.Set("outer", Outer);
        skin.Set("wide", Outer - Inner);
        Object.Add<Model>(m => (m.Mesh, m.Material) = (arch.Done("rainbow"), skin));
        Sweep(0);
    }

    /// <summary>The place on it, from 0 on the left to 1, as it is seen so far before the background.</summary>
    public Vector3 Before(float along, float depth)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (0.86f - along * 0.74f));
        var (place, eye) = (Object.ToWorld(new Vector3(cos, sin, 0) * (Inner + Outer) / 2), Eye.Object.Position);
        return Vector3.Lerp(eye, place, (depth - eye.Z) / (place.Z - eye.Z));
    }

    /// <param name="along">So far the next two stripes are painted; at 1 they stay.</param>
    public void Sweep(float along)
    {
        if (Done) return;
        if (along >= 1) (stripes, along) = (stripes + 2, 0);
        skin.Set("stripes", stripes);
        skin.Set("sweep", along);
        if (!Done || Object.Get<BoxShape>() is not null) return;
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, Outer * 0.7f, 0), new(Outer * 1.8f, Outer * 0.6f, 0.1f), true));
    }

    public void OnPress(Touch touch) => Object.PlayOnce(Notes[note++ % Notes.Length]);
    public void OnRelease(Touch touch) { }
}
