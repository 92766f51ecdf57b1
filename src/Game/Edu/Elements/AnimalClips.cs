namespace Game.Edu.Elements;

/// <summary>What all animals can do. Each kind runs and passes the time in its own manner: see <see cref="AnimalManners"/>.</summary>
static class AnimalClips
{
    /// <summary>Open eyes or squeezed ones, a smile or a laugh. Every motion says which. Squeezed eyes upside down are asleep.</summary>
    public static readonly Pose Calm = "Glad off, Laugh off", Happy = "Eyes off", Asleep = "Eyes off, Laugh off, Glad tall-1";

    /// <summary>Two hops, the second one smaller, with everything that can flap.</summary>
    public static readonly Clip Joy = new Clip("Joy", 1.1f)
        .Key(0, Calm)
        .Key(0.1f, Happy + "Whole squash.16, Head z-6")
        .Key(0.3f, Happy + "Whole up.42 squash-.08 z4, Head z8, LegFront z26, LegFrontFar z34, LegBack z-26, LegBackFar z-18, Tail z-30, Ear z16, EarFar z-12, Trunk z50, Wing z-40", Ease.QuadOut)
        .Key(0.5f, Happy + "Whole squash.14, Head z-6, Ear z-8", Ease.QuadIn)
        .Key(0.68f, Happy + "Whole up.2 squash-.05 z-3, Head z6, LegFront z16, LegFrontFar z20, LegBack z-16, LegBackFar z-10, Tail z-20, Ear z12, EarFar z-8, Trunk z36, Wing z-30", Ease.QuadOut)
        .Key(0.84f, Happy + "Whole squash.08", Ease.QuadIn)
        .Key(1.1f, Calm);

    static readonly Clip
        /// <summary>Shakes its head. A flat head turns by getting narrower, and its eyes run ahead.</summary>
        No = new Clip("No", 0.95f)
            .Key(0, Calm)
            .Keys(0.12f, 0.14f, Calm + "Head wide.93 right-.05 z3, Eyes right-.09, Ear z-8", Calm + "Head wide.97 right.06 z-3, Eyes right.07, Ear z8", Calm + "Head wide.94 right-.05 z3, Eyes right-.08, Ear z-8",
                Calm + "Head wide.98 right.04 z-2, Eyes right.05, Ear z5", Calm + "Head right-.02, Eyes right-.03")
            .Key(0.95f, Calm),

        /// <summary>Who waits to be fed can hardly sit still.</summary>
        Wait = new Clip("Wait", 0.7f, loop: true).Key(0, Calm + "Head z15, Jaw z-15").Key(0.35f, Calm + "Head z11, Jaw z-11, Tail z5, LegFront z14"),

        /// <summary>Breathes, blinks and moves its tail and ears.</summary>
        Breathe = new Clip("Breathe", 4.8f, loop: true)
            .Wave("Whole squash.012", 3)
            .Wave("Tail z7", 3, 0.2f)
            .Touch(0, "Eyes tall1, Ear z0")
            .Touch(1.9f, "Eyes tall1").Touch(1.97f, "Eyes tall.08").Touch(2.06f, "Eyes tall1")
            .Touch(3.4f, "Ear z0").Touch(3.5f, "Ear z11").Touch(3.6f, "Ear z-3").Touch(3.7f, "Ear z8").Touch(3.85f, "Ear z0");

    public static readonly AnimatorPlan Plan = new AnimatorPlan("Animal")
        .Triggers("Click", "ClickWrong", "Run", "OpenMouth", "CloseMouth", "Sleep", "Wake").Flags("IsRunning").Numbers("IdleSpeed")
        // Its little move begins when the speed is set. After it, this state begins anew and stands still.
        .State("Idle", new Clip("Idle", 0.9f).Key(0, Calm)).Speed("IdleSpeed").Mark<EDUGamesAnimalIdleAnimation>().To("IdleOver")
        .State("IdleOver", new Clip("IdleOver", 0.01f).Key(0, Calm)).To("Idle")
        .State("Run", new Clip("Run", 0.5f, loop: true).Key(0, Calm)).Enter("Run").To("Idle", "!IsRunning", blend: 0.2f)
        .State("Click", Joy).Enter("Click", blend: 0.06f).To("Run", "IsRunning").To("Idle")
        .State("ClickWrong", No).Enter("ClickWrong", blend: 0.06f).To("Run", "IsRunning").To("Idle")
        .State("Wait", Wait).Enter("OpenMouth", blend: 0.2f).To("Idle", "CloseMouth")
        .State("Sleep", new Clip("Sleep", 3, loop: true).Key(0, Asleep)).Enter("Sleep", blend: 0.5f).To("Idle", "Wake", blend: 0.3f)
        .Layer("Breath", adds: true)
        .State("Breathe", Breathe);
}
