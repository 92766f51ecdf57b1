using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Gestures about his own body: belly, nose, itches.</summary>
public static class Bellies
{
    static readonly Pose
        OnBelly = "ReachRight amount1 right-.17 up.0 ahead.2, HandRight z-38", BothOnBelly = "Reach* amount1 right-.14 up.0 ahead.2, Hand* z-38",
        Proud = "Hips ahead.014 x-3, Chest x-7, Head x12";

    /// <summary>The hands go around in circles on the belly.</summary>
    public static readonly Clip
        StrokingBelly = Round("StrokingBelly", OnBelly, 0.03f), StrokingBigBelly = Round("StrokingBigBelly", BothOnBelly + "Hips ahead.012 x-4, Chest x-4", 0.06f),
        TouchBelly = Act("TouchBelly", 1.7f, "Interest", (0.3f, OnBelly + "Chest x4, Head x18"),
            (0.5f, OnBelly + "ReachRight ahead.05, Chest x3, Head x14 z4"), (0.64f, OnBelly + "ReachRight ahead-.02, Chest x5 squash.03, Head x20 z4"),
            (0.85f, OnBelly + "ReachRight ahead.05, Chest x3, Head x14 z-4"), (1, OnBelly + "ReachRight ahead-.02, Chest x5 squash.03, Head x20 z-4"),
            (1.3f, "Head x-6 z4")),
        IndexToBelly = Act("IndexToBelly", 1.6f, "Interest", (0.16f, "Chest x-3, Head x-4, UpperArmRight z16"), (0.36f, OnBelly + Proud),
            (0.9f, OnBelly + Proud + "Head x-6 z6"), (1.15f, OnBelly + Proud + "Head x-14 z-4")),
        PointToSelf = Act("PointToSelf", 1.6f, "Pride", (0.16f, "Chest x3, Head x4, UpperArmRight z16"),
            (0.36f, "ReachRight amount1 right-.2 up.07 ahead.16, Chest x-9, Head x-6"),
            (0.52f, "ReachRight amount1 right-.2 up.07 ahead.2, Chest x-8, Head x-4"),
            (0.66f, "ReachRight amount1 right-.2 up.07 ahead.16, Chest x-10, Head x-8 z5"),
            (1.15f, "ReachRight amount1 right-.2 up.07 ahead.16, Chest x-9, Head x-7 z7"));

    /// <summary>He drums on his belly.</summary>
    public static readonly Clip SlammingBelly = Act("SlammingBelly", 1.8f, "Laughter", (0.16f, "Reach* amount1 right-.04 up.02 ahead.2, Chest x-6, Head x-4"))
        .Again(0.28f, 0.12f, 9, BothOnBelly + Proud + "Chest squash.025, Head z4", "Reach* amount1 right-.07 up.02 ahead.22, Chest x-7, Head x8 z-3, Hips ahead.014")
        .Heard(0.28f, Sounds.Thud_1).Heard(0.52f, Sounds.Thud_2).Heard(0.76f, Sounds.Thud_1).Heard(1, Sounds.Thud_2).Heard(1.24f, Sounds.Thud_1);

    static readonly Pose
        Drawn = "Hips up.014 squash-.05, Chest x-13 size1.04, Head x-20", Burst = "Hips up-.04 x12 squash.09, Spine x6, Chest x16, Head x26, UpperArm* x34 z12, "
            + "Step* up.0";

    /// <summary>He breathes in, breathes in again, and sneezes.</summary>
    public static readonly Clip Sneeze = Achoo("Sneeze", 2.5f, 0.75f), Apchoe = Achoo("Apchoe", 1.8f, 0);

