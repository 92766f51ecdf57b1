using static Game.Edu.Elements.AnimalManners;

namespace Game.Edu.Elements;

/// <summary>How birds and the bat move. A near wing rises with a negative turn, a far one with a positive one.</summary>
static class BirdManners
{
    static readonly Pose Calm = AnimalClips.Calm, Asleep = AnimalClips.Asleep;

    public static readonly ClipSet
        Penguin = new(Waddle(0.5f, 9, Sounds.Step_2, "Wing z-28, WingFar z28"), Pass("Wing z-36, WingFar z36", "Wing z-8, WingFar z8, Jaw z-14, Head z7", "Wing z-36, WingFar z36"),
            Hops("Wing z-75, WingFar z75, Jaw z-18, Scarf z-5, Tail z-16"), Roost(0.05f, "Head z-7, Legs tall.8")),
        Bat = new(Fly(0.36f, 30, "Whole up.2, Legs z-16"), Pass("Wing wide.55, WingFar wide.55, Head up-.05", "Wing wide.5, WingFar wide.5, Head up-.07", "Wing wide1.04, WingFar wide1.04, Head up.03"),
            Hops("Wing z-34, WingFar z34, Legs tall1.15"), Hang(), Hover()),
        Bird = new(Fly(0.3f, 42, "Whole up.25 z6, Legs z-34 tall.75, Wing z-24"), Pass("Head z9 up.03, Jaw z-22", "Head z-4, Tail z-14", "Head z11 up.04, Jaw z-26"),
            Hops("Wing z-58, Jaw z-24, Tail z-18"), Roost(0.2f, "Head z-9, Legs up.3 size.4")),
        // He walks, since he has all the time in the world.
        Crow = new(Trot(0.52f, 26, 0.04f, Sounds.Step_1).Wave("Head z7 right.03", 2), Pass("Head z-12, Brow up-.05", "Head z-14, Brow up-.05", "Head z7, Brow up.05"),
            Hops("Wing z-46, Jaw z-24, Tail z10, Brow up.08"), Roost(0.2f, "Head z-12, Legs up.3 size.4, Tail z-8, Wing z-6, Brow up.07")),
        Chick = new(Hopping(0.4f, 0.16f, 28, Sounds.Step_4), Pass("Wing z-30, Shell z4", "Wing z14, Shell z-4, Jaw z-20", "Wing z-30, Shell z4"),
            Hops("Wing z-44, Jaw z-20, Shell up-.07"), Roost(0.1f, "Head up-.16, Legs up.2"));

    /// <summary>Two hops for joy, with all that the pose lifts.</summary>
    public static Clip Hops(Pose lifted)
    {
        var happy = AnimalClips.Happy;
        return new Clip("Joy", 1.1f)
            .Key(0, Calm)
            .Key(0.1f, happy + "Whole squash.14, Head z-5")
            .Key(0.3f, happy + lifted + "Whole up.36 squash-.07 z4", Ease.QuadOut)
            .Key(0.5f, happy + lifted * 0.2f + "Whole squash.12", Ease.QuadIn)
            .Key(0.68f, happy + lifted * 0.8f + "Whole up.18 squash-.05 z-3", Ease.QuadOut)
            .Key(0.84f, happy + "Whole squash.07", Ease.QuadIn)
            .Key(1.1f, Calm);
    }

    /// <summary>Sits down and lets its head sink.</summary>
    /// <param name="low">How much lower it is then.</param>
    public static Clip Roost(float low, Pose posture)
    {
        var sits = Asleep + posture + $"Whole up{Text(-low)}";
        return new Clip("Sleep", 3, loop: true).Key(0, sits + "Whole squash.03").Key(1.5f, sits + "Whole squash-.02, Head z2");
    }

    public static Clip Fly(float seconds, float beat, Pose posture) => new Clip("Run", seconds, loop: true).Key(0, Calm + posture)
        .Wave($"Wing z{Text(-beat)}, WingFar z{Text(beat)}").Wave("Whole up.05", 1, 0.3f);

    /// <summary>Both feet at once, with a flap that helps a little.</summary>
    static Clip Hopping(float seconds, float height, float flap, string step) => new Clip("Run", seconds, loop: true)
        .Key(0, Calm + "Whole squash.09").Key(seconds / 2, Calm + $"Whole up{Text(height)} squash-.05, Wing z{Text(-flap)}, Legs tall1.2, Head up.03")
        .Event(0.01f, "Sound", step, 0.16f);

    /// <summary>Sleeps upside down, wrapped in its wings.</summary>
    static Clip Hang()
    {
        var hangs = Asleep + "Whole up1.9 z180, Wing wide.5 z-12, WingFar wide.5 z12";
        return new Clip("Sleep", 3, loop: true).Key(0, hangs + "Whole z-2").Key(1.5f, hangs + "Whole z2");
    }

    /// <summary>Stays in the air above its place, with slow wings.</summary>
    public static Clip Hover() => new Clip("Breathe", 4.8f, loop: true)
        .Wave("Whole up.03", 4).Wave("Wing z-7, WingFar z7", 4, 0.3f)
        .Touch(0, "Eyes tall1").Touch(1.9f, "Eyes tall1").Touch(1.97f, "Eyes tall.08").Touch(2.06f, "Eyes tall1");
}
