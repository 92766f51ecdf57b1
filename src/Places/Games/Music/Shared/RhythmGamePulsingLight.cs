using Game.Audio.Rhythm;

namespace Places.Games.Music.Shared;

/// <summary>A light that swells and fades once in four beats.</summary>
public sealed class RhythmGamePulsingLight : Component
{
    Light? l;
    RhythmService? rhythmService;

    /// <summary>A picture on the interface that pulses with it.</summary>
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
