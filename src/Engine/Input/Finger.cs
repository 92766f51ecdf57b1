namespace Engine.Input;

public enum FingerPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen in this frame. It has the same number from <see cref="FingerPhase.Began"/> until the frame in which it ends.</summary>
public readonly record struct Finger(int Id, Vector3 Position, FingerPhase Phase)
{
    public bool Down => Phase < FingerPhase.Ended;
}
