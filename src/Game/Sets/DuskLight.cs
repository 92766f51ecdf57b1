namespace Game.Sets;

/// <summary>Sky and air go dark and bright again with the lamp. Beside it is the <see cref="SceneLightService"/>.</summary>
public sealed class DuskLight : Component
{
    SceneLightService service = null!;

    public Sky Sky { get; set; } = null!;
    public SkyLook Dusk { get; set; } = SkyLook.Evening;
    public SkyLook Night { get; set; } = SkyLook.Night;
    public Light[] Lights { get; set; } = [];

    public override void OnWake()
    {
        service = Object.Get<SceneLightService>()!;
        service.Switched += OnSwitched;
    }

    void OnSwitched()
    {
        Sky.Look = service.IsLightOn ? Dusk : Night;
        Object.StopMotion();
        Object.Value(Lights[0].Strength, service.IsLightOn ? 1 : 0.34f, 0.3f, strength => { foreach (var light in Lights) light.Strength = strength; });
    }
}
