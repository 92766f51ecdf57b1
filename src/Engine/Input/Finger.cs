namespace Engine.Input;

public enum FingerPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen in this frame. It keeps its number from <see cref="FingerPhase.Began"/> to the one frame in which it has ended.</summary>
public readonly record struct Finger(int Id, Vector3 Position, FingerPhase Phase)
{
    public bool Down => Phase < FingerPhase.Ended;
}
