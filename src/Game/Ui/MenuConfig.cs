using System.Text.Json.Serialization;

namespace Game.Ui;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum MenuItemType { GameCategory, ScenarioCategory, VideoCategory, HouseCategory, HouseBathroomCategory, EduGameCategory, Game, Scenario }

/// <summary>One panel of a menu.</summary>
public sealed class MenuConfig
{
    public string? id;
    public List<MenuItemConfig>? items;
    /// <summary>Seconds without a choice after which it closes; 0 for never.</summary>
    public int autoCloseTimer;
    public bool backButton;
    public bool followCharacter;
    public string? introReplyId;
    /// <summary>The panel to begin with.</summary>
    public bool opened;
    public string? parentPanelType;
}

public sealed class MenuItemConfig
{
    public int id;
    public MenuItemType type;
    /// <summary>Also the name of its picture and of its voice line.</summary>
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
