using Game.Characters.Friends;
using Game.Characters.Walls;

namespace Game.Tests.Characters;

public sealed class CharacterTests : GameTest
{
    sealed class Deed : CharacterCommandBase
    {
        public Deed(CharacterBehaviorController who, ActiveObjectCommandEnum type, Action? done = null, bool line = false, Guid id = default)
            : base(who, who.Object.Get<CharacterAnimationController>()!, done, newId: id)
        {
            Type = type;
            SaveCurrentAction(Again, line);
        }

        void Again() { }
    }

    [Fact]
    public void Friends_are_found_by_name_while_they_live()
    {
        var service = new SceneObject("Characters").Add<CharactersService>();
        var (zuri, double_) = (Cast.Zuri.Create(), Cast.Zuri.Create());
        var red = Cast.Red.Create();
        Assert.Same(zuri.Get<CharacterBehaviorController>(), service.GetCharacterByName(CharacterNamesEnum.Zuri));
        zuri.Active = false;
        Assert.Equal(2, service.GetAllCharacters().Count);
        zuri.DestroyNow();
        double_.DestroyNow();
        Assert.Equal((null, red.Get<CharacterBehaviorController>()), (service.GetCharacterByName(CharacterNamesEnum.Zuri), service.GetFirstCharacter()));
    }

    [Fact]
    public void What_is_done_during_a_line_is_remembered_by_its_moment()
    {
        var who = Cast.Vavo.Create().Get<CharacterBehaviorController>()!;
        var saved = who.SavedState;
        _ = new Deed(who, ActiveObjectCommandEnum.RotateTo);
        var walk = new Deed(who, ActiveObjectCommandEnum.Move);
        var line = new Deed(who, ActiveObjectCommandEnum.Speak, line: true);
        Steps(30);
        var done = 0;
        var wave = new Deed(who, ActiveObjectCommandEnum.Gesture, () => done++);
        // The walk has taken the place of the turn and goes on beside the line.
        Assert.Equal([(ActiveObjectCommandEnum.Move, 0f), (ActiveObjectCommandEnum.Speak, 0), (ActiveObjectCommandEnum.Gesture, 0.5f)], saved.SavedActions.Select(a => (a.Type, MathF.Round(a.StartTime, 2))));
        wave.OnActionComplete();
        wave.OnActionComplete();
        line.OnActionCancel();
        // A line that was cut off is said again; one that was said leaves nothing.
        Assert.Equal((1, true, false), (done, saved.SavedActions[2].ExecuteEnded, saved.SavedActions[1].ExecuteEnded));
        line.OnActionComplete();
        Assert.Equal(ActiveObjectCommandEnum.Move, Assert.Single(saved.SavedActions).Type);
        walk.OnActionComplete();
        Assert.Empty(saved.SavedActions);
    }

    [Theory]
    [InlineData(CharacterNamesEnum.Zimble), InlineData(CharacterNamesEnum.Zuri), InlineData(CharacterNamesEnum.Vavo), InlineData(CharacterNamesEnum.Red)]
    public void Every_gesture_tells_when_the_arms_begin_to_return_and_no_pastime_does(CharacterNamesEnum name)
    {
        var animator = Cast.Of(name).Create().GetBelow<Animator>()!;
        string[] gestures = [.. Enum.GetNames<GestureTypeEnum>()[1..], "TapReactionAgain", "TapReactionSpin", "AnyGesture", "DizzyWithYawnEnding"];
        Assert.DoesNotContain(gestures, g => Told(g) is not [> 0.3f and < 0.9f]);
        // A friend may wave while his body passes the time, and the wave must not end with that.
        Assert.DoesNotContain(Enumerable.Range(1, 5).SelectMany(i => new[] { $"IdleBreak{i}", $"SpeakBreak{i}" }), b => Told(b).Length > 0);

        float[] Told(string clip) => [.. animator.Clip(clip)!.Events.Where(e => e.Event.Name == AnimatorNames.GestureCompleteMessage).Select(e => e.At)];
    }

