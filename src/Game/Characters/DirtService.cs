namespace Game.Characters;

/// <summary>How dirty our friend is: 0 fresh from the bath, 4 a case for soap.</summary>
public sealed class DirtService : ComponentService
{
    int currentDirtStage;

    /// <summary>What the skin shows; none while he is clean.</summary>
    public Texture? generatedDirtTexture { get; private set; }

    public void StartApp()
    {
        Log.Info("DRT StartApp");
        currentDirtStage = UserSettings.Instance.DirtStage.Value;
    }

    /// <summary>The server knows how he looks.</summary>
    public void OnLevelBlockUpdated(LevelBlock block)
    {
        if (block.commonModel?.characters?.GetValueOrDefault(CharacterNamesEnum.Zimble) is { } known) UserSettings.Instance.DirtStage.Value = currentDirtStage = (int)MathF.Floor(known.dirt);
    }

    public int GetCurrentDirtStage() => currentDirtStage;
}
