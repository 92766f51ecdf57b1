namespace Game.Characters.Clothes;

/// <summary>Puts the main friend's hat on a friend, and changes it whenever a new state, the wardrobe or the server does.</summary>
public sealed class CharacterCustomizationUpdater : Component
{
    StateService? states;
    CharactersDataService? data;

    /// <summary>The friend who wears the hat.</summary>
    public CharacterAnimationController? character { get; set; }

    /// <summary>False before the first state begins: until then it is unknown what he wears.</summary>
    bool servicesReady => data is not null;

    public override void OnWake()
    {
        states = ServiceLocator.Resolve<StateService>();
        states?.OnStartState += OnStartState;
    }

    public override void OnEnabled() => UpdateCharacter();

    public override void OnDestroyed()
    {
        states?.OnStartState -= OnStartState;
        data?.OnDataUpdatedFromServer -= UpdateCharacter;
    }

    void OnStartState()
    {
        if (ServiceLocator.Resolve<CharactersDataService>() is not { } service) return;
        if (service != data)
        {
            data?.OnDataUpdatedFromServer -= UpdateCharacter;
            data = service;
            data.OnDataUpdatedFromServer += UpdateCharacter;
        }
        UpdateCharacter();
    }

    public void UpdateCharacter()
    {
        if (servicesReady && character.Alive()?.Object.Get<CharacterCustomization>() is { } clothes)
            clothes.Change(CustomizationGroup.Head, data!.GetCharacterClothesByType(CharacterNamesEnum.Zimble, CharacterClothes.Hat));
    }
}
