namespace Game.Effects.Switches;

/// <summary>The light switch of a room: a tap makes it night and day.</summary>
public sealed class SceneLightSwitcher : ComponentService, IStateLoad
{
    bool listening;

    public SwitchObject? switchObject { get; set; }
    /// <summary>For a room with several switches.</summary>
    public MultipleLightController? MultipleController { get; set; }
    /// <summary>The lamp over the room. It toggles when it gets a 0.</summary>
    public INodeActivated? Lamp { get; set; }

    ActiveObjectInputHandlersController? Taps => switchObject.Alive()?.Object.Get<ActiveObjectInputHandlersController>();

    public void LoadState()
    {
        if (listening || Taps is not { } taps) return;
        taps.HandlerEvent += Hear;
        listening = true;
    }

    public void UnloadState()
    {
        if (Taps is { } taps) taps.HandlerEvent -= Hear;
        listening = false;
    }

    void Hear(InputHandlersControllerEventEnum happened)
    {
        if (happened == InputHandlersControllerEventEnum.Tap) Tap(byPlayer: true);
    }

    public void Tap(bool byPlayer)
    {
        if (MultipleController.Alive() is { } several) several.SwitchLightByBtn(Object, byPlayer);
        else ServiceLocator.Resolve<SceneLightService>()?.ToggleLight();
        Lamp?.Init(0);
    }
}

/// <summary>A room with several switches: it is bright with all of them on, dim with some, and dark with none.</summary>
public sealed class MultipleLightController : Component
{
    const float Bright = 0.31f, Dim = 0.15f;

    readonly Dictionary<SceneObject, bool> switches = [];

    public List<SceneObject> LightSwitches { get; set; } = [];
    /// <summary>The room's main light.</summary>
    public Light? FullLightSource { get; set; }

    public override void OnStart()
    {
        foreach (var source in LightSwitches) switches[source] = true;
        Check();
    }

    public void SwitchLightByBtn(SceneObject source, bool byPlayer)
    {
        var enable = !switches.GetValueOrDefault(source);
        if (byPlayer)
            Statistics.SendEvent(StatEvent.ClickOnInteractableObj, new() { ["location"] = "House", ["eventName"] = "light_btn", ["state"] = enable ? "enabled" : "disabled" });
        SwitchLight(source, enable);
    }

    public void SwitchLight(SceneObject source, bool enable)
    {
        switches[source] = enable;
        Check();
    }

    void Check()
    {
        FullLightSource.Alive()?.Strength = switches.ContainsValue(false) ? Dim : Bright;
        ServiceLocator.Resolve<SceneLightService>()?.SwitchLight(switches.ContainsValue(true));
    }
}
