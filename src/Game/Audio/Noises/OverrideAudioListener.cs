namespace Game.Audio.Noises;

/// <summary>As long as it lives the world is heard from here.</summary>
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
