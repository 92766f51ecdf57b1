namespace Places.Games.Music.PianoGame;

// Melodies and records keep these by number, so the order stays.

/// <summary>The notes of the piano.</summary>
public enum PianoKey { None, C1, D1, E1, F1, G1, A1, B1, C2, Bb1, FSharp1 }

/// <summary>Which instrument answers the keys.</summary>
public enum PianoMode { None, DoMajor, FaMajor, SolMajor }

public enum PianoGameState { None, FreePlay, Melody, TeachingMelody, Repeating }
