/*
 * Builds gestures that stand for words, each as a clip in a static field. Most go through Act,
 * which takes a name, a length, a feeling and beats; Point and Size wrap it for families of
 * gestures that differ in one pose, and Again adds a motion that swings between two poses. Beats
 * hold only the change from the standing pose, so they can be scaled, added and mirrored.
 * Left-hand versions are mirrored from finished right-hand clips and follow each edit to those.
 * Static fields are filled from top to bottom, so a pose field must stand above the clips that
 * read it.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Gestures that stand for words, such as "there", "no", "I don't know" or "so big".</summary>
public static class Words
{
    /// <summary>
    /// Neither pose contains Stand, and Point relies on that: it multiplies them by a negative
    /// number to swing back before the gesture, which would turn the stance itself round as well.
    /// </summary>
    static readonly Pose
        There = "Hips ahead.01 y-4, Chest y-10 x2, Head y12 x-3, UpperArmRight z44 x-46 y-12, LowerArmRight x-4, UpperArmLeft x14",
        FarThere = "Hips up.016 squash-.05 y-6, Step* x14 up.006, Chest y-14 x-4, Head y18 x-8, UpperArmRight z66 x-40 y-12, LowerArmRight z4, UpperArmLeft x22 z10";

    /// <summary>
    /// The close version lowers There by addition: the upper arm goes from z44 to z26, the head
    /// from x-3 to x9 and the chest from x2 to x8, so he looks and points at the ground near him.
    /// </summary>
    public static readonly Clip
        PointFingerRightClose = Point("PointFingerRightClose", There + "Head x12, UpperArmRight z-18, Chest x6"),
        PointFingerRightFar = Point("PointFingerRightFar", FarThere),
        PointFingerLeftClose = PointFingerRightClose.Mirror("PointFingerLeftClose"), PointFingerLeftFar = PointFingerRightFar.Mirror("PointFingerLeftFar"),
        PointFingerVertical = Point("PointFingerVertical", "Hips up.014 squash-.04, Step* x12 up.005, Chest x-6, Head x-20 z-4, UpperArmRight z112 y-24, "
            + "LowerArmRight z10, UpperArmLeft z6");

    /// <summary>A raised finger before the face.</summary>
    static readonly Pose Finger = "Chest x4 y-4, Head x4, UpperArmRight z24 x-36, LowerArmRight x-92 z16, HandRight z0";

    /// <summary>
    /// Again takes a start, a distance, a number of poses and the two poses to alternate. The
    /// number counts single poses, not pairs: in WagFinger eight poses 0.15 apart run from 0.36 to
    /// 1.41, within its 1.9 seconds, while eight pairs would overrun it. The forearm then swings
    /// between z38 and z-6, as Finger brings z16. In SnapFingersRight the hand flicks from z-20 to
    /// z30 within 0.08 seconds, and each knock sounds 0.02 before that pose is reached.
    /// </summary>
    public static readonly Clip
        WagFinger = Act("WagFinger", 1.9f, "Interest", (0.16f, "Chest x-4, Head x-4, UpperArmRight z8"))
            .Again(0.36f, 0.15f, 8, Finger + "LowerArmRight z22, HandRight z24, Head z-5 y-6", Finger + "LowerArmRight z-22, HandRight z-24, Head z5 y6")
            .Lag(0.02f, "HandRight"),
        WagFingerLeft = WagFinger.Mirror("WagFingerLeft"),
        Admonition = Act("Admonition", 2, "Anger", (0.16f, "Chest x-4, Head x-4, UpperArmRight z8, ReachLeft amount.6 right.08 up-.1"))
            .Again(0.36f, 0.17f, 7, Stern + "LowerArmRight x20, Hips up-.006, Head x10", Stern + "LowerArmRight x-16, Hips up.006, Head x0 z3"),
        SnapFingersRight = Act("SnapFingersRight", 1.4f, "Joy", (0.2f, Finger + "UpperArmRight z14, Head z5"),
            (0.3f, Finger + "UpperArmRight z20, HandRight z-20, Head z6 x-4, Hips up.01"),
            (0.38f, Finger + "UpperArmRight z8, HandRight z30, LowerArmRight x16, Head z8 x5, Hips up-.012"),
            (0.62f, Finger + "UpperArmRight z20, HandRight z-20, Head z-4 x-4, Hips up.01"),
            (0.7f, Finger + "UpperArmRight z8, HandRight z30, LowerArmRight x16, Head z-7 x5, Hips up-.012"), (0.95f, Finger + "Head z-5"))
                .Heard(0.36f, Sounds.Knock_2).Heard(0.68f, Sounds.Knock_2),
        SnapFingersLeft = SnapFingersRight.Mirror("SnapFingersLeft");

    /// <summary>
    /// A property is worked out at each use, so it may stand below Admonition, which reads it while
    /// the fields are being filled. As a field in this place it would not be set yet. Finger, which
    /// it reads, is a field and has to stay above.
    /// </summary>
    static Pose Stern => Finger + "Hips ahead.014 x4, ReachLeft amount.8 right.07 up-.08 ahead.02";

    /// <summary>
    /// NoIdea reads Shoulders, so their order matters. DontKnow holds NoIdea and tips the head from
    /// z14 to z-11; DontKnowNoHeadMotion uses the same pose with no Head entry in its beats.
    /// </summary>
    static readonly Pose
        Shoulders = "ShoulderRight z14 up.02, ShoulderLeft z-14 up.02",
        NoIdea = Shoulders + "Hips up.01, Chest x-5, UpperArm* z18 x-16, LowerArm* x-50 z40 twist60, Hand* z16 twist40";

    /// <summary>He shrugs with his palms up.</summary>
    public static readonly Clip
        DontKnow = Act("DontKnow", 1.8f, "Interest", (0.14f, "Hips up-.014, Chest x5, Head x6"), (0.36f, NoIdea + "Head z13 x-3"),
            (0.75f, NoIdea + "Head z14 x-2, UpperArm* z-2"), (1.02f, NoIdea + "Head z-11 x-4, UpperArm* z3"), (1.3f, NoIdea * 0.8f + "Head z-10")),
        DontKnowNoHeadMotion = Act("DontKnowNoHeadMotion", 1.6f, "", (0.14f, "Hips up-.014, Chest x5"), (0.36f, NoIdea), (0.8f, NoIdea + "UpperArm* z-3"),
            (1.1f, NoIdea)),
        HandBreeding = Act("HandBreeding", 1.7f, "", (0.2f, "Chest x5, Head x6, Reach* amount.9 right-.15 up.02 ahead.17"),
            (0.48f, "Chest x-7, Head x-5, UpperArm* z40 x-20, LowerArm* x-24 twist50"),
            (1.1f, "Chest x-6, Head x-3 z5, UpperArm* z36 x-20, LowerArm* x-24 twist50")),
        FistsClenched = Act("FistsClenched", 1.7f, "Anger", (0.14f, "Chest x-5, Head x-5, UpperArm* z10"))
            .Again(0.34f, 0.08f, 11, Rage + "Head y3, Hips squash.02", Rage + "Head y-3, Hips squash.035"),
        HandsToSides = Act("HandsToSides", 2.2f, "Pride", (0.16f, "Hips up-.01, UpperArm* z16"), (0.42f, Akimbo + "Hips up.01 squash-.03"),
            (0.8f, Akimbo + "Head z6"), (1.3f, Akimbo + "Hips right.012 z3, Chest z-4, Head z-6"), (1.8f, Akimbo));

    /// <summary>
    /// Takes only 0.7 of the shrug, which raises the shoulders by z9.8 instead of z14.
    /// FistsClenched shakes it every 0.08 seconds with small turns of the head.
    /// </summary>
    static Pose Rage => Fists + Shoulders * 0.7f + "Hips up-.02 x4, Chest x9 squash.02, Head x9, UpperArm* z8 x14, LowerArm* x-64 z-14, Hand* x-30";
    /// <summary>
    /// ZuriTalkInteruption5 in Talks repeats these arm and hand values in its own text, so a change
    /// here doesn't reach it.
    /// </summary>
    static Pose Akimbo => "Chest x-7, Head x-4, UpperArm* z26 x14, LowerArm* z-84 x-12, Hand* z-20";

    /// <summary>He shows a size with his hands.</summary>
    public static readonly Clip
        ShowBig = Size("ShowBig", "Hips up.016 squash-.05, Step* x10, Chest x-9, Head x-10, UpperArm* z72 x-30 y-14, LowerArm* z10"),
        ShowMedium = Size("ShowMedium", "Chest x-4, Head x-2, Reach* amount1 right.03 up.1 ahead.17"),
        ShowSmall = Size("ShowSmall", "Hips up-.025 x5 squash.03, Chest x8, Head x12, Reach* amount1 right-.15 up.12 ahead.2"),
        ShowHelmet = Size("ShowHelmet", "Chest x-3, Head x4, Face* amount1 right.13 up.26 ahead-.12");

    /// <summary>
    /// Where a hand rests on the face, its target is repeated unchanged from beat to beat while the
    /// head moves; in Facepalm it stays at up.14 while the head shakes from y8 to y-8. Leaving it
    /// out of one beat would let the hand drop in between. LookAtHandRight starts from Talks.Offer
    /// and adds twist-90 to its twist40, so the hand turns over to twist-50 and back again.
    /// </summary>
    public static readonly Clip
        Facepalm = Act("Facepalm", 2.1f, "Sadness", (0.16f, "Chest x-5, Head x-8, UpperArmRight z20"),
            (0.34f, "Hips up-.014, Chest x9, Head x14, FaceRight amount1 up.14 right-.02 ahead.01"),
            (0.5f, "Hips up-.012, Chest x8, Head x12, FaceRight amount1 up.14 right-.02 ahead.01"),
            (0.8f, "Hips up-.012, Chest x9, Head x14 y8, FaceRight amount1 up.14 right-.02 ahead.01"),
            (1.05f, "Hips up-.012, Chest x9, Head x14 y-8, FaceRight amount1 up.14 right-.02 ahead.01"),
            (1.6f, "Hips up-.014, Chest x8, Head x13, FaceRight amount1 up.08 right.0 ahead.02")),
        HandNearMouthR = Act("HandNearMouthR", 1.8f, "Shyness", (0.3f, "Hips z-2, Chest y-8 x5, Head y-12 z-5, FaceRight amount1 right.07 up.02 ahead-.01"),
            (0.8f, "Hips z-2, Chest y-9 x6, Head y-14 z-6, FaceRight amount1 right.07 up.02 ahead-.01"),
            (1.3f, "Hips z-2, Chest y-8 x5, Head y-12 x4, FaceRight amount1 right.07 up.02 ahead-.01")),
        HandNearMouthL = HandNearMouthR.Mirror("HandNearMouthL"),
        LookingSurprised = Act("LookingSurprised", 1.7f, "Surprise", (0.1f, "Chest x4, Head x8 squash.04"),
            (0.26f, "Hips up.018 squash-.06 ahead-.012, Step* x10, Chest x-9, Head x-12 squash-.04, UpperArm* z22 x-8, LowerArm* z24, Hand* z20"),
            (0.7f, "Hips up.01 squash-.03 ahead-.01, Chest x-7, Head x-9, UpperArm* z16 x-6, LowerArm* z20, Hand* z16"), (1.2f, "Chest x-2, Head x2 z7")),
        HeadRetraction = Act("HeadRetraction", 1.5f, "Disgust", (0.1f, "Head x6"),
            (0.28f, "Hips ahead-.016, Chest x-7 y6, Head x10 y10 ahead-.022, UpperArm* z8 x-12, LowerArm* x-20"),
            (0.9f, "Hips ahead-.016, Chest x-7 y7, Head x8 y13 z5 ahead-.022, UpperArm* z8 x-12, LowerArm* x-20")),
        HeadSideways = Act("HeadSideways", 1.5f, "Interest", (0.14f, "Head z-5"), (0.36f, "Hips right.01, Chest z4, Head z20 x2"),
            (0.95f, "Hips right.01, Chest z4, Head z22 x4")),
        Squint1 = Act("Squint1", 1.9f, "Interest", (0.14f, "Head x-5, Chest x-3"),
            (0.45f, "Hips ahead.016 x6, Chest x9, Head x-8 ahead.02, FaceRight amount1 right.13 up.22 ahead-.03"),
            (1.1f, "Hips ahead.016 x6, Chest x9 y8, Head x-7 y10 ahead.02, FaceRight amount1 right.13 up.22 ahead-.03"), (1.45f, "Hips ahead.01, Head x-3")),
        Squint2 = Act("Squint2", 1.7f, "Disgust", (0.14f, "Head x-5, Chest x-3"), (0.45f, "Hips ahead.018 x7, Chest x10, Head x-8 z6 ahead.025"),
            (0.85f, "Hips ahead.02 x7, Chest x10 y5, Head x-8 z-6 ahead.028"), (1.2f, "Hips ahead.02 x7, Chest x10, Head x-6 ahead.028")),
        LookAtHandRight = Act("LookAtHandRight", 2, "Interest", (0.34f, Talks.Offer + "Chest y6, Head y18 x14 z4, UpperArmRight x-10"),
            (0.7f, Talks.Offer + "Chest y6, Head y18 x16 z7, UpperArmRight x-10, HandRight twist-90"),
            (1.1f, Talks.Offer + "Chest y6, Head y18 x16 z-4, UpperArmRight x-10"), (1.5f, Talks.Offer * 0.6f + "Head y8 x5")),
        LookAtHandLeft = LookAtHandRight.Mirror("LookAtHandLeft"),
        LookingAround = Idles.LookAround.Last("LookingAround", 3.2f);

    /// <summary>
    /// Tremble is tiny because it is added to Cower in one direction and then, mirrored, in the
    /// other.
    /// </summary>
    static readonly Pose
        Cower = "Hips up-.045 ahead-.02 x8 squash.07, Spine x5, Chest x9, Head x6, Face* amount1 right.03 up.04 ahead.02", Tremble = "Hips right.004, Head y3, Chest y-2";

    /// <summary>
    /// Twenty poses 0.06 apart shiver from 0.34 to 1.48, one full shake in 0.12 seconds. The
    /// closing pose goes through Key, not through the beats, and therefore names Stand itself, as
    /// the keys of the other clips do.
    /// </summary>
    public static readonly Clip Fear = Act("Fear", 2, "Fear", (0.1f, "Hips up.02 squash-.07, Step* x14, Chest x-9, Head x-10, UpperArm* z20 x-10"))
        .Again(0.34f, 0.06f, 20, Cower + Tremble, Cower + Tremble.Mirror).Key(1.7f, Stand + "Hips up-.014, Head x-4 y10");

    /// <summary>
    /// Both arms reach forward here; the beats of GropeRight add the search, moving the right upper
    /// arm from z10 to z30, back to z16 and out to z32.
    /// </summary>
    static readonly Pose
        Grope = "Hips ahead.01 x4, Chest x5, Head x-8, UpperArm* z10 x-66, LowerArm* x-12";

    /// <summary>
    /// Sounds and events are tied to single beats. EatApple bites at 0.44 and 1.4, each with its
    /// munch, chews at 0.9 and 1.88, and gulps at 2.15, after the last beat. In Splatter the hands
    /// arrive at 0.36, the sound follows at 0.38 and the event at 0.4. A beat that moves must take
    /// these times with it.
    /// </summary>
    public static readonly Clip
        /// <summary>He gropes his way in the dark.</summary>
        GropeRight = Act("GropeRight", 2, "Fear", (0.3f, Grope + "Chest y6"), (0.55f, Grope + "Chest y14, Head y16, UpperArmRight z20, StepRight up.02"),
            (0.8f, Grope + "Chest y15, Head y18, UpperArmRight z6, UpperArmLeft x10, Hand* x-16"),
            (1.05f, Grope + "Chest y20, Head y22, UpperArmRight z22, UpperArmLeft x-6, Hand* x10"), (1.4f, Grope + "Chest y16, Head y14")),
        GropeLeft = GropeRight.Mirror("GropeLeft"),
        EatApple = Act("EatApple", 2.4f, "Joy", (0.3f, "Chest x2, Head x4, FaceRight amount1 right.03 ahead.04"), (0.44f, Bite + "Head x14"),
            (0.56f, Bite + "Head x-4"), (0.76f, Away + "Head x4 z4 squash.03"), (0.9f, Away + "Head x-2 squash-.02"), (1.04f, Away + "Head x4 z-4 squash.03"),
            (1.18f, Away + "Head x-2 squash-.02"),
            (1.4f, Bite + "Head x14"), (1.52f, Bite + "Head x-4"), (1.74f, Away + "Head x4 z4 squash.03"), (1.88f, Away + "Head x-2 squash-.02"),
            (2.02f, Away + "Head x4 z-4 squash.03")).Heard(0.44f, Sounds.Munch_1).Heard(0.9f, Sounds.Munch_3, 0.15f).Heard(1.4f, Sounds.Munch_2)
                .Heard(1.88f, Sounds.Munch_3, 0.15f).Heard(2.15f, Sounds.Gulp),
        /// <summary>He strokes somebody gently.</summary>
        CareOneHand = Act("CareOneHand", 2.2f, "Shyness", (0.3f, Stroke), (0.58f, Stroke + "UpperArmRight x14 z-8, Head z4"), (0.86f, Stroke),
            (1.14f, Stroke + "UpperArmRight x14 z-8, Head z4"), (1.42f, Stroke), (1.7f, Stroke + "UpperArmRight x14 z-8, Head z6")),
        BirdHands = Act("BirdHands", 2.2f, "Joy", (0.16f, "Hips up-.02 squash.04, UpperArm* z10"))
            .Again(0.36f, 0.15f, 10, "Hips up.018 squash-.05, Step* x20 up.008, Chest x-4, Head x-6 z4, UpperArm* z76, LowerArm* z-14, Hand* z-30",
            "Hips up-.02 squash.05, Chest x4, Head x4 z-4, UpperArm* z26, LowerArm* z16, Hand* z34").Lag(0.03f, "LowerArm*", "Hand*"),
        CatLegs = Act("CatLegs", 2.2f, "Joy", (0.2f, Paws + "Head x-4")).Again(0.36f, 0.19f, 8, Paws + Paw, Paws + Paw.Mirror),
        Splatter = Act("Splatter", 1.8f, "Laughter", (0.16f, "Hips up-.03 squash.05, Chest x6, UpperArm* x20"),
            (0.36f, "Hips ahead.02 squash-.04, Chest x-3, Head x-6, Reach* amount1 right-.02 up.24 ahead.2, Hand* x-40"),
            (0.5f, "Hips ahead.022 squash.03, Chest x-2, Head x-4 z4, Reach* amount1 right.02 up.22 ahead.2, Hand* x-40"),
            (1.1f, "Hips ahead.016, Chest x2, Head x2 z-5, Reach* amount1 right.02 up.06 ahead.2, Hand* x-40")).Heard(0.38f, Sounds.Drop_1).Event(0.4f, "Splatter");

    /// <summary>
    /// Bite and Away place only the chest and the right hand, which leaves the head free for the
    /// beats to nod, bite and chew.
    /// </summary>
    static Pose Bite => "Chest x3, FaceRight amount1 right.03 ahead.02";
    static Pose Away => "Chest x-2, FaceRight amount1 right.1 up-.06 ahead.05";
    /// <summary>
    /// CareOneHand adds x14 z-8 on every second beat, so the upper arm glides between x-74 z18 and
    /// x-60 z10.
    /// </summary>
    static Pose Stroke => "Hips ahead.012 x4 right.01, Chest x7 y-10, Head x10 z9, UpperArmRight z18 x-74, LowerArmRight x-16, HandRight x14";
    static Pose Paws => "Chest x3, UpperArm* z4 x-34, LowerArm* x-72 z-8, Hand* x50";
    /// <summary>
    /// Added to Paws, it lifts the right upper arm from x-34 to x-62 and raises the left foot; its
    /// mirror does the same crosswise.
    /// </summary>
    static Pose Paw => "Hips z3 right.01, Chest z-4, Head z9, UpperArmRight x-28, LowerArmRight x20, StepLeft up.02 x16";

    /// <summary>
    /// The first beat is a small swing the opposite way: with FarThere the upper arm goes to z-9.24
    /// before it rises to z66. After the arm arrives at 0.4, the hips sway back and forward a
    /// little to soften the stop, and at 1.15 the head turns by y-14 while the arm keeps pointing.
    /// The last beat already lets go of a tenth.
    /// </summary>
    static Clip Point(string name, Pose there) => Act(name, 1.8f, "Interest", (0.16f, there * -0.14f), (0.4f, there),
        (0.52f, there + "Hips ahead-.005, UpperArmRight x5"), (0.66f, there + "Hips ahead.006"), (1.15f, there + "Head y-14 z4"), (1.4f, there * 0.9f));

    /// <summary>
    /// He sinks first so that the size seems to spring open at 0.46. The later beats touch only
    /// hips and head, so the hands keep showing the same size until 1.3.
    /// </summary>
    static Clip Size(string name, Pose pose) => Act(name, 1.9f, "Surprise", (0.18f, "Hips up-.02 squash.03, Chest x5, Head x6, UpperArm* x-10"), (0.46f, pose),
        (0.58f, pose + "Hips up-.006"), (0.9f, pose + "Head z6"), (1.3f, pose + "Head z-5"));
}
