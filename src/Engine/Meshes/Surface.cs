namespace Engine.Meshes;

/// <summary>
/// What a material is made of, as text for the graphics card. <paramref name="paint"/> holds <c>void paint(inout Paint p)</c>, which may change
/// what is about to be lit; <paramref name="shape"/> holds <c>void shape(inout vec3 place, inout vec3 normal)</c>, which may move corners.
/// Both may declare uniforms: a material's values of the same name arrive there. See <c>SurfaceText</c> for what they can read.
/// The ink line takes its colour from below the paint.
/// </summary>
public sealed class Surface(string name, string? paint = null, string? shape = null)
{
    /// <summary>Two soft steps of light, a rim, a highlight.</summary>
    public static readonly Surface Toon = new("toon");
    /// <summary>Its own colour, whatever the light.</summary>
    public static readonly Surface Flat = new("flat", "void paint(inout Paint p) { p.lit = 0.0; }");
    /// <summary>Only the material's colour: what it was before can't be told.</summary>
    public static readonly Surface Silhouette = new("silhouette", "void paint(inout Paint p) { p.lit = 0.0; p.colour = tint; }");

    readonly SurfaceProgram?[] _programs = new SurfaceProgram?[512];

    public string Name { get; } = name;

    internal SurfaceProgram Program(Form form) => _programs[(int)form] ??= new(new Shader($"{Name} ({form})", SurfaceText.VertexOf(shape, form), SurfaceText.FragmentOf((form & Form.Ink) != 0 ? null : paint, form)));
}

/// <summary>A surface's program, and the last picture for which it has been told about light and camera.</summary>
sealed class SurfaceProgram(Shader shader)
{
    public Shader Shader { get; } = shader;
    public long Told { get; set; }
}
