namespace Engine.Input;

enum SignKind { Press, Move, Release, Cancel, KeyDown, KeyUp, Text, Wheel }

/// <summary>One input event, from the system or from a script. It waits here for the next frame.</summary>
readonly record struct Sign(SignKind Kind, int Finger = 0, Vector3 Position = default, Key Key = Key.None, string? Text = null)
{
    /// <summary>True for a mouse, which has a place even when no button is held.</summary>
    public bool Mouse { get; init; }
}
