namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>Pulses in the cell where the next digit appears.</summary>
public sealed class MathNumbersWriteQuizGameInsertableNumber : Component
{
    public Image Image { get; set; } = null!;

    public void SetActive(bool active)
    {
        Image.Object.Active = active;
        if (active) OnFrame();
    }

    public override void OnFrame()
    {
        if (Image.Object.Active) Image.Tint = Image.Tint.Fade(2 * Calc.PingPong((float)(Clock.Now % 1000), 0.5f));
    }
}
