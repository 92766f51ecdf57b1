using Game.Application.Start;
using Game.Effects.Pulses;
using Game.Ui.Progress;
using Game.Ui.Widgets;
using Game.Ui;

namespace Places.Showrooms.WashingDay;

/// <summary>
/// All sorts of things hang on a line to dry, even the sun, and each moves by another small effect. Below them balloons show the easing curves; with the buttons in the lower corners one
/// blows up a balloon and takes a photo.
/// </summary>
public sealed class ShowroomWidgets : Scene
{
    const float LineHeight = 4.3f, Rope = 1.35f;

    static readonly (string Picture, float Size, Action<SceneObject> Moves)[] Toys =
    [
        (Pictures.BeachBall, 0.8f, t => t.Add<PulsingEffect>()),
        (Pictures.Gem, 0.9f, t => t.Add<ImageStaticPulseEffect>()),
        (Pictures.Crown, 0.9f, t => t.Add<ImageStaticRotateAndReturnEffect>(e => e.to = 25)),
        (Pictures.Sun, 0.42f, t => t.Add<ImageStaticRotateEffect>(e => e.speed = 90)),
        (Pictures.Coin, 0.9f, t => t.Add<PermanentRotateEffect>(e => e.rotateSpeed = 180)),
        (Pictures.Gift, 0.8f, t => t.Add<ImageStaticMoveAndReturnEffect>(e => e.to = new(0, -0.6f, 0))),
        (Pictures.Drop, 1.6f, t =>
        {
            t.Get<Sprite>()!.Tint = Color.Of("#3FA9F5");
            t.Add<ImageStaticMoveOneSideEffect>(e => e.to = new(0, -1.2f, 0));
        }),
        (Pictures.Heart, 0.9f, t => t.Add<UIFloatingEffect>(e => (e.minSpeed, e.maxSpeed, e.minDistance, e.maxDistance) = (1.5f, 2.5f, 0.2f, 0.4f))),
        (Pictures.Star, 0.9f, t => t.Add<ArrowAnim>()),
    ];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, .. Countryside.Folders, "Pictures/Toys", "Pictures/Buttons"];

    public override void Build()
    {
        StandAlone.Put();
        var eye = Countryside.Put(sun: false);
        var width = eye.FlatHeight * Screen.Width / Screen.Height;
        Line(width);
        Put("Race").Add<BalloonRace>(r => r.Width = width * 0.6f);
        var canvas = Put("Desk");
        canvas.Add<Canvas>(c => c.Order = 10);
        Pump(canvas);
        Photo(canvas);
    }

    void Line(float width)
    {
        var line = Put("Line");
        line.Add<Line>(l => (l.Width, l.Tint, l.Order, l.Points) = (0.07f, Color.Of("#8A5A3C"), 1, [.. Enumerable.Range(0, 21).Select(i => Sag(i / 20f - 0.5f))]));
        for (var i = 0; i < Toys.Length; i++)
        {
            var (picture, size, moves) = Toys[i];
            var peg = Sag((i + 0.5f) / Toys.Length - 0.5f);
            // Some effects set the toy's own position, so a hook above it holds its place on the line.
            var hook = new SceneObject("Hook", line) { Position = peg - new Vector3(0, Rope, 0) };
            hook.Add<Line>(l => (l.Width, l.Tint, l.Order, l.Points) = (0.05f, Color.Of("#B98357"), 1, [peg, hook.Position]));
            var toy = Countryside.Show(picture, default, 3, size, hook);
            moves(toy);
            toy.Add<BoxShape>();
            toy.Add<BumpEffect>();
            toy.Add<InteractableObject>();
            toy.Add<ActiveObjectInputHandlersController>(c => c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.ObjectTap])]);
            toy.Add<AnimatedButton>(b => b.pushEffect = Sparks(hook));
        }

        Vector3 Sag(float at) => new(at * width * 1.02f, LineHeight + 2.2f * at * at, 10);
    }

    static ParticleSource Sparks(SceneObject under)
    {
        var sparks = Bursts.Tap.Create(under);
        sparks.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Star_3));
        sparks.Active = false;
        return sparks.Get<ParticleSource>()!;
    }

    /// <summary>The star beside the balloon turns as long as the child gets on.</summary>
    static void Pump(SceneObject canvas)
    {
        var place = new SceneObject("Pump", canvas);
        place.Add<Box>(b => b.Pin(0, 0, 130, 130).Size = default);
        place.Add<Speaker>();
        var ring = place.AddImage(Pictures.Ring, 20, 330, 2.2f);
        (ring.FillWay, ring.Tint) = (FillWay.Clockwise, Color.Of("#FFCE38"));
        var balloon = new SceneObject("Balloon", place) { LocalPosition = new(20, 330, 0), LocalScale = new(0.4f) }.AddImage(Pictures.BalloonBlue);
        var pump = place.Add<BalloonPump>(p => (p.Balloon, p.Ring) = (balloon.Object.Add<ZoomEffect>(), ring.Object.Add<ProgressBarRadial>(r => r.image = ring)));
        place.AddButton(Pictures.ButtonUp, 0, 0, pump.Press, 1.3f).Object.Add<Springy>();

        var star = place.AddImage(Pictures.Star, 140, 40).Object;
        star.Add<ProgressAnimatedIconController>(c => (c.ProgressController, c.IconAnimator) = (place, star.Add<Animator>(a => (a.Plan, a.Stature) = (Busy, 100))));
    }

    static readonly AnimatorPlan Busy = new AnimatorPlan("Busy").Flags("IsAnimating").Triggers("Bump")
        .State("Rest").To("Turning", "IsAnimating")
        .State("Turning", new Clip("Turning", 0.6f, loop: true).Key(0, "Self z-20 size1.1").Key(0.3f, "Self z20 size1.1")).To("Rest", "!IsAnimating")
        .State("Bumping", PropMoves.Bump).Enter("Bump").To("Rest");

    /// <summary>The button breathes until it is pressed; then a frame shows for a moment what will be on the photo.</summary>
    static void Photo(SceneObject canvas)
    {
        var all = new SceneObject("Photo", canvas);
        var whole = all.Add<Box>(b => b.Cover());
        var frame = all.Add<FotoFrame>(f =>
        {
            f.canvas = whole;
            f.left = Bar();
            f.right = Bar();
            f.up = Bar();
            f.down = Bar();
        });
        UIPulseAnimation pulse = null!;
        var button = canvas.AddButton(Pictures.ButtonPhoto, 0, 0, () =>
        {
            frame.ShowPanel(true);
            frame.After(1.5f, () =>
            {
                frame.ShowPanel(false);
                pulse.Play();
            });
        }, 1.3f).Object;
        button.Get<Box>()!.Pin(1, 0, -50, 50);
        pulse = button.Add<UIPulseAnimation>(p => p.cycleTime = 0.7f);
        pulse.After(1, pulse.Play);

        Image Bar()
        {
            var bar = new SceneObject("Bar", all) { Active = false }.Add<Image>(i => i.TakesTouches = false);
            bar.Tint = Color.Of("#2B1D4F").Fade(0.75f);
            return bar;
        }
    }
}
