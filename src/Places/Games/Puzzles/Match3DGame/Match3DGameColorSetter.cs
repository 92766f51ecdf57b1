namespace Places.Games.Puzzles.Match3DGame;

/// <summary>Gives a thing the colour of its pair.</summary>
public sealed class Match3DGameColorSetter : Component
{
    public Model? Renderer { get; set; }

    public void SetColor(Color color) => Renderer?.Own().Color = color;
}
