/*
 * Builds the clips for taking, holding and putting down things from a small set of poses. Hold
 * poses and reach poses are written without Stand, and the helpers Hold, Take and Put add it and
 * supply the timing. Take ends in the pose in which the matching Hold and Put begin, so the three
 * can follow each other without a jump. Left-handed clips are mirrored from right-handed ones. The
 * events named TakeItem, PutItem and the like mark when the thing changes hands, and they must
 * fall while the hand is at its target.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Taking, carrying and putting down. The game moves the hand to the thing itself; these clips only bend the body and turn the head towards it.</summary>
public static class Holding
{
    /// <summary>
    /// How each kind of thing is carried. One pose is shared by the Hold, Take and Put clips of its
    /// kind, so changing it here keeps all of them joined. Only right-handed poses are needed for
    /// one hand; Mirror gives the left. Hug already addresses both hands through the star and needs
    /// no mirrored twin.
    /// </summary>
    static readonly Pose
        Carry = GripRight + "UpperArmRight z-2 x-18, LowerArmRight x-74 z14, HandRight z10, Chest y-3",
        Hug = "Reach* amount1 right-.12 up.04 ahead.2, Chest x-4",
        Flute = Grips + "Chest x-3, Head x4, FaceRight amount1 right.04 up-.05 ahead.05, FaceLeft amount1 right-.03 up-.1 ahead.07",
        Broom = Grips + "ReachRight amount1 right-.16 up.1 ahead.19, ReachLeft amount1 right.12 up-.06 ahead.2, Chest y8",
        LowCarry = GripRight + "UpperArmRight z-4 x-4, LowerArmRight x-12, Chest z-3, Hips z1";

    /// <summary>The poses of <see cref="Grip.Pose"/>: right hand, left hand, both hands, at the mouth, on a long handle, and hanging down on each side.</summary>
    public static readonly Clip
        Hold1 = Hold("Hold1", Carry), Hold2 = Hold("Hold2", Carry.Mirror), Hold3 = Hold("Hold3", Hug), Hold4 = Hold("Hold4", Flute), Hold5 = Hold("Hold5", Broom),
        Hold6 = Hold("Hold6", LowCarry), Hold7 = Hold("Hold7", LowCarry.Mirror);

    /// <summary>
    /// Where the body goes to reach a thing: low, at the middle, high, behind the back, and low
    /// with both hands. They leave out Stand because Take also uses a scaled-down copy, which would
    /// otherwise count the stance a second time.
    /// </summary>
    static readonly Pose
        Down = "Hips up-.07 ahead-.035 x24, Spine x12, Chest x12 y-8, Head x-26, UpperArmRight z0 x-64, LowerArmRight x-6, UpperArmLeft x36 z4, StepLeft ahead-.03",
        Middle = "Hips ahead.012 x5, Chest x6 y-10, Head x2 y4, UpperArmRight z6 x-62, LowerArmRight x-14, UpperArmLeft x14",
        Top = "Hips up.02 squash-.07, Step* x18 up.008, Chest x-8 z5, Head x-20, UpperArmRight z118 y-20 x-10, UpperArmLeft z10",
        Behind = "Chest y16 x-3, Head y-10 z-6, UpperArmRight x54 z10, LowerArmRight x-40 z-20",
        Round = "Hips up-.06 ahead-.03 x20, Spine x8, Chest x10, Head x-22, Reach* amount1 right-.02 up-.04 ahead.2";

    /// <summary>
    /// A left clip is the mirror of its right one, which must come before it. The text is the
    /// clip's own name and may differ from the field: TakeAnything is called Take and moves just
    /// like TakeRightMiddle. The hidden ones reach behind the back and send TakeItemHidden in place
    /// of TakeItem; the Second ones have the same motion under another name.
    /// </summary>
    public static readonly Clip
        TakeRightDown = Take("TakeRightDown", Down, Carry), TakeRightMiddle = Take("TakeRightMiddle", Middle, Carry), TakeRightTop = Take("TakeRightTop", Top, Carry),
        TakeLeftDown = TakeRightDown.Mirror("TakeLeftDown"), TakeLeftMiddle = TakeRightMiddle.Mirror("TakeLeftMiddle"), TakeLeftTop = TakeRightTop.Mirror("TakeLeftTop"),
        TakeTwoHandedCenter = Take("TakeTwoHandedCenter", Round, Hug),
        TakeAnything = Take("Take", Middle, Carry),
        // From behind his back, where nobody has seen it.
        TakeRightHidden = Take("TakeRightHidden", Behind, Carry, "TakeItemHidden"), TakeLeftHidden = TakeRightHidden.Mirror("TakeLeftHidden"),
        TakeRightHiddenSecond = Take("TakeRightHiddenSecond", Behind, Carry, "TakeItemHidden"),
        TakeLeftHiddenSecond = TakeRightHiddenSecond.Mirror("TakeLeftHiddenSecond"),
        TakeNoteStick = Take("TakeNoteStick", Behind, Flute, "TakeItemHidden"), TakeHandleBrush = Take("TakeHandleBrush", Middle, Broom);

    /// <summary>
    /// The counterparts of the Take clips with the two poses swapped, from hold to reach. Each
    /// starts from the same hold pose in which its Take ends, such as Flute for the note stick and
    /// Broom for the brush.
    /// </summary>
    public static readonly Clip
        PutRightDown = Put("PutRightDown", Carry, Down), PutRightMiddle = Put("PutRightMiddle", Carry, Middle), PutRightTop = Put("PutRightTop", Carry, Top),
        PutLeftDown = PutRightDown.Mirror("PutLeftDown"), PutLeftMiddle = PutRightMiddle.Mirror("PutLeftMiddle"), PutLeftTop = PutRightTop.Mirror("PutLeftTop"),
        PutTwoHandedCenter = Put("PutTwoHandedCenter", Hug, Round), PutAnything = Put("Put", Carry, Middle),
        PutRightHidden = Put("PutRightHidden", Carry, Behind, "PutItemHidden"), PutLeftHidden = PutRightHidden.Mirror("PutLeftHidden"),
        PutRightHiddenSecond = Put("PutRightHiddenSecond", Carry, Behind, "PutItemHidden"), PutLeftHiddenSecond = PutRightHiddenSecond.Mirror("PutLeftHiddenSecond"),
        PutNoteStick = Put("PutNoteStick", Flute, Behind, "PutItemHidden"), PutHandleBrush = Put("PutHandleBrush", Broom, Middle);

    /// <summary>
    /// Catch waits in this pose from 0.3 to 0.95 and pulls the ball in to Hug by 1.08, with
    /// TakeItem at 1 while the hands close in. Throw begins in Hug, where Catch ends, and lets go
    /// at 0.48, just before the arms are stretched at 0.5. The clip names have Put and Take in
    /// front, unlike the fields.
    /// </summary>
    static readonly Pose Ready = "Hips up-.025 x5, Chest x3, Head x-4, Reach* amount1 right-.05 up.1 ahead.19, Hand* x-15, StepRight right.02 ahead-.02";

    /// <summary>Throwing a ball with both hands, and catching it.</summary>
    public static readonly Clip
        Throw = new Clip("PutThrowingBall", 1.1f)
            .Key(0, Stand + Hug).Key(0.3f, Stand + "Hips up-.07 ahead-.02 x14, Chest x12, Head x-16, Reach* amount1 right-.12 up-.09 ahead.15")
            .Key(0.5f, Stand + "Hips up.025 ahead.02 squash-.1, Chest x-9, Head x-6, Reach* amount1 right-.1 up.2 ahead.27, Hand* x-25")
            .Key(0.62f, Stand + "Hips up.01 ahead.015, Chest x-4, Head x-8, Reach* amount1 right-.03 up.22 ahead.27, Hand* x-30").Key(1.1f, Stand)
            .Event(0.48f, "PutItem").Heard(0.48f, "Throw"),
        Catch = new Clip("TakeThrowingBall", 1.35f)
            .Key(0, Stand).Key(0.3f, Stand + Ready).Key(0.65f, Stand + Ready + "Hips up-.01, Hand* x-6").Key(0.95f, Stand + Ready)
            .Key(1.08f, Stand + Hug + "Hips up-.045 ahead-.02 squash.08, Chest x8, Head x10").Key(1.35f, Stand + Hug)
            .Event(1, "TakeItem");

    /// <summary>He opens his hands and looks after the thing.</summary>
    public static readonly Clip Drop = new Clip("Drop", 0.9f)
        .Key(0, Stand + Carry).Key(0.12f, Stand + Carry + "LowerArmRight x-10, Head x4")
        .Key(0.28f, Stand + "UpperArm* z22 x-30, LowerArm* x-20, Hand* z20, Chest x-4, Head x16").Key(0.6f, Stand + "UpperArm* z4 x-10, Head x18 z4").Key(0.9f, Stand)
        .Event(0.2f, "DropItem");

    /// <summary>
    /// Two keys are enough for a calm loop: at 1.4, half of 2.8, the chest, forearms and head have
    /// moved slightly, and the loop brings them back. The first key is the bare hold pose, so that
    /// Take and Put fit on to it.
    /// </summary>
    static Clip Hold(string name, Pose pose) => new Clip(name, 2.8f, loop: true).Key(0, Stand + pose).Key(1.4f, Stand + pose + "Chest x1.5, LowerArm* x-3, Head z2");

    /// <summary>
    /// First comes a small start with 12% of the reach and a counter-move: for Down the chest gets
    /// 12*.12-3 = -1.56, so he leans back before he bends. The hand then stays at the thing from
    /// 0.44 to 0.56. The event at 0.5 lies in that pause; outside it the thing would jump to a
    /// moving hand.
    /// </summary>
    static Clip Take(string name, Pose reach, Pose hold, string moment = "TakeItem") => new Clip(name, 1.05f)
        .Key(0, Stand).Key(0.14f, Stand + reach * 0.12f + "Hips up.008, Chest x-3")
        .Key(0.44f, Stand + reach).Key(0.56f, Stand + reach + "Hips up-.004, Head x4")
        .Key(0.84f, Stand + hold + "Hips up.01 squash-.035, Chest x-4, Head x6").Key(1.05f, Stand + hold)
        .Lag(0.02f, "LowerArm*", "Hand*").Event(0.5f, moment);

    /// <summary>
    /// Starts in the hold pose and ends in Stand. The reach is held from 0.48 to 0.6 with the event
    /// in the middle at 0.54, so the thing is released while the hand rests. From 0.86 on the hold
    /// pose is gone and the arms are empty.
    /// </summary>
    static Clip Put(string name, Pose hold, Pose reach, string moment = "PutItem") => new Clip(name, 1.1f)
        .Key(0, Stand + hold).Key(0.14f, Stand + hold + "Hips up.008, Chest x-3, Head x6")
        .Key(0.48f, Stand + reach).Key(0.6f, Stand + reach + "Head x4")
        .Key(0.86f, Stand + "Hips up.008 squash-.03, Chest x-3, Head x-3, UpperArm* z8").Key(1.1f, Stand)
        .Lag(0.02f, "LowerArm*", "Hand*").Event(0.54f, moment);
}
