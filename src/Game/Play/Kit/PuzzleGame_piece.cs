namespace Game.Play.Kit;

/// <summary>A piece that moves, or the place that takes it.</summary>
public enum PieceType { Item, Container }

public enum PieceState { Idle, Asseble }

/// <summary>A piece and its place carry the same number.</summary>
public class PuzzleGame_baseElement : Component
{
    public int ID { get; private set; }
    public PieceType Type { get; private set; }

    public void Init(int id, PieceType type) => (ID, Type) = (id, type);
}

/// <summary>Knows whether the piece lies in its place.</summary>
public sealed class PuzzleGame_piece : PuzzleGame_baseElement
{
    public PieceState CurrentState { get; private set; }

    /// <summary>It lies in its place now, and no finger can take it any more.</summary>
    public void Assembly()
    {
        if (Object.Get<Collider>() is { } collider) collider.Enabled = false;
        CurrentState = PieceState.Asseble;
    }
}
