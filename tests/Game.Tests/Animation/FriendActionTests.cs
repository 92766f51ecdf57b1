using Game.Characters.Faces;
using Game.Characters.Friends;
using Game.Characters.Looks;

namespace Game.Tests.Animation;

/// <summary>What the creator of each action hears, and when.</summary>
public sealed class FriendActionTests : GameTest
{
    delegate ActionBase Make(CharacterAnimationController friend, Action done, Action cancelled);

    static readonly Sound HalfASecond = new("half", 1, 8000, new short[4000]);
    const float AtOnce = 0, Never = -1;

    // Seconds until it says that it is done; and whether it hears that the next one has taken its place.
    static readonly Dictionary<string, (Make Make, float Done, bool StillAtWork)> Rows = new()
    {
        ["nothing at all"] = ((f, d, c) => new ActionIdle(f, d, c), Never, true),
        ["standing about"] = ((f, d, c) => new CharacterActionIdle(f, BaseIdleTypeEnum.None, d, c, true), AtOnce, false),
        ["a line"] = ((f, d, c) => new ActionSpeak(f, HalfASecond, d, c), 0.5f, false),
        ["a part of a line"] = ((f, d, c) => new ActionSpeak(f, HalfASecond, d, c, startTime: 0.1f, endTime: 0.3f), 0.2f, false),
        ["silence"] = ((f, d, c) => new ActionSpeak(f, null, d, c), AtOnce, false),
        ["a look"] = ((f, d, c) => new ActionLookAt(f, f.Object, d, c), AtOnce, false),
        ["a feeling"] = ((f, d, c) => new ActionEmotion(f, EmotionTypeEnum.Joy, d, c), AtOnce, true),
        ["a feeling with a picture"] = ((f, d, c) => new ActionEmotionWithImage(f, EmotionTypeEnum.Joy, d, c), AtOnce, true),
        ["a feeling that comes and goes"] = ((f, d, c) => new ActionChangingEmotion(f, EmotionTypeEnum.Joy, d, c), AtOnce, true),
        ["a nod"] = ((f, d, c) => new ActionAnimatedEmotion(f, AnimatedEmotionTypeEnum.Yes, d, c), FriendPlan.Plan.Clip("Yes")!.Length, false),
        ["nodding for a while"] = ((f, d, c) => new ActionAnimatedEmotion(f, AnimatedEmotionTypeEnum.Yes, d, c, time: 2), 2, false),
        ["crying"] = ((f, d, c) => new ActionCry(f, d, c, CryStateEnum.BigCry), AtOnce, true),
        ["tears"] = ((f, d, c) => new ActionTears(f, d, c, 1), AtOnce, true),
        ["no tears"] = ((f, d, c) => new ActionTears(f, d, c, 0, changeTime: 0), AtOnce, false),
        ["a walk"] = ((f, d, c) => new ActionMove(f, new(1.3f, 0, 0), MoveType.None, 1, d, c), 1.2f, false),
        ["the last steps"] = ((f, d, c) => new ActionTune(f, new(0.5f, 0, 0), MoveType.Walk, d, c, speed: 1), 0.5f, false),
        ["a turn where he stands"] = ((f, d, c) => new ActionTune(f, default, new(1, 0, 0.01f), MoveType.Walk, d, c), FriendPlan.Plan.Clip("Rotate30")!.Length, false),
        ["a slide"] = ((f, d, c) => new ActionTweenPosition(f, default, new(1, 0, 0), 0.4f, d, c), 0.4f, false),
        ["a push"] = ((f, d, c) => new ActionMoveTo(f, new(1, 0, 0), 2, d, c), 0.5f, false),
        ["a turn"] = ((f, d, c) => new ActionRotateAnimated(f, new(1, 0, 0.01f), d, c), FriendPlan.Plan.Clip("Rotate30")!.Length, false),
        ["a turn on the bench"] = ((f, d, c) => new ActionRotateSitting(f, new(1, 0, 0), d, c), FriendPlan.Plan.Clip("SitDownRightRotate90")!.Length, false),
        ["a gesture, until the arms return"] = ((f, d, c) => new ActionGesture(f, GestureTypeEnum.Hello, d, c), 1.5f, true),
        ["a gesture for a while"] = ((f, d, c) => new ActionGesture(f, GestureTypeEnum.Hello, d, c, time: 2.6f), 2.6f, false),
        ["a plain turn"] = ((f, d, c) => new ActionRotateSimple(f, new Vector3(1, 0, 0), d, c, 360), 0.25f, false),
    };

