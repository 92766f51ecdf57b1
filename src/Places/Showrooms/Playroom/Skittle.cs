namespace Places.Showrooms.Playroom;

/// <summary>A skittle that can be knocked over and stands up again by itself.</summary>
public sealed class Skittle : Component, IPress
{
    const float Height = 2.1f, Patience = 2.2f;

    static readonly string[] Knocks = [Sounds.Knock_1, Sounds.Knock_2, Sounds.Knock_3];

    Body body = null!;
    SceneObject look = null!, shadow = null!;
    Vector3 home;
    float lying;

    public Color Band { get; set; }

    public override void OnWake()
    {
        home = Object.Position;
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, Height / 2, 0), new(0.78f, Height, 0.8f)));
        body = Object.Add<Body>(b => (b.Mass, b.Bounce, b.LockedMoves, b.LockedTurns) = (0.5f, 0.25f, Axes.Z, Axes.X | Axes.Y));
        shadow = ShowroomTouch.Show(Pictures.Shadow, default, ShowroomTouch.Furniture + 5);
        look = new SceneObject("Look", Object);
        ShowroomTouch.Show(Pictures.Skittle, new(0, Height / 2 + 0.03f, 0), ShowroomTouch.Near - 8, look);
        ShowroomTouch.Show(Pictures.SkittleBand, new(0, 0.86f, -0.01f), ShowroomTouch.Near - 7, look, Band);
        ShowroomTouch.Show(Pictures.SkittleFace, new(0, 1.62f, -0.02f), ShowroomTouch.Near - 6, look);
        look.Add<Springy>();
        look.Add<Game.Effects.BumpEffect>();
    }

    public void OnPress(Touch touch)
    {
        look.Get<Springy>()!.Poke(0.7f);
        Play(World.Looks.Of([Sounds.Squeak_1, Sounds.Squeak_2]), 0.7f);
        // It falls away from the finger.
        var aside = Camera.Main!.ToWorld(touch.Position).X < Object.Position.X ? 1 : -1;
        body.Velocity += new Vector3(aside * 1.2f, 4, 0);
        body.Spin = new(0, 0, aside * -70);
    }

    public void OnRelease(Touch touch) { }

    public override void OnContactStart(Contact contact)
    {
        if (contact.Speed.Length() is > 1.5f and var speed) Play(World.Looks.Of(Knocks), Calc.InverseLerp(1, 9, speed));
    }

    public override void OnFrame()
    {
        var stands = MathF.Abs(Calc.AngleBetween(0, Object.Angles.Z)) < 20 && Vector3.Distance(Object.Position, home) < 0.7f;
        lying = stands ? 0 : lying + Clock.Delta;
        if (lying < Patience) return;
        lying = 0;
        (Object.Position, Object.Angles) = (home, default);
        (body.Velocity, body.Spin) = (default, default);
        look.Get<Game.Effects.BumpEffect>()!.Bump();
        Play(Sounds.Pop_4, 0.6f);
    }

    public override void OnLateFrame() => ShowroomTouch.Shade(shadow, Object.ToWorld(new(0, Height / 2, 0)), 0.5f);

    void Play(string sound, float volume) => Object.PlayOnce(sound, volume);
}
