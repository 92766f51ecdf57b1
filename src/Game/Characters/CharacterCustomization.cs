using Game.Characters.Friends;

namespace Game.Characters;

/// <summary>Where on the body something is worn; each group wears one thing.</summary>
public enum CustomizationGroup { None, Head, Neck, LeftFoot, RightFoot }

/// <summary>What belongs to one thing to wear: what hangs where, and what of the body it hides.</summary>
public sealed record CustomizationPreset(string Name)
{
    public (string Point, Template Template)[] Templates { get; init; } = [];
    public string[] Show { get; init; } = [];
    public string[] Hide { get; init; } = [];
}

/// <summary>How a group looks with nothing on.</summary>
public sealed record CustomizationReset
{
    /// <summary>What hangs here is taken off.</summary>
    public SceneObject[] Cleanup { get; init; } = [];
    public SceneObject[] Show { get; init; } = [];
    public SceneObject[] Hide { get; init; } = [];
}

/// <summary>Everything that the friends can wear.</summary>
public sealed class CharacterCustomizationData
{
    public static CharacterCustomizationData Instance { get; } = new();

    public Dictionary<CustomizationGroup, List<CustomizationPreset>> GroupPresets { get; } = new() { [CustomizationGroup.Head] = Hats.All() };
}

/// <summary>
/// Dresses a friend: <c>friend.SetPreset(CustomizationGroup.Head, "PartyHat");</c> At the beginning of each state he puts on the hat that its block names for him.
/// In the dark he wears nothing, and remembers what it was.
/// </summary>
public sealed class CharacterCustomization : Component
{
    readonly string?[] currentPresets = new string?[Enum.GetValues<CustomizationGroup>().Length];
    Dictionary<string, SceneObject>? groupTargetsCache;
    StateService? states;
    bool lightEnable = true;

    /// <summary>The places and parts that presets name.</summary>
    public List<SceneObject> groupTargets { get; set; } = [];
    public Dictionary<CustomizationGroup, CustomizationReset> groupResets { get; set; } = [];

    public override void OnWake()
    {
        states = ServiceLocator.Resolve<StateService>();
        if (states is null) return;
        states.OnStartState += OnStartState;
        states.OnStopState += OnStopState;
    }

    public override void OnDestroyed() => OnStopState();

    void OnStartState()
    {
        if (!Enabled || Object.Get<CharacterPivot>() is not { } pivot) return;
        var characters = Director.CurrentBlock?.commonModel?.characters;
        if (GetCharacterClothesByType(characters, pivot.CharacterName, CharacterClothes.Hat) is { } hat) SetPreset(CustomizationGroup.Head, hat);
    }

    void OnStopState()
    {
        if (states is null) return;
        states.OnStartState -= OnStartState;
        states.OnStopState -= OnStopState;
        states = null;
    }

    public static string? GetCharacterClothesByType(Dictionary<CharacterNamesEnum, CharacterData>? characters, CharacterNamesEnum character, CharacterClothes clothesType) =>
        characters?.GetValueOrDefault(character)?.clothes?.GetValueOrDefault(clothesType);

    public void SetPreset(CustomizationGroup group, string name)
    {
        currentPresets[(int)group] = name;
        if (lightEnable) PutOn(group, name);
    }

    void PutOn(CustomizationGroup group, string name)
    {
        if (!CharacterCustomizationData.Instance.GroupPresets.TryGetValue(group, out var presets))
        {
            Log.Error($"Group not found : {group}");
            return;
        }
        if (presets.Find(p => p.Name == name) is not { } preset)
        {
            Log.Error($"Preset not found, group : {group} , name : {name}");
            return;
        }
        foreach (var (point, template) in preset.Templates)
            if (GetByName(point) is { } place) template.Create(place).MoveToLayer(Object.Layer);
        foreach (var part in preset.Hide) GetByName(part)?.Active = false;
        foreach (var part in preset.Show) GetByName(part)?.Active = true;
    }

    public void CleanupPreset(CustomizationGroup group)
    {
        currentPresets[(int)group] = null;
        if (lightEnable) TakeOff(group);
    }

    void TakeOff(CustomizationGroup group)
    {
        if (!groupResets.TryGetValue(group, out var reset)) return;
        foreach (var place in reset.Cleanup) foreach (var worn in place.Children.ToArray()) worn.Destroy();
        foreach (var part in reset.Hide) part.Active = false;
        foreach (var part in reset.Show) part.Active = true;
    }

    public void CleanupPresets()
    {
        foreach (var group in Enum.GetValues<CustomizationGroup>()) CleanupPreset(group);
    }

    public void NightRender(bool lightEnable)
    {
        if (this.lightEnable == lightEnable) return;
        this.lightEnable = lightEnable;
        foreach (var group in Enum.GetValues<CustomizationGroup>())
            if (!lightEnable) TakeOff(group);
            else if (currentPresets[(int)group] is { } name) PutOn(group, name);
    }

    public SceneObject? GetByName(string name)
    {
        groupTargetsCache ??= groupTargets.ToDictionary(t => t.Name, StringComparer.Ordinal);
        if (groupTargetsCache.TryGetValue(name, out var target)) return target;
        Log.Error($"Transform not found : {name}");
        return null;
    }
}
