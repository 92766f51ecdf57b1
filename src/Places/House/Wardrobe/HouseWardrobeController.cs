using Game.Input.Dragging;

namespace Places.House.Wardrobe;

/// <summary>
/// The child drags hats from the shelf onto a friend's head, and off again. What he wears then, he wears everywhere. Two steps of a story happen here too: a helmet comes
/// off, and a cap goes on. It speaks with its friend as games do, but it has no rounds, no record and no end.
/// </summary>
public sealed partial class HouseWardrobeController : GameBaseController
{
    const CharacterNamesEnum Owner = CharacterNamesEnum.Zimble;
    /// <summary>After so many hats the hand shows the way out. Whoever only does what it shows would stay for ever.</summary>
    const int Enough = 4;

    CharacterCustomization characterCustomization = null!;
    HouseWardrobeType houseWardrobeType;
    string? currentHat;
    /// <summary>What he wore before a story gave him other hats.</summary>
    string? own;
    int currentHatIndex = -1, triedOn;

    /// <summary>Where cap and helmet lie when the shelf is laid out for a story.</summary>
    public int scenarioIndexCap { get; set; }
    public int scenarioIndexHelmet { get; set; } = 1;
    public MultiSceneAgent? multiSceneAgent { get; set; }
    public CharacterAnimationController character { get; set; } = null!;
    /// <summary>What he wears doesn't come off yet.</summary>
    public bool Stuck { get; set; }
    /// <summary>The way out, to be shown to a child who is done.</summary>
    public SceneObject? Door { get; set; }

    public Sound? correctItem { get; set; }
    public Sound? grabItemSound { get; set; }
    public Sound? dropItemSound { get; set; }

    public HouseWardrobeStatus houseWardrobeStatus { get; private set; }

    static CharactersDataService? Data => ServiceLocator.Resolve<CharactersDataService>();

    /// <summary>No game begins here, so nobody is told of one.</summary>
    public override void OnWake()
    {
        // In a story he has the story's graph, which takes no commands.
        if (fsmOwner is not null) base.Init();
        characterCustomization = character.Object.Get<CharacterCustomization>()!;
        foreach (var zone in new[] { head, body, legs }) zone.OnInteractableInput += OnBodyInput;
        if (multiSceneAgent is not null) multiSceneAgent.OnSceneActivate += OnSceneActivate;
        Silence.After(7, ShowHat).After(9, () => SendCommand(CharacterGameCommand.SayHelp)).After(12, ShowDoor).After(30, () =>
        {
            ShowDoor();
            SendCommand(CharacterGameCommand.LongPause);
        });
    }

    /// <summary>The hand would go on pointing, into the room that is shown next, also the one that shows a tapping child how to drag.</summary>
    public override void OnDisabled() => ChildActed(right: true);

    public override void OnDestroyed()
    {
        if (multiSceneAgent.Alive() is { } agent) agent.OnSceneActivate -= OnSceneActivate;
        ClearShelf();
        // Who had none keeps the story's cap, but not its helmet.
        if (own is not null && (own.Length > 0 || currentHat == draggableTemplateHelmet.Name)) Data?.AddClothes(Owner, CharacterClothes.Hat, own, sendToServer: false);
        base.OnDestroyed();
    }

    /// <summary>Stories start by themselves.</summary>
    void OnSceneActivate(string? param)
    {
        if (param == "standaloneHouse") Init(HouseWardrobeType.Game);
    }

    /// <summary>Begins a visit with a tidy shelf.</summary>
    public void Init(HouseWardrobeType wardrobeType)
    {
        Log.Info($"HouseWardrobeController {wardrobeType}");
        houseWardrobeType = wardrobeType;
        ClearShelf();
        heroPlaceCollider = dragTargets[0].Object.Get<BoxShape>()!;
        heroPlaceCollider.Enabled = waitingForStopDragOnHero = false;
        (currentHat, currentHatIndex, triedOn, played) = (null, -1, 0, default);
        if (wardrobeType == HouseWardrobeType.Game)
        {
            LoadHats(() =>
            {
                LayOut();
                WearStoredHat();
            });
            fsmOwner.Alive()?.Object.Active = true;
            SendCommand(CharacterGameCommand.StartGame);
            return;
        }
        // When the story begins anew, he wears its helmet already.
        own ??= Data?.GetCharacterClothesByType(Owner, CharacterClothes.Hat) ?? "";
        draggableTemplates.AddRange([draggableTemplateCap, draggableTemplateHelmet]);
        LayOut();
        var (cap, helmet) = (draggableObjects[scenarioIndexCap], draggableObjects[scenarioIndexHelmet]);
        if (wardrobeType == HouseWardrobeType.ScenarioWearCap) helmet.Activate(false);
        else
        {
            cap.Activate(false);
            helmet.Object.Active = false;
            SetHat(helmet);
        }
    }

