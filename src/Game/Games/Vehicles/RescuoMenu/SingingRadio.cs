namespace Game.Games.Vehicles.RescuoMenu;

/// <summary>The radio on the shelf sings what the speaker plays, and sleeps while it is switched off.</summary>
public sealed class SingingRadio : Component
{
    const float BeatSeconds = 0.7f;

    Image _left = null!, _right = null!;
    SceneObject _mouth = null!, _aerial = null!;
    float _open, _beat;
    bool _awake = true;

    public Speaker Music { get; set; } = null!;
    public ParticleSource Notes { get; set; } = null!;

    public override void OnWake()
    {
        _aerial = Object.AddPivoted(Pictures.RadioAerial, 96, 156).Object;
        _aerial.Place = 0;
        (_left, _right) = (Object.AddImage(Pictures.RadioEye, -58, 96), Object.AddImage(Pictures.RadioEye, 58, 96));
        _mouth = Object.AddPivoted(Pictures.RadioMouth, 0, 60).Object;
    }

    public override void OnFrame()
    {
        if (_awake != Music.Enabled) Turn(Music.Enabled);
        _open = Calc.Lerp(_open, Music.Loudness * 3, 14 * Clock.Delta);
        _mouth.LocalScale = new(1 - _open * 0.25f, _awake ? 0.35f + Calc.Clamp01(_open) * 0.9f : 0.2f, 1);
        _beat += _awake ? Clock.Delta / BeatSeconds * MathF.Tau : 0;
        var sway = MathF.Sin(_beat / 2);
        Object.LocalAngles = new(0, 0, sway * (_awake ? 2.5f : 0));
        _aerial.LocalAngles = new(0, 0, -18 - sway * 9);
    }

    void Turn(bool awake)
    {
        _awake = awake;
        _left.Picture = _right.Picture = Media.Find<Picture>(awake ? Pictures.RadioEye : Pictures.RadioEyeShut);
        if (awake) Notes.Play();
        else Notes.Stop();
    }
}
