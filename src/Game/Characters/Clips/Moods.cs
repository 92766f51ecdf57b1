using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>How he stands while a feeling lasts. One knows it from afar, and without a word: <c>animator.Set(AnimatorNames.MoodIndex, Moods.IndexOf(Moods.MoodShame))</c></summary>
public static class Moods
{
    static readonly Pose
        Slump = "ShoulderRight z-8, ShoulderLeft z8, UpperArm* z-4, Hips up-.02, Chest x12, Head x10",
        Akimbo = "Chest x-5, UpperArm* z26 x14, LowerArm* z-84 x-12, Hand* z-20",
        AtChin = "FaceRight amount1 right.03 up-.02 ahead.02";

    public static readonly Clip
        MoodBored = Last("MoodBored", 3.2f, "Boredom", "Hips right.012 z3 up-.01, Chest x8 z-6, Head z-14 x4, FaceRight amount1 right.09 up.01 ahead.0, UpperArmLeft z2", "Head z3 x3, Chest z-1"),
        MoodContempt = Last("MoodContempt", 2.8f, "Suspicion", Akimbo + "Chest y-10 x-3, Head y18 z-8 x6", "Head y5 x3, Chest y-2"),
        MoodDisgust = Last("MoodDisgust", 1.6f, "Disgust", "Hips ahead-.02 x-5, Chest x-8 y10, Head y14 x2 z8, Reach* amount1 right-.04 up.1 ahead.25, Hand* x-60", "Head y6 z2, Chest x-2, Reach* up.01"),
        MoodExcitation = Last("MoodExcitation", 0.7f, "Excitement", "Chest x-6, Head x-6, UpperArm* z100 y-16, LowerArm* z16", "Hips up.03 squash-.05, Head z4, UpperArm* z12"),
        MoodGrief = Last("MoodGrief", 3.4f, "Disappointment", Slump + "Head x4, Chest x2, LowerArm* x-4", "Head y7 x2, UpperArm* x5"),
        MoodInterest = Last("MoodInterest", 2.6f, "Interest", "Hips ahead.016 x5, Chest x7, Head z-12 x-6 ahead.014, " + AtChin, "Head z-4 ahead.006, Chest x2"),
        MoodJoy = Last("MoodJoy", 1.5f, "Joy", "Chest x-5, Head x-3, Reach* amount1 right-.14 up.07 ahead.18", "Hips right.014 z4, Head z8, Chest z-3"),
        MoodRage = Last("MoodRage", 0.5f, "Anger", Fists + "ShoulderRight z10 up.014, ShoulderLeft z-10 up.014, Hips up-.02 x4, Chest x9 squash.02, Head x8, UpperArm* z24 x20, LowerArm* x-50 z-14", "Head y3, Hips squash.02, LowerArm* x6"),
        MoodSad = Last("MoodSad", 2.2f, "Sadness", Fists + "Chest x10, Head x8 z4, FaceRight amount1 up.13 right.07 ahead.0, UpperArmLeft z-4", "Head x4, FaceRight up.012, Chest x3"),
        MoodShame = Last("MoodShame", 3, "Shame", "Hips up-.012 z-3, Chest x10 y12, Head x12 y10 z8, Reach* amount1 right-.17 up-.12 ahead.17, StepLeft y-14 , StepRight y14", "Hips z2, Head z4, Chest y4"),
        MoodShock = Last("MoodShock", 0.4f, "Shock", "Hips ahead-.016 up-.006, Chest x-6, Head x-4, Face* amount1 right.1 up.02 ahead-.05", "Head z1.5, Hips right.003"),
        MoodSurprise = Last("MoodSurprise", 2.4f, "Surprise", "Hips up.014 squash-.04 ahead-.01, Step* x8, Chest x-8, Head x-8, UpperArm* z34 x-16, LowerArm* z30, Hand* z20", "Head z3, UpperArm* z4"),
        MoodWeary = new Clip("MoodWeary", 3.6f, loop: true)
            .Key(0, Stand + Slump)
            .Key(0.6f, Stand + "Chest x-8, Head x-14 z5, FaceRight amount1 ahead.07 up-.02, UpperArmLeft z90 y-12, LowerArmLeft z30")
            .Key(2.4f, Stand + "Chest x-9, Head x-17 z-3, FaceRight amount1 ahead.07 up-.02, UpperArmLeft z98 y-12, LowerArmLeft z44")
            .Key(3, Stand + Slump + "Head x6 z8")
            .Event(0.35f, "Feel", "Yawn").Event(2.6f, "Feel", "Tiredness");

    /// <summary>In the order of <see cref="Faces.EmotionTypeEnum"/>, which has no weariness.</summary>
    public static IReadOnlyList<Clip> All { get; } =
        [MoodBored, MoodContempt, MoodDisgust, MoodExcitation, MoodGrief, MoodInterest, MoodJoy, MoodRage, MoodSad, MoodShame, MoodShock, MoodSurprise, MoodWeary];

    public static int IndexOf(Clip mood) => All.ToList().IndexOf(mood) + 1;

    /// <summary>Sways about a pose for as long as he is asked to.</summary>
    static Clip Last(string name, float seconds, string face, Pose pose, Pose sway) =>
        new Clip(name, seconds, loop: true).Key(0, Stand + pose).Wave(sway * 0.5f).Event(0, "Feel", face);
}