    public static readonly Clip
        Sniff = Act("Sniff", 1.6f, "Interest", (0.2f, "Hips ahead.02 x4, Chest x6, Head x-12 ahead.012"),
            (0.32f, "Chest x2 size1.015, Head x-16 z4 ahead.014"), (0.42f, "Hips ahead.014 x4, Chest x6, Head x-7 z4"),
            (0.54f, "Chest x2 size1.015, Head x-17 z-4 y-14 ahead.014"), (0.64f, "Hips ahead.014 x4, Chest x6, Head x-7 y-14"),
            (0.76f, "Chest x1 size1.025, Head x-19 y14 ahead.014"), (1.1f, "Chest x3, Head x-8 z5 y8"), (1.3f, "Head x5")),
        Dizzy = new Clip("Dizzy", 2.4f).Key(0, Stand)
            .Keys(0.24f, 0.24f, Reel(0), Reel(1), Reel(2), Reel(3), Reel(0), Reel(1), Reel(2) * 0.7f + Stand * 0.3f).Key(1.94f, Stand + "Head y16")
            .Key(2.03f, Stand + "Head y-16").Key(2.12f, Stand + "Head y8").Key(2.4f, Stand)
            .Event(0, "Feel", "Tiredness").Event(1.9f, "Feel", "Surprise").Event(2.3f, "Feel", "None"),
        DizzyWithYawnEnding = new Clip("DizzyWithYawnEnding", 3.6f).Key(0, Stand)
            .Keys(0.26f, 0.26f, Reel(0), Reel(1), Reel(2), Reel(3), Reel(0), Reel(1)).Key(1.95f, Stand + "Chest x8, Head x14")
            .Key(2.5f, Stretched + "Hips up-.015, Head x-8 z6, LowerArm* z40").Key(2.85f, Stretched + "Hips up-.01, Head x-10 z-4, LowerArm* z46")
            .Key(3.2f, Stand + "Hips up-.02 squash.04, Chest x7, Head x14").Key(3.6f, Stand)
            .Event(0, "Feel", "Tiredness").Event(2.1f, "Mouth", "O").Event(2.15f, "Feel", "Sleep").Event(3, "Mouth", "Rest").Event(3, "Feel", "Tiredness")
            .Event(3.5f, "Feel", "None");

    static readonly Pose
        /// <summary>One hand scratches under the other arm.</summary>
        Rub = "Hips z-4 right-.01, Chest z7 x3, Head z12 x6 y12, UpperArmLeft z-92 y14, LowerArmLeft z-80, ReachRight amount1 right-.32 up.0 ahead.14",
        AtBack = "Hips x6, Chest x8 y-8, Head z-6 x-4, UpperArmRight x46 z10, LowerArmRight x-70 z-34";

    /// <summary>He scratches himself in several places.</summary>
    public static readonly Clip
        Scratching = Act("Scratching", 2, "Disgust", (0.16f, "Head z-5, Chest z-3")).Again(0.34f, 0.1f, 10, Rub, Rub + "ReachRight up.07, Chest z-2, Head z-3")
            .Key(1.55f, Stand + "Head x-6 z4"),
        Itch = Act("Itch", 2, "Disgust", (0.14f, "Chest y6, Head y10 x-4")).Again(0.32f, 0.1f, 11, AtBack, AtBack + "UpperArmRight x-8 z8, LowerArmRight x14, "
            + "Hips y5, Chest y-3").Key(1.6f, Stand + "Chest x-5, Head x-8"),
        DustOff = Act("DustOff", 1.9f, "Pride", (0.2f, "Chest x5, Head x12"))
            .Again(0.34f, 0.13f, 4, "ReachRight amount1 right-.26 up.08 ahead.18, Chest z-4 y6, Head x12 y12 z-4", "ReachRight amount1 right-.2 up-.08 ahead.2, "
                + "Chest z-3 y6, Head x14 y10")
            .Again(0.9f, 0.13f, 4, "ReachLeft amount1 right.26 up.08 ahead.18, Chest z4 y-6, Head x12 y-12 z4", "ReachLeft amount1 right.2 up-.08 ahead.2, "
                + "Chest z3 y-6, Head x14 y-10").Key(1.55f, Stand + "Chest x-6, Head x-6"),
        Toweling = Act("Toweling", 2.2f, "Joy", (0.2f, "Chest x5, Head x8")).Again(0.4f, 0.12f, 11, "Face* amount1 right.1 up.2 ahead-.07, Chest x5 z4, "
            + "Head x10 z10", "Face* amount1 right.1 up.24 ahead-.09, Chest x5 z-4, Head x12 z-10").Key(1.85f, Stand + "Head y14 x-4");

