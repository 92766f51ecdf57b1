namespace Game.Sets;

/// <summary>
/// The sun is as shy as Zimble. At first only its eyes look over the hill, and it ducks under a finger. With his courage it comes up too, and the morning gets warmer.
/// </summary>
public sealed class ShySun : Component, IPress
{
    const float Far = 45, Size = 2.5f, Ducks = 1.1f;

    static readonly SkyLook Dawn = new(Color.Of("#8B93DC"), Color.Of("#F7B7C0"), Color.Of("#FFDDB0")) { SunSize = 0 }, Day = new(Color.Of("#5FAEF2"), Color.Of("#BFE3FA"), Color.Of("#FFF3D0")) { SunSize = 0 };
    static readonly Color DawnKey = new(0.98f, 0.78f, 0.72f), DayKey = new(1.1f, 1, 0.86f), DawnRoom = new(0.7f, 0.64f, 0.92f), DayRoom = new(0.78f, 0.78f, 0.88f);

    SceneObject face = null!, mouth = null!;
    Vector3 low, high;
    float shown = -1;
    double ducksUntil;

    public Camera Eye { get; set; } = null!;
    public Sky Sky { get; set; } = null!;
    public Light Key { get; set; } = null!;
    public Light Room { get; set; } = null!;
    public SceneObject Mist { get; set; } = null!;
    /// <summary>From 0, only its eyes are there, to 1, it stands in the sky.</summary>
    public float Courage { get; set; }

    public override void OnWake()
    {
        (low, high) = (Eye.FromView(new(0.32f, 0.63f, Far)), Eye.FromView(new(0.32f, 0.83f, Far)));
        face = new("Face", Object);
        face.Show("Disc", Forms.Ball(Size, 44), default, "#FFD75E", ink: 0, glow: 0.95f);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 30 * Calc.ToRadians);
            face.Show("Ray", Forms.Capsule(0.2f, 1), new(sin * Size * 1.32f, cos * Size * 1.32f, 0), "#FFE48E", ink: 0, glow: 1).LocalAngles = new(0, 0, -i * 30);
        }
        foreach (var side in new[] { -1, 1 })
        {
            face.Show("Eye", Forms.Ball(0.34f, 18), new(side * 0.85f, 0.75f, -Size * 0.92f), "#7A4A1E", ink: 0).LocalScale = new(0.75f, 1, 0.4f);
            face.Show("Shine", Forms.Ball(0.11f, 10), new(side * 0.85f + 0.08f, 0.92f, -Size * 0.99f), "#FFFFFF", ink: 0, glow: 1);
            face.Show("Cheek", Forms.Ball(0.4f, 16), new(side * 1.45f, 0.05f, -Size * 0.78f), "#FF9E73", ink: 0, glow: 0.8f).LocalScale = new(1, 0.7f, 0.3f);
        }
        mouth = face.Show("Smile", Forms.Tube([.. Enumerable.Range(-4, 9).Select(i => new Vector3(i * 0.17f, i * i * 0.028f, 0))], _ => 0.085f, 8), new(0, -0.3f, -Size * 1.02f), "#7A4A1E", ink: 0);
        face.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.02f, 4));
        Object.Add<BallShape>(b => b.Radius = Size * 1.3f);
        Object.Position = low;
    }

    public void OnPress(Touch touch)
    {
        Object.PlayOnce(Courage < 1 ? Sounds.Hide : Sounds.Sparkle);
        if (Courage < 1) ducksUntil = Clock.Now + Ducks;
        else face.Punch(0.2f, 0.8f);
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        var ducks = Clock.Now < ducksUntil;
        var goal = Vector3.Lerp(low, high, Courage) - new Vector3(0, ducks ? Size * 1.2f : 0, 0);
        Object.Position = Vector3.Lerp(Object.Position, goal, 1 - MathF.Exp(-Clock.Delta * (ducks ? 12 : 1.6f)));
        if (shown == Courage) return;
        shown = Calc.MoveTowards(MathF.Max(0, shown), Courage, Clock.Delta * 0.25f);
        Sky.Look = Dawn with { Top = Color.Lerp(Dawn.Top, Day.Top, shown), Middle = Color.Lerp(Dawn.Middle, Day.Middle, shown), Horizon = Color.Lerp(Dawn.Horizon, Day.Horizon, shown) };
        (Key.Color, Room.Color) = (Color.Lerp(DawnKey, DayKey, shown), Color.Lerp(DawnRoom, DayRoom, shown));
        foreach (var bank in Mist.Children) bank.Get<Sprite>()!.Tint = new(1, 0.95f, 0.97f, 0.6f * (1 - shown));
    }
}
