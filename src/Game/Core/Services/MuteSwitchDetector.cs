namespace Game.Core.Services;

/// <summary>The switch at the side of some devices that silences them. A desktop has none.</summary>
public sealed class MuteSwitchDetector : Component
{
    public static bool IsSoundMuted => false;
}
