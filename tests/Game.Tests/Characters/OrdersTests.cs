using Game.Audio;
using Game.Characters.Friends;
using Game.Tests.Input;

namespace Game.Tests.Characters;

/// <summary>Scripts give commands one after the other and at the same time. Whenever a child interrupts, each command is still carried out and calls OnComplete once.</summary>
public sealed class OrdersTests : HandsTest
{
    protected override bool SeeksTrouble => true;

    static readonly Vector3 There = new(1.1f, 0, 0);
    static readonly Dictionary<string, Action<CharacterBehaviorController, Func<string, Action?, Action>>> Scripts = new()
    {
        ["one after the other"] = (f, tell) => _ = new CharacterCommandMove(f, There, MoveType.Walk, tell("walk", () =>
            _ = new CharacterCommandSpeak(f, "line", false, tell("line", () =>
                _ = new CharacterCommandGesture(f, GestureTypeEnum.DontKnow, tell("gesture", () =>
                    _ = new CharacterCommandSimpleMove(f, There with { X = 0.3f }, onComplete: tell("back", null)))))))),
        ["a line within a walk"] = (f, tell) =>
        {
            _ = new CharacterCommandMove(f, There, MoveType.Walk, tell("walk", null));
            f.After(0.3f, () => _ = new CharacterCommandSpeak(f, "line", false, tell("line", null)));
        },
        ["a walk that outlasts the line"] = (f, tell) =>
        {
            _ = new CharacterCommandSpeak(f, "line", false, tell("line", null));
            f.After(0.3f, () => _ = new CharacterCommandMove(f, There, MoveType.Walk, tell("walk", null)));
        },
        ["a wave on the way"] = (f, tell) =>
        {
            _ = new CharacterCommandSimpleMove(f, There, onComplete: tell("walk", null));
            f.After(0.3f, () => _ = new CharacterCommandGesture(f, GestureTypeEnum.WavingHand, tell("wave", null), time: 0.5f));
        },
        ["gestures during a line"] = (f, tell) =>
        {
            _ = new CharacterCommandSpeak(f, "line", false, tell("line", null));
            f.After(0.1f, () => _ = new CharacterCommandGesture(f, GestureTypeEnum.WavingHand, time: 0.4f,
                onComplete: tell("wave", () => _ = new CharacterCommandGesture(f, GestureTypeEnum.Hello, tell("hello", null), time: 0.4f))));
        },
        ["a changed mind"] = (f, tell) =>
        {
            _ = new CharacterCommandSimpleMove(f, -There, onComplete: tell("nobody waits for this", null));
            _ = new CharacterCommandMove(f, There, MoveType.Walk, tell("walk", null));
        },
    };

    public static TheoryData<string> Names => [.. Scripts.Keys];

    readonly CharacterBehaviorController friend;
    readonly CharacterAnimationController runner;

