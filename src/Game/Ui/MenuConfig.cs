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
    public ActionConfig? onChoose;
    public Dictionary<string, object?>? payload;
}
