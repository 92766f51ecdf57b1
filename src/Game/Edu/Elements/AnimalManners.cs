namespace Game.Edu.Elements;

/// <summary>How each kind runs, and what it does to pass the time. The second takes less than a second, because the next one may come after that.</summary>
static class AnimalManners
{
    static readonly Pose Calm = AnimalClips.Calm;

    public static readonly ClipSet
        Elephant = new(Trot(0.5f, 26, 0.07f).Wave("Trunk z14, Ear z10"), Pass("Trunk z34, Head z5", "Trunk z-10", "Trunk z22, Ear z10")),
        Hippo = new(Waddle(0.44f, 7), Pass("Whole squash.05, Head z8", "Head z-4, Tail z30", "Tail z-30")),
        Rhino = new(Trot(0.4f, 30, 0.06f, "Head z-12"), Pass("Head z-12 up-.04", "Head z8, Ear z14", "Ear z-10")),
        Zebra = new(Trot(0.42f, 34, 0.12f), Pass("Head z-9, Ear z10", "Head z6, Tail z-28", "Tail z20")),
        Gazelle = new(Leap(0.52f, 0.5f, 44), Pass("Head z5, Ear z14, Tail z24", "Ear z-12, Tail z-24", "Ear z10, Tail z24")),
        Cheetah = new(Leap(0.38f, 0.12f, 58), Pass("Whole squash.06, Tail z14, Head z-6", "Tail z-14, Head z4", "Tail z10")),
        Hyena = new(Trot(0.42f, 32, 0.1f).Wave("Head z6"), Pass("Head z8 up.02", "Head z3", "Head z8 up.02")),
        Monkey = new(Waddle(0.4f, 9), Pass("LegFront z-70, Head z-6", "LegFront z-95, Head z-4", "LegFront z-70, Head z-6")),
        Ostrich = new(Trot(0.36f, 42, 0.1f).Wave("Head z8", 2).Wave("Wing z14", 2), Pass("Head z-22", "Head z10", "Head z-5, Wing z-12")),
        Crocodile = new(Waddle(0.44f, 7), Pass("Head z5, Tail z6", "Jaw z-8, Head z4", "Tail z-6"));

    /// <summary>Legs swing crosswise, and the body bounces at each step.</summary>
    static Clip Trot(float seconds, float swing, float bounce, string posture = "") => new Clip("Run", seconds, loop: true)
        .Key(0, Calm + posture).Key(seconds / 4, Calm + posture + $"Whole up{Text(bounce)}").Key(seconds / 2, Calm + posture).Key(seconds * 0.75f, Calm + posture + $"Whole up{Text(bounce)}")
        .Wave($"LegFront z{Text(swing)}, LegFrontFar z{Text(-swing)}, LegBack z{Text(-swing)}, LegBackFar z{Text(swing)}, Tail z10");

    /// <summary>Both front legs, then both hind legs, and a flight in between.</summary>
    static Clip Leap(float seconds, float height, float reach) => new Clip("Run", seconds, loop: true)
        .Key(0, Calm + $"Whole squash.08 z5, LegFront z{Text(-reach * 0.6f)}, LegFrontFar z{Text(-reach * 0.4f)}, LegBack z{Text(reach * 0.6f)}, LegBackFar z{Text(reach * 0.4f)}")
        .Key(seconds / 2, Calm + $"Whole up{Text(height)} squash-.04 z-2, LegFront z{Text(reach)}, LegFrontFar z{Text(reach * 0.8f)}, LegBack z{Text(-reach)}, LegBackFar z{Text(-reach * 0.8f)}, Tail z-14, Head z4");

    /// <summary>From one side to the other, with short legs.</summary>
    static Clip Waddle(float seconds, float sway) => new Clip("Run", seconds, loop: true)
        .Key(0, Calm).Key(seconds / 4, Calm + "Whole up.05").Key(seconds / 2, Calm).Key(seconds * 0.75f, Calm + "Whole up.05")
        .Wave($"Whole z{Text(sway)}, Head z{Text(-sway / 2)}, LegFront z20, LegFrontFar z-20, LegBack z-20, LegBackFar z20, Tail z12");

    static Clip Pass(Pose first, Pose second, Pose third) => new Clip("Idle", 0.9f).Key(0, Calm).Key(0.22f, Calm + first).Key(0.44f, Calm + second).Key(0.66f, Calm + third).Key(0.9f, Calm);

    static string Text(float number) => number.ToString("0.###", System.Globalization.CultureInfo.InvariantCulture);
}
