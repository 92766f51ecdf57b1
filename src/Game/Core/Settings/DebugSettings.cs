namespace Game.Core.Settings;

/// <summary>For developers: shorter waits, and values to turn while the game runs.</summary>
[SettingsGroup("Debug")]
public sealed class DebugSettings : SettingsAsset<DebugSettings>
{
    [SettingsValue(Mutable = true)] public BoolValue FpsVisible = new();
    [SettingsValue] public BoolValue FastSpeak = new();
    [SettingsValue] public BoolValue FastWalk = new();
    [SettingsValue] public FloatValue FastWalkSpeed = new();
    [SettingsValue] public BoolValue FastWait = new();
    /// <summary>In seconds.</summary>
    [SettingsValue] public FloatValue FastWaitDelay = new();
    [SettingsValue] public BoolValue FastAll = new();
    /// <summary>False: only one finger works, and some games get no touches at all.</summary>
    [SettingsValue] public BoolValue MultiTouch = new(true);
    [SettingsValue] public BoolValue BlueSkyOnVideoScreen = new();
    [SettingsValue] public BoolValue GroundOnVideoScreen = new();
    [SettingsValue] public StringValue BaseBlock = new();
    [SettingsValue] public FloatValue VideoTimeout = new();
    [SettingsValue] public FloatValue speedDecrease = new();
    [SettingsValue] public FloatValue speedIncrease = new();
    [SettingsValue] public FloatValue speedBackBorder = new();
    [SettingsValue] public FloatValue speedForwardBorderOne = new();
    [SettingsValue] public FloatValue speedForwardBorderTwo = new();
    [SettingsValue] public FloatValue speedForwardTwoIncrease = new();

    /// <summary>The speed that is asked for, unless a developer lets everybody run.</summary>
    public float Hurry(float speed) => FastWalk.Value ? FastWalkSpeed.Value : speed;
}
