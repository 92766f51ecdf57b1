namespace Game.Ui;

/// <summary>Shows on the parents' panel whether the sound is off.</summary>
public sealed class UIMutePanel : Component
{
    public bool Muted { get; private set; }

    public void UpdateMute() => Muted = !CommonSettings.Instance.MusicEnable.Value;
}
