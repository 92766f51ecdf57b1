using Game.Audio;

namespace Game.Ui.Menu;

/// <summary>The guide shows an item, or the hero answers the child's tap on it.</summary>
public enum MenuVoiceType { Show, Tap }

/// <summary>What friends say about the items of a menu: replies of the <see cref="SoundBank"/> such as MenuEatMeGameTap and MenuEatMeGameShow.</summary>
public static class MenuVoiceOver
{
    public static Sound? GetClipForMenuItem(CharacterBehaviorController? characterBehavior, MenuItemConfig? menuItemConfig, MenuVoiceType menuVoiceType)
    {
        if (menuItemConfig is null || characterBehavior is null) return null;
        Log.Info($"MenuVoiceOver {menuItemConfig.type} {menuItemConfig.name}");
        var id = ReplyId(menuItemConfig, menuVoiceType);
        var clip = SoundBank.Instance.GetSoundById(characterBehavior.CharacterName, id);
        if (clip is null) Log.Error($"no clip for name: {id}");
        return clip;
    }

    public static string ReplyId(MenuItemConfig item, MenuVoiceType voice) => "Menu" + item.type switch
    {
        MenuItemType.GameCategory => "Games",
        MenuItemType.ScenarioCategory => "Chapters",
        MenuItemType.VideoCategory => "Video",
        MenuItemType.HouseCategory => "House",
        MenuItemType.HouseBathroomCategory => "Bathroom",
        MenuItemType.EduGameCategory => "Edu",
        MenuItemType.Game when item.newItem => "NewGame",
        MenuItemType.Scenario when item.newItem => "NewChapter",
        _ => item.Stem
    } + voice;
}
