namespace Game.Ui.Numbers;

/// <summary>Three, two, one: a big digit that counts down with a sound for each number, and fades at 0. It is switched off until the next count.</summary>
public sealed class NumberImageBackTimer : Component
{
    Speaker? audioSource;
    bool hiding;
    float currentAlpha = 1;
    int lastShownNumber = -1;

    public Image Cipher { get; set; } = null!;
    /// <summary>The pictures of 0 to 9.</summary>
    public IReadOnlyList<Picture> Digits { get; set; } = [];
    public Sound? CountSound { get; set; }
    /// <summary>For the one.</summary>
    public Sound? CountSoundLast { get; set; }

    public override void OnWake() => audioSource = Object.Get<Speaker>();

    public void SetProgress(int number)
    {
        if (number == 0) hiding = true;
        if (number <= 0 || number >= Digits.Count) return;
        if (!Object.Active)
        {
            Object.Active = true;
            ResetTimer();
        }
        Cipher.Picture = Digits[number];
        if (number == lastShownNumber) return;
        lastShownNumber = number;
        audioSource.Alive()?.PlayOnce(number == 1 ? CountSoundLast : CountSound);
        Cipher.Object.Punch(0.25f, 0.6f);
    }

    public void ResetTimer()
    {
        hiding = false;
        Fade(1);
    }

    public override void OnFrame()
    {
        if (hiding) Fade(currentAlpha - Clock.Delta);
        if (currentAlpha <= 0) Object.Active = false;
    }

    void Fade(float alpha)
    {
        currentAlpha = alpha;
        Cipher.Tint = Cipher.Tint with { A = MathF.Max(0, alpha) };
    }
}
