namespace Game.Animation;

/// <summary>
/// What any thing can do when it is touched, right or wrong: <c>card.Add&lt;Animator&gt;(a => a.Plan = PropMoves.Plan)</c>, then <c>Fire("Jump")</c>.
/// Ways are in metres; on the interface a <see cref="Animator.Stature"/> of 100 makes pixels of them.
/// </summary>
public static class PropMoves
{
    public static readonly Clip
        /// <summary>Into the knees, up, and down with a soft landing.</summary>
        Jump = new Clip("Jump", 0.8f)
            .Key(0, Pose.Rest)
            .Key(0.12f, "Self squash.2", Ease.QuadOut)
            .Key(0.22f, "Self up.08 squash-.18")
            .Key(0.38f, "Self up.3 squash-.04", Ease.QuadOut)
            .Key(0.54f, "Self up.02 squash-.12", Ease.QuadIn)
            .Key(0.6f, "Self squash.18")
            .Key(0.7f, "Self squash-.06")
            .Key(0.8f, Pose.Rest),

        /// <summary>No, says the thing, and means it kindly.</summary>
        Shake = new Clip("Shake", 0.55f)
            .Key(0, Pose.Rest)
            .Keys(0.06f, 0.08f, "Self z7 right-.03", "Self z-8 right.035", "Self z6 right-.025", "Self z-4 right.015", "Self z2")
            .Key(0.55f, Pose.Rest),

        Click = new Clip("Click", 0.5f)
            .Key(0, Pose.Rest)
            .Key(0.07f, "Self squash.16")
            .Key(0.18f, "Self squash-.12 size1.06")
            .Key(0.3f, "Self squash.05")
            .Key(0.4f, "Self squash-.02")
            .Key(0.5f, Pose.Rest),

        ClickWrong = Shake.Last("ClickWrong", 0.6f),

        Bump = new Clip("Bump", 0.45f)
            .Key(0, Pose.Rest)
            .Key(0.1f, "Self size1.22", Ease.QuadOut)
            .Key(0.24f, "Self size.95")
            .Key(0.34f, "Self size1.03")
            .Key(0.45f, Pose.Rest),

        Rotate = new Clip("Rotate", 0.9f)
            .Key(0, Pose.Rest)
            .Key(0.16f, "Self z14 squash.08")
            .Key(0.68f, "Self z-376 squash-.03", Ease.CubicBoth)
            .Key(0.9f, "Self z-360"),

        /// <summary>Look here: three soft beats.</summary>
        Animate = new Clip("Animate", 2.1f)
            .Key(0, Pose.Rest)
            .Keys(0.2f, 0.3f, "Self size1.12 z3", "Self size1.01", "Self size1.12 z-3", "Self size1.01", "Self size1.12 z3")
            .Key(2.1f, Pose.Rest);

    public static readonly AnimatorPlan Plan = AnimatorPlan.Answers("Prop", Jump, Shake, Click, ClickWrong, Bump, Rotate, Animate);
}
