/*
 * Plays small animator plans frame by frame and checks which states, triggers, events and marks
 * result. Most tests use the Doll plan: its marks and the Ears component write everything they are
 * told into the shared list Heard, and the tests compare that list as a whole, so order and
 * repetition count too. Fire and Set only prepare a change; Steps runs the frames in which it
 * happens. Without a second argument a frame lasts 1/60 second.
 */
namespace Engine.Tests.Animation;

/// <summary>Games wait for animators. So no trigger may be lost, and each end of a state must be reported once and in order.</summary>
public sealed class AnimatorTests : WorldTest
{
    /// <summary>
    /// Static, because the animator creates the marks from their types and they can't be given a
    /// list of the test. The constructor empties it for each test.
    /// </summary>
    static readonly List<string> Heard = [];

    /// <summary>
    /// Writes down the state that the animator is in at the moment of the call. When a mark is left
    /// by a transition, that is already the next state.
    /// </summary>
    sealed class Gesture : StateMark
    {
        public override void Entered(Animator by) => Heard.Add($"in gesture {by.State()}");
        public override void Left(Animator by) => Heard.Add($"out gesture {by.State()}");
    }

    sealed class Walk : StateMark
    {
        public override void Entered(Animator by) => Heard.Add($"in walk {by.State()}");
        public override void Left(Animator by) => Heard.Add($"out walk {by.State()}");
    }

    /// <summary>
    /// Joins name, text and count, so an event with neither text nor number, like Left, is heard as
    /// Left0.
    /// </summary>
    sealed class Ears : Component, IClipEvents
    {
        public void OnClipEvent(ClipEvent happened) => Heard.Add(happened.Name + happened.Text + happened.Count);
    }

    /// <summary>
    /// Idle comes first and is where the doll starts. Wave and Clap share the mark Gesture and
    /// return to Idle when their clips end. Walk loops until IsWalking is false, so tests set that
    /// flag before they fire Walk. Lie has no Enter and is reached only through Play; its way out
    /// needs the trigger of the same name.
    /// </summary>
    static readonly AnimatorPlan Doll = new AnimatorPlan("Doll")
        .Triggers("Wave", "Clap", "Walk", "Lie").Flags("IsWalking").Number("Pace", 1)
        .State("Idle", new Clip("Breath", 1, loop: true))
        .State("Wave", new Clip("Waving", 1)).Enter("Wave").Mark<Gesture>().To("Idle")
        .State("Clap", new Clip("Clapping", 0.5f)).Enter("Clap").Mark<Gesture>().To("Idle")
        .State("Walk", new Clip("Steps", 1, loop: true).Event(0, "Left").Event(0.5f, "Right")).Speed("Pace")
            .Enter("Walk").Mark<Walk>().To("Idle", "!IsWalking")
        .State("Lie").To("Idle", "Lie");

    readonly Animator doll;

    public AnimatorTests()
    {
        Heard.Clear();
        doll = new SceneObject("Doll").Add<Animator>(a => a.Plan = Doll);
        doll.Object.Add<Ears>();
    }

    [Fact]
    public void A_trigger_works_in_its_frame_or_waits_until_one_transition_uses_it()
    {
        doll.Fire("Wave");
        Steps(1);
        Assert.Equal("Wave", doll.State());
        Assert.False(doll.Flag("Wave"));

        // Nothing in Wave or Idle uses this trigger, so it stays set for ten frames. Once Play has
        // brought the doll to Lie, the transition to Idle uses it up.
        doll.Fire("Lie");
        Steps(10);
        Assert.True(doll.Flag("Lie"));
        doll.Play("Lie");
        Steps(1);
        Assert.Equal(("Idle", false), (doll.State(), doll.Flag("Lie")));

        // A trigger that is taken back before the frame has no effect, and an unknown name is
        // ignored.
        doll.Fire("Clap");
        doll.Unfire("Clap");
        doll.Fire("no such name");
        Steps(1);
        Assert.Equal("Idle", doll.State());
    }

    [Fact]
    public void The_end_of_a_state_is_reported_before_the_begin_of_the_next()
    {
        doll.Fire("Wave");
        Steps(1);
        doll.Set("IsWalking", true);
        doll.Fire("Walk");
        Steps(1);
        // The old mark is left when State already gives Walk, and the event at time 0 of the new
        // clip comes in the same frame, after both reports.
        Assert.Equal(["in gesture Wave", "out gesture Walk", "in walk Walk", "Left0"], Heard);
    }

