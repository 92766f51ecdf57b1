namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>Lets the new colour of a pane grow out of its edge.</summary>
public sealed class TrianglesGameBumpEffect : Component, IEffectComplete
{
    const float Speed = 8;

    Vector3 originalScale, originalPos;
    float scaleKoeficient = 1;

    public BumpEffectType type { get; private set; }
    /// <summary>Where it begins, in its pane.</summary>
    public Vector3 startPos { get; set; } = new(0, 0.007f, -0.0007f);
    public Signal<IEffectComplete> OnEffectComplete { get; set; } = new();

    public int CallBackId() => 0;

    public override void OnWake() => originalScale = Object.LocalScale;

    public void Bump()
    {
        scaleKoeficient = 1;
        BumpTo(originalScale);
    }

    /// <summary>Changes to a share of its size, unless it has that already.</summary>
    public void Bump(float factor)
    {
        if (Calc.Near(factor, scaleKoeficient)) return;
        scaleKoeficient = factor;
        BumpTo(originalScale * factor);
    }

    public void BumpAfterDelay(float delay) => After(delay, Bump);

    void BumpTo(Vector3 scale)
    {
        (type, originalPos) = (BumpEffectType.Bump, Object.LocalPosition);
        EffectsUtility.Effect(Speed, (share, complete) =>
        {
            if (this.Alive() is null) return;
            Object.LocalPosition = complete ? originalPos : Vector3.Lerp(startPos, originalPos, Calc.Clamp01(share));
            Object.LocalScale = complete ? scale : scale * share;
            if (complete) OnEffectComplete.Send(this);
        });
    }
}