    /// <summary>He wipes his feet, or shows them.</summary>
    public static readonly Clip
        WipeFeet = new Clip("WipeFeet", 2.2f).Key(0, Stand).Key(0.2f, Stand + "Hips right.03 z3, Head x14")
            .Keys(0.32f, 0.12f, Wipe(0), Wipe(1), Wipe(0), Wipe(1), Wipe(0)).Key(0.98f, Stand + "Head x12, Hips up.01")
            .Keys(1.12f, 0.12f, Wipe(0).Mirror, Wipe(1).Mirror, Wipe(0).Mirror, Wipe(1).Mirror, Wipe(0).Mirror).Key(1.86f, Stand + "Chest x-5, Head x-6").Key(2.2f, Stand)
            .Heard(0.4f, Sounds.Rustle).Heard(1.2f, Sounds.Rustle),
        ShowFeet = new Clip("ShowFeet", 2.2f).Key(0, Stand).Key(0.2f, Stand + "Hips right.02 z2")
            .Key(0.46f, Foot).Key(0.66f, Foot + "StepLeft z20").Key(0.86f, Foot + "StepLeft z-20").Key(1.06f, Foot + "StepLeft z16")
            .Key(1.5f, Foot + "Head x-16").Key(1.85f, Stand + "Hips up-.01").Key(2.2f, Stand)
            .Event(0.2f, "Feel", "Interest").Event(1.4f, "Feel", "Joy").Event(2.1f, "Feel", "None");

    static Pose Foot => Stand + "Hips right.045 z8 x-8, Chest z-10 x3, Head x14 z-4, StepLeft up.08 ahead.15 x-50, UpperArmRight z36, UpperArmLeft z-18";
    static Pose Wipe(int back) => Stand + "Hips right.035 z4 x4, Chest z-5 x5, Head x16, UpperArm* z14" + (back == 0 ? "StepLeft ahead.05 up.004 x-4, "
        + "Hips y-4" : "StepLeft ahead-.07 up.01 x14, Hips y4");

    /// <summary>A quarter of a dizzy circle: the head goes around, and the hips balance it.</summary>
    static Pose Reel(int quarter)
    {
        var (sin, cos) = MathF.SinCos(quarter * MathF.PI / 2);
        return Stand + FormattableString.Invariant($"Hips right{-0.018f * sin:0.###} ahead{0.012f * cos:0.###} z{4 * sin:0.#} x{3 * cos:0.#}, Chest z{5 * sin:0.#} x{5 * cos:0.#}, Head z{13 * sin:0.#} x{12 * cos + 4:0.#}, UpperArm* z18");
    }

    static Clip Round(string name, Pose hands, float wide)
    {
        var clip = Act(name, 2, "Joy", (0.22f, "Chest x4, Head x8"));
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            clip.Key(0.4f + i * 0.14f, Stand + hands + Proud + FormattableString.Invariant($"ReachRight right{0.05f * sin:0.###} up{wide * cos:0.###}, ReachLeft right{-0.05f * sin:0.###} up{wide * cos:0.###}, Chest z{2 * sin:0.#}, Head z{6 * sin:0.#}"));
        }
        return clip;
    }

    static Clip Achoo(string name, float seconds, float doubt)
    {
        var clip = Act(name, seconds, "", (0.2f, Drawn * 0.4f), (0.34f, Drawn * 0.25f), (0.56f, Drawn * 0.8f + "UpperArm* z10"));
        if (doubt > 0) clip.Key(0.66f, Stand + Drawn * 0.7f).Key(0.95f, Stand + "Head x-3 z5").Key(1.15f, Stand + "Head x-2 z6");
        return clip.Key(doubt + 0.66f, Stand + Drawn + "UpperArm* z14, LowerArm* z16")
            .Key(doubt + 0.74f, Stand + Burst, Ease.QuadIn).Key(doubt + 0.9f, Stand + Burst * 0.8f)
            .Key(doubt + 1.16f, Stand + "Hips up.01, Chest x-4, Head x-6 z5").Key(doubt + 1.36f, Stand + "Head x4 z-3")
            .Lag(0.02f, "LowerArm*", "Hand*")
            .Event(0.1f, "Feel", "Surprise").Event(doubt + 0.6f, "Mouth", "A").Event(doubt + 0.7f, "Mouth", "Rest").Heard(doubt + 0.68f, Sounds.Sneeze, 0.5f)
            .Event(doubt + 0.7f, "Feel", "Sleep").Event(doubt + 1.05f, "Feel", "Surprise").Event(seconds * 0.95f, "Feel", "None");
    }
}
