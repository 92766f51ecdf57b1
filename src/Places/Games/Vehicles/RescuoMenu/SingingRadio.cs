namespace Places.Games.Vehicles.RescuoMenu;

/// <summary>The radio on the shelf sings and sways in time with its tune, and sleeps while it is switched off.</summary>
public sealed class SingingRadio : Component
{
    /// <summary>Of the tune, which has 116 of them in a minute.</summary>
    const float BeatSeconds = 60 / 116f;

    Image left = null!, right = null!;
    SceneObject mouth = null!, aerial = null!;
    bool awake = true;

    public Speaker Music { get; set; } = null!;
    public ParticleSource Notes { get; set; } = null!;

    public override void OnWake()
    {
        aerial = Object.AddPivoted(Pictures.RadioAerial, 96, 156).Object;
        aerial.Place = 0;
        (left, right) = (Object.AddImage(Pictures.RadioEye, -58, 96), Object.AddImage(Pictures.RadioEye, 58, 96));
        mouth = Object.AddPivoted(Pictures.RadioMouth, 0, 60).Object;
    }

    public override void OnFrame()
    {
        if (awake != Music.Enabled) Turn(Music.Enabled);
        var beat = Music.Position / BeatSeconds;
        // Some notes are softer than others.
        var open = awake ? MathF.Abs(MathF.Sin(beat * MathF.PI)) * (0.7f + 0.3f * MathF.Sin(beat * 0.8f)) : 0;
        mouth.LocalScale = new(1 - open * 0.25f, 0.25f + open, 1);
        var sway = awake ? MathF.Sin(beat * MathF.PI / 2) : 0;
        Object.LocalAngles = new(0, 0, sway * 2.5f);
        aerial.LocalAngles = new(0, 0, -18 - sway * 9);
    }

    void Turn(bool awake)
    {
        this.awake = awake;
        left.Picture = right.Picture = Media.Find<Picture>(awake ? Pictures.RadioEye : Pictures.RadioEyeShut);
        if (awake) Notes.Play();
        else Notes.Stop();
    }
}
