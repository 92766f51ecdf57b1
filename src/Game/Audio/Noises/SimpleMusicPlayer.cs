namespace Game.Audio.Noises;

/// <summary>The music of one place. It gets quieter while something else is heard there.</summary>
public sealed class SimpleMusicPlayer : Component
{
    float baseVolume, changeSpeed;

    public Speaker source { get; set; } = null!;
    public Sound[] clips { get; set; } = [];
    /// <summary>How much the volume changes in a second.</summary>
    public float changeSpeedBase { get; set; } = 1;

    public override void OnStart()
    {
        baseVolume = source.Volume;
        if (clips.Length == 0) return;
        source.Sound = clips[0];
        source.Play();
    }

    public void TurnOn() => changeSpeed = changeSpeedBase;
    public void TurnOff() => changeSpeed = -changeSpeedBase;

    public override void OnFrame()
    {
        if (changeSpeed == 0) return;
        var volume = source.Volume + changeSpeed * Clock.Delta;
        if (volume < 0 || volume > baseVolume) changeSpeed = 0;
        source.Volume = Math.Clamp(volume, 0, baseVolume);
    }
}
