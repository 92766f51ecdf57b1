using Game.Audio;

namespace Game.Unplayed;

/// <summary>As long as it exists, the sounds of the world are heard from its place.</summary>
public sealed class OverrideAudioListener : Component
{
    AudioListnerService? audioListnerService;

    public Listener? overrideListener { get; set; }

    public override void OnStart()
    {
        audioListnerService = ServiceLocator.Resolve<AudioListnerService>();
        audioListnerService?.OverrideListener(overrideListener);
    }

    public override void OnDestroyed() => audioListnerService.Alive()?.ResetListener();
}
