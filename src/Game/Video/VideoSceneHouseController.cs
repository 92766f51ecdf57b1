using Game.Input;

namespace Game.Video;

/// <summary>The house behind the television. It is glad when it is tapped, and menu items can make it glad or sad.</summary>
public sealed class VideoSceneHouseController : ComponentService
{
    const string Key = "house";

    bool activeInput;

    /// <summary>Only seen with the whole house.</summary>
    public List<SceneObject> partsToHide { get; set; } = [];
    public InteractableObject? house { get; set; }
    public Animator? animator { get; set; }

    public void ShowParts(bool enabled)
    {
        foreach (var part in partsToHide) part.Active = enabled;
    }

    public void ActivateInput(bool enabled)
    {
        if (activeInput == enabled) return;
        activeInput = enabled;
        if (enabled) house?.OnInteractableInput += OnInteractableInput;
        else house.Alive()?.OnInteractableInput -= OnInteractableInput;
    }

    public override void OnDestroyed()
    {
        ActivateInput(false);
        base.OnDestroyed();
    }

    void OnInteractableInput(InputType type, InteractableObject sender)
    {
        if (type != InputType.Click) return;
        Log.Info("OnInteractableInput");
        AnimateHouse("happy");
    }

    /// <summary>What a menu item tells it: <c>"action": { "house": "sad" }</c></summary>
    public void DoAction(Dictionary<string, string> action)
    {
        if (Enabled && action.TryGetValue(Key, out var name)) AnimateHouse(name);
    }

    public void AnimateHouse(string name)
    {
        Log.Info($"AnimateHouse {name}");
        if (name == "happy") animator?.Fire("Hugs");
        else if (name == "sad") animator?.Fire("Sad");
    }
}

/// <summary>Dresses the place as the block wants it.</summary>
public sealed class VideoSceneChanger : Component
{
    /// <summary>The graph that knows whether Vavo is there.</summary>
    public GraphOwner? fsmOwner { get; set; }
    public SceneObject? whiteGround { get; set; }
    public SceneObject? whiteSky { get; set; }
    public SceneObject? grassGround { get; set; }
    public SceneObject? house { get; set; }

    public override void OnStart()
    {
        var model = ServiceLocator.Resolve<Director>()?.GetCurrentVideoBlockModel() ?? new();
        whiteSky?.Active = !model.showSky;
        grassGround?.Active = model.showGrass;
        whiteGround?.Active = !model.showGrass;
        house?.Active = model.showHouse || model.showHouseBasic;
        if (ServiceLocator.Resolve<VideoSceneHouseController>() is { } controller)
        {
            controller.Enabled = model.showHouse || model.showHouseBasic;
            controller.ShowParts(model.showHouse);
            controller.ActivateInput(model.showHouse);
        }
        fsmOwner?.Board.Set("showVavo", model.showVavoCharacter);
        if (!model.showVavoCharacter) fsmOwner?.Board.Get<SceneObject>("Vavo")?.Active = false;
    }
}
