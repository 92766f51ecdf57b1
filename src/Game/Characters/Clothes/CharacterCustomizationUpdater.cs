namespace Game.Characters.Clothes;

/// <summary>Keeps the main friend's hat on a body, whatever changes it: the next state, the wardrobe, or the server.</summary>
public sealed class CharacterCustomizationUpdater : Component
{
    StateService? states;
    CharactersDataService? data;

    /// <summary>Whom to dress.</summary>
    public CharacterAnimationController? character { get; set; }

    /// <summary>Before the first state nobody knows what he wears.</summary>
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