    public static TheoryData<string> Names => [.. Rows.Keys];

    readonly CharacterAnimationController friend;

    public FriendActionTests()
    {
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 4, 4)]);
        friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
        Steps(2);
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Its_creator_hears(string name)
    {
        var (make, seconds, stillAtWork) = Rows[name];
        var (done, cancelled, frames) = (0, 0, 0);
        var action = make(friend, () => done++, () => cancelled++);
        Assert.Equal((0, 0), (done, cancelled));
        while (done == 0 && frames < 200) { Steps(1); frames++; }
        if (seconds < 0) Assert.Equal(0, done);
        else Assert.Equal(seconds, (frames - 1) / 60f, seconds == AtOnce ? 0.001f : 0.06f);
        Steps(30);
        Assert.Equal((seconds < 0 ? 0 : 1, 0, stillAtWork), (done, cancelled, action.IsActive));

        // Somebody of the same kind comes.
        make(friend, () => { }, () => { });
        Steps(1);
        // One way of crying goes on into the next.
        Assert.Equal(stillAtWork && action is not ActionCry ? 1 : 0, cancelled);
    }

    [Fact]
    public void A_clip_of_the_settings_plays_for_all_friends_except_those_who_have_their_own()
    {
        AnimationSettings.Instance.AnimatorOverrideController = new(new Clip("Rotate90", 7), new Clip("Hello", 7));
        try
        {
            foreach (var one in new[] { Cast.Zimble, Cast.Zuri, Cast.Vavo, Cast.Red })
            {
                var newcomer = one.Create().Get<CharacterAnimationController>()!;
                Assert.Equal((7, false), (newcomer.GetClip("Rotate90")!.Length, newcomer.GetClip("Hello")!.Length == 7));
            }
        }
        finally { AnimationSettings.Instance.AnimatorOverrideController = null; }
    }

    [Fact]
    public void A_gesture_that_was_called_off_is_never_done()
    {
        var heard = new List<string>();
        var gesture = new ActionGesture(friend, GestureTypeEnum.Hello, () => heard.Add("done"), () => heard.Add("cancelled"));
        Steps(30);
        gesture.Cancel();
        Steps(120);
        Assert.Equal(["cancelled"], heard);
    }

    [Fact]
    public void After_a_note_he_takes_breath_now_and_then_until_his_hands_do_something_else()
    {
        _ = new ActionNoteStickGesture(friend, NoteStickGestureTypeEnum.Note3);
        bool Breathes() => friend.Animator.State(1) == "StickBreak";
        for (var breath = 0; breath < 2; breath++)
        {
            Until(Breathes, 3.7f);
            Until(() => !Breathes(), 1);
        }
        _ = new ActionHandsIdle(friend);
        Assert.False(Happens(Breathes, 4));
    }

    [Fact]
    public void A_belly_grows_once_and_holds_no_channel()
    {
        var done = 0;
        _ = new ActionChangeBlendShape(friend, () => done++, 80, 0.5f);
        Steps(60);
        Assert.Equal(1, done);
    }

    [Theory]
    [InlineData(1.5f, 0, 1.5f)]
    [InlineData(9, 0, 2)]
    [InlineData(-9, 9, -2)]
    public void A_walk_ends_at_the_nearest_place_that_can_be_reached(float x, float z, float ends)
    {
        var there = false;
        _ = new ActionMove(friend, new(x, 0, z), MoveType.Run, () => there = true);
        Steps(300);
        Assert.True(there);
        Assert.Equal(ends, friend.Object.Position.X, 0.45f);
    }

    // At some speeds the way is a whole number of steps, at others a bit is left for the last one.
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(0.5f, 1.7f)]
    [InlineData(0.01f, 3)]
    [InlineData(0, 1)]
    public void The_last_steps_end_exactly_on_the_place(float way, float speed)
    {
        var there = false;
        _ = new ActionTune(friend, new(way, 0, way), MoveType.Walk, () => there = true, speed: speed);
        Until(() => there, 2);
        Assert.Equal((true, 0), (there, MathF.Round((friend.Object.Position - new Vector3(way, 0, way)).Length(), 4)));
    }

    static readonly Dictionary<string, Make> FeelingsBefore = new()
    {
        ["plain"] = (f, _, _) => new ActionEmotion(f, EmotionTypeEnum.Joy),
        ["with a picture"] = (f, _, _) => new ActionEmotionWithImage(f, EmotionTypeEnum.Joy),
        ["coming and going"] = (f, _, _) => new ActionChangingEmotion(f, EmotionTypeEnum.Joy),
    };

    [Theory]
    [InlineData("plain", EmotionTypeEnum.Sad, true, true)]
    [InlineData("with a picture", EmotionTypeEnum.Sad, true, true)]
    [InlineData("with a picture", EmotionTypeEnum.Sad, false, false)]
    [InlineData("with a picture", EmotionTypeEnum.None, true, false)]
    [InlineData("with a picture", EmotionTypeEnum.None, false, false)]
    [InlineData("coming and going", EmotionTypeEnum.Sad, false, false)]
    [InlineData("coming and going", EmotionTypeEnum.None, false, false)]
    public void A_feeling_leaves_nothing_behind_in_the_next_one(string before, EmotionTypeEnum next, bool withImage, bool imageStays)
    {
        var (face, image) = (friend.Object.GetBelow<Face>()!, friend.Object.Get<CharacterPivot>()!.EmotionImage!);
        FeelingsBefore[before](friend, () => { }, () => { });
        Steps(60);
        Assert.Equal((1f, before == "with a picture"), (MathF.Round(face[Emotion.Joy], 2), image.Object.AllBelow<Sprite>().Any()));
        _ = withImage ? new ActionEmotionWithImage(friend, next) : new ActionEmotion(friend, next);
        Steps(120);
        Assert.Equal((0f, next == EmotionTypeEnum.None ? 0f : 1f), (MathF.Round(face[Emotion.Joy], 2), MathF.Round(face[Emotion.Sadness], 2)));
        Assert.Equal(imageStays, image.Object.AllBelow<Sprite>().Any());
    }

    [Fact]
    public void A_picture_goes_with_the_feeling_that_was_wanted_for_a_while()
    {
        var image = friend.Object.Get<CharacterPivot>()!.EmotionImage!;
        _ = new ActionEmotionWithImage(friend, EmotionTypeEnum.Joy, time: 1);
        Steps(50);
        Assert.True(image.Object.Active);
        Steps(20);
        Assert.False(image.Object.Active);
    }

    [Fact]
    public void Only_the_line_that_was_begun_last_can_be_cut_off()
    {
        var voice = friend.Object.Get<CharacterPivot>()!.AudioSource!;
        var heard = new List<string>();
        var first = new ActionSpeak(friend, HalfASecond, () => heard.Add("first"), () => heard.Add("first cut"), priority: 50);
        Steps(2);
        // Not more important: it is dropped, and calling it off must not silence the other.
        new ActionSpeak(friend, HalfASecond, null, null, priority: 50).Cancel();
        Steps(1);
        Assert.True(voice.Playing);
        Steps(60);
        var second = new ActionSpeak(friend, HalfASecond);
        Steps(2);
        first.Cancel();
        Assert.Equal((true, "first"), (voice.Playing, string.Join(", ", heard)));
        second.Cancel();
        Assert.False(voice.Playing);
        new ActionSpeak(friend, HalfASecond).Cancel();
        Steps(3);
        Assert.False(voice.Playing);
    }

    [Fact]
    public void Lips_move_with_a_line_and_rest_after_it()
    {
        var face = friend.Object.GetBelow<Face>()!;
        var widest = 0f;
        _ = new ActionSpeak(friend, Media.Find<Sound>("Emotion.Amaze.Zimble.uau_.en"));
        do
        {
            Steps(1);
            widest = MathF.Max(widest, face.Now.MouthOpen);
        }
        while (friend.HasActiveAction<ActionSpeak>());
        Steps(60);
        Assert.InRange(widest, 0.3f, 2);
        Assert.Equal(0, face.Now.MouthOpen, 0.02f);
    }

    [Fact]
    public void Who_has_nothing_to_do_passes_the_time()
    {
        _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.IdleWithBreaks, null, null, true);
        var states = new HashSet<string>();
        for (var i = 0; i < 60 * 30; i++)
        {
            Steps(1);
            states.Add(friend.Animator.State());
        }
        Assert.Contains(states, s => s.StartsWith("IdleBreak", StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_passes_the_time_while_he_speaks_and_a_pastime_that_has_begun_ends_for_it()
    {
        _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.IdleWithBreaks, null, null, true);
        Until(Fidgets);
        Steps(5);
        _ = new ActionSpeak(friend, new("line", 1, 8000, new short[8000 * 12]));
        Steps(3);
        Assert.False(Fidgets());
        while (friend.HasActiveAction<ActionSpeak>())
        {
            Assert.False(Fidgets());
            Steps(1);
        }
        Until(Fidgets);

        bool Fidgets() => friend.Animator.State().StartsWith("IdleBreak", StringComparison.Ordinal);
    }

    [Fact]
    public void Who_turns_round_in_the_middle_of_a_yawn_does_not_yawn_again_at_once()
    {
        _ = new CharacterActionIdle(friend, BaseIdleTypeEnum.IdleWithBreaks, null, null, true);
        Until(() => friend.Animator.Count(AnimatorNames.IdleBreakIndex) > 0);
        _ = new ActionRotateSimple(friend, 90, null, 360);
        Steps(2);
        Assert.Equal(0, friend.Animator.Count(AnimatorNames.IdleBreakIndex));
    }

    [Fact]
    public void A_second_after_his_last_deed_he_stands_about_again()
    {
        _ = new ActionRotateSimple(friend, 90, null, 360);
        Steps(50);
        Assert.IsType<ActionRotateSimple>(friend.GetActionInChannel(BodyChanelEnum.Base));
        Steps(40);
        Assert.IsType<CharacterActionIdle>(friend.GetActionInChannel(BodyChanelEnum.Base));
    }

    [Fact]
    public void He_cries_anew_after_a_cry_that_was_called_off_and_the_old_one_dries_no_tears_of_the_next()
    {
        new ActionCry(friend, null, null, CryStateEnum.BigCry).Cancel();
        var first = new ActionCry(friend, null, null, CryStateEnum.BigCry);
        Steps(30);
        Assert.Contains("Cry", friend.Animator.State(3));
        _ = new ActionCry(friend, null, null, CryStateEnum.Sobbing);
        Steps(2);
        first.Cancel();
        Assert.True(friend.Animator.Flag(AnimatorNames.IsCrying));
    }

    [Fact]
    public void Feet_rest_after_a_walk_that_nothing_follows_and_who_cannot_walk_only_turns()
    {
        var there = 0;
        _ = new ActionMove(friend, new(0.6f, 0, 0), MoveType.Run, () => there++);
        while (there == 0) Steps(1);
        Steps(2);
        Assert.False(friend.Animator.Flag(AnimatorNames.IsWalking));
        friend.Object.Get<CharacterPivot>()!.WalkSettings.Clear();
        _ = new ActionTune(friend, new(2, 0, 0), MoveType.Walk, () => there++);
        Steps(5);
        Assert.Equal(2, there);
    }
}
