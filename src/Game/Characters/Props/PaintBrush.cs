namespace Game.Characters.Props;

/// <summary>A brush that shows with which colour it paints.</summary>
public sealed class PaintBrush : Component
{
    /// <summary>The part that is full of paint.</summary>
    public Model? PaintObject { get; set; }

    public void SetColor(Color color) => PaintObject.Alive()?.Own().Color = color;
}
