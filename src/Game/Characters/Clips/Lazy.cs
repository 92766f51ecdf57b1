using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Ways to sit, lie and sleep: leaning to one side, on the elbow, on the belly, against a tree.</summary>
public static class Lazy
{
    static readonly Pose
        Aside = Rests.Seat + "Hips z-7 right.02, Chest z9 y10, Head z5 y6, UpperArmRight z26 x30 y10, LowerArmRight z-6, StepLeft right.05 ahead-.02",
        Sporty = Rests.Seat + "Chest x-6, Step* right.05, Reach* amount1 right.02 up-.16 ahead-.1",
        /// <summary>On the elbow, the head in the hand, one knee up.</summary>
        OnElbow = "Root amount1 z76 up.105 right.36, Hips z-8, Chest z-14, Head z-34 x4, FaceLeft amount1 right-.07 up.0 ahead-.1, UpperArmRight z-30 x-20, "
            + "LowerArmRight x-20, StepRight ahead.08 up.08 x10, StepLeft right.03, Tail1 x-25",
        /// <summary>On the belly, chin in both hands, and the feet wave behind.</summary>
        OnBelly = "Root amount1 x80 up.09 ahead-.2, Hips x-8, Spine x-10, Chest x-16, Head x-46, Face* amount1 right.02 up-.05 ahead-.03, Step* up.1 ahead-.13 x80";

    public static readonly Clip
        SitLeft = Sit("SitLeft", Aside.Mirror), SitRight = Sit("SitRight", Aside), SitFromExcersizes = Sit("SitFromExcersizes", Sporty),
        SitLayLeft = Sit("SitLayLeft", OnElbow), SitLayRight = Sit("SitLayRight", OnElbow.Mirror), SitLayLeft2 = Kick("SitLayLeft2"), SitLayRight2 = Kick("SitLayRight2"),
        SitDownLeft = Down("SitDownLeft", Aside.Mirror), SitDownRight = Down("SitDownRight", Aside), SitDownFromExcersizes = Down("SitDownFromExcersizes", Sporty),
        SitDownLayLeft = Down("SitDownLayLeft", OnElbow), SitDownLayRight = Down("SitDownLayRight", OnElbow.Mirror),
        SitDownLayLeft2 = Down("SitDownLayLeft2", OnBelly), SitDownLayRight2 = Down("SitDownLayRight2", OnBelly),
        SitAtOnce = new Clip("SitAtOnce", 0.05f).Key(0, Rests.Seat).Key(0.05f, Rests.Seat);

    static readonly Pose AtTree = Rests.Seat + "Hips x-12, Spine x-4, Head x20 z9, Reach* amount1 right-.14 up.0 ahead.19, Hand* z-38, StepRight right.02 z10, "
        + "StepLeft right-.02 z-10";

    public static readonly Clip SleepNearTree = new Clip("SleepNearTree", 3.4f, loop: true)
        .Key(0, AtTree).Key(1.5f, AtTree + "Chest size1.05 x-4, Head x-5 z2").Key(1.8f, AtTree + "Chest size1.05 x-4, Head x-5")
        .Event(0, "Feel", "Sleep");

    /// <summary>He wakes up and rubs his eyes.</summary>
    public static readonly Clip WakeUpChar = Act("WakeUpChar", 2.8f, "", (0.3f, "Hips up-.015, Chest x7, Head x12"))
        .Again(0.55f, 0.13f, 6, "Chest x6, Head x9 z5, Face* amount1 up.14 right.03", "Chest x6, Head x9 z-5, Face* amount1 up.11 right.05")
        .Key(1.65f, Stretched + "Hips up-.01, Head z6, LowerArm* z30").Key(1.95f, Stretched + "Head z-6, LowerArm* z36")
        .Key(2.3f, Stand + "Hips up-.014 squash.04, UpperArm* z10, Head x5").Key(2.5f, Stand + "Head y10 x-3")
        .Event(0, "Feel", "Tiredness").Event(1.4f, "Mouth", "O").Event(2.1f, "Mouth", "Rest").Event(2.2f, "Feel", "Joy").Event(2.7f, "Feel", "None");

    static Clip Sit(string name, Pose pose) => new Clip(name, 3.4f, loop: true).Key(0, pose + "Head z-2 y-5").Key(1.4f, pose + "Head z3 y5, Chest x1.5")
        .Key(2.2f, pose + "Head z2 y7 x-3");

    static Clip Kick(string name) => new Clip(name, 2.4f, loop: true)
        .Key(0, OnBelly + "StepRight up.02 ahead.03, StepLeft ahead-.03 up-.04, Head z5")
        .Key(0.6f, OnBelly + "StepLeft up.02 ahead.03, StepRight ahead-.03 up-.04, Head z2")
        .Key(1.2f, OnBelly + "StepRight up.02 ahead.03, StepLeft ahead-.03 up-.04, Head z-5")
        .Key(1.8f, OnBelly + "StepLeft up.02 ahead.03, StepRight ahead-.03 up-.04, Head z-2");

    static Clip Down(string name, Pose pose) => new Clip(name, 1.05f)
        .Key(0, Stand).Key(0.2f, Stand + "Hips up.012 squash-.04, Head x8, UpperArm* z14").Key(0.5f, Crouch + "Hips up.01, UpperArm* x-60")
        .Key(0.74f, pose + "Hips squash.09, Head x8", Ease.QuadIn).Key(0.88f, pose + "Hips squash-.03, Head x-4").Key(1.05f, pose);
}
