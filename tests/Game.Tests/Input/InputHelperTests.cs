using Game.Input.Positions;
using Game.Script.Hints;
using Game.Script.Tasks;
using Game.Ui;

namespace Game.Tests.Input;

public sealed class InputHelperTests : HandsTest
{
    [Fact]
    public void Handlers_follow_the_state_of_their_object()
    {
        var (tap, lamp) = (InputHandlersTypeEnum.ObjectTap, InputHandlersTypeEnum.LightSwitchTap);
        var controller = Thing("Lamp").Add<ActiveObjectInputHandlersController>(c =>
            c.HandlersGroups = [new(InputHandlersControllerStateEnum.UserBreaking, [tap]), new(InputHandlersControllerStateEnum.Bubble, [lamp, tap])]);
        controller.HandlerEvent += happened => Heard.Add($"{happened}");
        Steps(1);
        var first = controller.GetInputHandlers()[0];
        Assert.Contains("Tap", Play(Hands.Script.Tap(controller.Object)));

        controller.SetState(InputHandlersControllerStateEnum.Bubble);
        Assert.Equal([first.Type, lamp], controller.GetInputHandlers().Select(h => h.Type));
        Assert.Same(first, controller.GetInputHandlers()[0]);
        // Both answer now: the switch as soon as a finger comes over it, and once.
        Assert.Equal(2, Play(Hands.Script.Tap(controller.Object, 0.5f)).Split(", ").Count(h => h == "Tap"));

        controller.SetState(InputHandlersControllerStateEnum.Scenario);
        Assert.Empty(controller.GetInputHandlers());
        controller.SetHandlersGroup(InputHandlersControllerStateEnum.Scenario, [tap]);
        Assert.Single(controller.GetInputHandlers());
    }

    [Fact]
    public void Only_the_uppermost_layer_gets_the_touches()
    {
        var layers = Thing("Friend").Add<InteractLayerController>();
        var (breaking, node) = (layers.GetLayer(LayerEnum.BreakingLayer), layers.GetLayer(LayerEnum.NodeLayer));
        breaking.SetInteractEnable(InteractType.Tap, true);
        node.SetInteractEnable(InteractType.Drag, true);
        Assert.False(breaking.IsAvailable(InputType.Click));
        breaking.EnableLayer(this, true);
        Assert.True(breaking.IsAvailable(InputType.Click));
        node.EnableLayer(this, true);
        node.EnableLayer(layers, true);
        node.EnableLayer(this, false);
        Assert.Equal((false, true, false), (breaking.IsAvailable(InputType.Click), node.IsAvailable(InputType.StopDrag), node.IsAvailable(InputType.OnDrag)));
        Assert.Contains("Enable Owner not found", Assert.Single(Lines(() => node.EnableLayer(this, false))));
        Assert.Throws<ArgumentException>(() => layers.GetLayer(LayerEnum.None));
    }

    [Fact]
    public void Scripts_wait_for_hands()
    {
        var bell = Thing("Bell");
        var controller = bell.Add<ActiveObjectInputHandlersController>();
        var empty = new OnEmptyTouchTask();
        var thrice = new OnInputHandlerEventTask { eventType = InputHandlersControllerEventEnum.Swipe, eventsCount = 3, target = bell };
        var drag = new OnRawInputTask { inputType = InputType.StartDrag, target = bell };
        foreach (var condition in new GraphCondition[] { empty, thrice, drag }) condition.OnEnable();
        Play(Hands.Script.Tap(Spot.Of(100, 100)));
        foreach (var happened in new[] { 2, 1, 2 }) controller.FireHandlerEvent((InputHandlersControllerEventEnum)happened);
        Assert.Equal((true, false, false), (empty.OnCheck(), thrice.OnCheck(), drag.OnCheck()));
        controller.FireHandlerEvent(InputHandlersControllerEventEnum.Swipe);
        bell.Get<InteractableObject>()!.InjectInput(InputType.StartDrag);
        bell.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Assert.True(thrice.OnCheck() && drag.OnCheck());
        thrice.OnDisable();
        thrice.OnEnable();
        Assert.False(thrice.OnCheck());
    }

    [Fact]
    public void A_device_tells_of_shakes_and_jumps()
    {
        var device = new AccelerationService();
        device.OnShake += () => Heard.Add("shake");
        device.OnJump += () => Heard.Add("jump");
        device.OnSit += () => Heard.Add("sit");
        device.Initialize();
        Steps(200);
        Assert.Empty(Heard);
        Play(Hands.Script.Type(Key.J), more: 10);
        Assert.Equal(["jump", "sit"], Heard);
        Play(Hands.Script.Type(Hands.ShakeKey, 0.8f));
        Assert.Contains("shake", Heard);
        Assert.Single(Heard, "jump");
    }

