using System.Text.Json.Serialization;

namespace Game.Video;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum VideoSceneTreeType { None, Attraction, Engaged, Menu, EngagedWithVavo }

/// <summary>The video part of a block: who stands beside the television, and how the place looks.</summary>
public sealed class VideoBlockModel
{
    const string Menu = "startUpMenu";

    public List<ActorConfig>? actors;
    public VideoSceneTreeType behaviourTreeType;
    public bool showSky;
    public bool showGrass;
    public bool showHouseBasic;
    /// <summary>With all its parts, and it answers a finger.</summary>
    public bool showHouse;
    public bool showVavoCharacter;
    public bool noVideoPlayer;
    /// <summary>The child can ask for a film.</summary>
    public bool videoSearch;
    /// <summary>Where the button for a game leads. Without it there is no such button.</summary>
    public ActionConfig? OnPlay;

    public ActorConfig? GetConfigForCharacter(CharacterNamesEnum name) => actors?.Find(actor => actor.name == name);
    public ActionConfig? GetAction(CharacterNamesEnum name) => GetConfigForCharacter(name)?.onClick;
    public bool HasClickAction(CharacterNamesEnum name) => GetAction(name) is not null;

    /// <summary>The block begins without a film, and mostly with its menu.</summary>
    public bool NoVideoOnStartUp() => noVideoPlayer || HasMenuEvent;
    /// <summary>The friends open a menu at once, and only then does the curtain rise. Without a tree they can't.</summary>
    public bool BeginsWithMenu() => HasMenuEvent && behaviourTreeType != VideoSceneTreeType.None;

    bool HasMenuEvent => GetConfigForCharacter(CharacterNamesEnum.Zimble)?.timeEvents?.Exists(e => e.names?.Contains(Menu) == true) == true;
}
