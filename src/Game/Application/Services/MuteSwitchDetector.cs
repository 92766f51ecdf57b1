using Game.Video;

namespace Game.Application.Services;

/// <summary>The switch at the side of some devices that silences them. A desktop has none. On a device with a switch the platform's code sends "true" or "false" here.</summary>
public sealed class MuteSwitchDetector : Component
{
    const float Every = 0.5f;

    public static bool IsSoundMuted => Switch();
    /// <summary>Asks the device.</summary>
    public static Func<bool> Switch { get; set; } = () => false;

    public bool currentMuteStatus { get; private set; }

    public void OnMuteStateChanged(string message)
    {
        if (bool.TryParse(message, out var mute)) Apply(mute);
    }

    /// <summary>For devices that can only be asked.</summary>
    public IEnumerator<Wait> Watch()
    {
        while (true)
        {
            if (IsSoundMuted != currentMuteStatus) Apply(IsSoundMuted);
            yield return Wait.RealSeconds(Every);
        }
    }

    void Apply(bool mute)
    {
        currentMuteStatus = mute;
        ServiceLocator.Resolve<MasterAudio>()?.Mute(mute);
        if (Director.CurrentBlock?.moduleType == ModuleType.Video) ServiceLocator.Resolve<VideoSceneController>()?.Mute(mute);
    }
}
