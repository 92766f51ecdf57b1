namespace Places.Playground;

/// <summary>Lets the sky, the lawn and everything on it go dark with the light.</summary>
public sealed class NightFall : Component
{
    SceneLightService _light = null!;
    Light _sun = null!, _room = null!;
    Sky _sky = null!;

    public override void OnWake()
    {
        _light = Object.Get<SceneLightService>()!;
        _light.Switched += OnSwitched;
        _sky = Object.Add<Sky>(s => s.Look = Scenery.Day);
        _sun = new SceneObject("Sun", Object) { Angles = new(42, 38, 0) }.Add<Light>(l => l.Color = new(1.04f, 1, 0.93f));
        _room = new SceneObject("Room", Object).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.84f, 0.72f, 0.93f)));
        Object.Add<Speaker>();
    }

    void OnSwitched()
    {
        var day = _light.IsLightOn;
        _sky.Look = day ? Scenery.Day : SkyLook.Night;
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(day ? Sounds.SwitchOn : Sounds.SwitchOff));
        var (from, to) = (_sun.Strength, day ? 1 : 0.62f);
        Object.StopMotion();
        Object.Value(from, to, 0.5f, strength => _sun.Strength = _room.Strength = strength);
        _sun.Color = day ? new(1.04f, 1, 0.93f) : new(0.6f, 0.7f, 1.15f);
    }
}
