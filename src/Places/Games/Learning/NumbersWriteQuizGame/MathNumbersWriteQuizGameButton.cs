namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>A key with a digit.</summary>
public sealed class MathNumbersWriteQuizGameButton : Component
{
    public MathNumbersWriteQuizGameController controller { get; private set; } = null!;
    public int number { get; private set; }

    public void SetParams(MathNumbersWriteQuizGameController controller, int number) => (this.controller, this.number) = (controller, number);
    public void PressButton() => controller.NumberButtonPressed(number);
}
