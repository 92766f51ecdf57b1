namespace Game.Audio.Noises;

public static class HardwareSound
{
    /// <summary>Whether the device itself is silent. A desktop has no switch for it, and headphones are always heard.</summary>
    public static bool IsSoundMuted() => MuteSwitchDetector.IsSoundMuted && !Headphones;

    static bool Headphones => true;
}
