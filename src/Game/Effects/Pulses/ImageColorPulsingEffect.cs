namespace Game.Effects.Pulses;

/// <summary>Lets a picture blink in another colour for a while, twice a second: <c>blink.Init(2);</c></summary>
public sealed class ImageColorPulsingEffect : Component
{
    const float Pace = 4;

    Color StartColor { get; set; }
    float timeout, playingTime;

    public Image image { get; set; } = null!;
    public Color endColor { get; set; } = Color.White;

    public override void OnStart() => StartColor = image.Tint;

    public void Init(float t) => (timeout, playingTime) = (t, 0);

    public override void OnFrame()
    {
        if (timeout <= 0) return;
        if (playingTime < timeout)
        {
            playingTime += Clock.Delta;
            image.Tint = Color.Lerp(StartColor, endColor, EasingFunctions.Cubic.InOut(Calc.PingPong(playingTime * Pace, 1)));
        }
        else (timeout, image.Tint) = (0, StartColor);
    }
}
