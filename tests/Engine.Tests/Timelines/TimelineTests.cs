namespace Engine.Tests.Timelines;

public class TimelineTests : WorldTest
{
    static Timeline Film() => new SceneObject("film").Add<Timeline>();

    [Fact]
    public void It_moves_things_makes_calls_in_order_and_ends_once()
    {
        var (curtain, told) = (new SceneObject("curtain"), new List<string>());
        var film = Film()
            .Place(curtain, new(0.5f, new(1, 0, 0)), new(1.5f, new(3, 0, 0), Ease.Linear))
            .Turn(curtain, new(0, default), new(2, new(0, 0, 720), Ease.Linear))
            .Active(curtain, (0, true), (1.9f, false))
            .Call(1, () => told.Add("late")).Call(0, () => told.Add("first")).Call(0.9f, () => told.Add("early"));
        film.Stopped += _ => told.Add("end");
        film.Play();
        World.Step(0.1f);
        Assert.Equal((1, 0), (curtain.LocalPosition.X, film.Position));
        World.Step(1.25f);
        Assert.Equal((2.5f, 90), (MathF.Round(curtain.LocalPosition.X, 3), MathF.Round(curtain.LocalAngles.Z)));
        Assert.Equal(["first", "early", "late"], told);
        World.Step(1);
        Assert.Equal((false, false, 2f), (curtain.Active, film.Playing, film.Position));
        film.Play();
        World.Step(0.1f);
        Assert.True(curtain.Active);
        Assert.Equal(["first", "early", "late", "end", "first"], told);
    }

    [Fact]
    public void It_continues_after_a_pause_and_skips_calls_in_a_jump()
    {
        var calls = 0;
        var film = Film().Call(0.5f, () => calls++).Call(2, () => calls++);
        film.Play();
        Steps(16);
        film.Pause();
        Steps(100);
        Assert.Equal((0.25f, 0), (MathF.Round(film.Position, 4), calls));
        film.Play();
        film.Position = 1;
        Steps(10);
        Assert.Equal(0, calls);
        film.Stop();
        Assert.Equal((0f, false), (film.Position, film.Playing));
    }

    [Fact]
    public void A_sound_can_be_replaced_by_name_and_stays_in_time()
    {
        static Sound Silence(string name, int seconds) => new(name, 1, 1000, new short[1000 * seconds]);
        var film = Film().Sound(1, "Hello", Silence("english", 1));
        film.Sounds.Single(s => s.Name == "Hello").Sound = Silence("russian", 3);
        Assert.Equal(4, film.Length);
        film.Play();
        World.Step();
        Steps(90);
        var speaker = film.Object.Get<Speaker>()!;
        Assert.Equal((true, "russian"), (speaker.Playing, speaker.Sound!.Name));
        Assert.Equal(0.5f, speaker.Position, 0.05f);
        film.Pause();
        Steps(10);
        Assert.False(speaker.Playing);
        film.Position = 3;
        film.Play();
        Steps(2);
        Assert.Equal(2, speaker.Position, 0.1f);
    }

    [Fact]
    public void A_clone_moves_the_things_that_were_cloned_with_it()
    {
        var film = Film();
        var (curtain, lamp) = (new SceneObject("curtain", film.Object), new SceneObject("lamp", film.Object));
        film.Place(curtain, new(0, default), new(1, new(0, 4, 0), Ease.Linear)).Sound(0.5f, "Hello", new Sound("hello", 1, 1000, new short[1000]));
        film.Value(0, Curve.Straight(), v => lamp.LocalScale = new(1 + v)).Call(1, () => lamp.Name = "lit");
        var copy = film.Object.Clone().Get<Timeline>()!;
        copy.Play();
        Steps(70);
        Assert.Equal((0, 4), (curtain.LocalPosition.Y, copy.Object.Children[0].LocalPosition.Y));
        Assert.Equal((Vector3.One, new(2), "lamp", "lit"), (lamp.LocalScale, copy.Object.Children[1].LocalScale, lamp.Name, copy.Object.Children[1].Name));
        Assert.Same(copy.Object.Get<Speaker>(), copy.Sounds[0].Speaker);
        Assert.True(copy.Sounds[0].Speaker.Playing);
    }

    [Fact]
    public void An_animator_starts_in_time_and_continues_at_the_right_place_after_a_jump()
    {
        var clown = new SceneObject("clown").Add<Animator>(a => a.Plan = new AnimatorPlan("Clown").State("Stand", new Clip("Stand", 1, loop: true)).State("Bow", new Clip("Bow", 2)));
        var film = Film().Act(0.5f, clown, "Bow");
        Assert.Equal(2.5f, film.Length);
        film.Play();
        Steps(20);
        Assert.Equal("Stand", clown.State());
        Steps(20);
        Assert.Equal("Bow", clown.State());
        film.Position = 1.5f;
        Assert.Equal(0.5f, clown.Passed(), 0.01f);
    }
}
