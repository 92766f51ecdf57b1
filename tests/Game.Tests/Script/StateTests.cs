/*
 * A state machine runs here with the state under test and a following state, and every act writes
 * a word into a list. The tests compare the joined words, so they check both what happened and in
 * which order. Run builds the machine and lets it start, Ring plays a tap on the bell, and Grab
 * takes Zuri out of the script's hands as a drag would. The last test leaves states aside and runs
 * weighted random steps in a plain sequence.
 */
using Game.Script;
using Game.Unplayed;

namespace Game.Tests.Script;

/// <summary>States that live with the child's hands, and the step that is chosen by chance. After a state comes the word "next".</summary>
public sealed class StateTests : GameTest
{
    readonly List<string> told = [];
    readonly CharacterBehaviorController zuri;
    readonly SceneObject bell;

    public StateTests()
    {
        new SceneObject("services").Add<UpdateService>();
        new SceneObject("routines").Add<CoroutineService>();
        zuri = new SceneObject("zuri").Add<CharacterBehaviorController>();
        zuri.Object.Add<ActiveObjectInputHandlersController>();
        new SceneObject("friends").Add<CharactersService>().AddCharacter(zuri);
        bell = new("bell");
        bell.Add<InteractableObject>();
    }

    string Told => string.Join(" ", told);
    GraphTask Tell(string word) => Act.Call(() => told.Add(word));

