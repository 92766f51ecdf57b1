namespace Game.Ui.Numbers;

/// <summary>The time that is left, as minutes and seconds: 02:05.</summary>
public sealed class NumberImageTimer : Component
{
    const int Most = 99 * 60 + 59;

    /// <summary>Two places for the minutes and two for the seconds.</summary>
    public List<Image> Ciphers { get; set; } = [];
    /// <summary>The pictures of 0 to 9.</summary>
    public IReadOnlyList<Picture> Digits { get; set; } = [];

    /// <summary>Shows less than 100 seconds in place of this object, as a plain number: small children don't know minutes yet.</summary>
    public NumberImage? Plain { get; set; }

    public void SetTimeLeft(int seconds)
    {
        seconds = Math.Clamp(seconds, 0, Most);
        if (Plain.Alive() is { } plain)
        {
            (plain.Object.Active, Object.Active) = (seconds < 100, seconds >= 100);
            plain.SetProgress(seconds);
        }
        Show(0, seconds / 60);
        Show(2, seconds % 60);
    }

    public void Reset() => SetTimeLeft(0);

    void Show(int place, int value) => (Ciphers[place].Picture, Ciphers[place + 1].Picture) = (Digits[value / 10], Digits[value % 10]);
}
