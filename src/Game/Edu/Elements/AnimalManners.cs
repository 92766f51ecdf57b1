using System.Globalization;

namespace Game.Edu.Elements;

/// <summary>How each kind runs, and what it does to pass the time. That takes less than a second, because the next time may come after one.</summary>
static class AnimalManners
{
    static readonly Pose Calm = AnimalClips.Calm, Happy = AnimalClips.Happy;

    public static readonly ClipSet
        Elephant = new(Trot(0.5f, 26, 0.07f, Sounds.Thud_1).Wave("Trunk z16, Ear z12, EarFar z-8"), Pass("Trunk z36, Head z5", "Trunk z-10, Ear z12", "Trunk z24, Ear z-6"), Nap(0.27f)),
        Hippo = new(Waddle(0.44f, 7, Sounds.Thud_2), Pass("Whole squash.05, Head z8", "Head z-4, Tail z30", "Tail z-30"), Nap(0.16f)),
        Rhino = new(Trot(0.36f, 32, 0.06f, Sounds.Thud_2, "Head z-13, Tail z-30"), Pass("Head z-12 up-.04", "Head z8, Ear z14", "Ear z-10"), Nap(0.25f)),
        Zebra = new(Trot(0.42f, 36, 0.13f, Sounds.Knock_1).Wave("Head z5", 2), Pass("Head z-9, Ear z10", "Head z6, Tail z-28", "Tail z20"), Nap(0.34f)),
        Gazelle = new(Leap(0.52f, 0.55f, 46, Sounds.Step_2), Pass("Head z5, Ear z14, Tail z24", "Ear z-12, Tail z-24", "Ear z10, Tail z24"), Nap(0.35f)),
        Cheetah = new(Leap(0.36f, 0.12f, 60, Sounds.Step_1), Pass("Whole squash.06, Tail z14, Head z-6", "Tail z-14, Head z4", "Tail z10"), Nap(0.34f)),
        // She finds everything funny.
        Hyena = new(Trot(0.42f, 34, 0.1f, Sounds.Step_3).Wave("Head z6"), Pass("Head z9 up.03", "Head z3", "Head z9 up.03", Happy), Nap(0.34f)),
        // He throws up his arms. They would vanish behind his big head if he raised them any higher.
        Monkey = new(Waddle(0.4f, 10, Sounds.Step_4, "LegFront z-75, LegFrontFar z75"), Pass("LegFront z-76, Head z-6", "LegFront z-94, Head z-4", "LegFront z-76, Head z-6"),
            AnimalClips.Joy.With("Joy", "LegFront z-85, LegFrontFar z50"), Nap(0, 0)),
        Ostrich = new(Trot(0.36f, 44, 0.1f, Sounds.Step_2).Wave("Head z8", 2).Wave("Wing z14", 2), Pass("Head z-26", "Head z10", "Head z-5, Wing z-14"), Nap(0.52f)),
        Crocodile = new(Waddle(0.44f, 7, Sounds.Thud_1), Pass("Head z5, Tail z6", "Jaw z-9, Head z5", "Tail z-6"), Meal(), Spit(), Nap(0, 0));

    /// <summary>Legs swing crosswise, and the body bounces at each step.</summary>
    public static Clip Trot(float seconds, float swing, float bounce, string step, string posture = "") => Bounce(seconds, bounce, step, posture)
        .Wave($"LegFront z{Text(swing)}, LegFrontFar z{Text(-swing)}, LegBack z{Text(-swing)}, LegBackFar z{Text(swing)}, Tail z10");

    /// <summary>From one side to the other, with short legs.</summary>
    public static Clip Waddle(float seconds, float sway, string step, string posture = "") => Bounce(seconds, 0.05f, step, posture)
        .Wave($"Whole z{Text(sway)}, Head z{Text(-sway / 2)}, LegFront z20, LegFrontFar z-20, LegBack z-20, LegBackFar z20, Tail z12");

    static Clip Bounce(float seconds, float height, string step, string posture) => new Clip("Run", seconds, loop: true)
        .Key(0, Calm + posture).Key(seconds / 4, Calm + posture + $"Whole up{Text(height)}").Key(seconds / 2, Calm + posture).Key(seconds * 0.75f, Calm + posture + $"Whole up{Text(height)}")
        .Event(0.01f, "Sound", step, 0.16f).Event(seconds / 2, "Sound", step, 0.12f);