    public OrdersTests()
    {
        new SceneObject("Characters").Add<CharactersService>();
        new SceneObject("Audio").Add<AudioService>().clipsDictionary["line"] = new("line", 1, 8000, new short[8000]);
        var floor = new SceneObject("Floor") { Layer = Layers.Named("Ground") };
        floor.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(20, 1, 8)));
        floor.Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 4)]);
        var friend = Cast.Zimble.Create();
        (this.friend, runner) = (friend.Get<CharacterBehaviorController>()!, friend.Get<CharacterAnimationController>()!);
        Steps(2);
    }

    Spot Belly => Spot.Of(() => Camera.Main!.ToScreen(friend.Object.Position + new Vector3(0, 0.35f, 0)));

    void Touch(string hand)
    {
        if (hand == "lift") Hands.Script.Drag(Belly, Spot.Of(1100, 800));
        else Hands.Script.Tap(Belly);
        if (hand != "tap, then tap on the way back") return;
        Steps(100);
        Hands.Script.Tap(Belly);
    }

    /// <returns>The OnComplete calls in any order, and where he stands in the end.</returns>
    string Play(string script, string? hand = null, float after = 0)
    {
        (friend.SavedState.Position, friend.SavedState.ForwardLook) = (Vector3.Zero, new(0, 0, -1));
        (friend.Object.Position, friend.Object.Angles) = (Vector3.Zero, new(0, 180, 0));
        _ = new CharacterActionIdle(runner, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        Steps(5);
        var heard = new List<string>();
        Scripts[script](friend, (what, then) => () =>
        {
            heard.Add(what);
            then?.Invoke();
        });
        Steps((int)(after * 60));
        if (hand is not null) Touch(hand);
        Steps(60 * 14);
        heard.Sort(StringComparer.Ordinal);
        return $"{string.Join(", ", heard)}; {friend.State} at {MathF.Round(friend.Object.Position.X, 1)}; {friend.SavedState.SavedActions.Count} left";
    }

    [Theory, MemberData(nameof(Names))]
    public void Each_is_carried_out_once_whenever_he_is_touched(string script)
    {
        var undisturbed = Play(script);
        foreach (var hand in new[] { "tap", "lift", "tap, then tap on the way back" })
            for (var after = 0.2f; after < 2; after += 0.5f)
                Assert.Equal((hand, after, undisturbed), (hand, after, Play(script, hand, after)));
    }

    [Fact]
    public void He_turns_again_to_whom_he_was_speaking()
    {
        var bird = new SceneObject("Bird") { Position = new(3, 0, 0) };
        _ = new CharacterCommandMove(friend, new(0, 0, 1), MoveType.Walk, () => _ = new CharacterCommandRotateTo(friend, bird));
        Steps(180);
        Hands.Script.Drag(Belly, Spot.Of(900, 800));
        Steps(60 * 8);
        Assert.Equal(0, friend.Object.AngleTo(bird.Position), 5f);
        // He has turned to a place since then, so he must not turn to the bird.
        _ = new CharacterCommandRotateTo(friend, new Vector3(-3, 0, 1));
        Steps(120);
        Hands.Script.Drag(Belly, Spot.Of(1000, 800));
        Steps(60 * 8);
        Assert.True(friend.Object.Forward.X < -0.98f, $"{friend.Object.Forward}");
    }

    [Fact]
    public void A_line_can_be_called_off_while_it_is_said_again()
    {
        var heard = 0;
        var line = new CharacterCommandSpeak(friend, "line", false, () => heard++);
        Steps(20);
        Hands.Script.Tap(Belly);
        for (var i = 0; i < 600 && (i < 20 || friend.State != CharacterStateEnum.Available); i++) Steps(1);
        Steps(5);
        Assert.True(runner.HasActiveAction<ActionSpeak>());
        line.Cancel();
        Assert.False(runner.HasActiveAction<ActionSpeak>());
        Steps(120);
        Assert.Equal(0, heard);
    }

    [Fact]
    public void A_line_that_must_give_way_is_not_said_in_place_of_the_important_one()
    {
        var heard = new List<string>();
        _ = new CharacterCommandSpeak(friend, "line", false, () => heard.Add("important"), priority: 60);
        Steps(10);
        _ = new CharacterCommandSpeak(friend, "line", false, () => heard.Add("hint"), priority: 50);
        Steps(10);
        Hands.Script.Tap(Belly);
        Steps(60 * 8);
        Assert.Equal("important", string.Join(", ", heard));
    }

    [Fact]
    public void Two_who_belong_together_come_back_together()
    {
        var red = Cast.Red.Create();
        red.Position = new(0.6f, 0, 0);
        Steps(2);
        friend.SavedState.PairCharacter(red, friend.Object.Position);
        red.Get<CharacterBehaviorController>()!.SavedState.Position = new(1, 0, 0);
        foreach (var (who, x) in new[] { (friend.Object, -1.4f), (red, 0) })
        {
            who.Position = new(x, 0, 0);
            who.Get<CharacterBehaviorController>()!.ChangeState(CharacterStateEnum.Unavailable);
            who.Get<BreakCharacterController>()!.RestoreSavedState();
        }
        Steps(60 * 6);
        Assert.Equal((1, 0.4f), (MathF.Round(red.Position.X, 1), MathF.Round(friend.Object.Position.X, 1)));
    }

    [Fact]
    public void Sent_away_by_a_script_before_he_is_back_he_says_his_line_on_the_way()
    {
        var (heard, stops) = (new List<string>(), 0);
        friend.SavedState.Position = Vector3.Zero;
        _ = new CharacterCommandSpeak(friend, "line", false, () => heard.Add("line"));
        Steps(20);
        Hands.Script.Drag(Belly, Spot.Of(1100, 800));
        Steps(200);
        _ = new CharacterCommandMove(friend, new(-3, 0, 0), MoveType.Walk, () => heard.Add("walk"));
        Steps(30);
        for (var i = 0; i < 60 * 12 && heard.Count < 2; i++)
        {
            var before = friend.Object.Position.X;
            Steps(1);
            if (friend.Object.Position.X == before) stops++;
        }
        Assert.Equal(("line, walk", CharacterStateEnum.Available), (string.Join(", ", heard), friend.State));
        Assert.InRange(stops, 0, 20);
    }
}
