using System.Text.Json.Serialization;

namespace Game.Characters;

/// <summary>The four friends.</summary>
[JsonConverter(typeof(CustomStringEnumConverter))]
public enum CharacterNamesEnum { None, Zimble, Zuri, Vavo, Red }
