namespace Engine.Meshes;

/// <summary>Shows a mesh. Each part of the mesh has a material; the last one in the list serves the parts that have none.</summary>
public class Model : Visual, ITinted, ICloneOf
{
    public Mesh? Mesh { get; set; }
    public List<Material> Materials { get; set; } = [new()];
    /// <summary>Is multiplied with all colours of this model. Equal models with different tints are still drawn together.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>The first material. Use <see cref="Own"/> to change a value on this model only.</summary>
    public Material Material
    {
        get => Materials[0];
        set { if (Materials.Count == 0) Materials.Add(value); else Materials[0] = value; }
    }

    /// <summary>This model's own copy of a material. It is created by the first call, and changes to it affect no other model.</summary>
    public Material Own(int place = 0)
    {
        var material = Materials[place];
        if (material.Owner == this) return material;
        material = material.Copy();
        material.Owner = this;
        return Materials[place] = material;
    }

    /// <summary>Sets a value on copies of all materials, for this model only: <c>body.Set("_Texture2Power", dirt)</c>.</summary>
    public void Set(string name, float value) { for (var i = 0; i < Materials.Count; i++) Own(i).Set(name, value); }
    public void Set(string name, Texture? value) { for (var i = 0; i < Materials.Count; i++) Own(i).Set(name, value); }

    public override Bounds LocalBounds => Mesh?.Bounds ?? default;

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy) => TakeFrom((Model)original);

    /// <summary>When the original has materials of its own, the clone gets copies of them, so that neither affects the other.</summary>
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

    internal Stillness Stillness = new();

    internal Material MaterialOf(int part) => Materials[Math.Min(part, Materials.Count - 1)];

    internal override bool Solid => Tint.A >= 1 && !Materials.Exists(static m => m.SeeThrough);

    internal override void Draw(Painter painter)
    {
        if (Mesh is null || Materials.Count == 0 || Tint.A <= 0 || !Mesh.Ready && Rehearsal.Waits() || !painter.Sees(Bounds)) return;
        if (Solid) MeshPass.Add(this, painter.Eye);
        else MeshPass.DrawNow(painter, this);
    }
}
