using Game.Characters.Friends;
using Game.DevTools;

namespace Game.Tests.DevTools;

public sealed class FsmAcceleratorTests : GameTest
{
    static readonly Sound Line = new("line", 1, 8000, new short[80000]);

    readonly FsmAccelerator service = new();
    readonly CharacterAnimationController friend;
    Speaker Voice => friend.Object.Get<CharacterPivot>()!.AudioSource!;

    public FsmAcceleratorTests()
    {
        BuildParams.Instance.ProdLogs = false;
        new SceneObject("Loop").Add<UpdateService>();
        ServiceLocator.Bind([typeof(FsmAccelerator)], service);
        service.Initialize();
        friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        new SceneObject("Scene").Add<SceneController>().InitialiseScene([friend.Object.Get<CharacterBehaviorController>()!]);
        _ = new ActionSpeak(friend, Line, null, null);
        Steps(2);
    }

    public override void Dispose()
    {
        service.Shutdown();
        base.Dispose();
    }

    void Type(Key key)
    {
        Hands.Script.Type(key);
        Steps(2);
    }

    [Theory]
    [InlineData(Key.Space, true)]
    [InlineData(Key.X, false)]
    public void A_key_hurries_clock_and_voices_until_the_state_is_left_or_somebody_stops_it(Key key, bool endsWithState)
    {
        Type(key);
        Assert.Equal((10, 10), (Clock.Scale, Voice.Pitch));
        _ = new ActionSpeak(friend, Line, null, null);
        Steps(1);
        Assert.Equal(10, Voice.Pitch);

        service.OnExitFsmState();
        Assert.Equal(endsWithState ? (1, 1) : (10, 10), (Clock.Scale, Voice.Pitch));
        Type(Key.Z);
        Assert.Equal((1, 1, FsmAccelerationType.None), (Clock.Scale, Voice.Pitch, service.state));
    }

    [Fact]
    public void Families_can_not_hurry_and_where_Space_jumps_nobody_does()
    {
        new SceneObject("Ball").Add<Jumper>();
        Type(Key.Space);
        BuildParams.Instance.ProdLogs = true;
        Type(Key.X);
        Assert.Equal(1, Clock.Scale);
    }

    sealed class Jumper : Component
    {
        public override void OnFrame() => Hands.TookKey(Key.Space);
    }
}
