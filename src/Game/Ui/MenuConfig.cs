using System.Text.Json.Serialization;

namespace Game.Ui;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum MenuItemType { GameCategory, ScenarioCategory, VideoCategory, HouseCategory, HouseBathroomCategory, EduGameCategory, Game, Scenario }

/// <summary>One panel of a menu.</summary>
public sealed class MenuConfig
{
    public string? id;
    public List<MenuItemConfig>? items;
    /// <summary>It closes when nothing was chosen for so many seconds; with 0 it stays open.</summary>
    public int autoCloseTimer;
    public bool backButton;
    public bool followCharacter;
    /// <summary>The hand begins at the marked item, and each time it points at the one after the last that was chosen here. The guide begins there, too.</summary>
    public bool handGoesOn;
    public string? introReplyId;
    /// <summary>True for the panel that is open at the start.</summary>
    public bool opened;
    public string? parentPanelType;
}

public sealed class MenuItemConfig
{
    public int id;
    public MenuItemType type;
    /// <summary>The name of the item, of its picture and of its voice line.</summary>
    public string? name;
    public bool handHint;
    public bool newItem;
    public bool isNew;
    public bool locked;
    public bool noEnergy;
    public int lockCount;
    public int bonusCount;
    public int energySpend;
    public int autoChooseTimer;
    /// <summary>Without it a game, a story or the films are opened by their name.</summary>
    public ActionConfig? onChoose;
    public Dictionary<string, object?>? payload;

    /// <summary>What variants of the same game have in common: "Puzzle" of "Puzzle.2". "Math.TableGame" is a whole name.</summary>
    internal string Stem => (name ?? "").Split('.') is [var stem, var variant] && int.TryParse(variant, out _) ? stem : name ?? "";

    /// <summary>The name of its picture; for a story it is a flip-book of the <see cref="Application.Services.AtlasBank"/>.</summary>
    internal string Icon => type switch
    {
        MenuItemType.GameCategory => "GameIcon",
        MenuItemType.ScenarioCategory => "ScenarioIcon",
        MenuItemType.VideoCategory => "VideoIconMainmenu",
        MenuItemType.HouseCategory => "home",
        MenuItemType.HouseBathroomCategory => "HouseBathroom",
        MenuItemType.EduGameCategory => "EduGameCategory",
        MenuItemType.Game => name ?? "",
        MenuItemType.Scenario => newItem ? "NewChapter" : Stem,
        _ => "VideoIcon"
    };

    /// <summary>Where it leads without <see cref="onChoose"/>; null when it leads nowhere.</summary>
    internal Transition? Way => type switch
    {
        MenuItemType.VideoCategory => To(ModuleType.Video),
        MenuItemType.Game => To(ModuleType.Game),
        MenuItemType.Scenario => To(ModuleType.Scenario),
        _ => null
    };

    Transition To(ModuleType module) => new() { id = id, moduleType = module, moduleName = name };
}
