namespace Game.Application.Services;

/// <summary>The light of a room. In the dark its friends are shapes with bright eyes, and some things are not there at all.</summary>
public sealed class SceneLightService : ComponentService
{
    readonly List<SceneObject> objectsToHide = [];
    (Backdrop Kind, Color Color) before;

    public List<CharacterNightRender> characterNightRenders { get; set; } = [];
    /// <summary>Sees nothing but black behind things in the dark; none keeps its backdrop.</summary>
    public Camera? camera { get; set; }
    public bool lightOnStart { get; set; } = true;
    [Inspected] public bool IsLightOn { get; private set; } = true;

    public Signal Switched { get; set; } = new();

    public override void OnStart()
    {
        if (IsLightOn != lightOnStart) SwitchLight(lightOnStart);
    }

    [Inspected] public void ToggleLight() => SwitchLight(!IsLightOn);

    public void SwitchLight(bool enable)
    {
        if (camera.Alive() is { } eye && enable != IsLightOn)
        {
            if (!enable) before = (eye.Backdrop, eye.Color);
            (eye.Backdrop, eye.Color) = enable ? before : (Backdrop.Color, Color.Black);
        }
        IsLightOn = enable;
        foreach (var render in characterNightRenders) render.Alive()?.NightRender(enable);
        foreach (var thing in objectsToHide) thing.Alive()?.Active = enable;
        Switched.Send();
    }

    /// <summary>Takes a thing among those that are there only while the light is on, or out again.</summary>
    public void EnableObjectForSwitching(SceneObject obj, bool enable)
    {
        if (enable == objectsToHide.Contains(obj)) return;
        if (enable) objectsToHide.Add(obj);
        else objectsToHide.Remove(obj);
        if (!IsLightOn) obj.Active = !enable;
    }
}
