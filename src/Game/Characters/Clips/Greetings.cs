/*
 * Builds the greeting clips once, as static data, when the class is first used. A pose is text
 * that names body parts and offsets; adding poses sums the offsets, so each gesture is a small
 * change on top of Stand. A clip then strings poses together at rising times, and Keys lays a run
 * of them from a start time at an even step. Beside the poses run events for mood and sound and,
 * in the jumps, Touch entries that lift the whole body; their times are tuned to the keys, so they
 * have to move together. Static fields are filled from top to bottom, so a field may read only
 * fields above it, while properties may stand below their readers.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Gestures to somebody. They begin and end in a relaxed pose, so that they fit over standing and sitting.</summary>
public static class Greetings
{
    /// <summary>
    /// WaveOut and WaveIn differ from ArmUp only by what they add, so a change to ArmUp shifts the
    /// whole wave. The forearm starts from z32 and swings between 32-36 = -4 and 32+18 = 50, while
    /// the chest and head tip a little with it.
    /// </summary>
    static readonly Pose
        // The elbow stays low and ahead: arms are short and the head is big.
        ArmUp = Stand + "Hips right-.012 z-3, Chest z7 x-4, Head z9 x-4, UpperArmRight z70 y-10, LowerArmRight z32 twist50, HandRight twist40, UpperArmLeft z8",
        WaveOut = ArmUp + "LowerArmRight z-36, HandRight z-24, Chest z1.5, Head z3",
        WaveIn = ArmUp + "LowerArmRight z18, HandRight z22, Chest z-1.5, Head z-1";

    /// <summary>
    /// Keys puts the six swings at 0.56, 0.71 and so on up to 1.31, which leaves 0.31 before the
    /// arm comes down at 1.62. Another pair of swings would add 0.3 and land almost on that key.
    /// Lag lets the forearm and hand trail the rest, so that the wave looks loose. The dip at 0.16
    /// goes against the coming motion and gives it a start.
    /// </summary>
    public static readonly Clip Wave = new Clip("Wave", 1.9f)
        .Key(0, Stand)
        .Key(0.16f, Stand + "Hips up-.014 z1.5, Chest z-5 x4, Head x7 z-4, UpperArmRight z-6 x10, LowerArmRight x-26")
        .Key(0.4f, ArmUp + "Hips up.012 squash-.04, UpperArmRight z10", Ease.SineBoth)
        .Keys(0.56f, 0.15f, WaveOut, WaveIn, WaveOut, WaveIn, WaveOut, WaveIn)
        .Key(1.62f, Stand + "Hips up-.006, Head x4 z3, UpperArmRight z-8 x6")
        .Key(1.9f, Stand)
        .Lag(0.035f, "LowerArmRight", "HandRight")
        .Event(0.25f, "Feel", "Joy").Event(1.7f, "Feel", "None");

    /// <summary>
    /// A star addresses both sides, and right is mirrored for the left hand: a negative value
    /// brings both hands inward. The palms therefore travel from .085 out to .198 in, while the
    /// chest and head tip back and then forward.
    /// </summary>
    static readonly Pose
        Apart = Stand + "Reach* amount1 right-.085 up.1 ahead.17, Hand* z20, Chest x-5, Head x-6, Hips up.008",
        Together = Stand + "Reach* amount1 right-.198 up.085 ahead.2, Hand* z20, Chest x5, Head x5, Hips up-.016 squash.035";

    /// <summary>
    /// The four Clap events at 0.3, 0.54, 0.78 and 1.02 are the exact times of the Together keys,
    /// so a key that moves must take its event along. QuadIn speeds the hands up into the contact,
    /// and the slower way back to Apart has no such ease. The head tilts to alternate sides so that
    /// the claps do not look the same.
    /// </summary>
    public static readonly Clip Clap = new Clip("Clap", 1.75f)
        .Key(0, Stand)
        .Key(0.2f, Apart + "Reach* right.05 up.04, Hips up.01")
        .Key(0.3f, Together, Ease.QuadIn).Key(0.44f, Apart + "Head z5")
        .Key(0.54f, Together + "Head z3", Ease.QuadIn).Key(0.68f, Apart + "Head z-5")
        .Key(0.78f, Together + "Head z-3", Ease.QuadIn).Key(0.92f, Apart + "Head z5")
        .Key(1.02f, Together + "Head z3", Ease.QuadIn).Key(1.18f, Apart + "Reach* right.05 up.05, Hips up.02 squash-.05")
        .Key(1.75f, Stand)
        .Event(0.1f, "Feel", "Laughter").Event(1.5f, "Feel", "None")
        .Event(0.3f, "Clap").Event(0.54f, "Clap").Event(0.78f, "Clap").Event(1.02f, "Clap");

    /// <summary>The game puts "Aim*" where the hand shall point; the body goes along.</summary>
    public static readonly Clip PointStart = new Clip("PointStart", 0.42f)
        .Key(0, Stand)
        .Key(0.14f, Stand + "Hips up-.012 ahead-.01, Chest x-6 y8, Head x4, UpperArmRight x22, LowerArmRight x-40")
        .Key(0.42f, Pointing, Ease.BackOut)
        .Event(0.1f, "Feel", "Interest");

    /// <summary>
    /// Starts in the very pose in which PointStart ends, so the two join without a jump. The second
    /// key sits halfway at 0.8, and the loop leads back to the first. Only a slight sinking and a
    /// tilt of the head are added, and the aim stays untouched.
    /// </summary>
    public static readonly Clip Point = new Clip("Point", 1.6f, loop: true)
        .Key(0, Pointing).Key(0.8f, Pointing + "Hips up-.006, Chest x1, Head z3");

    /// <summary>
    /// These are made from the finished right-handed clips, so they must stay below both of them. A
    /// change to PointStart or Point reaches the left side by itself.
    /// </summary>
    public static readonly Clip PointStartLeft = PointStart.Mirror("PointStartLeft"), PointLeft = Point.Mirror("PointLeft");

    /// <summary>
    /// A property and not a field, because PointStart and Point above read it while the static
    /// fields are being filled; a field down here would still be empty then. AimRight with amount1
    /// hands the right arm over to the aim target, so only the rest of the body is posed here.
    /// </summary>
    static Pose Pointing => Stand + "AimRight amount1, Hips ahead.012 x3, Chest x3 y-8, Head x-3, UpperArmLeft x14 z4, HandRight z6";

    /// <summary>A small jump, and then a wave in which the whole body moves along.</summary>
    public static readonly Clip Hello = new Clip("Hello", 2.3f)
        .Key(0, Stand)
        .Key(0.12f, Crouch * 0.6f + "Head x4", Ease.QuadOut)
        .Key(0.26f, ArmUp + "Hips squash-.07, Step* up.02 x28, Chest x-6, Head x-8, UpperArmRight z20, UpperArmLeft z-16")
        .Key(0.42f, ArmUp + "Hips up-.03 squash.07, Chest x4, UpperArmRight z-8")
        .Keys(0.58f, 0.16f, ArmHigh + Sway, ArmHigh + Sway.Mirror + "LowerArmRight z-62, HandRight z-30", ArmHigh + Sway,
            ArmHigh + Sway.Mirror + "LowerArmRight z-62, HandRight z-30", ArmHigh + Sway,
            ArmHigh + Sway.Mirror + "LowerArmRight z-62, HandRight z-30", ArmHigh + Sway)
        .Key(1.86f, Stand + "Hips up-.01 squash.02, Head x6 z4, UpperArmRight z2 x4")
        .Key(2.3f, Stand)
        .Touch(0.2f, "Self up0").Touch(0.3f, "Self up.06", Ease.QuadOut).Touch(0.4f, "Self up0", Ease.QuadIn)
        .Lag(0.03f, "LowerArmRight", "HandRight")
        .Event(0, "Feel", "Surprise").Event(0.2f, "Feel", "Joy").Event(2.1f, "Feel", "None").Event(0.4f, "Step");

    /// <summary>
    /// Read by Hello above, hence a property. It raises ArmUp further: the upper arm goes from z70
    /// to 84 and the forearm from z32 to 42.
    /// </summary>
    static Pose ArmHigh => ArmUp + "Hips up.004, UpperArmRight z14, LowerArmRight z10";
    /// <summary>
    /// The body's part of the wave, kept apart from the arm so that it can be mirrored alone: Hello
    /// uses Sway.Mirror for each second swing while the right arm goes on waving. There the forearm
    /// gets z-62 as well and goes from 42 to -20.
    /// </summary>
    static Pose Sway => "Hips right.012 z2, Chest z-3, Head z8 x-3";

    /// <summary>
    /// Taken from Wave, so it must stay below it; 1.9 is the full length of Wave.
    /// </summary>
    public static readonly Clip WavingHand = Wave.Last("WavingHand", 1.9f);

    /// <summary>
    /// WavingHands swings both forearms from z38 to 38-54 = -16 and back, seven poses from 0.38 to
    /// 1.40. The stars keep the two arms in step as mirror images, and the hips sink on each inward
    /// or outward beat that carries the z-54.
    /// </summary>
    static readonly Pose BothUp = Stand + "Hips up.008 squash-.03, Chest x-5, Head x-7, UpperArm* z88 y-20, LowerArm* z38 twist50, Hand* twist40";

    /// <summary>He waves with both arms, to be seen from far away.</summary>
    public static readonly Clip WavingHands = new Clip("WavingHands", 2)
        .Key(0, Stand).Key(0.16f, Crouch * 0.5f)
        .Keys(0.38f, 0.17f, BothUp + "Head z5", BothUp + "LowerArm* z-54, Hand* z-24, Hips up-.012", BothUp + "Head z-5", BothUp + "LowerArm* z-54, Hand* z-24, "
            + "Hips up-.012", BothUp + "Head z5",
            BothUp + "LowerArm* z-54, Hand* z-24, Hips up-.012", BothUp + "Head z-5")
        .Key(1.64f, Stand + "Hips up-.01, Head x5").Key(2, Stand)
        .Lag(0.03f, "LowerArm*", "Hand*")
        .Event(0.15f, "Feel", "Joy").Event(1.85f, "Feel", "None");

    /// <summary>
    /// Saluting holds this from 0.38 to 1.05 and only moves the hips between .016 and .012, so that
    /// he stands stiff without freezing. FaceRight places the hand relative to the face, so it
    /// follows when the head is posed differently.
    /// </summary>
    static readonly Pose Attention = Stand + "Hips up.012 squash-.05, Chest x-9, Head x-4, FaceRight amount1 right.13 up.2 ahead-.06, UpperArmLeft z-8";

    /// <summary>A salute with his heels together and his belly in.</summary>
    public static readonly Clip Saluting = new Clip("Saluting", 1.7f)
        .Key(0, Stand).Key(0.14f, Stand + "Hips up-.02 squash.03, Chest x6, Head x8, UpperArmRight z10 x-20, LowerArmRight x-20")
        .Key(0.38f, Attention + "Hips up.004").Key(0.48f, Attention).Key(1.05f, Attention + "Hips up.004")
        .Key(1.22f, Stand + "Chest x-6, Head x-3, UpperArmRight z24 x-50, LowerArmRight x-20", Ease.QuadOut).Key(1.7f, Stand)
        .Event(0.1f, "Feel", "Pride").Event(1.6f, "Feel", "None");

    /// <summary>
    /// Far reaches out and Near folds the forearm from x-10 to x-96, with the hips and chest going
    /// along. CallForAction goes to Far first at 0.28 and then has Keys alternate from 0.5 to 1.3,
    /// starting and ending with Near, so the last beat pulls towards him.
    /// </summary>
    static readonly Pose
        Far = Stand + "Hips ahead.012 x4, Chest y-12 x5, Head x-6 y6, UpperArmRight z34 x-44, LowerArmRight z24 x-10 twist60, HandRight twist40",
        Near = Stand + "Hips ahead-.014 x-2, Chest y6 x-6, Head x4 y-4 z6, UpperArmRight z20 x-20, LowerArmRight x-96 z44, HandRight x-20";

    /// <summary>He beckons with his whole arm.</summary>
    public static readonly Clip CallForAction = new Clip("CallForAction", 1.9f)
        .Key(0, Stand).Key(0.28f, Far).Keys(0.5f, 0.2f, Near, Far, Near, Far, Near).Key(1.56f, Stand + "Head z5 x3").Key(1.9f, Stand)
        .Lag(0.03f, "LowerArmRight", "HandRight")
        .Event(0.1f, "Feel", "Joy").Event(1.8f, "Feel", "None");

    /// <summary>
    /// Aiming draws the hand back, and Five throws it forward with the chest turning from y14 to
    /// y-14. HighFive reaches Five at 0.44, the time of its Clap event. The keys after it change
    /// the hips and head but leave ReachRight alone, so the palm stays on the screen while the body
    /// gives way from .03 to .018.
    /// </summary>
    static readonly Pose
        Aiming = Stand + "Hips ahead-.02 up-.012, Chest y14 x-5, Head y-10, UpperArmRight z60 x20 y-10, LowerArmRight z40",
        Five = Stand + "Hips ahead.03 up.014 x4 squash-.04, Step* x10, Chest y-14 x-2, Head x-8 y6, ReachRight amount1 right.02 up.33 ahead.15, HandRight x-40, "
            + "UpperArmLeft x30";

    /// <summary>He claps one hand against the screen.</summary>
    public static readonly Clip HighFive = new Clip("HighFive", 1.7f)
        .Key(0, Stand).Key(0.3f, Aiming).Key(0.44f, Five, Ease.QuadIn).Key(0.54f, Five + "Hips ahead-.012").Key(1.1f, Five + "Hips ahead-.006, Head z5")
        .Key(1.36f, Stand + "Hips up.01, Chest x-5, Head x-6, UpperArmRight z20").Key(1.7f, Stand)
        .Event(0.1f, "Feel", "Joy").Event(0.44f, "Clap").Event(1.6f, "Feel", "None");

    /// <summary>He jumps and claps both hands against the screen.</summary>
    public static readonly Clip HighFiveSpecial = new Clip("HighFiveSpecial", 1.9f)
        .Key(0, Stand).Key(0.28f, Crouch, Ease.QuadOut).Key(0.4f, Stretched + "Step* x30")
        .Key(0.56f, Both + "Step* up.05 x24", Ease.QuadIn).Key(0.78f, Land * 0.7f + "UpperArm* z20")
        .Key(0.98f, Both + "Hips up-.01").Key(1.3f, Both + "Hips up-.01, Head z6").Key(1.9f, Stand)
        .Touch(0.38f, "Self up0").Touch(0.55f, "Self up.13", Ease.QuadOut).Touch(0.74f, "Self up0", Ease.QuadIn)
        .Event(0.1f, "Feel", "Laughter").Event(0.56f, "Clap").Event(0.74f, "Step").Event(1.8f, "Feel", "None");

    /// <summary>
    /// Read by HighFiveSpecial above, hence a property. It serves twice: at 0.56 with the feet
    /// drawn up, close to the top of the jump at 0.55, and from 0.98 on with the feet down. The
    /// clap sounds only for the first contact, and the Step event at 0.74 falls on the landing.
    /// </summary>
    static Pose Both => Stand + "Hips ahead.02, Chest x-3, Head x-8, Reach* amount1 right.03 up.32 ahead.15, Hand* x-40";

    /// <summary>
    /// Off must follow AtGlass, since it only moves that pose back: the fist goes from ahead.22 to
    /// .15 and rises from .24 to .26. KnockScreen comes to AtGlass at 0.36, 0.56 and 0.76, and its
    /// three sounds carry the same times.
    /// </summary>
    static readonly Pose
        AtGlass = Stand + FistRight + "Hips ahead.02 x5, Chest x4 y-6, Head x-6 z5, ReachRight amount1 right-.1 up.24 ahead.22",
        Off = AtGlass + "ReachRight ahead-.07 up.02, Head x3, Hips ahead-.01";

    /// <summary>He knocks on the screen and listens.</summary>
    public static readonly Clip KnockScreen = new Clip("KnockScreen", 2)
        .Key(0, Stand).Key(0.26f, Off)
        .Key(0.36f, AtGlass, Ease.QuadIn).Key(0.48f, Off).Key(0.56f, AtGlass, Ease.QuadIn).Key(0.68f, Off).Key(0.76f, AtGlass, Ease.QuadIn)
        .Key(1, Stand + "Hips ahead.02 x6, Chest y12 x5, Head y22 z-8").Key(1.55f, Stand + "Hips ahead.02 x6, Chest y13 x5, Head y24 z-10").Key(2, Stand)
        .Event(0.05f, "Feel", "Interest").Heard(0.36f, Sounds.Knock_1, 0.4f).Heard(0.56f, Sounds.Knock_2, 0.4f).Heard(0.76f, Sounds.Knock_1, 0.4f)
        .Event(1.9f, "Feel", "None");

    /// <summary>He blows a kiss from his palm.</summary>
    public static readonly Clip AirKiss = new Clip("AirKiss", 1.8f)
        .Key(0, Stand).Key(0.34f, Stand + "Hips up.01, Chest x3, Head x7, FaceRight amount1 up.02")
        .Key(0.62f, Stand + "Hips up.01 squash.02, Chest x5, Head x10, FaceRight amount1 up.02")
        .Key(0.84f, Stand + "Hips ahead.014, Chest x-4 y-5, Head x-9 z6, ReachRight amount1 right-.06 up.2 ahead.2, HandRight x30", Ease.BackOut)
        .Key(1.3f, Stand + "Chest x-3 y-6, Head x-5 z9, ReachRight amount1 right.04 up.18 ahead.18, HandRight x20").Key(1.8f, Stand)
        .Event(0.1f, "Feel", "Shyness").Event(0.34f, "Mouth", "U").Event(0.84f, "Mouth", "Rest").Heard(0.8f, Sounds.Pop_5).Event(0.86f, "Feel", "Joy")
        .Event(1.7f, "Feel", "None");

    /// <summary>A curtsy with one foot behind the other.</summary>
    static readonly Pose Dip = Stand + "Hips up-.05 ahead-.02 x8, Chest x8, Head x12, StepRight ahead-.07 right-.05 x20, UpperArm* z16 x8, LowerArm* z10, Hand* z34";
    /// <summary>
    /// The right foot is lifted at 0.24 before it goes behind in Dip, and lifted again at 1.34 on
    /// its way back; without these keys it would slide along the floor. Dip is a field and has to
    /// stay above this clip.
    /// </summary>
    public static readonly Clip Curtsy = new Clip("Curtsy", 1.8f)
        .Key(0, Stand).Key(0.24f, Stand + "Hips up.012, Chest x-5, Head x-5, UpperArm* z18, StepRight up.03 ahead-.03")
        .Key(0.62f, Dip).Key(0.95f, Dip + "Head x4 z4").Key(1.34f, Stand + "Hips up.014 squash-.04, Chest x-4, Head x-6 z4, UpperArm* z8, "
            + "StepRight up.02 ahead-.03").Key(1.8f, Stand)
        .Lag(0.04f, "Hand*")
        .Event(0.1f, "Feel", "Pride").Event(1.7f, "Feel", "None");

    /// <summary>
    /// In Squeeze each hand crosses to the other side, the right one at right-.3 and the left one
    /// at right.3. The right arm lies higher and closer to the body (up.05, ahead.17) than the left
    /// (up.0, ahead.2), so the two do not share one place. Hugs then rocks this pose by .014 to
    /// either side, and at last by .008, so that the motion dies away.
    /// </summary>
    static readonly Pose
        Welcome = Stand + "Hips up.012 ahead.012, Chest x-8, Head x-6 z5, UpperArm* z46 x-36 y-10, LowerArm* x-16",
        Squeeze = Stand + "Hips up-.008 squash.02, Chest x7, Head x9 z12, ReachRight amount1 right-.3 up.05 ahead.17, ReachLeft amount1 right.3 up.0 ahead.2";

    /// <summary>He opens his arms and then hugs himself.</summary>
    public static readonly Clip Hugs = new Clip("Hugs", 2.5f)
        .Key(0, Stand).Key(0.36f, Welcome).Key(0.66f, Welcome + "Head z-8, UpperArm* z4").Key(0.98f, Squeeze)
        .Key(1.3f, Squeeze + "Hips right.014 z3, Chest z-4, Head z3").Key(1.62f, Squeeze + "Hips right-.014 z-3, Chest z4, Head z-14")
        .Key(1.92f, Squeeze + "Hips right.008 z2, Chest x3").Key(2.5f, Stand)
        .Event(0.1f, "Feel", "Joy").Event(1, "Feel", "Shyness").Event(2.3f, "Feel", "None");
}
