namespace Engine.Meshes;

/// <summary>Shows a mesh. Each part of the mesh has a material; the last one in the list serves the parts that have none.</summary>
public class Model : Visual, ITinted, ICloneOf
{
    public Mesh? Mesh { get; set; }
    public List<Material> Materials { get; set; } = [new()];
    /// <summary>Multiplies all colours of this model alone; equal models with different tints still count as equal for speed.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>The first material. To change a value on this model only, take <see cref="Own"/>.</summary>
    public Material Material
    {
        get => Materials[0];
        set { if (Materials.Count == 0) Materials.Add(value); else Materials[0] = value; }
    }

    /// <summary>This model's own copy of a material, made on the first call: changes to it show nowhere else.</summary>
    public Material Own(int place = 0)
    {
        var material = Materials[place];
        if (material.Owner == this) return material;
        material = material.Copy();
        material.Owner = this;
        return Materials[place] = material;
    }

    /// <summary>Sets a value on all of this model's own materials: <c>body.Set("_Texture2Power", dirt)</c>.</summary>
    public void Set(string name, float value) { for (var i = 0; i < Materials.Count; i++) Own(i).Set(name, value); }
    public void Set(string name, Texture? value) { for (var i = 0; i < Materials.Count; i++) Own(i).Set(name, value); }

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy) => TakeFrom((Model)original);

    /// <summary>What was the original's own becomes the copy's own: neither shows on the other.</summary>
    private protected virtual void TakeFrom(Model original)
    {
        for (var i = 0; i < Materials.Count; i++) if (Materials[i].Owner == original) Own(i);
    }

    internal override void Attach()
    {
        base.Attach();
        ScreenFrame.Edges++;
    }

    internal override void Detach()
    {
        base.Detach();
        ScreenFrame.Edges--;
    }

    internal Material MaterialOf(int part) => Materials[Math.Min(part, Materials.Count - 1)];

    internal override bool Solid => Tint.A >= 1 && !Materials.Exists(static m => m.SeeThrough);

    internal override void Draw(Painter painter)
    {
        if (Mesh is null || Materials.Count == 0 || Tint.A <= 0 || !painter.Sees(Bounds)) return;
        if (Solid) MeshPass.Add(this, painter.Eye);
        else MeshPass.DrawNow(painter, this);
    }
}
