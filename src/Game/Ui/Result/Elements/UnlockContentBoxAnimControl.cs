namespace Game.Ui.Result.Elements;

/// <summary>Opens a box: it spins in the air, shrinks away with a burst, and what was inside takes its place.</summary>
public sealed class UnlockContentBoxAnimControl : Component
{
    const float BurstStays = 5;

    public float fallTime { get; set; } = 1;
    public float scale2Time { get; set; } = 0.3f;
    public Ease scale2Easetype { get; set; } = Ease.BounceOut;
    public Ease rotate2Easetype { get; set; } = Ease.CircleOut;
    public Template? openEffectTemplate { get; set; }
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
        if (openContentBtnAnimControl is { } content) content.StartRoutine(content.ShowBtnRoutine());
        yield return Wait.Seconds(BurstStays);
        burst.Alive()?.Destroy();
    }
}

/// <summary>The thing that comes out of a box. It pops up and then slowly pulses.</summary>
public sealed class UnlockContentOpenContentBtn : Component
{
    public Vector3 btnStartScale { get; set; } = new(0.1f, 0.1f, 1);
    public Vector3 btnEndScale { get; set; } = Vector3.One;
    public float animTime { get; set; } = 1;
    /// <summary>Switched on when it is shown.</summary>
    public SceneObject? RewardButton { get; set; }

    public IEnumerator<Wait> ShowBtnRoutine()
    {
        RewardButton?.Active = true;
        Object.Value(btnStartScale, btnEndScale, animTime, scale => Object.LocalScale = scale).Ease(Ease.ElasticOut);
        yield return Wait.Seconds(animTime + 0.1f);
        Object.ScaleBy(btnEndScale * new Vector3(-0.06f, -0.06f, 0), 1).Ease(Ease.SineBoth).Loop(back: true);
    }
}
