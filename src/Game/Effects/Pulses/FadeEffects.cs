namespace Game.Effects.Pulses;

/// <summary>The base of components that fade what is beside them in and out. A new fade ends the last one.</summary>
public abstract class FadeEffect<T> : Component where T : Component, ITinted
{
    Routine? running;

    protected virtual float Rate => 1;

    public void FadeIn() => Begin(FadeTextToFullAlpha(1, Object.Get<T>()!));
    public void FadeOut() => Begin(FadeTextToZeroAlpha(1, Object.Get<T>()!));

    void Begin(IEnumerator<Wait> fade)
    {
        running?.Stop();
        running = StartRoutine(fade);
    }

    /// <summary>A routine for any text or picture; the caller starts it.</summary>
    public IEnumerator<Wait> FadeTextToFullAlpha(float t, T i) => Fade(t, i, 0, 1);
    public IEnumerator<Wait> FadeTextToZeroAlpha(float t, T i) => Fade(t, i, 1, 0);

    IEnumerator<Wait> Fade(float seconds, T what, float from, float to)
    {
        for (var alpha = from; what.Alive() is not null; )
        {
            alpha = Calc.MoveTowards(alpha, to, Clock.Delta * Rate / seconds);
            what.Tint = what.Tint with { A = alpha };
            if (alpha == to) break;
            yield return Wait.Frame;
        }
    }
}

/// <summary>Fades a text within a second.</summary>
public sealed class FadeTextEffect : FadeEffect<Label>;

/// <summary>Fades a picture of the world within half a second.</summary>
public sealed class FadeSpriteEffect : FadeEffect<Sprite>
{
    public float speed { get; set; } = 2;
    protected override float Rate => speed;
}
