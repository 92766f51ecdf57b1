using static Game.Edu.Elements.AnimalManners;

namespace Game.Edu.Elements;

/// <summary>Motions for bodies that don't trot. Each animal says which of its parts take part: what points to the left rises with a negative turn, what points to the right with a positive one.</summary>
static class AnimalMoves
{
    static readonly Pose Calm = AnimalClips.Calm, Happy = AnimalClips.Happy, Asleep = AnimalClips.Asleep;

    /// <summary>How it gets about. Waves that are added make it move.</summary>
    public static Clip Go(float seconds, Pose posture) => new Clip("Run", seconds, loop: true).Key(0, Calm + posture);

    /// <summary>One jump after the other.</summary>
    public static Clip Jumps(float seconds, float height, Pose flies, string step) => new Clip("Run", seconds, loop: true)
        .Key(0, Calm + "Whole squash.1").Key(seconds / 2, Calm + flies + $"Whole up{Text(height)} squash-.06").Event(0.01f, "Sound", step, 0.16f);

    /// <summary>Two hops for joy, with all that the pose lifts.</summary>
    public static Clip Hops(Pose lifted) => new Clip("Joy", 1.1f)
        .Key(0, Calm)
        .Key(0.1f, Happy + "Whole squash.14, Head z-5")
        .Key(0.3f, Happy + lifted + "Whole up.36 squash-.07 z4", Ease.QuadOut)
        .Key(0.5f, Happy + lifted * 0.2f + "Whole squash.12", Ease.QuadIn)
        .Key(0.68f, Happy + lifted * 0.8f + "Whole up.18 squash-.05 z-3", Ease.QuadOut)
        .Key(0.84f, Happy + "Whole squash.07", Ease.QuadIn)
        .Key(1.1f, Calm);

    /// <summary>Sleeps in this posture, and breathes slowly.</summary>
    public static Clip Rest(Pose posture) => new Clip("Sleep", 3, loop: true)
        .Key(0, Asleep + posture + "Whole squash.03").Key(1.5f, Asleep + posture + "Whole squash-.02, Head z2");

    /// <summary>Never quite still, in the air or in the water.</summary>
    public static Clip Hover(Pose sway, int times = 4) => new Clip("Breathe", 4.8f, loop: true)
        .Wave("Whole up.03", 3).Wave(sway, times, 0.3f)
        .Touch(0, "Eyes tall1").Touch(1.9f, "Eyes tall1").Touch(1.97f, "Eyes tall.08").Touch(2.06f, "Eyes tall1");
}
