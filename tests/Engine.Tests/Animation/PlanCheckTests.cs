/*
 * Checks the two methods that examine a plan without a scene. Check lists mistakes in the plan,
 * and CheckEnd plays from a trigger and returns null if the marked state ends, or a text that
 * names the state in which it stays. One test uses a correct plan, the other a broken plan that an
 * animator must still be able to play.
 */
namespace Engine.Tests.Animation;

public sealed class PlanCheckTests : WorldTest
{
    sealed class Gesture : StateMark;
    sealed class Nap : StateMark;

    static readonly Clip Short = new("Short", 1), Round = new("Round", 1, loop: true);

    [Fact]
    public void A_correct_plan_has_no_problems_and_its_states_end()
    {
        var plan = new AnimatorPlan("Sound").Triggers("Wave", "Sleep").Flags("IsSleeping").Counts("Index")
            .State("Idle", Round)
            .State("Wave1", Short).Enter("Wave & Index = 1").Mark<Gesture>().To("Idle")
            .State("Wave2", Round).Enter("Wave & Index = 2").Mark<Gesture>().To("Wave1", after: 1)
            .State("Sleep", Round).Enter("Sleep").Mark<Nap>().To("Idle", "!IsSleeping");
        Assert.Empty(plan.Check());
        // With Index 2 the way is Wave2, Wave1, Idle. Wave2 loops, but its transition has a time,
        // so it ends too.
        Assert.Null(plan.CheckEnd<Gesture>("Wave", a => a.Set("Index", 2)));
        Assert.Null(plan.CheckEnd<Nap>("Sleep"));
        // The check also finds states that only the game itself can end.
        Assert.Contains("stays in Sleep for ever", plan.CheckEnd<Nap>("Sleep", a => a.Set("IsSleeping", true)));
        // No state fits Index 3, so the gesture never begins. That is reported as well, because a
        // game that waits for its end would wait for ever.
        Assert.Contains("stays in Idle for ever", plan.CheckEnd<Gesture>("Wave", a => a.Set("Index", 3)));
    }

    [Fact]
    public void A_broken_plan_reports_its_mistakes_and_still_plays()
    {
        // Most states carry a mistake of their own, and the list below names the words by which
        // each must be reported.
        var plan = new AnimatorPlan("Broken").Triggers("Wave").Number("Pace", 0)
            .State("Idle", Round).To("Nowhere", "Wave")
            .State("Ghost", Short).To("Idle")
            .State("Missing", (Clip?)null).Enter("Wave & Unknown").To("Idle")
            .State("Trap", Round).Enter("Wave").Mark<Gesture>().To("Trap2")
            .State("Trap2", new Clip("Odd", 1).Key(0, "Arm q5")).Mark<Gesture>()
            .State("Frozen", Short).Enter("Wave").Speed("Pace").Mark<Nap>().To("Idle");
        var problems = string.Join("\n", plan.Check());
        foreach (var part in new[] { "leads to Nowhere", "Ghost is never reached", "Missing has no clip", "\"Unknown\" is no parameter", "Trap never ends", "\"q5\"" })
            Assert.Contains(part, problems);
        // Trap leads on to Trap2, which has the same mark and no way out, so the gesture doesn't
        // end.
        Assert.Contains("stays in Trap2 for ever", plan.CheckEnd<Gesture>("Wave"));

        var doll = new SceneObject("Doll");
        // The problems are also logged when an animator gets the plan, and it then starts in Idle
        // as usual.
        var lines = Lines(() => doll.Add<Animator>(a => a.Plan = plan));
        Assert.Contains(lines, l => l.Contains("leads to Nowhere"));
        Steps(3);
        Assert.Equal("Idle", doll.Get<Animator>()!.State());
    }
}
