namespace Game.Input;

/// <summary>A finger that is followed from its press to its end.</summary>
public sealed class TouchInfo(Finger touch)
{
    public int finger => Touch.Id;
    /// <summary>As it was when it was put down.</summary>
    public Finger Touch { get; } = touch;
    /// <summary>What it holds; a destroyed thing is held no more.</summary>
    public InteractableObject? Target { get => field.Alive(); set; }
    /// <summary>It has lost its thing to another finger and takes no other one.</summary>
    public bool ignored { get; set; }

    /// <summary>Where it was last.</summary>
    internal Vector3 Place { get; set; }
    internal bool Seen { get; set; }
}
