namespace Places.Showrooms;

/// <summary>Sings one note when it is touched. Its mouth and throat move with the real sound.</summary>
public sealed class SingingFrog : Component, IPress
{
    Speaker voice = null!;
    SceneObject frog = null!, mouth = null!, throat = null!;
    float open;

    public string Note { get; set; } = "";
    public Color Skin { get; set; }

    public override void OnWake()
    {
        frog = new SceneObject("Frog", Object) { LocalPosition = new(0, 0.1f, 0) };
        var body = ShowroomSound.Show(Pictures.FrogSinger, new(0, 1.1f, 0), 0, frog, Skin);
        throat = ShowroomSound.Show(Pictures.FrogThroat, new(0, 0.82f, 0), 1, frog);
        ShowroomSound.Show(Pictures.FrogEyes, new(0, 1.8f, 0), 2, frog);
        mouth = ShowroomSound.Show(Pictures.FrogMouth, new(0, 1.3f, 0), 3, frog);
        frog.Add<Jelly>(j => j.Tall = 2);
        frog.Add<Breathing>();
        voice = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Note));
        Object.Add<BallShape>(b => { b.Center = new(0, 1, 0); b.Radius = 1.1f; });
    }

    public void OnPress(Touch touch)
    {
        voice.Stop();
        voice.Play();
        frog.Get<Jelly>()!.Wobble();
        var note = ShowroomSound.Show(Pictures.Note, new(World.Looks.Float(-0.4f, 0.4f), 2.4f, 0), 10, Object, Skin);
        note.MoveBy(new(World.Looks.Float(-0.6f, 0.6f), 2.2f, 0), 1.4f).Ease(Ease.SineOut);
        note.FadeTo(0, 1.4f).Ease(Ease.QuadIn).Then(() => note.Destroy());
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        open = Calc.Lerp(open, MathF.Min(1, voice.Loudness * 1.6f), 0.4f);
        mouth.LocalScale = new(0.75f + 0.3f * open, 0.14f + 1.1f * open, 1);
        throat.LocalScale = new(0.55f + 0.75f * open);
    }
}