    void WearStoredHat()
    {
        var stored = Data?.GetCharacterClothesByType(Owner, CharacterClothes.Hat);
        if (string.IsNullOrEmpty(stored) || draggableObjects.Find(hat => hat.objName == stored) is not { } item)
        {
            characterCustomization.CleanupPreset(CustomizationGroup.Head);
            return;
        }
        item.Object.Active = false;
        SetHat(item);
    }

    public void SetHat(DraggableObject item)
    {
        characterCustomization.CleanupPreset(CustomizationGroup.Head);
        characterCustomization.SetPreset(CustomizationGroup.Head, item.objName);
        (currentHat, currentHatIndex) = (item.objName, item.index);
        Remember(item.objName);
        Statistics.SendEvent(StatEvent.ClickOnInteractableObj, new() { ["location"] = "Wardrobe", ["eventName"] = "set_hat", ["hat_name"] = item.objName });
    }

    public void RemoveHat()
    {
        characterCustomization.CleanupPreset(CustomizationGroup.Head);
        (currentHat, currentHatIndex) = (null, -1);
        Remember("");
    }

    /// <summary>The server hears only what the child has chosen.</summary>
    void Remember(string hat) => Data?.AddClothes(Owner, CharacterClothes.Hat, hat, sendToServer: houseWardrobeType == HouseWardrobeType.Game);

    /// <summary>Takes the helmet off without the child.</summary>
    public void ForceRemoveHelmet()
    {
        if (ItemAt(scenarioIndexHelmet) is not { } helmet) return;
        // The child may be pulling at it.
        heroPlaceCollider.Enabled = waitingForStopDragOnHero = false;
        var place = HatPlace;
        RemoveHat();
        helmet.Object.Active = true;
        helmet.Activate(false);
        helmet.Object.Position = place;
        helmet.GoBack(true, () => Reach(HouseWardrobeStatus.ScenarioRemoveHelmetComplete));
    }

    /// <summary>Puts the cap on without the child.</summary>
    public void ForceWearCap()
    {
        if (ItemAt(scenarioIndexCap) is not { } cap) return;
        cap.Activate(false);
        cap.MoveTo(HatPlace, () =>
        {
            cap.Object.Active = false;
            SetHat(cap);
            Reach(HouseWardrobeStatus.ScenarioWearCapComplete);
        });
    }

    void Reach(HouseWardrobeStatus status)
    {
        houseWardrobeStatus = status;
        PlaySoundOneShot(correctItem);
    }

    protected override bool Answered(string command, string? param)
    {
        if (command == nameof(CharacterGameCommand.StartGame))
        {
            SendCommand(CharacterGameCommand.StartGameLate);
            canBeInterrupted = true;
        }
        return command is nameof(CharacterGameCommand.StartGame) or nameof(CharacterGameCommand.StartGameLate) or nameof(CharacterGameCommand.WrongReaction) or nameof(CharacterGameCommand.ManyWrongReactions)
            or nameof(CharacterGameCommand.LongPause) or nameof(CharacterGameCommand.LongPauseHint) or nameof(CharacterGameCommand.Complete) or nameof(CharacterGameCommand.Timeout)
            or nameof(CharacterGameCommand.SayTaskStartRound);
    }

    protected override bool ChildCanAct => houseWardrobeType == HouseWardrobeType.Game && draggableObjects.Count > 0 && !heroPlaceCollider.Enabled;

    /// <summary>As long as he is bare-headed: a hat on his head.</summary>
    public override Deed Wanted => ChildCanAct && currentHat is null && draggableObjects.Find(hat => hat.Object.Active) is { } hat ? Deed.Drag(hat.Object, head.Object) : base.Wanted;

    void ShowHat()
    {
        if (triedOn >= Enough) ShowDoor();
        else if (draggableObjects.FindAll(hat => hat.Object.Active) is { Count: > 0 } free) ShowHand(World.Looks.Of(free).Object.Bounds.Center, HatPlace);
    }

    void ShowDoor()
    {
        if (Door is not null) ShowHand(Door.Get<BoxShape>()!.Bounds.Center);
    }
}