    /// <summary>Gathers its legs and flies with all four stretched out.</summary>
    public static Clip Leap(float seconds, float height, float reach, string step) => new Clip("Run", seconds, loop: true)
        .Key(0, Calm + $"Whole squash.08 z5, LegFront z{Text(-reach * 0.6f)}, LegFrontFar z{Text(-reach * 0.4f)}, LegBack z{Text(reach * 0.6f)}, LegBackFar z{Text(reach * 0.4f)}")
        .Key(seconds / 2, Calm + $"Whole up{Text(height)} squash-.04 z-2, LegFront z{Text(reach)}, LegFrontFar z{Text(reach * 0.8f)}, LegBack z{Text(-reach)}, LegBackFar z{Text(-reach * 0.8f)}, Tail z-14, Head z4")
        .Event(0.01f, "Sound", step, 0.2f);

    /// <summary>Glad about whatever flies into its mouth: it snaps, chews twice and swallows.</summary>
    static Clip Meal() => new Clip("Joy", 1.6f)
        .Key(0, Calm + "Head z16, Jaw z-16")
        .Key(0.28f, Calm + "Head z18, Jaw z-18")
        .Key(0.36f, Happy + "Head z-5, Jaw z3, Whole squash.07", Ease.QuadIn).Event(0.34f, "Sound", Sounds.Munch_1, 0.8f)
        .Key(0.54f, Happy + "Head z6, Jaw z-8")
        .Key(0.66f, Happy + "Head z-3, Jaw z2, Whole squash.04").Event(0.64f, "Sound", Sounds.Munch_2, 0.8f)
        .Key(0.84f, Happy + "Head z6, Jaw z-7")
        .Key(0.96f, Happy + "Head z-3, Jaw z2, Whole squash.04").Event(0.94f, "Sound", Sounds.Munch_3, 0.8f)
        .Key(1.12f, Happy + "Head z12 up.03, Jaw z10, Whole squash-.05").Event(1.1f, "Sound", Sounds.Gulp, 0.8f)
        .Key(1.32f, Happy + "Whole squash.08, Torso wide1.06, Tail z-10, LegFront z20")
        .Key(1.6f, Calm);

    /// <summary>Lies down, with the legs folded forwards, and breathes slowly. Who sits already only lets its head sink.</summary>
    /// <param name="low">How much lower it is then.</param>
    static Clip Nap(float low, float folded = 78)
    {
        var lies = AnimalClips.Asleep + $"Whole up{Text(-low)}, LegFront z{Text(folded)}, LegFrontFar z{Text(folded)}, LegBack z{Text(folded)}, LegBackFar z{Text(folded)}";
        return new Clip("Sleep", 3, loop: true).Key(0, lies + "Head z-10, Whole squash.03").Key(1.5f, lies + "Head z-7, Whole squash-.03");
    }

    /// <summary>Bites, wonders, and spits it out.</summary>
    static Clip Spit() => new Clip("No", 1.2f)
        .Key(0, Calm + "Head z15, Jaw z-15")
        .Key(0.1f, Calm + "Head z-4, Jaw z2, Whole squash.05", Ease.QuadIn).Event(0.08f, "Sound", Sounds.Knock_1, 0.8f)
        .Key(0.2f, Calm + "Eyes size1.14")
        .Key(0.42f, Calm + "Eyes size1.14, Head z-6, Whole squash.06 z5")
        .Key(0.52f, Calm + "Head z17, Jaw z-19, Whole z-6, LegFront z30", Ease.QuadOut).Event(0.46f, "Sound", Sounds.Spit, 0.8f)
        .Keys(0.7f, 0.12f, Calm + "Head z4 right-.05, Eyes right-.1", Calm + "Head z2 right.05, Eyes right.1", Calm + "Head z2 right-.03, Eyes right-.06")
        .Key(1.2f, Calm);

    public static Clip Pass(Pose first, Pose second, Pose third, Pose? face = null)
    {
        face ??= Calm;
        return new Clip("Idle", 0.9f).Key(0, Calm).Key(0.22f, face + first).Key(0.44f, face + second).Key(0.66f, face + third).Key(0.9f, Calm);
    }

    public static string Text(float number) => number.ToString("0.###", CultureInfo.InvariantCulture);
}
