using Game.Flow.Server;
using Game.Flow.Server.Commands;

namespace Game.Characters.Clothes;

/// <summary>What the friends wear and how dirty they are, as the last block told it and the child has changed it since.</summary>
public sealed class CharactersDataService : ComponentService, IStateLoad
{
    Dictionary<CharacterNamesEnum, CharacterData>? characters;
    ServerCommandCharacters? serverCommandCharacters;

    public Signal OnDataUpdatedFromServer { get; set; } = new();

    public void LoadState() => characters = Director.CurrentBlock?.commonModel?.characters ?? characters;
    public void UnloadState() { }

    /// <summary>Null takes it off.</summary>
    public void AddClothes(CharacterNamesEnum character, CharacterClothes clothesType, string? name, bool sendToServer)
    {
        characters ??= [];
        CommonModel.AddClothes(characters, character, clothesType, name);
        if (!sendToServer) return;
        // Only the latest choice matters.
        serverCommandCharacters?.StopRequest();
        serverCommandCharacters = new(characters, OnComplete, OnFail);
    }

    public string? GetCharacterClothesByType(CharacterNamesEnum character, CharacterClothes clothesType) =>
        CharacterCustomization.GetCharacterClothesByType(characters, character, clothesType);

    void OnComplete(ServerCommandBase command)
    {
        serverCommandCharacters = null;
        if (((ServerCommandCharacters)command).characters is not { } known) return;
        characters = known;
        OnDataUpdatedFromServer.Send();
    }

    /// <summary>The child's choice stays on this device.</summary>
    void OnFail(ServerCommandBase command) => serverCommandCharacters = null;
}
