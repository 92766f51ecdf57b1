/*
 * Covers pulls out of the floor, the effect of each kind of drag on the friend and his companion,
 * and throws at the edges of the screen. The constructor builds a floor and a friend and writes
 * the events of his input controller into a list. A test chooses his handlers with Answer, moves a
 * scripted finger, steps the world and compares events, state and running actions. The edge tests
 * add walls and a fall service through Edges. That service turns BodyWorld.Gravity, which the
 * whole world shares, so the tests also check that it turns back.
 */
using Game.Characters.Friends;
using Game.Characters.Walls;
using Game.Tests.Input;

namespace Game.Tests.Characters;

/// <summary>Drags that begin in the floor or end on an edge of the screen.</summary>
public sealed class SpecialDragTests : HandsTest
{
    static readonly Vector3 InFloor = new(0, -0.2f, 0);

    readonly CharacterBehaviorController friend;
    readonly CharacterAnimationController runner;
    readonly List<InputHandlersControllerEventEnum> events = [];

    public SpecialDragTests()
    {
        // The box is 1 high and centred at -0.5, so its upper side lies at height 0.
        new SceneObject("Floor") { Layer = Layers.Named("Ground") }.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(40, 1, 8)));
        var friend = Cast.Zimble.Create();
        friend.Angles = new(0, 180, 0);
        (this.friend, runner) = (friend.Get<CharacterBehaviorController>()!, friend.Get<CharacterAnimationController>()!);
        friend.Get<ActiveObjectInputHandlersController>()!.HandlerEvent += events.Add;
        Steps(2);
    }

    string Events => string.Join(", ", events);

    /// <summary>
    /// Sets the handlers of the UserBreaking group, so that each test decides by type how he
    /// answers a finger.
    /// </summary>
    void Answer(params List<InputHandlersTypeEnum> with) =>
        friend.Object.Get<ActiveObjectInputHandlersController>()!.SetHandlersGroup(InputHandlersControllerStateEnum.UserBreaking, with);

    // A metre is 100 pixels, and his belly is a little above (960, 540).
    static void Pull(float x, float y, float hold = 0.3f) => Hands.Script.Press(Spot.Of(960, 575)).Move(Spot.Of(x, y), 0.3f).Wait(hold).Release();

    void StickInFloor() => _ = new ActionIdleInsideFloor(runner, InFloor);

    /// <summary>
    /// The finger goes down at (960, 575). Up to 600 it rises 25 pixels, a quarter of a metre, and
    /// he stays stuck. In the second case it goes 140 pixels sideways but only 15 up, which doesn't
    /// free him either. Up to 700 it rises 125 pixels, and he comes out, is dropped and lands.
    /// </summary>
    [Theory]
    [InlineData(960, 600, "StartDragFromFloor, StopDragFromFloor", true)]
    [InlineData(1100, 590, "StartDragFromFloor, StopDragFromFloor", true)]
    [InlineData(980, 700, "StartDragFromFloor, StartDrag, Drop, LandStart, LandOnGround", false)]
    public void Only_a_long_pull_upwards_gets_him_out(float x, float y, string events, bool sticks)
    {
        Answer(InputHandlersTypeEnum.DragFromInsideFloor, InputHandlersTypeEnum.DefaultDrop);
        StickInFloor();
        Steps(20);
        Pull(x, y);
        Steps(60 * 5);
        Assert.Equal((events, CharacterStateEnum.Available), (Events, friend.State));
        Assert.Equal(sticks, runner.BaseAnimationState == BaseCharacterAnimationState.FallInsideFloor);
        // The finger no longer drags him.
        var place = friend.Object.Position;
        // Begins 660 pixels to the side of where he was pressed, so only a drag that never ended
        // could move him.
        Hands.Script.Drag(Spot.Of(300, 300), Spot.Of(300, 800));
        Steps(60);
        Assert.Equal(place, friend.Object.Position);
    }

    /// <summary>
    /// The first callback means that the pull is over and he is still in the floor, the second that
    /// he came out. So 25 pixels upwards count as done and 125 as failed.
    /// </summary>
    [Theory]
    [InlineData(960, 600, 0, 1), InlineData(980, 700, 1, 0)]
    public void Who_waits_for_a_pull_hears_how_it_ended(float x, float y, int done, int failed)
    {
        Answer(InputHandlersTypeEnum.ProxyDrag);
        StickInFloor();
        Steps(20);
        var (completed, lost) = (0, 0);
        _ = new CharacterCommandGetPulledFromInsideFloor(friend, null, () => completed++, () => lost++);
        Steps(20);
        Pull(x, y);
        Steps(60 * 5);
        Assert.Equal((done, failed), (completed, lost));
        // The command has removed its listener.
        _ = new ActionIdle(runner);
        // He idles outside the floor now. This pull would be long enough, so a listener left
        // behind would start the pull action again.
        Pull(980, 700);
        Steps(60);
        Assert.False(runner.HasActiveAction<ActionStartPullFromInsideFloor>());
    }

    /// <summary>
    /// Both fingers rise by the same 125 pixels, so only the place where they go down decides. The
    /// one at 300 is 6.6 metres away from him.
    /// </summary>
    [Theory, InlineData(960, true), InlineData(300, false)]
    public void Only_a_finger_on_him_pulls(float x, bool comesOut)
    {
        Answer(InputHandlersTypeEnum.ProxyDrag);
        StickInFloor();
        Steps(20);
        var done = 0;
        _ = new CharacterCommandPullFromInsideFloor(friend, () => done++);
        Hands.Script.Press(Spot.Of(x, 575)).Move(Spot.Of(x, 700), 0.3f).Wait(0.2f).Release();
        Steps(60);
        Assert.Equal(comesOut ? 1 : 0, done);
    }

    /// <summary>
    /// The state tells whether the drag takes the friend himself out of play, the last value
    /// whether it ends what his associated character is doing. The two are independent:
    /// DragNoInterrupt leaves him Available and still stops her, FreeSceneDrag does the opposite.
    /// </summary>
    [Theory]
    [InlineData(InputHandlersTypeEnum.DefaultDrag, CharacterStateEnum.Unavailable, true)]
    [InlineData(InputHandlersTypeEnum.SpecialVerticalDrag, CharacterStateEnum.Unavailable, true)]
    [InlineData(InputHandlersTypeEnum.DragLogoScene, CharacterStateEnum.Unavailable, true)]
    [InlineData(InputHandlersTypeEnum.FreeSceneDrag, CharacterStateEnum.Unavailable, false)]
    [InlineData(InputHandlersTypeEnum.DragNoInterrupt, CharacterStateEnum.Available, true)]
    [InlineData(InputHandlersTypeEnum.DragWithFollower, CharacterStateEnum.Available, false)]
    public void Each_drag_interrupts_whom_it_should(InputHandlersTypeEnum kind, CharacterStateEnum state, bool stopsOther)
    {
        new SceneObject("Characters").Add<CharactersService>();
        var other = Cast.Zuri.Create();
        other.Position = new(-4, 0, 0);
        var hers = other.Get<CharacterAnimationController>()!;
        // The link between the two friends. It is set before the drag, which finds through it whom
        // else to stop.
        friend.Object.Get<ActiveObjectInputHandlersController>()!.GetSharedObject().AssociatedCharacter = hers;
        Answer(kind);
        Steps(2);
        _ = new ActionTune(hers, new(-2, 0, 0), MoveType.SlowWalk);
        Steps(2);
        Hands.Script.Press(Spot.Of(960, 575)).Move(Spot.Of(1000, 700), 0.2f).Wait(1).Release();
        // The finger moves for 0.2 seconds and then holds for one, so after 40 steps it is still
        // down and the drag is still running.
        Steps(40);
        Assert.True(runner.HasActiveAction<ActionDragCharacter>());
        Assert.Equal((state, !stopsOther), (friend.State, hers.HasActiveAction<ActionTune>()));
    }

    FrustumSidesFallService Edges()
    {
        SceneObject Wall(FrustumSide side, Vector3 outwards, Vector3 size)
        {
            var wall = new SceneObject($"{side}");
            // Shifts the box outwards by half its size, so that its inner face goes through the
            // wall's own position. For the left wall, 1 wide, the centre is at -0.5 and the face
            // at 0.
            wall.Add<BoxShape>(b => (b.Center, b.Size) = (outwards * size / 2, size));
            wall.Add<Body>(b => b.Kind = BodyKind.Kinematic);
            wall.Add<FrustumWall>(w => w.side = side);
            return wall;
        }
        new SceneObject("Edges").Add<FrustumPhysics>(f =>
            (f.distance, f.left, f.right, f.top) = (20, Wall(FrustumSide.Left, -Vector3.UnitX, new(1, 30, 6)), Wall(FrustumSide.Right, Vector3.UnitX, new(1, 30, 6)), Wall(FrustumSide.Top, Vector3.UnitY, new(40, 1, 6))));
        // Starts switched off. A throw has to switch it on, and after the landing it must be off
        // again.
        var service = new SceneObject("Falls").Add<FrustumSidesFallService>(f => f.Enabled = false);
        Steps(2);
        return service;
    }

    /// <summary>
    /// Each target lies close to one edge, and the finger holds there for 1.5 seconds before it
    /// lets go.
    /// </summary>
    [Theory]
    [InlineData(60, 700, FrustumSide.Left), InlineData(1860, 700, FrustumSide.Right), InlineData(960, 1060, FrustumSide.Top)]
    public void Thrown_at_an_edge_he_stands_on_it(float x, float y, FrustumSide side)
    {
        var service = Edges();
        Answer(InputHandlersTypeEnum.DragOnFrustumWall);
        Pull(x, y, 1.5f);
        Steps(60);
        Until(() => service.CurrentFrustumSide != FrustumSide.Bottom, 5);
        // Checked in the middle of the fall, when gravity must point the way the service gives for
        // this side.
        Assert.Equal((side, service.GetGravityDirection()), (service.CurrentFrustumSide, BodyWorld.Gravity));
        Steps(60 * 6);
        // After the landing gravity is the earth's again although he stands on a wall. Only
        // ScreenSide still tells where he is.
        Assert.Equal(("LandOnWall", side, BodyWorld.EarthGravity, false, false), (Events, runner.ScreenSide, BodyWorld.Gravity, runner.InAir, service.Enabled));
        Assert.False(friend.Object.Get<InteractLayerController>()!.GetLayer(LayerEnum.NodeLayer).Enable);
    }

    /// <summary>His head reaches the upper edge first. Then he turns over and stands there.</summary>
    [Theory]
    [InlineData(3.2f, FrustumSide.Bottom), InlineData(4.2f, FrustumSide.Top), InlineData(5.3f, FrustumSide.Top)]
    public void The_upper_edge_holds_him(float feet, FrustumSide side)
    {
        var service = Edges();
        // Asks the service directly, without a throw. Feet at 3.2 give Bottom, so no edge holds
        // him yet, and from 4.2 on the answer is Top.
        service.Init(friend, null, null);
        friend.Object.Position = new(0, feet, 0);
        Assert.Equal(side, service.GetCloseFrustumSide());
    }

    /// <summary>
    /// Destroys either the service or the friend while gravity points to the left. Each of them
    /// alone must be enough to end the fall.
    /// </summary>
    [Theory, InlineData("service"), InlineData("friend")]
    public void Whatever_ends_the_fall_things_fall_down_again(string what)
    {
        var service = Edges();
        Answer(InputHandlersTypeEnum.DragOnFrustumWall);
        // Set by hand, because no throw has brought him into the air here.
        runner.InAir = true;
        service.Fall(FrustumSide.Left);
        Assert.True(BodyWorld.Gravity.X < -9);
        (what == "service" ? service.Object : friend.Object).Destroy();
        Steps(2);
        Assert.Equal(BodyWorld.EarthGravity, BodyWorld.Gravity);
    }
}