    /// <summary>
    /// Without a condition the state leads on when it is done by itself. With one, the condition
    /// decides, and a test can hold the state open by returning false.
    /// </summary>
    void Run(GraphState state, Func<Blackboard, bool>? leaves = null)
    {
        var machine = new StateMachine();
        machine.Add(state);
        var next = machine.State("next", Tell("next"));
        if (leaves is null) state.To(next);
        else state.To(next, leaves);
        new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => machine));
        Steps(3);
    }

    void Ring()
    {
        // A finger's tap arrives as press, release and click, all within one frame here.
        foreach (var input in new[] { InputType.MouseDown, InputType.MouseUp, InputType.Click }) bell.Get<InteractableObject>()!.InjectInput(input);
    }

    /// <summary>
    /// Every list tells a word of its own. Between "ding" and "dong" lie 30 frames, which gives a
    /// test time to tap into the middle of an answer.
    /// </summary>
    RepeatableState Bell(int maxCount = 0, float maxTime = 0) => new()
    {
        interact = InteractType.Tap, target = bell, MaxCount = maxCount, MaxTime = maxTime,
        onEnterWaitingList = new(Tell("?")), afterInterractList = new(Tell("ding"), Act.Wait(0.5f), Tell("dong")), onExitList = new(Tell("bye"))
    };

    [Fact]
    public void Each_tap_is_answered_and_the_one_after_the_last_leads_on()
    {
        // With a count of 1, the first two taps are answered and the third ends the state. The 40
        // frames after each tap let the 30 frames of an answer run out, so no tap cuts one short.
        Run(Bell(maxCount: 1));
        for (var i = 0; i < 3; i++)
        {
            Ring();
            Steps(40);
        }
        Assert.Equal("? ding dong ? ding dong ? bye next", Told);
    }

    [Fact]
    public void An_answer_begins_anew_with_a_tap_and_is_heard_to_its_end_when_the_time_is_over()
    {
        // The time is over after about 60 frames. The first tap comes at 33 and the second at 48,
        // before the first "dong" at 63. The answer begins anew and runs until 78, so at 68
        // nothing has followed yet, and at 88 "dong", "bye" and "next" are all there.
        Run(Bell(maxTime: 1));
        Steps(30);
        Ring();
        Steps(15);
        Ring();
        Steps(20);
        Assert.Equal("? ding ding", Told);
        Steps(20);
        Assert.Equal("? ding ding dong bye next", Told);
    }

    [Fact]
    public void Nobody_waits_for_touches_of_a_thing_that_is_gone()
    {
        Run(Bell());
        // No tap can come any more, so the state must end although neither a count nor a time was
        // set.
        bell.Destroy();
        Steps(3);
        Assert.Equal("? bye next", Told);
    }

    void Grab()
    {
        // Both parts are needed to look like a real drag: the friend's state and the event from
        // his input handlers.
        zuri.ChangeState(CharacterStateEnum.Unavailable);
        zuri.Object.Get<ActiveObjectInputHandlersController>()!.FireHandlerEvent(InputHandlersControllerEventEnum.StartDrag);
        Steps(3);
    }

    [Fact]
    public void An_act_that_waits_for_a_friend_ends_with_its_state()
    {
        var leaves = false;
        // The wait of 9 seconds keeps the act from ending by itself. The condition reads a local
        // variable, so the test can open the way while the friend is held.
        Run(new WaitAvailableState { Actions = new InTurn(Tell("once"), Act.Wait(9)) }, _ => leaves);
        Grab();
        leaves = true;
        Steps(3);
        // The state has been left by now. If it still listened for the friend, a second "once"
        // would follow.
        zuri.ChangeState(CharacterStateEnum.Available);
        Steps(3);
        Assert.Equal("once next", Told);
    }

    /// <summary>Begins something that goes on while the script does.</summary>
    sealed class Meanwhile(Action later) : GraphTask, ICancelableTask
    {
        public override void OnExecute()
        {
            // The command outlives the action, which ends in the next line. Only the service still
            // knows of it.
            ParagraphsService.Run(new WaitSecondsCommand(0.5f) { OnComplete = later });
            EndAction();
        }

        public void Cancel() { }
    }

    [Fact]
    public void What_goes_on_beside_an_act_is_begun_anew_with_it_and_not_doubled()
    {
        new SceneObject("script").Add<ParagraphsService>();
        // The first command began before the grab and the second one after the release. In 60
        // frames both would have come due, so a single "later" shows that the first was dropped.
        Run(new WaitAvailableState { Actions = new InTurn(new Meanwhile(() => told.Add("later")), Act.Wait(9)) });
        Grab();
        zuri.ChangeState(CharacterStateEnum.Available);
        Steps(60);
        Assert.Equal("later", Told);
    }

    [Fact]
    public void What_may_begin_only_once_is_left_out_when_its_act_begins_anew()
    {
        // The music was finished before the grab and is left out at the restart. The bow was cut
        // off during its second of waiting, so it is told again, and "dance" has no such limit at
        // all.
        var state = new WaitAvailableState { Actions = new InTurn(Act.Once(() => told.Add("music")), Tell("dance"), Act.Once(Tell("bow"), Act.Wait(1))) };
        Run(state, _ => false);
        Grab();
        zuri.ChangeState(CharacterStateEnum.Available);
        Steps(90);
        // The bow wasn't over.
        Assert.Equal("music dance bow dance bow", Told);
        // Next time there is music again.
        state.To(state);
        Steps(30);
        Assert.Equal("music dance bow dance bow music dance bow", Told);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_waits_for_a_friend_who_is_switched_off_or_gone(bool gone)
    {
        Run(new WaitAvailableState { Actions = new InTurn(Tell("once"), Act.Wait(9)) });
        Grab();
        Assert.Equal("once", Told);
        if (gone) zuri.Object.Destroy();
        else zuri.Object.Active = false;
        // The friend never becomes available again, so the second "once" can only come from the
        // act no longer waiting for him.
        Steps(3);
        Assert.Equal("once once", Told);
    }

    [Fact]
    public void Chance_never_takes_the_same_step_twice_and_tries_another_one_when_a_step_fails()
    {
        // It tells its word and then reports failure, so the selector has to look for another
        // step.
        var fails = Act.Call(t => { told.Add("no"); t.EndAction(false); });
        var steps = new ProbabilitySelectorExtended((0, Tell("never")), (1, Tell("a")), (Param.Named<float>("weight"), Tell("b")));
        // The weights are so far apart that the failing step is practically sure to be drawn
        // first. "yes" can then only come from the second try.
        var hard = new ProbabilitySelectorExtended((1000000, fails), (0.001f, Tell("yes")));
        var single = new ProbabilitySelectorExtended((1, Tell("single")));
        // Four draws from two possible steps must alternate, which leaves two valid orders. The
        // single step can't follow itself, so three rounds tell it just once.
        var owner = new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new InTurn(new Again(steps, 4), hard, new Again(single, 3)) { GoesOn = true }));
        // The weight of "b" is read from the board by name and must be there before the steps
        // below begin the graph.
        owner.Board.Set("weight", 1f);
        Steps(12);
        Assert.Contains(Told, new[] { "a b a b no yes single", "b a b a no yes single" });
    }
}