    [Fact]
    public void In_the_dark_a_friend_is_a_shape_and_then_himself_again()
    {
        var friend = Cast.Zimble.Create();
        var models = friend.AllBelow<Model>();
        var before = models.Select(m => m.Materials.ToArray()).ToArray();
        var night = friend.Get<CharacterNightRender>()!;
        foreach (var light in new[] { false, false, true }) night.NightRender(light);
        Assert.Equal(before, models.Select(m => m.Materials.ToArray()));
        night.NightRender(false);
        Assert.Same(night.BlackMaterial, models[0].Materials[0]);
    }

    [Fact]
    public void A_dirty_friend_scratches_himself()
    {
        var friend = Cast.Zimble.Create();
        friend.Get<CharacterMaterialController>()!.DirtyStage = 4;
        var runner = friend.Get<CharacterAnimationController>()!;
        _ = new CharacterActionIdle(runner, BaseIdleTypeEnum.IdleWithScratch, null, null, true);
        var first = 0f;
        for (var i = 1; first == 0 && i < 60 * 40; i++)
        {
            Steps(1);
            if (runner.Animator.State().StartsWith("IdleScratch", StringComparison.Ordinal)) first = i / 60f;
        }
        Assert.InRange(first, 5, 39);
    }

    [Theory, InlineData(180, 0, -1), InlineData(-90, 1, 0)]
    public void Who_jumps_to_the_left_edge_stands_on_it_and_still_faces_the_child_or_leans_back_from_the_edge(float faces, int up, int ahead)
    {
        var zimble = Cast.Zimble.Create();
        zimble.Angles = new(0, faces, 0);
        var edge = new SceneObject("Edge") { Position = new(-1, 1, 0) }.Add<FrustumPoint>(p => (p.frustumSide, p.placeOnFrustum) = (FrustumSide.Left, false));
        var landed = false;
        _ = new ActionJumpOnWall(zimble.Get<CharacterAnimationController>()!, edge, () => landed = true);
        Until(() => landed, 5);
        Assert.True(Vector3.Distance(Vector3.UnitX, zimble.Up) < 0.01f, $"{zimble.Up}");
        Assert.True(Vector3.Distance(new(0, up, ahead), zimble.Forward) < 0.01f, $"{zimble.Forward}");
    }

    [Fact]
    public void The_edges_of_the_screen_stand_where_the_camera_ends()
    {
        var eye = new SceneObject("Camera") { Position = new(0, 1, -5) }.Add<Camera>();
        var walls = Enumerable.Range(0, 4).Select(i => new SceneObject($"Wall{i}")).ToArray();
        var edges = new SceneObject("Edges").Add<FrustumPhysics>(f =>
        {
            f.distance = 5;
            f.left = walls[0];
            f.top = walls[1];
            f.right = walls[2];
            f.bottom = walls[3];
        });
        var point = new SceneObject("Point").Add<FrustumPoint>(p => (p.frustumSide, p.offset) = (FrustumSide.Top, 3));
        Steps(2);
        Assert.Equal(0, edges.ZAngle, 0.01f);
        Assert.Equal(0, eye.ToView(walls[0].Position).X, 0.001f);
        Assert.Equal(1, eye.ToView(walls[1].Position).Y, 0.001f);
        Assert.Equal((2f, 2f), (point.offset, MathF.Round(eye.ToView(point.Object.Position).X, 3)));
        // Looking down, the frame still stands upright and covers exactly the picture.
        eye.Object.Angles = new(15, 0, 0);
        Steps(1);
        Assert.True(edges.ZAngle > 1);
        Assert.Equal(1, eye.ToView(edges.RightTopPosition).X, 0.001f);
        Assert.Equal(edges.LeftBottomPosition.Z, edges.RightTopPosition.Z, 0.001f);
        Assert.Equal(-edges.ZAngle, edges.GetZAngleForPoint(new(99, 0, 0)), 0.001f);
    }
}
