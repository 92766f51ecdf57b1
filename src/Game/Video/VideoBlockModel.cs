using System.Text.Json.Serialization;

namespace Game.Video;

[JsonConverter(typeof(CustomStringEnumConverter))]
public enum VideoSceneTreeType { None, Attraction, Engaged, Menu, EngagedWithVavo }

/// <summary>The video part of a block: who stands beside the TV, and how the place looks.</summary>
public sealed class VideoBlockModel
{
    public List<ActorConfig>? actors;
    public VideoSceneTreeType behaviourTreeType;
    public bool showSky;
    public bool showGrass;
    public bool showHouseBasic;
    public bool showHouse;
    public bool showVavoCharacter;
    public bool noVideoPlayer;
    public bool videoSearch;
    public ActionConfig? OnPlay;
}
