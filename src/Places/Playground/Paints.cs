namespace Places.Playground;

/// <summary>Puts splashes of paint on Zimble's skin, each layer in another colour. A <see cref="DirtyController"/> fades them in and out.</summary>
public sealed class Paints : Component
{
    const int Layers = 10;

    public CharacterMaterialController Skin { get; set; } = null!;

    public override void OnWake()
    {
        var (body, mud) = (Skin.MeshRenderer!, Object.Add<DirtCreator>());
        for (var i = 0; i < Layers; i++)
        {
            if (mud.Combine(mud.GetFilesForStage(i % 4 + 1)) is not { } splashes) return;
            body.Set($"_Texture{i + 1}Power", 0);
            body.Set($"_Texture{i + 1}", Dyed(splashes, Recipes.Party[i % Recipes.Party.Length]));
        }
        Object.Add<DirtyController>(d => (d.body, d.lerpDuration) = (body.Object, 0.6f));
    }

    public override void OnDestroyed()
    {
        if (Skin.Alive()?.MeshRenderer.Alive() is not { } body) return;
        for (var i = 1; i <= Layers; i++) body.Set($"_Texture{i}Power", 0);
        Skin.RefreshTexture();
    }

    /// <summary>The mud in another colour, and half as large to save memory.</summary>
    static Texture Dyed(Texture mud, Color color)
    {
        var dyed = new Texture(mud.Width / 2, mud.Height / 2) { Mips = false };
        for (var i = 0; i < dyed.Pixels.Length; i++)
        {
            var from = Color.Unpacked(mud.Pixels[i / dyed.Width * 2 * mud.Width + i % dyed.Width * 2]);
            var light = (from.R + from.G + from.B) * 0.75f;
            dyed.Pixels[i] = Color.Lerp(color * new Color(light, light, light), Color.White, light - 1).Fade(from.A).Packed;
        }
        return dyed;
    }
}
