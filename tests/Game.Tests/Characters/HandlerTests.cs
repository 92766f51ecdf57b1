using Game.Audio;
using Game.Characters.Friends;
using Game.Effects;
using Game.Script.Tasks;
using Game.Tests.Input;

namespace Game.Tests.Characters;

/// <summary>How a friend reacts to touches. Afterwards he is always available again, whatever happens meanwhile.</summary>
public sealed class HandlerTests : HandsTest
{
    protected override bool SeeksTrouble => true;

    static readonly Sound ALongLine = new("line", 1, 8000, new short[8000 * 20]);

    readonly CharacterBehaviorController friend;
    readonly CharacterAnimationController runner;
    readonly ActiveObjectInputHandlersController handlers;
    readonly List<InputHandlersControllerEventEnum> events = [];

    public HandlerTests()
    {
        new SceneObject("Characters").Add<CharactersService>();
        new SceneObject("Audio").Add<AudioService>();
        var floor = new SceneObject("Floor") { Layer = Layers.Named("Ground") };
        floor.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(20, 1, 8)));
        floor.Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 4)]);
        friend = Friend(CharacterNamesEnum.Zimble, 0);
        (runner, handlers) = (friend.Object.Get<CharacterAnimationController>()!, friend.Object.Get<ActiveObjectInputHandlersController>()!);
        handlers.HandlerEvent += events.Add;
    }

    static CharacterBehaviorController Friend(CharacterNamesEnum name, float x)
    {
        var friend = Cast.Of(name).Create();
        (friend.Position, friend.Angles) = (new(x, 0, 0), new(0, 180, 0));
        Steps(2);
        _ = new CharacterActionIdle(friend.Get<CharacterAnimationController>()!, BaseIdleTypeEnum.None, null, null, true);
        Steps(2);
        return friend.Get<CharacterBehaviorController>()!;
    }

    /// <summary>The pixel of his belly; a metre has 100 pixels.</summary>
    static Spot On(CharacterBehaviorController friend) => Spot.Of(() => Camera.Main!.ToScreen(friend.Object.Position + new Vector3(0, 0.35f, 0)));

    HandScript Act(string hand) => hand switch
    {
        "tap" => Hands.Script.Tap(On(friend)),
        "drag" => Hands.Script.Drag(On(friend), Spot.Of(1100, 800)),
        "stroke" => Hands.Script.Press(On(friend)).Wait(0.1f).Move(Spot.Of(960, 500), 0.1f).Wait(0.1f).Release(),
        _ => throw new ArgumentException(hand)
    };

    /// <returns>Seconds until he is available again.</returns>
    float UntilFree(float atMost)
    {
        for (var i = 0; i < atMost * 60; i++)
        {
            if (friend.State == CharacterStateEnum.Available && !HandScript.Busy) return i / 60f;
            Steps(1);
        }
        return float.PositiveInfinity;
    }

    [Theory]
    [InlineData("tap", "Tap")]
    [InlineData("drag", "StartDrag, Drop, LandStart, LandOnGround")]
    [InlineData("stroke", "Swipe")]
    public void He_answers_and_is_free_again(string hand, string events)
    {
        var line = new ActionSpeak(runner, ALongLine);
        Act(hand);
        Steps(25);
        Assert.Equal((CharacterStateEnum.Unavailable, false), (friend.State, line.IsActive));
        Assert.InRange(UntilFree(10), 0.5f, 8);
        Assert.Equal(events, string.Join(", ", this.events));
        Assert.True(friend.Object.GetBelow<Game.Characters.Faces.EyeController>()!.Enabled);
    }

    [Theory]
    [InlineData("tap", 8), InlineData("tap", 14), InlineData("tap", 18), InlineData("tap", 24), InlineData("stroke", 10), InlineData("drag", 10)]
    public void However_he_is_touched_during_a_hop_he_comes_down_and_hops_again(string hand, int frame)
    {
        _ = new CharacterCommandSitStartWithJump(friend, new(0.5f, 0, 0));
        Steps(frame);
        Act(hand);
        Steps(10);
        UntilFree(10);
        Steps(90);
        Assert.True(Vector3.Distance(new(0.5f, 0, 0), friend.Object.Position) < 0.02f, $"{friend.Object.Position}");
        Assert.True(runner.Sits());
    }

    static readonly Dictionary<string, Func<Game.Script.CharacterTask>> Waits = new()
    {
        ["tap"] = () => new CharacterTaskWaitForInputHandlerEvent(InputHandlersControllerEventEnum.Tap),
        ["stroke"] = () => new CharacterTaskWaitForSwipesCount(),
        ["drag"] = () => new CharacterTaskWaitForSimpleFall()
    };

    [Theory]
    [InlineData("tap"), InlineData("stroke"), InlineData("drag")]
    public void A_script_can_wait_for_a_touch(string hand)
    {
        var task = Waits[hand]();
        task.characterTransform = friend.Object;
        new SceneObject("script").Add<GraphOwner>(o => o.Plan = new(() => task));
        Steps(60);
        Assert.True(task.Running);
        Act(hand);
        UntilFree(10);
        Assert.False(task.Running);
    }

    [Fact]
    public void A_finger_that_rests_after_its_strokes_takes_him_from_nothing_when_it_is_lifted()
    {
        Hands.Script.Press(On(friend)).Wait(0.1f).Move(Spot.Of(960, 500), 0.1f).Wait(8).Release();
        Steps(60 * 7);
        Assert.Equal(CharacterStateEnum.Available, friend.State);
        var arrived = 0;
        _ = new CharacterCommandMove(friend, new(2, 0, 0), MoveType.Walk, () => arrived++);
        var walk = runner.GetActionInChannel(BodyChanelEnum.Base);
        Steps(60 * 2);
        Assert.Same(walk, runner.GetActionInChannel(BodyChanelEnum.Base));
        Steps(60 * 5);
        Assert.Equal(1, arrived);
    }

    [Theory]
    [InlineData("tap"), InlineData("drag"), InlineData("stroke")]
    public void While_a_script_holds_his_touches_nothing_begins(string hand)
    {
        var layer = friend.Object.Get<InteractLayerController>()!.GetLayer(LayerEnum.NodeLayer);
        layer.EnableLayer(this, true);
        Act(hand);
        Steps(60);
        Assert.Equal(("", CharacterStateEnum.Available), (string.Join(", ", events), friend.State));
    }

    [Fact]
    public void What_has_begun_before_a_script_took_his_touches_runs_to_its_end()
    {
        Hands.Script.Press(On(friend)).Move(Spot.Of(1100, 800), 0.3f).Wait(0.5f).Release();
        Steps(30);
        friend.Object.Get<InteractLayerController>()!.GetLayer(LayerEnum.ScenarioLayer).EnableLayer(this, true);
        Assert.True(UntilFree(10) < 8);
        Assert.Equal(0, friend.Object.Position.Y, 0.02f);
    }

    [Fact]
    public void While_one_is_carried_the_others_stop_and_then_go_on()
    {
        var (red, arrived) = (Friend(CharacterNamesEnum.Red, 3), 0);
        var sleeper = Friend(CharacterNamesEnum.Vavo, -3);
        _ = new CharacterCommandSleep(sleeper, SleepTypeEnum.Default);
        _ = new CharacterCommandMove(red, new(1.5f, 0, 1), MoveType.Walk, () => arrived++);
        Steps(30);
        Hands.Script.Press(On(friend)).Move(Spot.Of(900, 900), 0.3f).Wait(3).Release();
        Steps(40);
        var stopped = red.Object.Position.X;
        Steps(120);
        Assert.Equal((stopped, 0), (red.Object.Position.X, arrived));
        Assert.True(sleeper.Object.Get<CharacterAnimationController>()!.HasActiveAction<ActionSleep>());
        Steps(60 * 6);
        Assert.Equal((1.5f, 1), (MathF.Round(red.Object.Position.X, 1), arrived));
    }

    [Fact]
    public void Whoever_looks_on_while_the_carried_one_is_taken_away_goes_on()
    {
        var (red, arrived) = (Friend(CharacterNamesEnum.Red, 3), 0);
        _ = new CharacterCommandMove(red, new(1.5f, 0, 1), MoveType.Walk, () => arrived++);
        Steps(30);
        Hands.Script.Press(On(friend)).Move(Spot.Of(900, 900), 0.3f).Wait(1).Release();
        Steps(60);
        friend.Object.Destroy();
        Steps(60 * 5);
        Assert.Equal(1, arrived);
    }

    [Fact]
    public void The_fifth_poke_brings_a_bubble_for_ten_seconds()
    {
        var bubble = friend.Object.Get<BubbleEffect>()!;
        for (var i = 0; i < 4; i++) Play(Hands.Script.Tap(On(friend)), more: 90);
        Assert.False(bubble.Visible);
        Play(Hands.Script.Tap(On(friend)), more: 60 * 8);
        Assert.Equal((true, InputHandlersControllerStateEnum.Bubble), (bubble.Visible, handlers.GetState()));
        Steps(60 * 3);
        Assert.Equal((false, InputHandlersControllerStateEnum.UserBreaking), (bubble.Visible, handlers.GetState()));
        // A bubble that is shown again while it hides stays visible.
        bubble.Bump(stayVisible: true);
        Steps(40);
        bubble.Hide(skipAnimation: false);
        Steps(10);
        bubble.Bump(stayVisible: true);
        Steps(60);
        Assert.True(bubble.Visible);
        _ = new CharacterCommandSleep(friend, SleepTypeEnum.Default);
        Steps(60);
        Assert.False(bubble.Visible);
    }

    [Theory, InlineData(0.03f, 1), InlineData(0.97f, -1)]
    public void A_bubble_stays_in_the_picture(float share, int side)
    {
        var (eye, bubble) = (Camera.Main!, friend.Object.Get<BubbleEffect>()!);
        bubble.Bump(stayVisible: true);
        // He is carried until his head is at the upper edge.
        friend.Object.Position += eye.FromView(new(share, 0.99f, eye.ToView(friend.Object.Position).Z)) - bubble.target!.Position;
        World.Step();
        Assert.Equal(side, MathF.Sign(bubble.bubble!.Position.X - bubble.target.Position.X));
        Assert.True(eye.ToView(bubble.bubble.Position + new Vector3(0, 0.2f, 0)).Y < 1);
    }

    void Speak()
    {
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
    }

    [Theory, InlineData(false, "Bubble"), InlineData(true, "BubbleCarried")]
    public void Only_who_is_carried_asks_to_be_put_down(bool carried, string group)
    {
        Speak();
        if (carried) Hands.Script.Press(On(friend)).Move(Spot.Of(900, 900), 0.3f).Wait(20).Release();
        else for (var i = 0; i < 5; i++) Play(Hands.Script.Tap(On(friend)), more: 30);
        // Who was poked quickly giggles first.
        var lines = SoundBank.Instance.Of(friend.CharacterName)!.Replics.Find(unit => unit.Name == group)!.replies;
        Until(() => friend.Object.Get<CharacterPivot>()!.AudioSource is { Playing: true, Sound.Name: var said } && lines.Exists(line => said.StartsWith(line, StringComparison.Ordinal)));
        Assert.Equal(InputHandlersControllerStateEnum.Bubble, handlers.GetState());
    }

    [Fact]
    public void Nobody_protests_in_his_sleep()
    {
        Speak();
        var red = Friend(CharacterNamesEnum.Red, 3);
        for (var i = 0; i < 4; i++) Play(Hands.Script.Tap(On(friend)), more: 90);
        // As long as somebody else speaks, he waits with his protest.
        _ = new ActionSpeak(red.Object.Get<CharacterAnimationController>(), new("line", 1, 8000, new short[8000 * 6]));
        Steps(10);
        Play(Hands.Script.Tap(On(friend)), more: 60 * 3);
        Assert.Equal((InputHandlersControllerStateEnum.Bubble, false), (handlers.GetState(), runner.HasActiveAction<ActionSpeak>()));
        _ = new CharacterCommandSleep(friend, SleepTypeEnum.Default);
        Assert.False(Happens(() => runner.HasActiveAction<ActionSpeak>(), within: 6));
        Assert.True(runner.HasActiveAction<ActionSleep>());
    }

    [Fact]
    public void After_each_protest_his_eyes_live_again()
    {
        for (var protest = 1; protest <= 3; protest++)
        {
            for (var i = 0; i < 5; i++) Play(Hands.Script.Tap(On(friend)), more: 90);
            Assert.Equal((protest, InputHandlersControllerStateEnum.Bubble, true), (protest, handlers.GetState(), friend.Object.Get<CharacterPivot>()!.Eyes!.Enabled));
            Steps(60 * 10);
        }
    }

    [Theory]
    [InlineData(InputHandlersTypeEnum.JumpDrop, "StartDrag, Drop", true)]
    [InlineData(InputHandlersTypeEnum.SaltoDrop, "StartDrag, Drop, LandOnGround", false)]
    [InlineData(InputHandlersTypeEnum.DropWithFollowerJump, "StartDrag, Drop, DropWithFollower, LandOnGround", false)]
    public void Scenes_choose_how_a_drag_ends(InputHandlersTypeEnum drop, string events, bool staysUp)
    {
        handlers.SetHandlersGroup(InputHandlersControllerStateEnum.UserBreaking, [InputHandlersTypeEnum.DefaultDrag, drop]);
        Play(Act("drag"), more: 60 * 5);
        Assert.Equal((events, staysUp, CharacterStateEnum.Available), (string.Join(", ", this.events), friend.Object.Position.Y > 1, friend.State));
    }

    [Fact]
    public void A_state_can_take_him_out_of_the_childs_hand()
    {
        Hands.Script.Press(On(friend)).Move(Spot.Of(1100, 800), 0.3f).Wait(5).Release();
        Steps(40);
        handlers.SetHandlersGroup(InputHandlersControllerStateEnum.Scenario, [InputHandlersTypeEnum.ForcedDrop]);
        handlers.SetState(InputHandlersControllerStateEnum.Scenario);
        Steps(120);
        Assert.Equal(0, friend.Object.Position.Y, 0.02f);
        Steps(60 * 5);
        Assert.Equal(("StartDrag, LandOnGround", CharacterStateEnum.Available), (string.Join(", ", events), friend.State));
    }

    // What a game does while he reacts.
    static readonly Dictionary<string, Action<HandlerTests>> Meanwhile = new()
    {
        ["another gesture"] = t => _ = new ActionGesture(t.runner, GestureTypeEnum.Hello),
        ["a seat"] = t => _ = new ActionSitDown(t.runner),
        ["a walk"] = t => _ = new CharacterCommandMove(t.friend, new(1, 0, 0), MoveType.Walk),
        ["no hands any more"] = t => t.handlers.SetState(InputHandlersControllerStateEnum.Scenario)
    };

    public static TheoryData<string, string> Displacements
    {
        get
        {
            var all = new TheoryData<string, string>();
            foreach (var what in Meanwhile.Keys) foreach (var hand in new[] { "tap", "drag", "stroke" }) all.Add(what, hand);
            return all;
        }
    }

    [Theory, MemberData(nameof(Displacements))]
    public void Whatever_a_game_does_meanwhile_he_is_free_again(string what, string hand)
    {
        Act(hand);
        Steps(24);
        Assert.Equal(CharacterStateEnum.Unavailable, friend.State);
        Meanwhile[what](this);
        Assert.True(UntilFree(15) < 12);
        Steps(120);
        Assert.Equal((CharacterStateEnum.Available, false), (friend.State, handlers.GetSharedObject().IsDragging));
        Assert.Equal(0, friend.Object.Position.Y, 0.02f);
    }
}
