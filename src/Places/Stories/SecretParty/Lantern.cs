namespace Places.Stories.SecretParty;

/// <summary>A paper lantern with a face.</summary>
public sealed class Lantern : Component, IPress
{
    const float Doze = 0.7f;

    Material bright = null!, dull = null!;
    SceneObject paper = null!, open = null!, closed = null!;
    Delayed? dozes;
    float swings;

    public string Paint { get; set; } = "";
    public string Note { get; set; } = "";
    /// <summary>Called when a finger has touched it in its sleep.</summary>
    public Action<Lantern> Touched { get; set; } = static _ => { };
    public bool Awake { get; private set; }

    public override void OnWake()
    {
        var paint = Color.Of(Paint);
        bright = new() { Color = paint, Ink = 3, Gloss = 0, Rim = 0, Glow = 0.85f };
        dull = new() { Color = Color.Lerp(paint, Color.Of("#6C5B9C"), 0.45f), Ink = 3, Gloss = 0, Rim = 0.1f };
        paper = Object.Show("Paper", Forms.Ball(0.17f, 28), default, Paint);
        paper.LocalScale = new(1, 1.12f, 1);
        foreach (var y in new[] { -1, 1 }) Object.Show("Cap", Forms.Cylinder(0.07f, 0.035f, 0.01f, 18), new(0, y * 0.185f, 0), "#5B4A7A", ink: 2);
        Object.Show("Tassel", Forms.Cone(0.03f, 0.1f, 0.008f, 0.004f, 12), new(0, -0.25f, 0), "#FFD95E", ink: 2);
        (open, closed) = (new("Open", Object), new("Closed", Object));
        foreach (var side in new[] { -1, 1 })
        {
            closed.Show("Lid", Terrace.Arc(0.033f, 0.0075f), new(side * 0.06f, 0.02f, -0.163f), "#3A2350", ink: 0);
            open.Show("Eye", Forms.Ball(0.034f, 16), new(side * 0.06f, 0.025f, -0.147f), "#FFFFFF", ink: 1, glow: 0.6f);
            open.Show("Pupil", Forms.Ball(0.02f, 12), new(side * 0.056f, 0.025f, -0.168f), "#3A2350", ink: 0);
        }
        open.Show("Smile", Terrace.Arc(0.045f, 0.0075f), new(0, -0.04f, -0.168f), "#3A2350", ink: 0);
        closed.Show("Mouth", Forms.Ball(0.013f, 10), new(0, -0.05f, -0.168f), "#3A2350", ink: 0);
        Object.Add<BoxShape>(b => b.Size = new(0.52f, 0.56f, 0.3f));
        Object.Add<Speaker>(s => s.Volume = 0.8f);
        Open(false);
        swings = Object.LocalPosition.X;
    }

    public void OnPress(Touch touch)
    {
        Object.Punch(0.18f, 0.8f);
        if (Awake) Play(Note);
        else Touched(this);
    }

    public void OnRelease(Touch touch) { }

    public void Wake()
    {
        if (Awake) return;
        Awake = true;
        Look(true);
        Play(Note);
    }

    /// <summary>Only one look, and it sleeps on.</summary>
    public void Blink()
    {
        Open(true);
        Play(Sounds.Squeak_1);
        dozes?.Cancel();
        dozes = After(Doze, () => Look(true));
    }

    /// <param name="bright">False: the lamp is off, and it keeps its eyes shut.</param>
    public void Look(bool bright)
    {
        dozes?.Cancel();
        Open(Awake && bright);
    }

    void Play(string sound) => Object.PlayOnce(sound);
    void Open(bool eyes) => (open.Active, closed.Active, paper.Get<Model>()!.Material) = (eyes, !eyes, eyes ? bright : dull);

    public override void OnFrame()
    {
        swings += Clock.Delta;
        Object.LocalAngles = new(0, MathF.Sin(swings * 0.7f) * 8, MathF.Sin(swings * 1.3f) * (Awake ? 5 : 2));
    }
}
