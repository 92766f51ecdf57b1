namespace Game.Audio.Noises;

public static class HardwareSound
{
    /// <summary>Whether the device itself is switched to silent. A desktop has no such switch.</summary>
    public static bool IsSoundMuted() => MuteSwitchDetector.IsSoundMuted && !Headphones;

    /// <summary>They play also when the device is silent. Only devices with such a switch tell whether some are plugged in.</summary>
    public static bool Headphones { get; set; }
}
