using System.Text.Json.Serialization;

namespace Game.Characters.Clothes;

/// <summary>Where on the body something is worn; each group wears one thing.</summary>
[JsonConverter(typeof(CustomStringEnumConverter))]
public enum CustomizationGroup { None, Head, Neck, LeftFoot, RightFoot, __Count__ }

/// <summary>Everything that the friends can wear, from the file of that name. <see cref="Hats"/> makes the things themselves.</summary>
public sealed class CharacterCustomizationData : SettingsAsset<CharacterCustomizationData>
{
    public CustomizationGroupPreset[] GroupPresets { get; set; } = [];

    protected override void OnLoaded()
    {
        base.OnLoaded();
        Hats.List();
    }
}

public sealed record CustomizationGroupPreset
{
    public CustomizationGroup Group { get; init; }
    public CustomizationPreset[] Presets { get; init; } = [];
}

/// <summary>One thing to wear: the templates it consists of, and the parts of the body that it shows and hides.</summary>
public sealed record CustomizationPreset
{
    /// <summary>The name that wardrobe, blocks and server use.</summary>
    public string Name { get; init; } = "";
    public CustomizationTemplateInfo[] Templates { get; init; } = [];
    public string[] Show { get; init; } = [];
    public string[] Hide { get; init; } = [];
}

/// <summary>A template, by its name, and where it is put.</summary>
public sealed record CustomizationTemplateInfo(string Point, string Template);
