using Game.Flow.Models;

namespace Game.Application.Start;

/// <summary>Loads the media of scenes that will soon be opened, so that nobody waits for them.</summary>
public sealed class MediaAhead : Component
{
    string[] fetched = [];

    /// <summary>Names of scenes; asked when it is time to load.</summary>
    public Func<string?[]> Scenes { get; set; } = () => [];
    /// <summary>Seconds from the start until they are loaded.</summary>
    public float Delay { get; set; }
    /// <summary>Seconds from the start until their scenes must be there.</summary>
    public float Keep { get; set; } = 60;

    /// <summary>The scene of the first block. Null when only the server knows it.</summary>
    public static string? FirstPlace
    {
        get
        {
            var file = DirectorModelMiniApp.FirstBlock ?? DirectorModelMiniApp.StartBlock;
            return LocalBlocks.Exists(file) ? StateSettingsData.GetStateDataByName(LocalBlocks.Load(file)?.GetModuleName())?.Scene.sceneName : null;
        }
    }

    public override void OnStart()
    {
        if (fetched.Length == 0) After(Delay, Fetch);
        After(Keep, Free);
    }

    public void Fetch()
    {
        fetched = [.. Scenes().OfType<string>().SelectMany(Engine.Core.Scenes.MediaOf)];
        foreach (var folder in fetched) Media.Fetch(folder);
    }

    public override void OnDestroyed() => Free();

    void Free()
    {
        foreach (var folder in fetched) Media.Free(folder);
        fetched = [];
    }
}
