namespace Game.Audio.Noises;

public static class HardwareSound
{
    /// <summary>Whether the device itself is switched to silent. A desktop has no such switch, and headphones always play.</summary>
    public static bool IsSoundMuted() => MuteSwitchDetector.IsSoundMuted && !Headphones;

    static bool Headphones => true;
}