    /// <summary>
    /// Wave, Clap and the second Clap all carry Gesture, so to the mark they are one long gesture.
    /// Only the return to Idle ends it, 0.5 seconds after the last Clap began.
    /// </summary>
    [Fact]
    public void A_gesture_that_follows_another_does_not_report_its_end()
    {
        doll.Fire("Wave");
        Steps(10);
        doll.Fire("Clap");
        Steps(10);
        doll.Fire("Clap");
        Steps(10);
        Assert.Equal(["in gesture Wave", "in gesture Clap", "in gesture Clap"], Heard);
        Steps(30);
        Assert.Equal("out gesture Idle", Heard[^1]);
        Assert.Equal(4, Heard.Count);
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.7f)]
    public void A_gesture_started_in_the_last_moment_of_another_replaces_it(float seconds)
    {
        // The event lies at 0.5, exactly where the clip ends and the state would go to Idle. The
        // listener fires Next there, and this must win over the return to Idle.
        var plan = new AnimatorPlan("Speaker").Triggers("Next")
            .State("Idle")
            .State("Talk", new Clip("Talk", 0.5f).Event(0.5f, "Done")).Enter("Next").Mark<Gesture>().To("Idle");
        var told = 0;
        var speaker = new SceneObject("Speaker").Add<Animator>(a => a.Plan = plan);
        // Fires again after the first and second event but not after the third, so Talk is played
        // three times in all.
        speaker.Events += _ => { if (++told < 3) speaker.Fire("Next"); };
        speaker.Fire("Next");
        for (var time = 0f; time < 3; time += seconds) Steps(1, seconds);
        Assert.Equal(["in gesture Talk", "in gesture Talk", "in gesture Talk", "out gesture Idle"], Heard);
    }

    /// <summary>
    /// Each case lasts 3 seconds, as one frame, 180 frames or 7 frames.
    /// </summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(180, 1 / 60f)]
    [InlineData(7, 3 / 7f)]
    public void Events_come_once_per_round_however_long_the_frames_are(int frames, float seconds)
    {
        doll.Set("IsWalking", true);
        doll.Fire("Walk");
        // Brings the clip to 0.25, past Left at 0. From there to 3.25 lie Right at 0.5, 1.5 and
        // 2.5 and Left at 1, 2 and 3.
        Steps(1, 0.25f);
        Heard.Clear();
        Steps(frames, seconds);
        Assert.Equal(["Right0", "Left0", "Right0", "Left0", "Right0", "Left0"], Heard);
    }

    [Fact]
    public void A_long_frame_plays_all_states_in_between()
    {
        doll.Fire("Wave");
        // The frame is a hundred times as long as the waving clip, so begin and end both fall into
        // it.
        Steps(1, 100);
        Assert.Equal(["in gesture Wave", "out gesture Idle"], Heard);
    }

    [Fact]
    public void Switching_off_and_on_starts_again_and_reports_open_ends()
    {
        doll.Set("Pace", 2);
        doll.Fire("Wave");
        Steps(1);
        doll.Fire("Lie");
        doll.Object.Active = false;
        Steps(5);
        // While the object is off, the open gesture gets no end yet; that is reported in the first
        // frame after it is on again.
        Assert.Single(Heard);
        doll.Object.Active = true;
        Steps(1);
        Assert.Equal(["in gesture Wave", "out gesture Idle"], Heard);
        // The state and the waiting trigger are reset, but the number set by the game stays.
        Assert.Equal(("Idle", false, 2f), (doll.State(), doll.Flag("Lie"), doll.Number("Pace")));
    }

    [Fact]
    public void A_listener_may_change_the_state_and_each_begin_still_has_its_end()
    {
        // The event Left at time 0 calls this in the middle of the frame in which Walk begins. The
        // clip of Wave has no events, so the listener isn't called again.
        this.doll.Events.Wire(this.doll, (doll, _) => doll.Play("Wave"));
        this.doll.Set("IsWalking", true);
        this.doll.Fire("Walk");
        Steps(1);
        Assert.Equal(["in walk Walk", "Left0", "out walk Wave", "in gesture Wave"], Heard);
    }

    [Fact]
    public void Clips_are_replaced_by_name_for_one_animator_only()
    {
        var other = new SceneObject("Other").Add<Animator>(a => a.Plan = Doll);
        // Both animators share one plan, so the longer clip must not be written into it. Names
        // that the set lacks, like Breath, still come from the plan.
        doll.Clips = new ClipSet(new Clip("Waving", 3));
        Assert.Equal((3, 1, 1, null), (doll.Clip("Waving")!.Length, other.Clip("Waving")!.Length, doll.Clip("Breath")!.Length, doll.Clip("None")));
        doll.Fire("Wave");
        other.Fire("Wave");
        // After 2 seconds the clip of 3 seconds is still playing and the one of 1 second is over.
        Steps(1, 2);
        Assert.Equal(("Wave", "Idle"), (doll.State(), other.State()));
    }

    [Fact]
    public void A_test_can_raise_events_and_ends_by_hand()
    {
        doll.Fire("Wave");
        Steps(1);
        doll.Raise("Take", "ball", 2);
        // Reports the end while the state is still Wave. When Wave really ends within the next 100
        // frames, the mark must not hear of it again.
        doll.RaiseLeft<Gesture>();
        Steps(100);
        Assert.Equal(["in gesture Wave", "Takeball2", "out gesture Wave"], Heard);
    }

    [Fact]
    public void A_trigger_chooses_the_shot_that_the_camera_takes()
    {
        var set = new SceneObject("Shots");
        foreach (var name in new[] { "Static", "ZoomIn" }) new SceneObject(name, set).Add<Shot>();
        var shots = set.Add<ShotSet>();
        // The states are named like the shots, and the first name is the one chosen at the start.
        var chooser = set.Add<Animator>(a => a.Plan = AnimatorPlan.Choice("Camera", "Static", "ZoomIn"));
        Steps(2);
        Assert.Equal("Static", shots.Current);
        chooser.Fire("ZoomIn");
        Steps(1);
        Assert.Equal("ZoomIn", shots.Current);
    }
}
