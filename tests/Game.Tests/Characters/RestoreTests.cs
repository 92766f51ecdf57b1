/*
 * Checks how a friend gets back to his saved place and his unfinished actions after a touch. The
 * constructor sets up an update loop, a floor to walk on and one friend. Interrupt plays the hand:
 * it makes him Unavailable, starts another action and puts him elsewhere. RestoreSavedState then
 * has to bring him back while the test steps the world, sixty steps to a second. The commands
 * write into heard, which shows what was started again and what was finished.
 */
using Game.Characters.Friends;

namespace Game.Tests.Characters;

/// <summary>A hand takes a friend away from what he does, and he finds back to it.</summary>
public sealed class RestoreTests : GameTest
{
    /// <summary>
    /// 8000 samples at 8000 a second, so a line lasts about 60 steps.
    /// </summary>
    static readonly Sound ASecond = new("second", 1, 8000, new short[8000]);

    /// <summary>
    /// A command that writes its name into the log when it starts and its name with "done" when it
    /// completes. It runs either a spoken line or a short nod.
    /// </summary>
    sealed class Say : CharacterCommandBase
    {
        public Say(CharacterBehaviorController who, List<string> heard, string what, bool line, bool needSave = true, Guid id = default)
            : base(who, who.Object.Get<CharacterAnimationController>()!, () => heard.Add($"{what} done"), newId: id)
        {
            Type = line ? ActiveObjectCommandEnum.Speak : ActiveObjectCommandEnum.AnimatedEmotion;
            // The replay gets the same id and doesn't save itself, so it continues the saved
            // command instead of adding another one.
            if (needSave) SaveCurrentAction(() => _ = new Say(who, heard, what, line, needSave: false, GetId()), line);
            heard.Add(what);
            if (line) _ = new ActionSpeak(animationController, ASecond, OnActionComplete, OnActionCancel);
            else _ = new ActionAnimatedEmotion(animationController, AnimatedEmotionTypeEnum.Yes, OnActionComplete, OnActionCancel, time: 0.2f);
        }
    }

    readonly List<string> heard = [];
    readonly CharacterBehaviorController friend;
    readonly BreakCharacterController @break;

