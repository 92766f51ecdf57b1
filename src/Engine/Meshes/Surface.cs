namespace Engine.Meshes;

/// <summary>
/// What a material is made of, as text for the graphics card. <paramref name="paint"/> holds <c>void paint(inout Paint p)</c>, which can change
/// the colour and other values before the light is applied. <paramref name="shape"/> holds <c>void shape(inout vec3 place, inout vec3 normal)</c>, which can
/// move corners. Both can declare uniforms, which get the material's values of the same name. <c>SurfaceText</c> shows what they can read.
/// The line around a thing has the colour that the surface has without its paint.
/// </summary>
public sealed class Surface(string name, string? paint = null, string? shape = null)
{
    /// <summary>Two soft steps of light, a rim, a highlight.</summary>
    public static readonly Surface Toon = new("toon");
    /// <summary>Shows its own colour, whatever the light is.</summary>
    public static readonly Surface Flat = new("flat", "void paint(inout Paint p) { p.lit = 0.0; }");
    /// <summary>Shows only the material's colour, so that nobody can see what it was before.</summary>
    public static readonly Surface Silhouette = new("silhouette", "void paint(inout Paint p) { p.lit = 0.0; p.colour = tint; }");

    readonly SurfaceProgram?[] programs = new SurfaceProgram?[512];

    public string Name { get; } = name;
    /// <summary>True when the surface paints something itself, such as a face. The line around the thing must not cover that.</summary>
    internal bool Paints => paint is not null;
    /// <summary>True when it looks different as time goes by. A longer word with "now" in it counts, too; that only costs time.</summary>
    internal bool Moves { get; } = $"{paint} {shape}".Contains("now");

    /// <summary>Surfaces whose text is the same share a program; most do for the line around a thing. The driver keeps more than a megabyte for each.</summary>
    static readonly Dictionary<(string, string), SurfaceProgram> Shared = [];

    internal SurfaceProgram Program(Form form) => programs[(int)form] ??= Of(form, SurfaceText.VertexOf(shape, form), SurfaceText.FragmentOf((form & Form.Ink) != 0 ? null : paint, form));

    SurfaceProgram Of(Form form, string vertex, string fragment) =>
        Shared.TryGetValue((vertex, fragment), out var known) ? known : Shared[(vertex, fragment)] = new(new Shader($"{Name} ({form})", vertex, fragment));
}

/// <summary>The shader of a surface.</summary>
sealed class SurfaceProgram(Shader shader)
{
    public Shader Shader { get; } = shader;
    /// <summary>The last picture for which it has got the data about light and camera.</summary>
    public long Told { get; set; }
    /// <summary>Which values the last material has given it.</summary>
    public List<Material.Value> Given { get; } = [];
}
