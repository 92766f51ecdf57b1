namespace Places.Games.Drawing.Shared;

public enum BrushInstrumentType { None, Brush, Eraser }

/// <summary>Anything that wants to know which colour the child has picked.</summary>
public interface IColorSetGame
{
    void SetColor(Color color, int id);
}

/// <summary>A game on whose picture bubbles can float while nobody paints.</summary>
public interface IDrawGameController
{
    /// <summary>Called when the child may begin.</summary>
    Action? GameStarted { get; set; }
    void DrawModeActiveSelf(bool isActive);
}

/// <summary>Something on which fingers paint.</summary>
public interface IPaintedByFingers
{
    /// <summary>False while something else wants the fingers.</summary>
    bool TakesFingers { get; set; }
    /// <summary>Whether this finger paints, or would if the others let it.</summary>
    bool Paints(int finger);
}
