namespace Game.Ui.Gifts;

/// <summary>Opens a box: it spins in the air, shrinks away with a burst, and what was inside takes its place. Also for the chest of the result window.</summary>
public sealed class UnlockContentBoxAnimControl : Component
{
    const float BurstStays = 5;

    Tween? spin;

    public float scale1Time { get; set; } = 0.5f;
    public float rotate1Time { get; set; } = 0.1f;
    public float fallTime { get; set; } = 1;
    public float scale2Time { get; set; } = 0.3f;
    /// <summary>Seconds before the end of the first spin.</summary>
    public float effectOffcet { get; set; } = 0.2f;
    public float loopScalePeriod { get; set; } = 2;
    public float loopScaleAmp { get; set; } = 0.8f;
    public float loopRotateTime { get; set; } = 2;
    public Ease scale1Easetype { get; set; } = Ease.BounceOut;
    public Ease rotate1Easetype { get; set; } = Ease.CircleOut;
    public Ease scale2Easetype { get; set; } = Ease.BounceOut;
    public Ease rotate2Easetype { get; set; } = Ease.CircleOut;
    public ParticleSource? showEffect { get; set; }
    public Template? openEffectTemplate { get; set; }
    public SceneObject? openEffectInstance { get; set; }
    public SceneObject? openEffectSpawnPoint { get; set; }
    /// <summary>The thing that was inside.</summary>
    public UnlockContentOpenContentBtn? openContentBtnAnimControl { get; set; }

    /// <param name="target">Where it flies, on the screen or in the world.</param>
    public IEnumerator<Wait> OpenBoxAnimRoutine(Vector2 target)
    {
        Object.MoveX(target.X, fallTime).Ease(Ease.BackOut);
        Object.MoveY(target.Y, fallTime).Ease(Ease.BackOut);
        Object.TurnBy(new(0, 720, 0), fallTime + scale2Time).Ease(rotate2Easetype);
        yield return Wait.Seconds(fallTime);
        Object.ScaleTo(0, scale2Time).Ease(scale2Easetype);
        yield return Wait.Seconds(scale2Time);
        var burst = openEffectTemplate?.Create(openEffectSpawnPoint);
        openEffectInstance.Alive()?.Active = true;
        openEffectInstance.Alive()?.Get<ParticleSource>()?.Play();
        if (openContentBtnAnimControl is { } content) content.StartRoutine(content.ShowBtnRoutine());
        yield return Wait.Seconds(BurstStays);
        burst.Alive()?.Destroy();
    }

    /// <summary>For a box that grows out of nothing, floats for a while and then falls down.</summary>
    public IEnumerator<Wait> ShowBoxAnimRoutine()
    {
        yield return Wait.Seconds(3);
        Object.ScaleTo(1, scale1Time).Ease(scale1Easetype);
        Object.TurnBy(new(0, 360, 0), rotate1Time).Ease(rotate1Easetype);
        yield return Wait.Seconds(MathF.Max(0, rotate1Time - effectOffcet));
        showEffect?.Play();
        yield return Wait.Seconds(effectOffcet + 0.1f);
        spin = Object.TurnBy(new(0, 360, 0), loopRotateTime).Ease(Ease.Linear).Loop();
        Object.ScaleTo(loopScaleAmp, loopScalePeriod).Ease(Ease.SineBoth).Loop(back: true);
        yield return Wait.Seconds(4);
        yield return Wait.For(FallAnimRoutine());
    }

    public IEnumerator<Wait> FallAnimRoutine()
    {
        Object.MoveY(1, fallTime).Ease(Ease.BounceOut);
        yield return Wait.Seconds(fallTime);
        spin?.Stop();
    }
}
