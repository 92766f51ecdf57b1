using Game.Audio.Rhythm;

namespace Places.Games.Music.Shared;

/// <summary>Its animation moves only while the music plays. The animator needs a number "Speed".</summary>
public sealed class RhythmGameAnimatedObject : Component
{
    Animator? animator;
    RhythmService? rhythmService;

    public override void OnStart() => (animator, rhythmService) = (Object.Get<Animator>(), ServiceLocator.Resolve<RhythmService>());
    public override void OnFrame() => animator?.Set("Speed", rhythmService.Alive() is { IsPlaying: true } ? 1f : 0);
}
