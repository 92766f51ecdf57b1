namespace Game.Characters;

/// <summary>Blends a wet sheen and the dirt into the friend's skin; the bath plays with both.</summary>
public sealed class CharacterMaterialController : Component
{
    public const int WetLayer = 1, DirtLayer = 2;

    public SkinnedModel? MeshRenderer { get; set; }

    /// <summary>How dirty he is; from 2 on he scratches himself while he stands about.</summary>
    public int DirtyStage { get; set; }

    public float DirtyLevel { get; set { field = value; UpdateTextureLayer(DirtLayer, value); } }
    public float WetLevel
    {
        get;
        set
        {
            var wasDry = field == 0;
            field = value;
            if (value > 0 && wasDry) ShowDrops();
            else UpdateTextureLayer(WetLayer, 0.8f * value);
        }
    }

    public void UpdateTextureLayer(int layerIndex, float val) => MeshRenderer.Alive()?.Set($"_Texture{layerIndex}Power", val);

    public override void OnEnabled() => RefreshTexture();

    void ShowDrops()
    {
        MeshRenderer.Alive()?.Set($"_Texture{WetLayer}", Media.Find<Texture>(Pictures.WetSkin));
        UpdateTextureLayer(WetLayer, 0.8f * WetLevel);
    }

    /// <summary>Shows dirt and water as they are now.</summary>
    public void RefreshTexture()
    {
        var dirt = ServiceLocator.Resolve<DirtService>()?.generatedDirtTexture;
        if (dirt is not null) MeshRenderer.Alive()?.Set($"_Texture{DirtLayer}", dirt);
        UpdateTextureLayer(DirtLayer, dirt is null ? 0 : 1);
        if (WetLevel > 0) ShowDrops();
        // Only the main friend gets dirty, so only he scratches himself.
        if (Object.Get<CharacterPivot>()?.CharacterName == CharacterNamesEnum.Zimble) DirtyStage = UserSettings.Instance.DirtStage.Value;
    }
}
