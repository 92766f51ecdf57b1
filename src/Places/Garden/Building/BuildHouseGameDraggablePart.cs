namespace Places.Garden.Building;

/// <summary>The same surface twice. Their names say which models they serve.</summary>
public sealed record BuildingHouseGameMaterialSettings(Material Opaque, Material Transparent);

/// <summary>A part that lies about. While another one is carried past it, one can look through it.</summary>
public sealed class BuildHouseGameDraggablePart : Component
{
    public List<Model> renderers { get; set; } = [];
    public List<BuildingHouseGameMaterialSettings> materialSettings { get; set; } = [];

    public void SetTransparent(bool transparent)
    {
        foreach (var model in renderers)
        {
            if (model.Alive() is null) continue;
            for (var i = 0; i < model.Materials.Count; i++)
            {
                var name = model.Materials[i].Name;
                if (materialSettings.Find(pair => pair.Opaque.Name == name || pair.Transparent.Name == name) is { } pair) model.Materials[i] = transparent ? pair.Transparent : pair.Opaque;
            }
        }
    }
}
