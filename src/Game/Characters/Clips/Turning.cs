/*
 * Builds the clips for turning on the spot, standing or seated. Turn keys the body and calls Step
 * for each foot, which calls Stands to place the foot against the even turn of the whole friend.
 * Only right turns are computed; the left ones are mirrored from the finished clips.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Turning on the spot. The game turns the whole friend evenly; a foot on the ground turns against that and stays where it was set.</summary>
public static class Turning
{
    const float Apart = 0.085f;

    public static readonly Clip
        Half = Turn("Rotate90", 0.75f, 130, 2), Quarter = Turn("Rotate30", 0.55f, 62, 1), Bit = Turn("RotateX", 0.4f, 20, 1),
        HalfLeft = Half.Mirror("Rotate-90"), QuarterLeft = Quarter.Mirror("Rotate-30"), BitLeft = Bit.Mirror("Rotate-X");

    /// <summary>He scoots round on his bottom, pushing with hands and heels.</summary>
    public static readonly Clip
        SittingLeft90 = Scoot("SitDownLeftRotate90"), SittingRight90 = Scoot("SitDownRightRotate90"),
        SittingLeft = SittingLeft90.Mirror("SitDownLeftRotate-90"), SittingRight = SittingLeft90.Mirror("SitDownRightRotate-90");

    /// <summary>To the right. The head turns first, then the chest, and then the hips with the feet.</summary>
    static Clip Turn(string name, float seconds, float degrees, int steps)
    {
        // Turns of 60 degrees or more get the full body motion, smaller ones a share: 20 degrees
        // gives a third, and lifts the feet .03 instead of .05.
        var eager = MathF.Min(1, degrees / 60);
        var clip = new Clip(name, seconds)
            .Key(0, Stand)
            .Key(seconds * 0.14f, Stand + "Hips up-.012 y-3, Head x8" + (Pose)"Head y22, Chest y8" * eager)
            .Key(seconds * 0.45f, Stand + (Pose)"Hips up.008 z-5 squash-.03, Chest y12 z-4 x3, Head y20 z-6 x-2, UpperArmRight x16 z8, UpperArmLeft x-20 z22, LowerArmLeft x-16" * eager)
            .Key(seconds * 0.8f, Stand + (Pose)"Hips up-.012 z2 y6 squash.03, Chest y-6 z2, Head y-5 z2 x4, UpperArmRight x-10 z16, UpperArmLeft x12 z2" * eager)
            .Key(seconds, Stand)
            .Lag(0.03f, "UpperArm*", "LowerArm*", "Hand*");
        var (share, high) = (1f / steps, 0.02f + 0.03f * eager);
        for (var i = 0; i < steps; i++)
        {
            // The right foot is down at 0.44 of its share before the left rises at 0.5, and the
            // left lands at 0.93, so one foot always carries him.
            Step("StepRight", 1, (i + 0.04f) * share, (i + 0.44f) * share, i);
            Step("StepLeft", -1, (i + 0.5f) * share, (i + 0.93f) * share, i);
        }
        return clip;

        void Step(string foot, int side, float up, float down, int taken)
        {
            Stands(taken * share, up, 0);
            Stands((taken + 0.5f) * share, (up + down) / 2, high, 12);
            Stands((taken + 1) * share, down, 0);
            if (taken == steps - 1) Stands(1, 1, 0);
            clip.Event(down * seconds, "Step");

            void Stands(float done, float at, float lifted, float toes = 0)
            {
                // The friend has turned at * degrees by now and the foot should have turned done *
                // degrees, so the difference is its angle to the body. In Quarter the right foot
                // lands at 0.44 with done 1: 0.56 * 62 is 34.7 degrees ahead of him.
                var turned = (done - at) * degrees;
                var (sin, cos) = MathF.SinCos(turned * Calc.ToRadians);
                // Subtracting the resting place leaves offsets, which are zero at angle zero.
                // Invariant formatting keeps a decimal point in every culture; a comma would split
                // the entry.
                clip.Touch(at * seconds, FormattableString.Invariant($"{foot} right{side * Apart * (cos - 1):0.####} ahead{-side * Apart * sin:0.####} up{lifted:0.###} y{turned:0.#} x{toes:0.#}"), Ease.SineBoth);
            }
        }
    }

    static Clip Scoot(string name)
    {
        Pose push = Rests.Seat + "Hips z-6 up.012 squash-.04, Chest y14 z4, Head y20 x4, UpperArm* z22 x14, StepRight up.03 ahead.02, StepLeft ahead-.02";
        Pose drop = Rests.Seat + "Hips z4 squash.08, Chest y4 z-4, Head y6 x6, UpperArm* z12, StepLeft up.03 ahead.02";
        return new Clip(name, 0.6f).Key(0, Rests.Seat).Key(0.12f, push).Key(0.26f, drop).Key(0.38f, push).Key(0.5f, drop).Key(0.6f, Rests.Seat);
    }
}
