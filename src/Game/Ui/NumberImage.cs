namespace Game.Ui;

/// <summary>A number on the screen, 0 to 9999.</summary>
public sealed class NumberImage : Component
{
    public void SetProgress(int number)
    {
        if (Object.Get<Label>() is { } label) label.Text = DefaultConverter.ToString(Math.Clamp(number, 0, 9999));
    }
}
