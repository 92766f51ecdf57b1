using Game.Characters.Commands.Reactions;
using Game.Characters.PointsOfInterest;
using Game.Effects.Switches;
using Places.House.Furniture;

namespace Places.House;

/// <summary>
/// Runs the living room. A tap on furniture makes it do its trick. A tap on the wardrobe or a door sends the first friend there: he has a point of interest before it,
/// whose graph leads to the other room.
/// </summary>
public sealed class HouseSceneController : ComponentService, IStateLoad, IStateStart
{
    /// <summary>Somebody is on his way to a door, until the room is shown again.</summary>
    bool clickHappen;

    public Template? ClickEffect { get; set; }
    public OpenCabinetController wardrobeController { get; set; } = null!;
    public OpenDoorController bathDoorController { get; set; } = null!;
    public InteractableObject wardrobe { get; set; } = null!;
    public InteractableObject doorExit { get; set; } = null!;
    public InteractableObject doorBath { get; set; } = null!;
    /// <summary>Where the first friend goes when the wardrobe is tapped, and what he does there.</summary>
    public POIController wardrobePOI { get; set; } = null!;
    public POIController doorPOI { get; set; } = null!;
    public POIController doorBathPOI { get; set; } = null!;
    public MultiSceneAgent multiSceneAgent { get; set; } = null!;
    /// <summary>The first one is sent to the doors.</summary>
    public List<CharacterBehaviorController> characters { get; } = [];
    public List<PlayerInteractableObject> InteractableObjects { get; } = [];
    public POIService POIService { get; set; } = null!;

    public void LoadState()
    {
        foreach (var thing in new[] { wardrobe, doorExit, doorBath }) thing.OnInteractableInput += OnInteractiveObjectClick;
        foreach (var piece in InteractableObjects) piece.InteractableObject.OnInteractableInput += OnInteractiveObjectClick;
        multiSceneAgent.OnSceneActivate += OnSceneActivate;
        InitCharactersBehaviours(true);
    }

    public void UnloadState() => multiSceneAgent.OnSceneActivate -= OnSceneActivate;

    /// <summary>Shows itself once, behind the curtain: only then does the way back appear.</summary>
    public void StartState()
    {
        ServiceLocator.Resolve<MultiSceneService>()?.ChangeScene(multiSceneAgent.sceneName);
        After(0.7f, SayHello);
    }

    /// <summary>The curtain has just opened: whoever comes home is seen at once.</summary>
    void SayHello()
    {
        if (characters.Count == 0) return;
        var friend = World.Looks.Of(characters);
        _ = new ActionGesture(friend.Object.Get<CharacterAnimationController>()!, GestureTypeEnum.WavingHand);
        _ = new CharacterCommandGreet(friend);
    }

    public void StopState() { }

    /// <summary>The room is shown, also when somebody comes back from another one.</summary>
    public void OnSceneActivate(string? param)
    {
        clickHappen = false;
        if (wardrobeController.Open) wardrobeController.Close();
        bathDoorController.Close();
        BlockCharacters(false);
        ServiceLocator.Resolve<DirtService>()?.StartApp();
        InitCharactersBehaviours(true);
    }

    public void OnInteractiveObjectClick(InputType inputType, InteractableObject interactable)
    {
        if (inputType != InputType.Click) return;
        Statistics.SendEvent(StatEvent.ClickOnInteractableObj, "House", interactable.Object.Name);
        if (InteractableObjects.Find(piece => piece.InteractableObject == interactable) is { } piece) piece.Activator.Get<INodeActivated>()?.Init(0);
        else if (interactable == wardrobe) WardrobeClick();
        else if (interactable == doorExit) DoorClick();
        else if (interactable == doorBath) BathroomDoorClick();
    }

    public void WardrobeClick() => SendTo(wardrobePOI, wardrobe.Object);
    public void DoorClick() => SendTo(doorPOI, doorExit.Object);
    public void BathroomDoorClick() => SendTo(doorBathPOI, doorBath.Object);

    void SendTo(POIController point, SceneObject door)
    {
        if (clickHappen) return;
        clickHappen = true;
        InitCharactersBehaviours(false);
        BlockCharacters(true);
        POIService.CancelForCharacter(characters[0]);
        // A walk that is cut off, as when the light goes out, must not leave them blocked.
        point.Interact(characters[0], () => After(0.5f, () => { if (clickHappen && multiSceneAgent.Object.Active) OnSceneActivate(null); }), mainCharacter: true);
        if (ClickEffect is not null) ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(ClickEffect, door.Position + new Vector3(0, 0.9f, -0.4f), autoRemove: true);
    }

    /// <summary>Free time: they choose by themselves what they do.</summary>
    public void InitCharactersBehaviours(bool enable)
    {
        if (enable) POIService.RestoreAgents(characters);
        // Their visits end as usual: who sits gets up.
        else foreach (var friend in characters) if (friend.Object.Get<CharacterPOIAgent>() is { } agent) POIService.UnregisterAgent(agent);
    }

    public void BlockCharacters(bool block)
    {
        foreach (var friend in characters) friend.Object.Get<ActiveObjectInputHandlersController>()?.SetState(block ? InputHandlersControllerStateEnum.Scenario : InputHandlersControllerStateEnum.UserBreaking);
    }
}
