/*
 * Turns a few flags into what is seen of sky, ground and house. At the start it takes the
 * environment from the current block and ConfigurateBackgroundFromServerData maps it to flags,
 * unless another component does that. Light changes come from SceneLightService and alter only
 * lightOn. Each path ends in RefreshBackground, and a flag set directly shows only after the next
 * call of it.
 */
namespace Game.Flow.SceneControl;

/// <summary>Shows the sky, the ground and the house that the block asks for. In the dark there is only what stands outside.</summary>
public sealed class ScenarioSceneBackgroundChanger : Component
{
    SceneLightService? room;

    public SceneObject? whiteGround { get; set; }
    public SceneObject? whiteSky { get; set; }
    public SceneObject? grassGround { get; set; }
    /// <summary>What is seen behind when there is no white sky.</summary>
    public SceneObject? ambient { get; set; }
    public SceneObject? house { get; set; }
    /// <summary>True when somebody else says which place it is.</summary>
    public bool handleSetEnvironmentType { get; set; }
    public bool whiteSkyOn { get; set; } = true;
    public bool grassGroundOn { get; set; }
    public bool whiteGroundOn { get; set; } = true;
    public bool houseOn { get; set; }
    public bool lightOn { get; set; } = true;

    public override void OnStart()
    {
        room = ServiceLocator.Resolve<SceneLightService>();
        room?.Switched += FollowLight;
        // The light is followed already at this point, so it works also when somebody else names
        // the place.
        if (handleSetEnvironmentType) return;
        if (Director.CurrentBlock?.scenarioModel is { } scenario) ConfigurateBackgroundFromServerData(scenario.environment);
        else if (Director.CurrentBlock?.gameModel?.data is { } data && data.ContainsKey("environment")) ConfigurateBackgroundFromServerData((EnvironmentEnum)JSonParseUtility.TryGetInt(data, "environment", -1));
    }

    /// <summary>An unknown place changes nothing.</summary>
    public void ConfigurateBackgroundFromServerData(EnvironmentEnum environment)
    {
        switch (environment)
        {
            case EnvironmentEnum.None: whiteSkyOn = true; break;
            case EnvironmentEnum.SkyOnly: (whiteSkyOn, grassGroundOn, whiteGroundOn) = (false, false, true); break;
            case EnvironmentEnum.SkyAndGround: (whiteSkyOn, grassGroundOn, whiteGroundOn) = (false, true, false); break;
            // The sky flag is left alone here: with its starting value of true the white sky stays
            // and ambient stays off.
            case EnvironmentEnum.House: (houseOn, grassGroundOn, whiteGroundOn) = (true, true, false); break;
        }
        RefreshBackground();
    }

    public void RefreshBackground()
    {
        whiteSky?.Active = lightOn && whiteSkyOn;
        grassGround?.Active = lightOn && grassGroundOn;
        // Only the model is switched, the object itself stays active.
        whiteGround?.Get<Model>()?.Enabled = lightOn && !grassGroundOn;
        ambient?.Active = !whiteSkyOn;
        house?.Active = houseOn;
    }

    public void SwitchLight(bool light)
    {
        lightOn = light;
        RefreshBackground();
    }

    void FollowLight() => SwitchLight(room!.IsLightOn);

    /// <summary>
    /// Without this the service would go on calling a component that is gone.
    /// </summary>
    public override void OnDestroyed() => room.Alive()?.Switched -= FollowLight;
}
