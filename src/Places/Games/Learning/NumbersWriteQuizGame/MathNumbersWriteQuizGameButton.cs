namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>A key with a digit. Small fingers often press twice: only the first press counts.</summary>
public sealed class MathNumbersWriteQuizGameButton : Component
{
    public MathNumbersWriteQuizGameController controller { get; private set; } = null!;
    public int number { get; private set; }

    public void SetParams(MathNumbersWriteQuizGameController controller, int number) => (this.controller, this.number) = (controller, number);

    public void PressButton()
    {
        if (!controller.HasJustTyped(number)) controller.NumberButtonPressed(number);
    }
}
