namespace Game.Unplayed;

public enum EduGameType { None, TapCorrectNumberCard, TapCorrectCipherCard, TapCorrectNumber3D, NumberFeedAnimal, NumberAnimalPaddocks, DragToNumberGroup, TapAllCorrectTargets, LineAllCorrectTargets }

/// <summary>Which scene belongs to which kind of exercise. Today all are played in one scene, and the rules are chosen by their name.</summary>
public sealed class EduGamesSettingsBank : SettingsAsset<EduGamesSettingsBank>
{
    public List<EduGamesGameTypeSettings> Games = [];

    public EduGamesGameTypeSettings? GetGame(EduGameType gameType) => Games.Find(game => game.Type == gameType);
}

public sealed class EduGamesGameTypeSettings
{
    public EduGameType Type;
    public string? Scene;
}
