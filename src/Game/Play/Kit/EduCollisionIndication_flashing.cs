namespace Game.Play.Kit;

/// <summary>Lets the picture of a place glow softly, again and again, until something has come there.</summary>
public sealed class EduCollisionIndication_flashing : Component, IEduIndicatable
{
    const float Swing = 0.5f, Bump = 0.25f;

    Tween? fading;
    Routine? flash;

    public ITinted? rend { get; set; }
    public Color color { get; set; } = Color.White;
    public float minAlpha { get; set; }
    public float maxAlpha { get; set; } = 0.5f;
    public float baseAlpha { get; set; }
    public bool isIndicate { get; private set; }

    public void Init(ITinted rend, float baseAlpha, float minAlpha, float maxAlpha, Color color)
    {
        this.rend = rend;
        this.baseAlpha = baseAlpha;
        this.minAlpha = minAlpha;
        this.maxAlpha = maxAlpha;
        this.color = color;
    }

    public void StartIndication()
    {
        isIndicate = true;
        flash?.Stop();
        if (rend.Alive() is { } picture) picture.Tint = color;
        Fade(minAlpha, maxAlpha, Swing).Ease(Ease.SineBoth).Loop(back: true);
    }

    public void StopIndication()
    {
        isIndicate = false;
        flash?.Stop();
        if (rend.Alive() is not { } picture) return;
        Fade(picture.Tint.A, baseAlpha, Swing);
        picture.Tint = Color.White with { A = picture.Tint.A };
    }

    /// <summary>Flashes once.</summary>
    public void BumpIndicate()
    {
        flash?.Stop();
        flash = StartRoutine(Flash());
    }

    IEnumerator<Wait> Flash()
    {
        Fade(0, 1, Bump);
        yield return Wait.Seconds(Bump);
        Fade(1, baseAlpha, Bump);
        yield return Wait.Seconds(Bump);
        if (isIndicate) StartIndication();
    }

    Tween Fade(float from, float to, float seconds)
    {
        fading?.Stop();
        // A card that answers stops all motions of its slot, and the glow must go on.
        return fading = ((rend as Component).Alive()?.Object ?? Object).Value(from, to, seconds, alpha =>
        {
            if (rend.Alive() is { } picture) picture.Tint = picture.Tint with { A = alpha };
        });
    }
}
