using System.Text.Json.Serialization;

namespace Game.Flow.Blocks;

/// <summary>What kind of thing a block is.</summary>
[JsonConverter(typeof(CustomStringEnumConverter))]
public enum ModuleType { None, Video, Scenario, Game, EduGame, Sleep, Additional, Special, Init, Other }

/// <summary>The place in which a scripted scene is played. Written as a number.</summary>
public enum EnvironmentEnum { None, SkyOnly, SkyAndGround, Room, House }
