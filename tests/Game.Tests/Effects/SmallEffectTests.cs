using Game.Effects;
using Game.Effects.Followers;
using Game.Effects.Pulses;

namespace Game.Tests.Effects;

/// <summary>Small components that scenes are full of.</summary>
public sealed class SmallEffectTests : GameTest
{
    [Fact]
    public void A_hidden_group_can_be_shown_and_the_last_call_wins()
    {
        var ear = new SceneObject("Ear");
        var hare = new SceneObject("Hare");
        hare.Add<BoxShape>(b => b.Size = new(1));
        var group = hare.Add<UnhideEffect>(u => (u.SceneObjects, u.AutoUnhide, u.AutoUnhideTimeout) = ([ear], true, 1));
        Steps(30);
        Assert.Equal((false, false), (ear.Active, hare.Get<Collider>()!.Enabled));
        Steps(40);
        Assert.Equal((true, true), (ear.Active, hare.Get<Collider>()!.Enabled));
        group.Hide(0);
        Steps(2);
        Assert.False(ear.Active);
        group.Unhide(0.2f, fastSound: false);
        group.Hide(0);
        Steps(30);
        Assert.False(ear.Active);
        group.Right();
    }

    [Fact]
    public void A_patrol_walks_in_circles_and_turns_away_from_whom_it_meets()
    {
        List<SceneObject> path = [.. new Vector3[] { new(0, 0, 0), new(1, 0, 0), new(1, 0, 1), new(0, 0, 1) }.Select(p => new SceneObject("Post") { Position = p })];
        var snail = new SceneObject("Snail").Add<PatrollEffect>(p => (p.path, p.autoStart, p.startPointIndex) = (path, true, 2));
        Steps(32);
        Assert.True((snail.Object.Position - new Vector3(0.5f, 0, 1)).Length() < 0.05f);
        Steps(60);
        Assert.True((snail.Object.Position - new Vector3(0, 0, 0.5f)).Length() < 0.05f);
        snail.MoveFromCharacterCollision(new("Friend") { Position = new(0, 0, 0.2f) });
        Steps(60);
        Assert.True(snail.Object.Position.X > 0.5f);
    }

    [Fact]
    public void Followers_copy_what_they_are_for()
    {
        var target = new SceneObject("Cat") { Position = new(1, 2, 3) };
        Vector3 Where<T>() where T : PlaceSetter, new() => new SceneObject("Follower") { Position = new(7, 8, 9) }.Add<T>(f => f.Target = target).Object.Position;
        Assert.Equal([new(1, 2, 3), new(1, 8, 3), new(1, 8, 3), new(7, 2, 9)], new[] { Where<FollowEffectSimple>(), Where<FollowEffectXZ>(), Where<XZPosSetter>(), Where<YPosSetter>() });
    }

    [Fact]
    public void Pulses_swing_between_two_states()
    {
        var (star, moon) = (new SceneObject("Star") { LocalScale = new(2) }, new SceneObject("Moon"));
        var pulse = star.Add<PulsingEffect>();
        moon.Add<ImageStaticPulseEffect>(p => p.time = 2);
        Steps(60);
        Assert.Equal((2.6f, 1.2f), (star.LocalScale.X, moon.LocalScale.X), Close);
        // The moon rests at its largest for two seconds.
        Steps(60);
        Assert.Equal((2, 1.2f), (star.LocalScale.X, moon.LocalScale.X), Close);
        Steps(100);
        Assert.Equal(1.2f, moon.LocalScale.X, 0.3f);
        pulse.Enabled = false;
        Assert.Equal(new(2), star.LocalScale);

        static bool Close((float, float) a, (float, float) b) => MathF.Abs(a.Item1 - b.Item1) < 0.03f && MathF.Abs(a.Item2 - b.Item2) < 0.03f;
    }

    [Fact]
    public void A_text_fades_and_a_picture_blinks()
    {
        var title = new SceneObject("Title").Add<Label>();
        var fade = title.Object.Add<FadeTextEffect>();
        fade.FadeOut();
        Steps(30);
        Assert.Equal(0.5f, title.Tint.A, 0.05f);
        // A fade-in that interrupts a fade-out ends fully visible.
        fade.FadeIn();
        Steps(62);
        Assert.Equal(1, title.Tint.A);

        var lamp = new SceneObject("Lamp").Add<Image>(i => i.Tint = Color.Of("#FF0000"));
        var blink = lamp.Object.Add<ImageColorPulsingEffect>(b => (b.image, b.endColor) = (lamp, Color.Of("#00FF00")));
        World.Step();
        blink.Init(1);
        Steps(15);
        Assert.True(lamp.Tint.G > 0.9f);
        Steps(50);
        Assert.Equal(Color.Of("#FF0000"), lamp.Tint);
    }

    [Fact]
    public void A_flip_book_without_a_loop_ends()
    {
        var frames = Enumerable.Range(0, 3).Select(_ => Media.Find<Picture>(Pictures.Star)!).ToList();
        var book = new SceneObject("Book").Add<SimpleAnimation>(a => (a.frames, a.delay, a.loop) = (frames, 0.1f, false));
        Steps(10);
        Assert.NotNull(book.Alive());
        Steps(6);
        Assert.Null(book.Alive());
    }
}
