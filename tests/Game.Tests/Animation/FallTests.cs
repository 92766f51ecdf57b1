using Game.Characters.Friends;
using Game.Characters.Walls;

namespace Game.Tests.Animation;

/// <summary>A friend who is dropped always lands, whatever is below him.</summary>
public sealed class FallTests : GameTest
{
    readonly CharacterAnimationController friend;
    int done, landed;

    public FallTests()
    {
        new SceneObject("Eye").Add<Camera>(c => c.Object.Position = new(0, 1, -6));
        var floor = new SceneObject("Floor") { Layer = Layers.Named("Ground") };
        floor.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(60, 1, 10)));
        friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        friend.OnLanded += () => landed++;
        Steps(2);
    }

    Vector3 Place { get => friend.Object.Position; set => friend.Object.Position = value; }

    /// <returns>Whether it was a hard landing.</returns>
    bool Drop(float seconds = 5, bool hard = true, bool waits = true)
    {
        _ = new ActionFallCharacter(friend, () => done++, waitForReaction: waits, useHardFall: hard);
        var hit = false;
        for (var i = 0; i < seconds * 60 && done == 0; i++)
        {
            Steps(1);
            hit |= friend.BaseAnimationState == BaseCharacterAnimationState.HitGround;
        }
        return hit;
    }

    // A fall of 20 cm ends at 2 m/s.
    [Theory]
    [InlineData(0, true, true, false)]
    [InlineData(0.15f, true, true, false)]
    [InlineData(0.3f, true, true, true)]
    [InlineData(2, true, true, true)]
    [InlineData(2, false, true, false)]
    [InlineData(2, true, false, false)]
    public void A_long_way_down_ends_hard(float height, bool hard, bool waits, bool hits)
    {
        Place = new(0, height, 0);
        Assert.Equal(hits, Drop(hard: hard, waits: waits));
        Steps(60);
        Assert.Equal((1, 1, 0f), (done, landed, MathF.Round(Place.Y, 1)));
    }

    [Fact]
    public void Whoever_sinks_into_the_floor_throws_up_crumbs()
    {
        _ = new ActionFallInsideFloor(friend, new(0, -0.3f, 0));
        Until(() => Scenes.Find($"{EffectName.FallInsideFloor}") is not null, 2);
    }

    [Theory]
    [InlineData(0, 25), InlineData(20, 20)]
    public void Whoever_is_thrown_stays_in_reach(float right, float up)
    {
        Place = new(0, 0.5f, 0);
        (friend.Object.Get<Body>()!.Kind, friend.Object.Get<Body>()!.Velocity) = (BodyKind.Dynamic, new(right, up, 0));
        var top = 0f;
        _ = new ActionFallCharacter(friend, () => done++);
        for (var i = 0; i < 300; i++)
        {
            Steps(1);
            top = MathF.Max(top, Place.Y);
        }
        Assert.Equal(1, done);
        Assert.InRange(top, 1, 2.5f);
    }

    [Theory]
    [InlineData("a table", 2, true)]
    [InlineData("a table", 0.9f, false)]
    [InlineData("a friend", 2, true)]
    public void He_lands_on_what_is_not_the_floor(string what, float height, bool hits)
    {
        if (what == "a friend") Cast.Vavo.Create();
        else new SceneObject("Table").Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.4f, 0), new(3, 0.8f, 2)));
        Place = new(0.05f, height, 0);
        Assert.Equal(hits, Drop());
        Assert.Equal((1, 1), (done, landed));
    }

    [Fact]
    public void Who_falls_out_of_the_world_comes_back()
    {
        Place = new(0, -3, 0);
        Drop(8);
        Assert.Equal((1, 0f), (done, MathF.Round(Place.Y, 1)));
    }

    [Fact]
    public void Who_flies_out_of_the_picture_is_down_at_once()
    {
        Place = new(9, 30, 0);
        Drop(0.5f, waits: false);
        Assert.Equal((1, 9f, 0f), (done, Place.X, MathF.Round(Place.Y, 1)));
    }

    [Theory]
    [InlineData(FrustumSide.Left)]
    [InlineData(FrustumSide.Bottom)]
    [InlineData(FrustumSide.None)]
    public void He_falls_to_an_edge_of_the_screen_and_stands_there(FrustumSide side)
    {
        var wall = new SceneObject("Wall") { Position = new(-3, 0, 0) };
        wall.Add<BoxShape>(b => b.Size = new(1, 20, 10));
        wall.Add<FrustumWall>(w => w.side = FrustumSide.Left);
        Place = new(0, 2, 0);
        if (side == FrustumSide.Left) BodyWorld.Gravity = new(-9.81f, 0, 0);
        _ = new ActionComplexFall(friend, side == FrustumSide.None ? null : new Towards(side), () => done++);
        Steps(420);
        var up = side == FrustumSide.Left ? Vector3.UnitX : Vector3.UnitY;
        Assert.True(done == 1 && Vector3.Distance(friend.Object.Up, up) < 0.01f && Vector3.Distance(friend.Object.Forward, -Vector3.UnitZ) < 0.01f, $"{done} {friend.Object.Up} {friend.Object.Forward}");
    }

    sealed class Towards(FrustumSide side) : IFrustumSidesService
    {
        public FrustumSide CurrentFrustumSide => side;
    }

    [Theory, InlineData(1.5f), InlineData(-30)]
    public void A_thing_lands_on_a_table_too(float height)
    {
        new SceneObject("Table").Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.4f, 5), new(3, 0.8f, 2)));
        var can = new SceneObject("Can") { Position = new(0.1f, 1.5f, 5) };
        can.Add<BoxShape>(b => b.Size = new(0.2f));
        can.Add<Body>();
        var runner = can.Add<ActiveObjectAnimationController>();
        Steps(1);
        can.Position = can.Position with { Y = height };
        _ = new ActionFallSimple(runner, () => done++);
        Steps(180);
        Assert.Equal((1, 0.9f), (done, MathF.Round(can.Position.Y, 1)));
    }

    [Fact]
    public void Each_stroke_makes_him_laugh_on()
    {
        Drop();
        _ = new ActionTickling(friend, TicklingType.Random, () => done += 10);
        Steps(90);
        _ = new ActionTickling(friend, TicklingType.Random, () => done += 100);
        Steps(90);
        var eyes = friend.Object.Get<CharacterPivot>()!.Eyes!;
        Assert.Equal((1, false, BaseCharacterAnimationState.Tickling), (done, eyes.Enabled, friend.BaseAnimationState));
        Steps(240);
        Assert.Equal((101, true, BaseCharacterAnimationState.Idle), (done, eyes.Enabled, friend.BaseAnimationState));
    }
}
