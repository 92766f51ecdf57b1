using static Game.Edu.Elements.AnimalManners;

namespace Game.Edu.Elements;

/// <summary>How land animals run and pass the time, also those of long ago.</summary>
static class LandManners
{
    public static readonly ClipSet
        Deer = new(Leap(0.56f, 0.42f, 40, Sounds.Step_2), Pass("Head z-6, Ear z16, EarFar z-16", "Head z5, Ear z-8, EarFar z8, Tail z-26", "Ear z12, EarFar z-12, Tail z14"), Doze(0.32f)),
        // He waves, and holds on to his honey.
        Bear = new(Waddle(0.5f, 8, Sounds.Thud_2), Pass("LegFrontFar z20, Head z-4", "LegFrontFar z-12, Head z-5", "LegFrontFar z20, Head z-4"),
            AnimalClips.Joy.With("Joy", "LegFront z-16, LegFrontFar z-20"), Doze(0, ", LegFrontFar z-100")),
        Armadillo = new(Waddle(0.26f, 4, Sounds.Step_1), Pass("Head z-9, Ear z10", "Head z5 right-.1, EarFar z-12", "Head z-6, Tail z16"), Roll(), Doze(0.16f)),
        FoxCub = new(Leap(0.42f, 0.36f, 26, Sounds.Step_3), Pass("Whole squash.06, Tail z10", "Tail z-10, LegBack z4", "Whole squash.06, Tail z10, Ear z8"), Doze(0)),
        Koala = new(Waddle(0.62f, 9, Sounds.Step_4), Pass("Head z6", "LegFront z12, Head z-4", "LegFront z4, Head z-2"), Doze(0)),

        Cat = new(Leap(0.44f, 0.26f, 12, Sounds.Step_1), Pass("Tail z8, Ear z8", "Tail z-6, Head z8", "Tail z8, Head z4, EarFar z-8"), Doze(0)),
        Dog = new(Trot(0.32f, 38, 0.13f, Sounds.Step_2).Wave("Ear z14, EarFar z-10"), Pass("Tail z24, Head z4", "Tail z-20, Ear z10", "Tail z24, Head z4"), Doze(0.24f)),
        Poodle = new(Trot(0.28f, 26, 0.08f, Sounds.Step_1).Wave("Ear z12", 2), Pass("Head z8 up.03", "Head z10 up.03, Tail z-16", "Head z8, Tail z16"), Doze(0.2f)),
        Horse = new(Trot(0.44f, 32, 0.16f, Sounds.Knock_1).Wave("Mane z-6", 2), Pass("LegFrontFar z16, Head z-8", "LegFrontFar z-10, Head z6", "LegFrontFar z14, Tail z-14"), Doze(0.36f, ", LegFrontFar size.3")),

        Lion = new(Trot(0.54f, 26, 0.06f, Sounds.Thud_1), Pass("Mane size1.06, Head z5", "Mane size1.08, Tail z-14", "Mane size1.04, Tail z14"), Doze(0.24f)),
        Tiger = new(Trot(0.56f, 30, 0.03f, Sounds.Step_1, "Head z-6 up-.06"), Pass("Head z-6 up-.08, Tail z8", "Head up-.08, Tail z-10, Whole squash.05", "Head z-4, Tail z8"), Doze(0.24f)),
        // He lifts his nose and chews.
        Camel = new(Trot(0.64f, 22, 0.05f, Sounds.Thud_1).Wave("Head z5"), Pass("Head z8 right.03", "Head z9 right-.04", "Head z8 right.03"), Doze(0.36f)),

        Tyrannosaur = new(Trot(0.5f, 24, 0.07f, Sounds.Thud_2).Wave("Head z4", 2), Pass("LegFront z14, LegFrontFar z-10, Head z5", "LegFront z-12, LegFrontFar z12, Head z5", "LegFront z14, LegFrontFar z-10"), Doze(0)),
        Triceratops = new(Trot(0.4f, 26, 0.06f, Sounds.Thud_2, "Head z-8"), Pass("Head z-10 up-.04", "Head z7, Tail z-10", "Head z-5, Tail z8"), Doze(0.2f)),
        Stegosaur = new(Waddle(0.66f, 4, Sounds.Thud_1).Wave("Plates z3"), Pass("Tail z-14", "Tail z12, Head z6", "Tail z-14, Head z-4"), Doze(0.18f)),
        Diplodocus = new(Trot(0.74f, 18, 0.04f, Sounds.Thud_2).Wave("Head z5"), Pass("Head z-12", "Head z8, Tail z8", "Head z-8, Tail z-8"), Doze(0.2f)),
        Mammoth = new(Trot(0.54f, 22, 0.06f, Sounds.Thud_2), Pass("Trunk z-20, Head z4", "Trunk z8, Ear z12", "Trunk z-16, Ear z-6"), AnimalClips.Joy.With("Joy", "Trunk z-52"), Doze(0.12f, ", Trunk z-30"));

    /// <summary>Becomes a ball, rolls over once and comes out laughing.</summary>
    static Clip Roll()
    {
        const string ball = "Head off, Tail size.2, Hind tall.2, Fore tall.2";
        // Turns are about the ground below the animal. The middle of its shell is so far from there, and stays in place. The shell is wider than high, so it rises on its edges.
        const float x = -0.19f, y = 0.76f;
        var clip = new Clip("Joy", 1.4f).Key(0, AnimalClips.Calm).Key(0.2f, AnimalClips.Happy + "Head size.6 right-.2, Tail size.5, Hind tall.4, Fore tall.4, Whole up-.14 squash.06");
        for (var i = 0; i <= 8; i++)
        {
            var (sin, cos) = MathF.SinCos(-i * MathF.Tau / 8);
            clip.Key(0.26f + i * 0.07f, $"{ball}, Whole z{-45 * i} right{Text(x - x * cos + y * sin)} up{Text(y - x * sin - y * cos - 0.2f + 0.14f * MathF.Abs(sin))}");
        }
        return clip.Key(0.821f, ball + ", Whole up-.2").Key(0.94f, AnimalClips.Happy + "Whole squash-.08, Head up.05, Ear z12, EarFar z-12", Ease.QuadOut).Key(1.15f, AnimalClips.Happy + "Head z5").Key(1.4f, AnimalClips.Calm);
    }

    /// <summary>Lets its body down on its legs, and breathes slowly.</summary>
    /// <param name="low">How much lower it is then. Who sits already only lets its head sink.</param>
    static Clip Doze(float low, string also = "")
    {
        var legs = Text(MathF.Max(0.2f, 1 - low * 2));
        var lies = AnimalClips.Asleep + $"Whole up{Text(-low)}, Hind tall{legs}, Fore tall{legs}{also}";
        return new Clip("Sleep", 3, loop: true).Key(0, lies + "Head z-8, Whole squash.03").Key(1.5f, lies + "Head z-5, Whole squash-.03");
    }
}
