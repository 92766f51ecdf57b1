using Game.Characters.Looks;

namespace Game.Characters;

/// <summary>When the light goes out, a friend is a dark shape with bright eyes. Whatever is called "eye" keeps its own look.</summary>
public sealed class CharacterNightRender : Component
{
    readonly List<(Model Renderer, List<Material> Own)> bodyRenderers = [];

    public Material BlackMaterial { get; set; } = Material.Silhouette(Face.Night);

    public override void OnWake() => PrepareCustomization();

    public void PrepareCustomization() => Object.Get<CharacterCustomization>()?.CleanupPresets();

    public void NightRender(bool lightEnable)
    {
        // Each part gets its own materials back.
        foreach (var (renderer, own) in bodyRenderers) renderer.Alive()?.Materials = own;
        bodyRenderers.Clear();
        if (!lightEnable)
            foreach (var renderer in Object.AllBelow<Model>(sleeping: true))
            {
                if (renderer.Object.Name.Contains("eye", StringComparison.Ordinal)) continue;
                bodyRenderers.Add((renderer, renderer.Materials));
                // The eyes are painted on the skin around them, which goes dark in its own way.
                renderer.Materials = [.. renderer.Materials.Select(m => m.Name == "Eyes" ? m : BlackMaterial)];
            }
        foreach (var face in Object.AllBelow<Face>()) face.Dark = !lightEnable;
        Object.Get<CharacterCustomization>()?.NightRender(lightEnable);
        // Dirt and water may have changed in the dark, when his own skin was not shown.
        if (lightEnable) Object.Get<CharacterMaterialController>()?.RefreshTexture();
    }
}
