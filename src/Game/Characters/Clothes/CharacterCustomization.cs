namespace Game.Characters.Clothes;

/// <summary>How a part of the body looks when nothing is worn there.</summary>
public sealed record CustomizationReset
{
    /// <summary>Everything below these objects is removed.</summary>
    public SceneObject[] Cleanup { get; init; } = [];
    public SceneObject[] Show { get; init; } = [];
    public SceneObject[] Hide { get; init; } = [];
}

public sealed record CustomizationGroupReset(CustomizationGroup Group, CustomizationReset Reset);

/// <summary>
/// Dresses a friend: <c>friend.Change(CustomizationGroup.Head, "PartyHat");</c> At the beginning of each state he puts on the hat that its block names for him.
/// In the dark he wears nothing, and remembers what it was.
/// </summary>
public sealed class CharacterCustomization : Component
{
    readonly string?[] currentPresets = new string?[(int)CustomizationGroup.__Count__];
    Dictionary<string, SceneObject>? groupTargetsCache;
    StateService? states;
    bool lightEnable = true;

    /// <summary>The places and parts that presets name.</summary>
    public List<SceneObject> groupTargets { get; set; } = [];
    public CustomizationGroupReset[] groupResets { get; set; } = [];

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
        if (GetCharacterClothesByType(characters, pivot.CharacterName, CharacterClothes.Hat) is { } hat) Change(CustomizationGroup.Head, hat);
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

    /// <summary>Takes off what he wears there and puts this on; null only takes off. If the new thing is unknown, he keeps the old one.</summary>
    public void Change(CustomizationGroup group, string? name)
    {
        if (!string.IsNullOrEmpty(name) && Find(group, name) is null) return;
        CleanupPreset(group);
        if (!string.IsNullOrEmpty(name)) SetPreset(group, name);
    }

    /// <summary>Adds it to what he wears there already. <see cref="Change"/> replaces it instead.</summary>
    public void SetPreset(CustomizationGroup group, string name)
    {
        currentPresets[(int)group] = name;
        if (lightEnable) PutOn(group, name);
    }

    static CustomizationPreset? Find(CustomizationGroup group, string name)
    {
        if (Array.Find(CharacterCustomizationData.Instance.GroupPresets, g => g.Group == group) is not { } known) Log.Error($"Group not found : {group}");
        else if (Array.Find(known.Presets, p => p.Name == name) is { } preset) return preset;
        else Log.Error($"Preset not found, group : {group} , name : {name}");
        return null;
    }

    void PutOn(CustomizationGroup group, string name)
    {
        if (Find(group, name) is not { } preset) return;
        foreach (var (point, template) in preset.Templates)
            if (GetByName(point) is { } place) Media.Find<Template>(template)?.Create(place).MoveToLayer(Object.Layer);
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
        if (Array.Find(groupResets, r => r.Group == group) is not { Reset: var reset }) return;
        foreach (var place in reset.Cleanup) foreach (var worn in place.Children.ToArray()) worn.Destroy();
        foreach (var part in reset.Hide) part.Active = false;
        foreach (var part in reset.Show) part.Active = true;
    }

    public void CleanupPresets()
    {
        for (var group = CustomizationGroup.None; group < CustomizationGroup.__Count__; group++) CleanupPreset(group);
    }

    public void NightRender(bool lightEnable)
    {
        if (this.lightEnable == lightEnable) return;
        this.lightEnable = lightEnable;
        for (var group = CustomizationGroup.None; group < CustomizationGroup.__Count__; group++)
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
