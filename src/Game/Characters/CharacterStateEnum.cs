namespace Game.Characters;

/// <summary>Available: scripts may drive him. Unavailable: the child plays with him, or he is on his way back.</summary>
public enum CharacterStateEnum { None, Available, Busy, Unavailable }
