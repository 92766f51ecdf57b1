namespace Game.Flow.States;

/// <summary>What sort of music a state wants.</summary>
public enum StateMusicType { Default, Transition, Scenario, GameActive, GameCalm, Silence, Loader }

/// <summary>One screenful of the game: its scene, and how it is shown. Blocks name it.</summary>
public sealed class StateData
{
    /// <summary>For a state whose content is asked for first, also the label of that content.</summary>
    [Inspected(Header = true)] public string Name = "";
    public bool Legacy;
    public bool Production;
    /// <summary>False: the state's own content hides the loading window when it is ready to be seen.</summary>
    public bool HideLoader;
    public bool Download;
    public bool Preload;
    public bool VerticalOrientation;
    public StateMusicType MusicType;
    public SceneField Scene = new();
    public string[]? Bundles;
    /// <summary>Base names of the state's voices; the language is added to them.</summary>
    public string[]? SoundBundles;
    public string[]? SoundClasses;

    // The Director replaces these for each block; take a copy if you need them longer.
    public HashSet<string>? AdditionalScenes;
    public HashSet<string>? EduResourcePacks;
    public HashSet<string>? EduSoundPacks;
}

public sealed class StateDataContainer
{
    /// <summary>For whoever edits the table.</summary>
    public string Name = "";
    public StateData[] States = [];
}

/// <summary>The table of all states.</summary>
public sealed class StateSettingsData : SettingsAsset<StateSettingsData>
{
    public StateDataContainer[] StateContainers = [];

    /// <summary>Finds a state by its exact name; null when there is none.</summary>
    public static StateData? GetStateDataByName(string? name) => All.FirstOrDefault(state => state.Name == name);

    internal static IEnumerable<StateData> All => Instance.StateContainers.SelectMany(container => container.States);
}
