namespace Places.Showrooms.Rehearsal;

/// <summary>A small tablet before the camera that shows how to shake it. It is seen only while a script asks for that.</summary>
static class ShakyTablet
{
    static readonly AnimatorPlan Plan = new AnimatorPlan("Tablet").Flags("shake")
        .State("Rest").To("Shaking", "shake")
        .State("Shaking", new Clip("Shake", 1.6f, loop: true)
            .Key(0, Pose.Rest).Keys(0.1f, 0.1f, "Self z16 up.05", "Self z-16 up-.05", "Self z18 up.06", "Self z-18 up-.06", "Self z14 up.04", "Self z-8").Key(0.8f, Pose.Rest).Key(1.6f, Pose.Rest))
            .To("Rest", "!shake");

    public static void Put(SceneObject all)
    {
        var tablet = new SceneObject("Tablet", all) { Active = false };
        tablet.Show("Case", Forms.Box(new(0.62f, 0.44f, 0.05f), 0.05f), Vector3.Zero, "#5B6BE0");
        tablet.Show("Glass", Forms.Box(new(0.5f, 0.34f, 0.03f), 0.03f), new(0, 0, -0.025f), "#BFEFFF", ink: 0);
        foreach (var side in new[] { -1, 1 }) tablet.Show("Eye", Forms.Ball(0.03f, 16), new(0.1f * side, 0.03f, -0.045f), "#3A3A6A", ink: 0);
        tablet.Show("Mouth", Forms.Ball(0.045f, 16), new(0, -0.07f, -0.03f), "#FF6F91", ink: 0);
        var animator = tablet.Add<Animator>(a => a.Plan = Plan);
        all.Add<ShakeHintService>(s => (s.animator, s.target, s.offset) = (animator, tablet, new(-0.5f, 0.25f, 3)));
    }
}
