namespace Game.Effects.Switches;

/// <summary>Hides and silences the world while something else fills the screen.</summary>
public sealed class ObjectsDisabler : Component
{
    readonly List<SceneObject> objectsFromNamesToHide = [];
    float audioVolume = 1;
    bool disabled;

    public List<SceneObject> SceneObjectToDisable { get; set; } = [];
    /// <summary>Names of things that other scenes bring.</summary>
    public List<string> SceneObjectNamesToDisable { get; set; } = [];
    public Camera? mainCamera { get; set; }

    /// <summary>Finds the things by their names, among those that are switched on.</summary>
    public void Init()
    {
        objectsFromNamesToHide.Clear();
        foreach (var name in SceneObjectNamesToDisable)
            if (Scenes.Find(name) is { } found) objectsFromNamesToHide.Add(found);
            else Log.Info($"Can't find SceneObject with name: {name}");
    }

    /// <summary>A second call with the same value does nothing, or the saved volume would be lost.</summary>
    public void EnableObjects(bool enable)
    {
        if (disabled != enable) return;
        disabled = !enable;
        foreach (var thing in SceneObjectToDisable.Concat(objectsFromNamesToHide)) thing.Alive()?.Active = enable;
        mainCamera.Alive()?.Enabled = enable;
        if (!enable) audioVolume = SoundGroup.Master.Volume;
        SoundGroup.Master.Volume = enable ? audioVolume : 0;
    }
}
