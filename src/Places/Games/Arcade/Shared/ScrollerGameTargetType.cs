namespace Places.Games.Arcade.Shared;

/// <summary>What waits at the end of a run.</summary>
public enum ScrollerGameTargetType { None, Strawberry, Zuri }
