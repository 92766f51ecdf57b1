namespace Engine.Input;

enum SignKind { Press, Move, Release, Cancel, KeyDown, KeyUp, Text, Wheel }

/// <summary>One thing that a hand did, from the system or from a script, waiting for the next frame.</summary>
readonly record struct Sign(SignKind Kind, int Finger = 0, Vector3 Position = default, Key Key = Key.None, string? Text = null)
{
    /// <summary>A mouse also has a place when no button is held; a finger has not.</summary>
    public bool Mouse { get; init; }
}
