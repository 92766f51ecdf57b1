namespace Engine.Meshes;

/// <summary>
/// How a part of a model looks. Models share materials; <see cref="Model.Own"/> gives a model a copy of its own.
/// A <see cref="Surface"/> can have more values than the properties here. They are set by name: <c>Set("_Texture1Power", 0.5f)</c>.
/// </summary>
public sealed class Material(Surface? surface = null)
{
    internal readonly record struct Value(string Name, Vector4 Numbers, Texture? Texture, int Count)
    {
        public Value Emptied => new(Name, default, null, Count);
    }
    internal List<Value> Values = [];
    internal Model? Owner;

    public string Name { get; set; } = "";
    public Surface Surface { get; set; } = surface ?? Surface.Toon;
    /// <summary>Is multiplied with the colours of the mesh. With an alpha below 1 the thing is transparent.</summary>
    public Color Color { get; set; } = Color.White;
    public Texture? Texture { get; set; }
    /// <summary>
    /// The width of the line around it, in screen pixels; 0 for none. Normally it is as thick as the lines in our drawings. Its colour is a dark shade of the
    /// surface's own.
    /// </summary>
    public float Ink { get; set; } = 6;
    /// <summary>0.2 is soft skin. From 0.5 on there is a small bright spot, as on a polished ball.</summary>
    public float Gloss { get; set; } = 0.2f;
    /// <summary>The thin warm light along the edge, 0 to 1.</summary>
    public float Rim { get; set; } = 0.5f;
    /// <summary>How much it shines by itself: 0 follows the light, 1 is as bright at night as by day.</summary>
    public float Glow { get; set; }
    /// <summary>Also visible from behind, like leaves and paper.</summary>
    public bool TwoSided { get; set; }
    /// <summary>Draws it after the solid things, from back to front. A transparent colour switches this on by itself.</summary>
    public bool SeeThrough { get => Lucid || Color.A < 1; set => Lucid = value; }
    /// <summary>True for something like glass, and not for a solid thing that only fades.</summary>
    internal bool Lucid { get; private set; }

    /// <summary>A black shape, as in a guessing game.</summary>
    public static Material Silhouette(Color? color = null) => new(Surface.Silhouette) { Name = "Silhouette", Color = color ?? Color.Of("#1E1730"), Ink = 0 };

    public void Set(string name, float value) => Set(new Value(name, new(value, 0, 0, 0), null, 1));
    public void Set(string name, Vector4 value) => Set(new Value(name, value, null, 4));
    public void Set(string name, Color value) => Set(name, value.Vector);
    public void Set(string name, Texture? value) => Set(new Value(name, default, value, 0));

    /// <summary>The number with this name, or 0.</summary>
    public float Number(string name) => Find(name) is >= 0 and var at ? Values[at].Numbers.X : 0;
    public Vector4 Numbers(string name) => Find(name) is >= 0 and var at ? Values[at].Numbers : default;
    public Texture? TextureOf(string name) => Find(name) is >= 0 and var at ? Values[at].Texture : null;

    public Material Copy() => new(Surface)
    {
        Name = Name, Color = Color, Texture = Texture, Ink = Ink, Gloss = Gloss, Rim = Rim, Glow = Glow, TwoSided = TwoSided,
        SeeThrough = Lucid, Values = [.. Values], HasLayers = HasLayers,
    };

    internal bool HasLayers { get; private set; }

    /// <summary>What the shader for it must be able to do.</summary>
    internal Form Form => (HasLayers ? Form.Layers : 0) | (Texture is not null ? Form.Picture | Form.Holes : 0) | (SeeThrough ? Form.Holes : 0) | (Rim > 0 || Gloss > 0 ? Form.Shiny : 0);

    /// <summary>The same number for all materials that differ only in their colour.</summary>
    internal int Alike => Values.Count > 0 ? System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this)
        : HashCode.Combine(Surface, Texture, Gloss, Rim, Glow, Ink, TwoSided);

    internal bool Has(string name) => Find(name) >= 0;

    int Find(string name)
    {
        for (var i = 0; i < Values.Count; i++) if (Values[i].Name == name) return i;
        return -1;
    }

    void Set(Value value)
    {
        // The strength of a layer shows nothing without its texture. So a friend who is clean and dry keeps the small shader.
        HasLayers |= value.Texture is not null && value.Name.StartsWith("_Texture", StringComparison.Ordinal);
        if (Find(value.Name) is >= 0 and var at) Values[at] = value;
        else Values.Add(value);
    }
}