    [Fact]
    public void A_ball_says_where_to_stand()
    {
        var friend = new SceneObject("Friend") { Position = new(3, 0, 4) }.Add<CharacterBehaviorController>();
        var ball = new SceneObject("Ball") { Position = new(0, 1, 0) }.Add<InteractPositionBall>();
        Assert.Equal(new(0.0588f, 0, 0.0784f), ball.GetInteractEnterPosition(friend), (a, b) => Vector3.Distance(a, b) < 1e-3f);
        Assert.Equal(ball.Object, ball.GetHandleTransform(HoldTypeEnum.RightHandLow));

        SceneObject At(float x) => new("Mark") { Position = new(x, 0, 0) };
        var button = new SceneObject("Button").Add<InteractPositionBase>(b => (b.interactPointLeft, b.interactPointRight, b.interactPoint) = (At(-1), At(1), At(5)));
        Assert.Equal((1, InteractSide.Right), (button.GetInteractEnterPosition(friend).X, button.InteractSide));
        friend.Object.Position = default;
        Assert.Equal((-1, InteractSide.Left), (button.GetInteractEnterPosition(friend).X, button.InteractSide));
        button.interactPointRight = null;
        Assert.Equal(5, button.GetInteractEnterPosition(friend).X);
    }

    [Fact]
    public void A_hint_comes_after_its_time_and_shows_the_way()
    {
        var canvas = new SceneObject("Windows");
        canvas.Add<Canvas>();
        var window = HintWindow.Create(canvas);
        canvas.Add<UIService>();
        var hint = new DragHintCommand(1, new Vector3(-2, 0, 0), new Vector3(3, 0, 0), null, HintTypeEnum.Drag, null);
        hint.Start();
        Steps(30);
        hint.Start();
        Steps(50);
        Assert.False(window.IsShowing(HintTypeEnum.Drag));
        Steps(20);
        Assert.True(window.IsShowing(HintTypeEnum.Drag));
        Assert.Equal((760f, 1260f), (Hint.From!.Value.Pixel.X, Hint.To!.Value.Pixel.X));
        var hand = window.Object.Find("DragHint")!;
        Assert.Equal(760, hand.Position.X, 0.1f);
        Steps(120);
        Assert.Equal(1260, hand.Position.X, 0.1f);
        hint.Cancel();
        Assert.Equal((false, null), (hand.Active, Hint.From));

        hint.Start();
        hint.Cancel();
        Steps(90);
        Assert.False(window.IsShowing(HintTypeEnum.Drag));

        // The hand carries a copy of the thing along once. Then both disappear.
        var copy = new SceneObject("Copy");
        new DragHintWithObjectCommand(0, new Vector3(-2, 0, 0), new Vector3(3, 0, 0), null, HintTypeEnum.Drag, copy, null).Start();
        Steps(95);
        Assert.InRange(copy.Position.X, -1, 2);
        Steps(100);
        Assert.Equal((null, false), (copy.Alive(), window.IsShowing(HintTypeEnum.Drag)));
        Assert.Throws<ArgumentException>(() => window.Show(HintTypeEnum.Tap, true, null, null, null, default, default));

        // It follows a thing that moves, and goes with it.
        window.Hide(HintTypeEnum.Tap);
        var cloud = new SceneObject("Cloud");
        new HintCommand(0, cloud, true).Start();
        Steps(10);
        cloud.Position = new(3, 0, 0);
        World.Step();
        Assert.Equal((1260f, 1260f), (Hint.From!.Value.Pixel.X, window.Object.Find("TapHint")!.Position.X));
        cloud.Destroy();
        Steps(2);
        Assert.Equal((false, null), (window.IsShowing(HintTypeEnum.Tap), Hint.From));

        // A way with many points takes no longer than six seconds, and one before and after it.
        window.Show(HintTypeEnum.DragMultiple, true, null, null, null, [.. Enumerable.Range(0, 31).Select(static i => (HintPlace)new Vector3(i * 0.1f, 0, 0))]);
        var finger = window.Object.Find("DragMultipleHint")!;
        Steps(60 * 4);
        Assert.InRange(finger.Position.X, 1060, 1160);
        Steps(60 * 3 + 5);
        Assert.Equal(1260, finger.Position.X, 0.1f);
    }

    [Fact]
    public void Marks_on_the_screen_tell_what_covers_what()
    {
        var canvas = new SceneObject("Marks");
        canvas.Add<Canvas>();
        UICollisionChecker Mark(SceneObject target, string id, string other)
        {
            var mark = new SceneObject(id, canvas);
            mark.Add<FlatBox>(b => (b.Size, b.Trigger) = (new(100), true));
            var checker = mark.Add<UICollisionChecker>();
            checker.Initialize(target, id, other, met => Heard.Add($"{id} met {met.Name}"));
            return checker;
        }
        var (duck, pond) = (new SceneObject("Duck") { Position = new(-4, 0, 0) }, new SceneObject("Pond") { Position = new(2, 0, 8) });
        var mark = Mark(duck, "duck", "pond");
        Mark(pond, "pond", "somebody else");
        Steps(3);
        Assert.Empty(Heard);
        duck.Position = new(1.5f, 0, 0);
        Steps(3);
        Assert.Equal(["duck met pond"], Heard);
        duck.Destroy();
        Steps(3);
        Assert.Null(mark.Alive());
    }
}
