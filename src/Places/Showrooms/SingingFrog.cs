using Game.Edu.Elements;

namespace Places.Showrooms;

/// <summary>Sings one note when it is touched. Its mouth and throat move with the real sound.</summary>
public sealed class SingingFrog : Component, IPress
{
    Speaker _voice = null!;
    SceneObject _frog = null!, _mouth = null!, _throat = null!;
    float _open;

    public string Note { get; set; } = "";
    public Color Skin { get; set; }

    public override void OnWake()
    {
        _frog = new SceneObject("Frog", Object) { LocalPosition = new(0, 0.1f, 0) };
        var body = ShowroomSound.Show(Pictures.FrogSinger, new(0, 1.1f, 0), 0, _frog, Skin);
        _throat = ShowroomSound.Show(Pictures.FrogThroat, new(0, 0.82f, 0), 1, _frog);
        ShowroomSound.Show(Pictures.FrogEyes, new(0, 1.8f, 0), 2, _frog);
        _mouth = ShowroomSound.Show(Pictures.FrogMouth, new(0, 1.3f, 0), 3, _frog);
        _frog.Add<Jelly>(j => j.Tall = 2);
        _frog.Add<Breathing>();
        _voice = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Note));
        Object.Add<BallShape>(b => { b.Center = new(0, 1, 0); b.Radius = 1.1f; });
    }

    public void OnPress(Touch touch)
    {
        _voice.Stop();
        _voice.Play();
        _frog.Get<Jelly>()!.Wobble();
        var note = ShowroomSound.Show(Pictures.Note, new(World.Looks.Float(-0.4f, 0.4f), 2.4f, 0), 10, Object, Skin);
        note.MoveBy(new(World.Looks.Float(-0.6f, 0.6f), 2.2f, 0), 1.4f).Ease(Ease.SineOut);
        note.FadeTo(0, 1.4f).Ease(Ease.QuadIn).Then(() => note.Destroy());
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        _open = Calc.Lerp(_open, MathF.Min(1, _voice.Loudness * 1.6f), 0.4f);
        _mouth.LocalScale = new(0.75f + 0.3f * _open, 0.14f + 1.1f * _open, 1);
        _throat.LocalScale = new(0.55f + 0.75f * _open);
    }
}
