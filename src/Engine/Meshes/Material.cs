namespace Engine.Meshes;

/// <summary>
/// How a part of a model looks. Models share materials; <see cref="Model.Own"/> gives one a copy of its own.
/// Whatever a <see cref="Surface"/> reads beyond the properties here is set by name: <c>Set("_Texture1Power", 0.5f)</c>.
/// </summary>
public sealed class Material(Surface? surface = null)
{
    internal readonly record struct Value(string Name, Vector4 Numbers, Texture? Texture, int Count);
    internal List<Value> Values = [];
    internal Model? Owner;

    public string Name { get; set; } = "";
    public Surface Surface { get; set; } = surface ?? Surface.Toon;
    /// <summary>Multiplies the corners' colours; with an alpha below 1 the thing is see-through.</summary>
    public Color Color { get; set; } = Color.White;
    public Texture? Texture { get; set; }
    /// <summary>The line around it, in screen pixels, as thick as that of our drawings; 0 for none. Its colour is a dark one of the surface's own.</summary>
    public float Ink { get; set; } = 6;
    /// <summary>0.2 is soft skin; from 0.5 on a small bright spot appears, as on a polished ball.</summary>
    public float Gloss { get; set; } = 0.2f;
    /// <summary>The thin warm light along the edge, 0 to 1.</summary>
    public float Rim { get; set; } = 0.5f;
    /// <summary>How much it shines by itself: 0 follows the light, 1 is as bright by night as by day.</summary>
    public float Glow { get; set; }
    /// <summary>Seen from behind as well, as leaves and paper are.</summary>
    public bool TwoSided { get; set; }
    /// <summary>Drawn after the solid things, from back to front; a colour that lets light through counts by itself.</summary>
    public bool SeeThrough { get => Lucid || Color.A < 1; set => Lucid = value; }
    /// <summary>Meant to be looked through, as glass: not a solid thing that fades.</summary>
    internal bool Lucid { get; private set; }

    /// <summary>A black shape, as in a guessing game.</summary>
    public static Material Silhouette(Color? color = null) => new(Surface.Silhouette) { Name = "Silhouette", Color = color ?? Color.Of("#1E1730"), Ink = 0 };

    public void Set(string name, float value) => Set(new Value(name, new(value, 0, 0, 0), null, 1));
    public void Set(string name, Vector4 value) => Set(new Value(name, value, null, 4));
    public void Set(string name, Color value) => Set(name, value.Vector);
    public void Set(string name, Texture? value) => Set(new Value(name, default, value, 0));

    /// <summary>The number set under this name, or 0.</summary>
    public float Number(string name) => Find(name) is >= 0 and var at ? Values[at].Numbers.X : 0;
    public Vector4 Numbers(string name) => Find(name) is >= 0 and var at ? Values[at].Numbers : default;
    public Texture? TextureOf(string name) => Find(name) is >= 0 and var at ? Values[at].Texture : null;

    public Material Copy() => new(Surface)
    {
        Name = Name, Color = Color, Texture = Texture, Ink = Ink, Gloss = Gloss, Rim = Rim, Glow = Glow, TwoSided = TwoSided,
        SeeThrough = Lucid, Values = [.. Values], HasLayers = HasLayers,
    };

    internal bool HasLayers { get; private set; }

    /// <summary>What its program must be able to do.</summary>
    internal Form Form => (HasLayers ? Form.Layers : 0) | (Texture is not null ? Form.Picture | Form.Holes : 0) | (SeeThrough ? Form.Holes : 0) | (Rim > 0 || Gloss > 0 ? Form.Shiny : 0);

    /// <summary>The same for all materials that differ in their colour only.</summary>
    internal int Alike => Values.Count > 0 ? System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this)
        : HashCode.Combine(Surface, Texture, Gloss, Rim, Glow, Ink, TwoSided);

    int Find(string name)
    {
        for (var i = 0; i < Values.Count; i++) if (Values[i].Name == name) return i;
        return -1;
    }

    void Set(Value value)
    {
        if (value.Name.StartsWith("_Texture", StringComparison.Ordinal)) HasLayers = true;
        if (Find(value.Name) is >= 0 and var at) Values[at] = value;
        else Values.Add(value);
    }
}
