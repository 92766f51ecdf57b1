using Game.Effects;
using Game.Ui;
using Game.Ui.Progress;
using Game.Ui.Widgets;

namespace Game.Tests.Ui;

public sealed class WidgetTests : GameTest
{
    sealed class Soap : Component, IProgress
    {
        public float Done;
        public float GetProgress() => Done;
    }

    [Fact]
    public void An_icon_moves_as_long_as_the_child_gets_on()
    {
        var soap = new SceneObject("Soap").Add<Soap>();
        var plan = new AnimatorPlan("Icon").Flags("IsAnimating").Triggers("Bump").State("Rest").To("Busy", "IsAnimating").State("Busy").To("Rest", "!IsAnimating");
        var animator = new SceneObject("Icon").Add<Animator>(a => a.Plan = plan);
        animator.Object.Add<ProgressAnimatedIconController>(c => (c.ProgressController, c.IconAnimator) = (soap.Object, animator));
        Steps(30);
        Assert.False(animator.Flag("IsAnimating"));
        for (var i = 0; i < 40; i++)
        {
            // The child pauses between two strokes, but the icon keeps moving.
            if (i % 10 == 0) soap.Done += 0.1f;
            World.Step();
            Assert.True(animator.Flag("IsAnimating"));
        }
        Steps(20);
        Assert.False(animator.Flag("IsAnimating"));
    }

    [Fact]
    public void A_photo_frame_leaves_a_square_free()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var whole = new SceneObject("Whole", canvas).Add<Box>(b => b.Cover());
        Image Bar() => new SceneObject("Bar", whole.Object).Add<Image>();
        var frame = whole.Object.Add<FotoFrame>(f =>
        {
            f.canvas = whole;
            f.left = Bar();
            f.right = Bar();
            f.up = Bar();
            f.down = Bar();
        });
        frame.ShowPanel(true);
        Assert.Equal([new(474, 1080), new(474, 1080), new(972, 54), new(972, 54)], new[] { frame.left, frame.right, frame.up, frame.down }.Select(b => b.Box.Size));
        Assert.Equal(new Rect(474, 54, 972, 972), frame.GetFotoRect());
        frame.ShowPanel(false);
        Assert.False(frame.up.Object.Active);
    }

    [Fact]
    public void A_question_to_grown_ups_tells_their_answer_and_goes()
    {
        var panel = new SceneObject("Question").Add<ConfirmPanel>();
        ActionConfig yes = new(), no = new();
        var said = new List<ActionConfig>();
        panel.ClickEvent += said.Add;
        panel.Init(yes, no, "Start anew?", "All stars will be lost.");
        foreach (var button in new[] { panel.agreeBtn, panel.disagreeBtn })
        {
            panel.Show();
            button.Clicked.Send(default!);
            Assert.False(panel.panelObj.Active);
        }
        Assert.Equal([yes, no], said);
    }

    [Fact]
    public void Decorations_float_near_their_place()
    {
        var heart = new SceneObject("Heart") { LocalPosition = new(3, 4, 5) };
        heart.Add<UIFloatingEffect>(f => f.minDistance = f.maxDistance = 2);
        var (low, high) = (10f, -10f);
        for (var i = 0; i < 600; i++)
        {
            World.Step();
            (low, high) = (MathF.Min(low, heart.LocalPosition.X), MathF.Max(high, heart.LocalPosition.X));
        }
        Assert.Equal((2, 6, 5), (low, high, heart.LocalPosition.Z), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.1f && a.Item3 == b.Item3);
    }

    [Fact]
    public void A_tapped_button_pops_and_sparkles()
    {
        new SceneObject("Routines").Add<CoroutineService>();
        var drum = new SceneObject("Drum");
        drum.Add<BumpEffect>();
        var hands = drum.Add<ActiveObjectInputHandlersController>();
        var sparks = new SceneObject("Sparks") { Active = false }.Add<ParticleSource>();
        drum.Add<AnimatedButton>(b => b.pushEffect = sparks);
        World.Step();
        hands.FireHandlerEvent(InputHandlersControllerEventEnum.Tap);
        Assert.True(drum.LocalScale.X < 0.5f && sparks.Object.Active);
        Steps(40);
        Assert.Equal(Vector3.One, drum.LocalScale);
    }
}
