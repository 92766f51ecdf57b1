using Game.Audio.Rhythm;

namespace Places.Games.Music.Shared;

/// <summary>A thing that acts on beats or markers of the tune: <c>frog.Add&lt;RhythmListenerFrogAnimation>(f => f.tact = 4)</c> hops on every fourth beat.</summary>
public abstract class RhythmListenerBase : Component
{
    /// <summary>0 listens to no beats.</summary>
    public int tact { get; set; }
    /// <summary>How many beats its own motion takes.</summary>
    public int backTact { get; set; } = 1;
    /// <summary>When there are any, it takes one of them for its beat.</summary>
    public List<int> randomTacts { get; set; } = [2, 4, 8];
    public string markerName { get; set; } = "";

    [NotCloned] protected RhythmService? rhythmService { get; private set; }

    /// <summary>Seconds of its own motion. It may be there before there is any melody.</summary>
    protected float backTactTime => (rhythmService.Alive()?.melody?.tact ?? 0.5f) * backTact;

    public override void OnStart()
    {
        rhythmService = ServiceLocator.Resolve<RhythmService>();
        if (rhythmService is not { } clock) return;
        if (randomTacts.Count > 0) tact = World.Luck.Of(randomTacts);
        if (tact > 0) clock.MusicTact += OnMusicTact;
        if (markerName.Length > 0) clock.MusicMarker += OnMusicMarker;
    }

    public override void OnDestroyed()
    {
        if (rhythmService.Alive() is not { } clock) return;
        clock.MusicTact -= OnMusicTact;
        clock.MusicMarker -= OnMusicMarker;
    }

    void OnMusicTact((int Divisor, float Phase) beat)
    {
        if (beat.Divisor == tact) DoAction();
    }

    void OnMusicMarker((string Name, int Index) marker)
    {
        if (marker.Name == markerName) DoAction();
    }

    public virtual void DoAction() { }
}

/// <summary>Plays a clip of its animator, in just as many beats as it has time for. The animator needs a trigger "Forward" and a number "Speed".</summary>
public sealed class RhythmListenerFrogAnimation : RhythmListenerBase
{
    Animator? animator;

    public string clipName { get; set; } = "";

    public override void OnStart()
    {
        base.OnStart();
        animator = Object.Get<Animator>();
    }

    public override void DoAction()
    {
        if (animator is null) return;
        if (animator.Clip(clipName) is { } clip) animator.Set("Speed", clip.Length / backTactTime);
        animator.Fire("Forward");
    }
}

/// <summary>Goes from one size to the next.</summary>
public sealed class RhythmListenerSimpleScale : RhythmListenerBase
{
    Vector3 baseScale, fromScale, toScale;
    int stage;
    float translateTime;

    /// <summary>Factors of its own size; at least one.</summary>
    public List<Vector3> scales { get; set; } = [Vector3.One];

    public override void OnStart()
    {
        base.OnStart();
        baseScale = Object.LocalScale;
        fromScale = toScale = baseScale * scales[0];
    }

    public override void DoAction()
    {
        stage = (stage + 1) % scales.Count;
        (fromScale, toScale, translateTime) = (toScale, baseScale * scales[stage], backTactTime);
    }

    public override void OnFrame()
    {
        translateTime = MathF.Max(translateTime - Clock.Delta, 0);
        var way = Calc.Clamp01(Ease.CubicBoth.At(1 - translateTime / backTactTime));
        Object.LocalScale = fromScale + (toScale - fromScale) * way;
    }
}

/// <summary>Moves only while the music does.</summary>
public sealed class RhythmGameAnimatedObject : Component
{
    Animator? animator;
    RhythmService? rhythmService;

    public override void OnStart() => (animator, rhythmService) = (Object.Get<Animator>(), ServiceLocator.Resolve<RhythmService>());
    public override void OnFrame() => animator?.Set("Speed", rhythmService.Alive() is { IsPlaying: true } ? 1f : 0);
}

/// <summary>A light that swells and fades once in four beats.</summary>
public sealed class RhythmGamePulsingLight : Component
{
    Light? l;
    RhythmService? rhythmService;

    /// <summary>A picture over the whole screen that pulses with it.</summary>
    public Image? TintImage { get; set; }

    public override void OnStart() => (l, rhythmService) = (Object.Get<Light>(), ServiceLocator.Resolve<RhythmService>());

    public override void OnFrame()
    {
        if (rhythmService.Alive() is not { melody: { } melody } clock) return;
        var duration = 2 * melody.tact;
        var share = Calc.PingPong(clock.GetTime(), duration) / duration;
        l?.Strength = 2 * share;
        TintImage?.Tint = TintImage.Tint with { A = 0.5f * share };
    }

    public void UpdateColor(Color color) => l?.Color = color;
}
