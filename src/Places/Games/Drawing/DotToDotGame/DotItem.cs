using Game.Effects.Pulses;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>A button on the cloth: red is the next one, green is joined, grey has to wait.</summary>
public sealed class DotItem : EffectItem
{
    const float BetweenRings = 0.8f;

    public TextSprite text { get; set; } = null!;
    public Sprite dot { get; set; } = null!;
    public Picture? redDot { get; set; }
    public Picture? greenDot { get; set; }
    public Picture? grayDot { get; set; }
    /// <summary>The number that the child reads.</summary>
    public int number { get; set; }
    /// <summary>A ring that spreads slowly, and the one of a dot that has just been joined.</summary>
    public Template? dotCircle { get; set; }
    public Template? dotCircleFast { get; set; }
    public Color textColor { get; set; } = Color.White;
    public Color spriteColor { get; set; } = Color.White;
    public bool isPulsing { get; private set; }
    public bool marked { get; private set; }

    public void ShowNumber(bool enable)
    {
        if (enable) text.Object.Active = true;
        Fade(share =>
        {
            textColor = textColor.Fade(enable ? share : 1 - share);
            (text.Tint, text.OutlineColor) = (textColor, text.OutlineColor.Fade(textColor.A));
            if (!enable && share == 1) text.Object.Active = false;
        });
    }

    public void Enable(bool enable)
    {
        if (enable) Mark(marked);
        else dot.Picture = grayDot;
    }

    public void Mark(bool enable) => dot.Picture = (marked = enable) ? greenDot : redDot;

    public void Hide()
    {
        Fade(share => dot.Tint = spriteColor = spriteColor.Fade(1 - share));
        StartPulse(false);
    }

    public void StartPulse(bool pulsing)
    {
        StopRoutines();
        if (pulsing && isPulsing) return;
        isPulsing = pulsing;
        Object.GetBelow<PulsingEffect>(sleeping: true)?.Enabled = pulsing;
        if (pulsing) StartRoutine(Pulses());
    }

    IEnumerator<Wait> Pulses()
    {
        while (true)
        {
            Pulse();
            yield return Wait.Seconds(BetweenRings);
        }
    }

    public void Pulse() => dotCircle?.Create(Object);
    public void PulseFast() => dotCircleFast?.Create(Object);

    /// <summary>In half a second, in place of the fade before.</summary>
    void Fade(Action<float> show)
    {
        StopEffects();
        show(0);
        effectCoroutine = EffectsUtility.EffectCallback(2, (share, _) => show(share));
    }
}
