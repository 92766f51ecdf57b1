namespace Engine.Meshes;

/// <summary>For how many pictures a model has looked the same. What moves again after a rest must rest longer the next time.</summary>
struct Stillness()
{
    const int Longer = 4, Longest = 10_000;

    Matrix4x4 place;
    int look, pictures, wait = 2;
    long last;

    /// <summary>The number of the still picture that shows it as it is; 0 for none.</summary>
    public int Picture { get; set; }
    public readonly bool Rests => pictures > wait;

    /// <summary>Is called for each picture that shows the model, with the picture's number.</summary>
    public void Look(Model model, long picture)
    {
        if (picture == last) return;
        ref readonly var world = ref model.Object.World;
        var now = LookOf(model);
        if (now == look && world == place && picture == last + 1) pictures++;
        else
        {
            if (Rests) wait = Math.Min(wait * Longer, Longest);
            (place, look, pictures, Picture) = (world, now ?? 0, 0, 0);
        }
        last = picture;
    }

    /// <summary>Null for what may change without a sign of it here: bodies, painted textures, grass in the wind.</summary>
    static int? LookOf(Model model)
    {
        if (model is SkinnedModel) return null;
        var look = HashCode.Combine(model.Mesh!.OnCard.Number, model.Tint);
        foreach (var material in model.Materials)
        {
            if (material.Values.Count > 0 || material.Texture is not null || material.Surface.Moves) return null;
            look = HashCode.Combine(look, material.Alike, material.Color);
        }
        return look;
    }
}
