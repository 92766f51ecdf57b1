namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>The sky behind the climbers. It gets the colour of the height at which they are.</summary>
public sealed class ZoraraDadiGameBackground : Component
{
    public Gradient Gradient { get; set; } = Gradient.Of(Color.White);
    public List<Sprite> spriteRenderers { get; } = [];

    public void SetPercent(float percent)
    {
        var color = Gradient.At(percent);
        foreach (var sprite in spriteRenderers) sprite.Tint = color;
    }
}
