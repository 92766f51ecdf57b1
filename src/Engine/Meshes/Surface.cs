namespace Engine.Meshes;

/// <summary>
/// What a material is made of, as text for the graphics card. <paramref name="paint"/> holds <c>void paint(inout Paint p)</c>, which may change
/// what is about to be lit; <paramref name="shape"/> holds <c>void shape(inout vec3 place, inout vec3 normal)</c>, which may move corners.
/// Both may declare uniforms: a material's values of the same name arrive there. See <see cref="SurfaceText"/> for what they can read.
/// </summary>
public sealed class Surface(string name, string? paint = null, string? shape = null)
{
    /// <summary>Two soft steps of light, a rim, a highlight.</summary>
    public static readonly Surface Toon = new("toon");
    /// <summary>Its own colour, whatever the light.</summary>
    public static readonly Surface Flat = new("flat", "void paint(inout Paint p) { p.lit = 0.0; }");

    readonly Shader?[] _shaders = new Shader?[4];

    public string Name { get; } = name;

    internal Shader Shader(bool skin, bool ink)
    {
        var at = (skin ? 1 : 0) + (ink ? 2 : 0);
        return _shaders[at] ??= new Shader($"{Name}{(skin ? " on bones" : "")}{(ink ? ", ink" : "")}",
            SurfaceText.Vertex(shape ?? SurfaceText.NoShape, skin, ink), SurfaceText.Fragment(paint ?? SurfaceText.NoPaint, ink));
    }
}