    public RestoreTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 4)]);
        var friend = Cast.Vavo.Create();
        (this.friend, @break) = (friend.Get<CharacterBehaviorController>()!, friend.Get<BreakCharacterController>()!);
        Steps(2);
    }

    /// <summary>Carries him off in the middle of things.</summary>
    void Interrupt(Vector3 to)
    {
        friend.ChangeState(CharacterStateEnum.Unavailable);
        _ = new ActionSpeak(friend.Object.Get<CharacterAnimationController>(), null);
        Steps(15);
        friend.Object.Position = to;
        // Emptied last, so that a test reads only what restoring brings about.
        heard.Clear();
    }

    /// <summary>
    /// The touch comes 30 steps after the line began, about half way through it. Restoring has to
    /// start the line from its beginning, so "line" must appear in the log again although Interrupt
    /// has emptied it.
    /// </summary>
    [Fact]
    public void He_walks_back_and_says_it_again_with_the_same_nod()
    {
        // The place and the direction he must return to. He stands at about the origin now and is
        // carried to -1.2, so reaching 0.5 proves that the saved place counts and not the one
        // where he was touched.
        friend.SavedState.Position = new(0.5f, 0, 0);
        friend.SavedState.ForwardLook = new(0, 0, -1);
        _ = new Say(friend, heard, "line", line: true);
        Steps(24);
        _ = new Say(friend, heard, "nod", line: false);
        Steps(6);
        Interrupt(new(-1.2f, 0, 0));
        @break.RestoreSavedState();
        // Keeps the length of the log at the first step on which he is Available, with 0 for not
        // yet. A 2 means that "line" and "nod" were there and "line done" was not.
        var free = 0;
        for (var i = 1; i < 60 * 8; i++)
        {
            Steps(1);
            if (free == 0 && friend.State == CharacterStateEnum.Available) free = heard.Count;
        }
        // The nod had ended before the touch.
        Assert.Equal("line, nod, line done", string.Join(", ", heard));
        // He is available before the line is over.
        Assert.Equal(2, free);
        Assert.Equal(0.5f, friend.Object.Position.X, 0.1f);
        // Allows about 11 degrees of difference from the saved direction.
        Assert.True(friend.Object.Forward.Z < -0.98f);
        Assert.Empty(friend.SavedState.SavedActions);
    }

    [Fact]
    public void What_is_done_is_not_done_again()
    {
        // This counter belongs to the walk and hides the list of the same name, which is the nod's
        // log and needs this.heard.
        var heard = 0;
        _ = new Say(friend, this.heard, "nod", line: false);
        _ = new CharacterCommandMove(friend, new(0.5f, 0, 0), MoveType.Walk, () => heard++);
        // Two seconds are enough for both the nod and the walk to finish before the first touch.
        Steps(120);
        for (var touch = 0; touch < 2; touch++)
        {
            Interrupt(new(-1, 0, 0));
            @break.RestoreSavedState();
            Steps(60 * 4);
        }
        // The count of 1 shows that the walk didn't report again, and the empty log that the nod
        // wasn't repeated. He still returns to 0.5, because the place he walked to outlives the
        // command.
        Assert.Equal((1, "", CharacterStateEnum.Available), (heard, string.Join(", ", this.heard), friend.State));
        Assert.Equal(0.5f, friend.Object.Position.X, 0.1f);
    }

    /// <summary>
    /// From x = 2 he comes in to 1.2 and from -3 to -1.5. In depth, 0.1 is left as it is, while 0.5
    /// and -0.9 bring him back to 0.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5f, 1.2f, 0), InlineData(-3, 0, -1.5f, 0), InlineData(0.5f, 0.1f, 0.5f, 0.1f), InlineData(0.5f, -0.9f, 0.5f, 0)]
    public void Without_a_place_of_his_own_he_only_comes_into_the_picture_and_back_into_the_row(float x, float z, float toX, float toZ)
    {
        Interrupt(new(x, 0, z));
        @break.RestoreSavedState();
        Steps(60 * 4);
        Assert.Equal(CharacterStateEnum.Available, friend.State);
        Assert.True(Vector3.Distance(new(toX, 0, toZ), friend.Object.Position) < 0.1f, $"{friend.Object.Position}");
    }

    [Fact]
    public void When_he_is_back_no_ball_pushes_him_away()
    {
        new SceneObject("Ground") { Layer = Layers.Named("Ground") }.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(40, 1, 40)));
        Interrupt(new(-1.2f, 0.5f, 0));
        // Restoring is the callback of the fall, so it begins only when he has come down from 0.5.
        _ = new CharacterCommandFallSimple(friend, @break.RestoreSavedState);
        while (friend.State != CharacterStateEnum.Available) Steps(1);
        var place = friend.Object.Position;
        var ball = new SceneObject("Ball") { Position = place + new Vector3(-1, 0.4f, 0) };
        ball.Add<BallShape>(b => b.Radius = 0.2f);
        // Starts one metre beside him and flies at 8 a second, so it reaches him well within the
        // 60 steps.
        ball.Add<Body>(b => b.Velocity = new(8, 0, 0));
        Steps(60);
        Assert.True(Vector3.Distance(place, friend.Object.Position) < 0.02f, $"from {place} to {friend.Object.Position}");
    }

    /// <summary>
    /// He ends 0.4 to the side of Zuri, who stands at x = 0.3, on the side where he already is: 0.2
    /// leads to 0.3 - 0.4 = -0.1, and 0.4 leads to 0.3 + 0.4 = 0.7. Who is at 0.7 already stays
    /// there. His depth, in front of her or behind her, doesn't change the result.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0.1f, -0.1f), InlineData(0.2f, -1.2f, -0.1f), InlineData(0.4f, 0.1f, 0.7f)]
    [InlineData(0.7f, 0.1f, 0.7f)]
    public void Nobody_stays_where_friends_hide_each_other(float x, float z, float to)
    {
        new SceneObject("Characters").Add<CharactersService>();
        Cast.Zuri.Create().Position = new(0.3f, 0, -0.6f);
        Steps(2);
        Interrupt(new(x, 0, z));
        var face = friend.Object.Forward;
        @break.RestoreSavedState();
        Steps(180);
        // He must look the same way as before he stepped aside.
        Assert.True(Vector3.Dot(face, friend.Object.Forward) > 0.95f);
        Assert.Equal((CharacterStateEnum.Available, to), (friend.State, MathF.Round(friend.Object.Position.X, 1)));
    }

    [Fact]
    public void He_waits_until_he_has_spoken_and_gives_up_when_he_is_touched_again()
    {
        Interrupt(new(3, 0, 0));
        _ = new ActionSpeak(friend.Object.Get<CharacterAnimationController>(), ASecond);
        Steps(2);
        @break.RestoreSavedState();
        Steps(30);
        // Compared without tolerance: 32 steps into a line of about 60 he must not have moved at
        // all.
        Assert.Equal(3, friend.Object.Position.X);
        Steps(60);
        Assert.True(friend.Object.Position.X < 2.9f);
        @break.CancelRestoring();
        // Replaces the walk, so that he stands still while the test waits to see that nothing
        // frees him.
        _ = new ActionIdle(friend.Object.Get<CharacterAnimationController>()!);
        Steps(120);
        Assert.Equal(CharacterStateEnum.Unavailable, friend.State);
        // With this off, restoring frees him at once. No step lies between the call and the check.
        @break.RestoreAfterInteraction = false;
        @break.RestoreSavedState();
        Assert.Equal(CharacterStateEnum.Available, friend.State);
    }

    /// <summary>
    /// The first touch comes after 20 steps, before the walk is over, so restoring has to finish it
    /// and call onComplete. After the second touch the walk is already done, and the count must
    /// stay at 1.
    /// </summary>
    [Fact]
    public void Who_waited_for_an_interrupted_walk_hears_once_that_he_is_there()
    {
        var heard = 0;
        _ = new CharacterCommandSimpleMove(friend, new Vector3(1, 0, 0), onComplete: () => heard++);
        Steps(20);
        Interrupt(new(-1, 0, 0));
        @break.RestoreSavedState();
        Steps(60 * 6);
        Assert.Equal((1, CharacterStateEnum.Available), (heard, friend.State));
        Assert.Equal(1, friend.Object.Position.X, 0.1f);
        Interrupt(new(-1, 0, 0));
        @break.RestoreSavedState();
        Steps(60 * 6);
        Assert.Equal(1, heard);
    }
}
