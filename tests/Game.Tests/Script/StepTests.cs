/*
 * Single script commands are started directly on Zimble or on plain things, and the tests count
 * how often they report completion. Begin hooks up the counter and starts a command; a test then
 * steps the world, interrupts or cancels, and checks the count along with what the friend is still
 * doing. Many of them turn on the length of sounds: a clip has 8000 samples a second, so its array
 * size gives its duration. Two tests run a whole graph instead, with a blackboard that holds the
 * friends by name.
 */
using Game.Audio;
using Game.Characters.Friends;
using Game.Script;
using Game.Script.Commands;

namespace Game.Tests.Script;

/// <summary>What friends and things do in one step of a script.</summary>
public sealed class StepTests : GameTest
{
    readonly CharacterBehaviorController zimble;
    readonly CharacterAnimationController body;
    /// <summary>
    /// Counts completions over the whole test, so later checks expect the sum and not a fresh 1.
    /// </summary>
    int ends;

    public StepTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Routines").Add<CoroutineService>();
        new SceneObject("Friends").Add<CharactersService>();
        // One second of silence, or 60 frames. The tests below choose their frame counts around
        // this length.
        new SceneObject("Audio").Add<AudioService>().clipsDictionary["line"] = new("line", 1, 8000, new short[8000]);
        zimble = Cast.Zimble.Create().Get<CharacterBehaviorController>()!;
        body = zimble.Object.Get<CharacterAnimationController>()!;
        Steps(2);
    }

    T Begin<T>(T step) where T : ICommand
    {
        // The callback must be set before Start, because a command may complete within that call.
        step.OnComplete = () => ends++;
        step.Start();
        return step;
    }

    CharacterSpeakCommand Line(bool disableIfHandled = false) => new(zimble, "line", 0, disableIfHandled);
    bool Speaks => body.HasActiveAction<ActionSpeak>();

    [Fact]
    public void A_line_ends_once_and_calling_it_off_cuts_no_other_line()
    {
        var said = Begin(Line());
        Steps(50);
        Assert.Equal(0, ends);
        Steps(20);
        var next = Begin(Line());
        Steps(5);
        // This line ended long ago. Cancelling it must neither stop the next line, which uses the
        // same body, nor count an end again.
        said.Cancel();
        Assert.Equal((1, true), (ends, Speaks));
        next.Cancel();
        Steps(70);
        // Still 1: a cancelled line doesn't report completion, even after the time it would have
        // needed.
        Assert.Equal((1, false), (ends, Speaks));
    }

    [Fact]
    public void Who_was_given_a_line_has_the_word_already_before_it_sounds()
    {
        var line = Line();
        Assert.False(CharactersService.SomebodySpeaks);
        Begin(line);
        // No frame has run since Begin, so the claim to speak is made in Start. The second value
        // leaves Zimble himself out of the question.
        Assert.Equal((true, false), (CharactersService.SomebodySpeaks, CharactersService.SomebodySpeaksBut(zimble.Object)));
        line.Cancel();
        Assert.False(CharactersService.SomebodySpeaks);
    }

    /// <param name="later">Frames after which the other friend begins. While help leaves time for the hand, he still may.</param>
    [Theory]
    [InlineData("line", 0)]
    [InlineData("number", 0)]
    [InlineData("help", 4)]
    public void Who_has_something_to_say_lets_another_friend_finish(string what, int later)
    {
        ServiceLocator.Resolve<AudioService>()!.clipsDictionary["Common.Numbers.Zuri.1"] = new("One", 1, 8000, new short[8000]);
        var (zuri, graph, begun) = (Role.Of(CharacterNamesEnum.Zuri), new SceneObject("Story"), false);
        var board = graph.Add<Blackboard>();
        board.Set(zuri.Name, Cast.Zuri.Create());
        board.Set("count", 1);
        var table = new CommandGraph().Pastime(CharacterGameCommand.StartGame, () =>
        [
            Act.Call(() => begun = true), what switch { "line" => zuri.Say("line"), "number" => zuri.SayNumber("count"), _ => Reminder.Of(zuri.Say("line")) }, Act.Call(() => ends++)
        ]);
        graph.Add<GraphOwner>(o => o.Plan = table.When(static _ => true, CharacterGameCommand.StartGame).Plan);
        Steps(later);
        // With help, the graph is already under way before the other friend speaks. The other two
        // cases have had no frame yet.
        Assert.Equal(later > 0, begun);
        // The protest lasts 10 seconds. At 5 nothing may have ended, and at 15 Zuri must have had
        // her turn.
        _ = new ActionSpeak(body, new("protest", 1, 8000, new short[80000]));
        Steps(60 * 5);
        Assert.Equal(0, ends);
        Steps(60 * 10);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_reminder_waits_for_what_he_himself_is_saying()
    {
        var (friend, graph) = (Role.Of(CharacterNamesEnum.Zimble), new SceneObject("Story"));
        graph.Add<Blackboard>(b => b.Set(friend.Name, zimble.Object));
        string? Said() => zimble.Object.Get<CharacterPivot>()!.AudioSource!.Sound?.Name;
        _ = new ActionSpeak(body, new("warning", 1, 8000, new short[16000]));
        graph.Add<GraphOwner>(o => o.Plan = new(() => Reminder.NotAgain(friend.Say("line"))));
        // The warning takes 120 frames, so after 100 it must still be the sound that is playing.
        Steps(100);
        Assert.Equal("warning", Said());
        Until(() => Said() == "line", 2);
    }

    [Fact]
    public void A_line_that_something_else_cuts_off_has_ended()
    {
        Begin(Line());
        Steps(5);
        _ = new ActionSpeak(body, new("laugh", 1, 8000, new short[80000]));
        Steps(3);
        // Speaks is true because of the laugh. The line itself was pushed out and must count as
        // ended, or a script would wait for it forever.
        Assert.Equal((1, true), (ends, Speaks));
    }

    [Theory]
    [InlineData(20, false)]
    [InlineData(40, true)]
    public void Who_has_heard_only_the_first_words_of_a_line_may_hear_it_again_at_once(int frames, bool heard)
    {
        // Of the line's 60 frames, 20 are too few to count as said and 40 are enough.
        var line = Begin(Line());
        Steps(frames);
        line.Cancel();
        Assert.Equal(heard, body.HasJustSaid("line"));
    }

    [Fact]
    public void A_friend_with_whom_the_child_plays_keeps_his_own_voice()
    {
        _ = new ActionSpeak(body, new("laugh", 1, 8000, new short[80000]));
        Steps(3);
        zimble.ChangeState(CharacterStateEnum.Unavailable);
        Begin(Line(disableIfHandled: true));
        // There is no step before this check: the command gives up within Start and leaves the
        // laugh alone.
        Assert.Equal(1, ends);
        Steps(3);
        Assert.True(Speaks);
    }

    [Fact]
    public void Lines_come_again_until_they_are_called_off()
    {
        var lines = 0;
        // Only actions on the head's channel are counted, one for each line that begins.
        body.OnActionAdded += chanel => lines += chanel == BodyChanelEnum.Head ? 1 : 0;
        var talk = Begin(new RandomSpeakCommand(0.5f, zimble.Object, ["line"], 0));
        // A second of speech and half a second of pause make 1.5 seconds a round, so three lines
        // begin in 4 seconds.
        Steps(60 * 4);
        Assert.Equal(3, lines);
        talk.Cancel();
        Steps(60 * 4);
        Assert.Equal((3, false), (lines, Speaks));
    }

    [Fact]
    public void Lines_that_come_again_wait_until_another_friend_has_finished()
    {
        _ = new ActionSpeak(Cast.Red.Create().Get<CharacterAnimationController>()!, new("tale", 1, 8000, new short[16000]));
        Begin(new RandomSpeakCommand(0.5f, zimble.Object, ["line"], 0));
        // Red's tale lasts 2 seconds. Without it, Zimble would have begun by now.
        Steps(60 * 2);
        Assert.False(Speaks);
        Steps(60);
        Assert.True(Speaks);
    }

    [Theory]
    [InlineData(30, false)]
    [InlineData(60, true)]
    public void Only_an_important_line_is_heard_to_its_end_when_a_script_waits_for_all_friends(int priority, bool heard)
    {
        // The clip would last 10 seconds, so if it is silent after a few frames it was cut off.
        // The command itself waits in both cases until he is available.
        _ = new ActionSpeak(body, new("long", 1, 8000, new short[80000]), priority: priority);
        Steps(3);
        zimble.ChangeState(CharacterStateEnum.Unavailable);
        Begin(new WaitAllCharactersAvailiableCommand());
        Steps(3);
        Assert.Equal((0, heard), (ends, Speaks));
        zimble.ChangeState(CharacterStateEnum.Available);
        Steps(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void When_the_child_takes_him_out_of_it_the_script_goes_on_when_he_is_free()
    {
        var ball = new SceneObject("ball").Add<ActiveObjectBehaviorController>();
        Begin(new CharacterTakeCommand(zimble, ball, TakeTypeEnum.None));
        Steps(3);
        zimble.ChangeState(CharacterStateEnum.Unavailable);
        // Another action takes the hands from the command while he is unavailable. That alone must
        // not end it; his release does.
        _ = new ActionHandsIdle(body);
        Steps(3);
        Assert.Equal(0, ends);
        zimble.ChangeState(CharacterStateEnum.Available);
        Steps(2);
        Assert.Equal(1, ends);

        Begin(new CharacterTakeCommand(zimble, ball, TakeTypeEnum.None));
        Steps(180);
        Assert.Equal(2, ends);
        // The take is over by now, so replacing what the hands do must not report a second end.
        _ = new ActionHandsIdle(body);
        Steps(5);
        Assert.Equal(2, ends);
    }

    [Fact]
    public void Only_the_touch_that_is_waited_for_counts()
    {
        var bell = new SceneObject("bell");
        var (hands, layers) = (bell.Add<InteractableObject>(), bell.Add<InteractLayerController>());
        Begin(new WaitInteractCommand(InteractType.Tap, hands));
        // These belong to other gestures, or are only the beginning of a tap, and must leave the
        // command waiting.
        foreach (var input in new[] { InputType.MouseDown, InputType.StartDrag, InputType.Swipe }) hands.InjectInput(input);
        Assert.Equal(0, ends);
        hands.InjectInput(InputType.Click);
        hands.InjectInput(InputType.Click);
        // The second click finds nobody waiting, and the layer that let the touch through is off
        // again.
        Assert.Equal((1, false), (ends, layers.GetLayer(LayerEnum.ScenarioLayer).Enable));
    }

    [Fact]
    public void Things_arrive_exactly_where_they_shall()
    {
        var (ball, basket) = (new SceneObject("ball"), new SceneObject("basket") { Position = new(0, 0, 3) });
        // One unit at speed 2 takes half a second, or 30 frames. In that time 90 degrees a second
        // make a turn of 45.
        Begin(new SimpleMoveWithRotateCommand(ball, new(1, 0, 0), speed: 2, rotateSpeed: 90));
        Steps(28);
        Assert.Equal(0, ends);
        Steps(4);
        Assert.Equal((1, new Vector3(1, 0, 0)), (ends, ball.Position));
        Assert.Equal(45, ball.Angles.Y, 4f);
        // By the way of the numbers, which is the long one.
        ball.Angles = new(0, 350, 0);
        // From 350 down to 10 are 340 degrees, which take one second. Halfway the angle is 350 -
        // 170 = 180, while the short way would pass through 0.
        Begin(new SimpleRotateCommand(ball, new(0, 10, 0), speed: 340));
        Steps(30);
        Assert.Equal(180, ball.Angles.Y, 4f);
        Steps(32);
        Assert.Equal((2, 10), (ends, MathF.Round(ball.Angles.Y)));
        Begin(new MoveToNewParentCommand(ball, basket, speed: 9, null));
        Steps(5);
        // The goal moves while the ball is on its way, so the ball must follow the basket and not
        // the place where it stood at the start.
        basket.Position = new(0, 1, 0);
        Steps(20);
        Assert.Equal((3, basket, basket.Position), (ends, ball.Parent, ball.Position));
    }
}
