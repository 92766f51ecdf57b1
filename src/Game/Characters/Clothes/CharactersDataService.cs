using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Characters.Clothes;

/// <summary>
/// What the friends wear and how dirty they are, as the last block told it and the child has changed it since. Blocks from this machine tell nothing about it, so
/// Zimble's hat is also kept in the settings.
/// </summary>
public sealed class CharactersDataService : ComponentService, IStateLoad
{
    Dictionary<CharacterNamesEnum, CharacterData>? characters;
    ServerCommandCharacters? serverCommandCharacters;

    public Signal OnDataUpdatedFromServer { get; set; } = new();

    static StringValue StoredHat => UserSettings.Instance.Hat;

    public void LoadState()
    {
        if (Director.CurrentBlock?.commonModel?.characters is { } told)
        {
            characters = told;
            StoreHat();
        }
        else if (characters is null && StoredHat.Value is { Length: > 0 } hat) CommonModel.AddClothes(characters = [], CharacterNamesEnum.Zimble, CharacterClothes.Hat, hat);
    }

    public void UnloadState() { }

    /// <summary>Null takes it off.</summary>
    /// <param name="sendToServer">True for what the child has chosen. All else is forgotten with the program.</param>
    public void AddClothes(CharacterNamesEnum character, CharacterClothes clothesType, string? name, bool sendToServer)
    {
        characters ??= [];
        CommonModel.AddClothes(characters, character, clothesType, name);
        if (!sendToServer) return;
        StoreHat();
        // The server takes the whole record, and he may have been washed since the block told it.
        if (characters.GetValueOrDefault(CharacterNamesEnum.Zimble) is { } zimble && (int)zimble.dirt != UserSettings.Instance.DirtStage.Value) zimble.dirt = UserSettings.Instance.DirtStage.Value;
        // Only the latest choice matters.
        serverCommandCharacters?.StopRequest();
        serverCommandCharacters = new(characters, OnComplete, OnFail);
    }

    void StoreHat()
    {
        var hat = GetCharacterClothesByType(CharacterNamesEnum.Zimble, CharacterClothes.Hat) ?? "";
        if (StoredHat.Value != hat) StoredHat.Value = hat;
    }

    public string? GetCharacterClothesByType(CharacterNamesEnum character, CharacterClothes clothesType) =>
        CharacterCustomization.GetCharacterClothesByType(characters, character, clothesType);

    void OnComplete(ServerCommandBase command)
    {
        serverCommandCharacters = null;
        if (((ServerCommandCharacters)command).characters is not { } known) return;
        characters = known;
        StoreHat();
        OnDataUpdatedFromServer.Send();
    }

    /// <summary>The child's choice stays on this device.</summary>
    void OnFail(ServerCommandBase command) => serverCommandCharacters = null;
}
