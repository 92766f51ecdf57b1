using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>What a poke of a finger does. The first picture after it already shows that it has been felt.</summary>
public static class Touched
{
    /// <summary>Hands on the belly that was poked.</summary>
    public static readonly Pose Hold = "Reach* amount1 right-.175 up.0 ahead.2";

    static readonly Pose
        Poked = Stand + "Chest x-13 squash.05, Head x-16 squash.06, UpperArm* z38 x-16, LowerArm* z44 x-10, Hand* z24",
        GiggleRight = Stand + Hold + "Chest x12 z5 size1.02, Head x10 z9",
        GiggleLeft = Stand + Hold + "Chest x9 z-5, Head x4 z-8",
        PokedLow = "Hips up-.045 ahead-.03 x-4 squash.13",
        ShakeRight = "Hips up-.016 ahead-.015 x6 squash.05 right.008", ShakeLeft = "Hips up-.004 ahead-.015 x5 squash-.01 right-.008";

    public static readonly Clip TapReaction = new Clip("TapReaction", 1.75f)
        .Key(0, Stand)
        .Key(0.07f, Poked + PokedLow, Ease.QuadOut)
        .Key(0.17f, Poked * 0.9f + "Hips up.014 squash-.05")
        .Keys(0.32f, 0.085f, GiggleRight + ShakeRight, GiggleLeft + ShakeLeft, GiggleRight + ShakeRight, GiggleLeft + ShakeLeft, GiggleRight + ShakeRight, GiggleLeft + ShakeLeft)
        .Key(0.9f, Crouch * 0.9f, Ease.QuadOut)
        .Key(1.01f, Stretched + "Step* x36", Ease.QuadIn)
        .Key(1.16f, Stand + "Step* up.05 x26, Chest x-6, Head x-8 z5, UpperArm* z104 y-14, LowerArm* z30")
        .Key(1.33f, Land, Ease.QuadOut)
        .Key(1.5f, Stand + "Hips up.012 squash-.05, Head x-4, UpperArm* z16")
        .Key(1.75f, Stand)
        .Touch(1, "Self up0").Touch(1.15f, "Self up.15", Ease.QuadOut).Touch(1.29f, "Self up0", Ease.QuadIn)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Surprise").Event(0.2f, "Feel", "Laughter").Event(0.95f, "Feel", "Joy").Event(1.65f, "Feel", "None")
        .Event(1, "Jump").Event(1.29f, "Landed");

    /// <summary>The same for somebody who sits: the legs stay out of it.</summary>
    public static readonly Clip TapReactionNoLegs = new Clip("TapReactionNoLegs", 1.5f)
        .Key(0, Stand)
        .Key(0.07f, Poked, Ease.QuadOut)
        .Key(0.17f, Poked * 0.9f)
        .Keys(0.32f, 0.085f, GiggleRight, GiggleLeft, GiggleRight, GiggleLeft, GiggleRight, GiggleLeft, GiggleRight)
        .Key(1, Stand + "Chest x4, Head x8, UpperArm* z10")
        .Key(1.14f, Stand + "Chest x-8 squash-.05, Head x-8 z-6, UpperArm* z100 y-14, LowerArm* z34", Ease.BackOut)
        .Key(1.5f, Stand)
        .Lag(0.025f, "LowerArm*", "Hand*")
        .Event(0, "Feel", "Surprise").Event(0.2f, "Feel", "Laughter").Event(1, "Feel", "Joy").Event(1.4f, "Feel", "None");
}
