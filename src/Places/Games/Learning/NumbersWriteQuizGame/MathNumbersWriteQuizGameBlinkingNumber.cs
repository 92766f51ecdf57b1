namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>Blinks between the colour that a cell has and the one that says how it was answered.</summary>
public sealed class MathNumbersWriteQuizGameBlinkingNumber : Component
{
    public Image Image { get; set; } = null!;
    Color color1, color2;
    bool active;
    float t;

    public void SetColor(Color newColor) => (active, color1, color2) = (true, Image.Tint, newColor);

    public override void OnFrame()
    {
        if (!active) return;
        t += Clock.Delta;
        Image.Tint = Color.Lerp(color1, color2, 2 * Calc.PingPong(t, 0.5f));
    }
}
