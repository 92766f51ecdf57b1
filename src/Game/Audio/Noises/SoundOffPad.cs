namespace Game.Audio.Noises;

/// <summary>Covers the screen and shows that the sound is off. Switch its object on before it fades in; after fading out it switches itself off.</summary>
public sealed class SoundOffPad : Component
{
    const float Pace = 3;

    float value, speed;

    public Image? image { get; set; }
    public Image? background { get; set; }
    /// <summary>Asks grown-ups in words.</summary>
    public Label? text { get; set; }

    public void Fade(bool fadeIn) => speed = fadeIn ? Pace : -Pace;

    public override void OnFrame()
    {
        if (speed == 0) return;
        value = Calc.Clamp01(value + speed * Clock.Delta);
        if (value is 0 or 1) speed = 0;
        if (value == 0) Object.Active = false;
        if (image.Alive() is { } sign) sign.Tint = sign.Tint with { A = value };
        if (text.Alive() is { } words) words.Tint = words.Tint with { A = value };
        if (background.Alive() is { } shade) shade.Tint = shade.Tint with { A = value * 0.5f };
    }
}
