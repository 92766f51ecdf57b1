namespace Places.Playground;

/// <summary>Lets the sky, the lawn and everything on it go dark with the light.</summary>
public sealed class NightFall : Component
{
    SceneLightService light = null!;
    Light sun = null!, room = null!;
    Sky sky = null!;

    public override void OnWake()
    {
        light = Object.Get<SceneLightService>()!;
        light.Switched += OnSwitched;
        sky = Object.Add<Sky>(s => s.Look = Scenery.Day);
        sun = new SceneObject("Sun", Object) { Angles = new(42, 38, 0) }.Add<Light>(l => l.Color = new(1.04f, 1, 0.93f));
        room = new SceneObject("Room", Object).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.84f, 0.72f, 0.93f)));
    }

    void OnSwitched()
    {
        var day = light.IsLightOn;
        sky.Look = day ? Scenery.Day : SkyLook.Night;
        Object.PlayOnce(day ? Sounds.SwitchOn : Sounds.SwitchOff);
        var (from, to) = (sun.Strength, day ? 1 : 0.62f);
        Object.StopMotion();
        Object.Value(from, to, 0.5f, strength => sun.Strength = room.Strength = strength);
        sun.Color = day ? new(1.04f, 1, 0.93f) : new(0.6f, 0.7f, 1.15f);
    }
}
