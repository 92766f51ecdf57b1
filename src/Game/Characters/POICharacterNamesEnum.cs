namespace Game.Characters;

/// <summary>Those who visit points of interest by themselves.</summary>
[Flags]
public enum POICharacterNamesEnum { None = 0, Zimble = 1, Zuri = 2, Vavo = 4 }
