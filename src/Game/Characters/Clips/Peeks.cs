namespace Game.Characters.Clips;

/// <summary>
/// Peeking in from behind an edge of the screen. The game puts him onto that edge, head down at the upper one. The clips first hide him behind it
/// and let him come out, first only with his eyes and then down to the belly.
/// </summary>
public static class Peeks
{
    const float Quick = 0.35f;

    static readonly Pose
        /// <summary>Only fingers and eyes are visible over the edge.</summary>
        Low = "Root up-.35, Chest x4, Head x-4, Reach* amount1 right-.1 up.15 ahead.16",
        High = "Root up-.2, Chest x-2, Head x-2, Reach* amount1 right-.06 up-.06 ahead.16",
        Gone = "Root up-1.15, Chest x8, Head x14, UpperArm* z-20",
        /// <summary>He leans in from the side and holds on with one hand.</summary>
        Aside = "Root right.2 up-.14 z54, Chest z-10, Head z-34 y8, UpperArmLeft z-16 x-20, LowerArmLeft x-40",
        FarAside = "Root right.07 up-.08 z60, Chest z-12, Head z-38 y6, UpperArmLeft z-64, LowerArmLeft z-40",
        AsideGone = "Root right1.1 up-.2 z30, Head z-10";

    public static readonly Clip
        PeekInBottom = In("PeekInBottom", Gone, Low), PeekBottom = Wait("PeekBottom", Low), PeekPlayBottom = Duck("PeekPlayBottom", Low),
        PeekMoreBottom = More("PeekMoreBottom", Low, High), PeekFarBottom = Wave("PeekFarBottom", High), PeekOutBottom = Out("PeekOutBottom", Low, Gone),
        PeekInLeft = In("PeekInLeft", AsideGone, Aside), PeekLeft = Wait("PeekLeft", Aside), PeekPlayLeft = Glance("PeekPlayLeft", Aside),
        PeekMoreLeft = More("PeekMoreLeft", Aside, FarAside), PeekFarLeft = Wait("PeekFarLeft", FarAside), PeekOutLeft = Out("PeekOutLeft", Aside, AsideGone),
        PeekInRight = PeekInLeft.Mirror("PeekInRight"), PeekRight = PeekLeft.Mirror("PeekRight"), PeekPlayRight = PeekPlayLeft.Mirror("PeekPlayRight"),
        PeekMoreRight = PeekMoreLeft.Mirror("PeekMoreRight"), PeekFarRight = PeekFarLeft.Mirror("PeekFarRight"), PeekOutRight = PeekOutLeft.Mirror("PeekOutRight");

    /// <summary>He hangs head down.</summary>
    static readonly Pose
        Bat = "Root up-.3, Chest x-4, Head x-8, UpperArm* z92 y-20, LowerArm* z14, Ear* x-6",
        BatFar = "Root up-.08, Chest x-8, Head x-12, UpperArm* z100 y-20, LowerArm* z10", BatGone = "Root up-1.15, UpperArm* z100 y-20";

    public static readonly Clip
        PeekInTop = In("PeekInTop", BatGone, Bat), PeekTop = Wait("PeekTop", Bat), PeekPlayTop = Glance("PeekPlayTop", Bat),
        PeekMoreTop = More("PeekMoreTop", Bat, BatFar), PeekFarTop = Wait("PeekFarTop", BatFar), PeekOutTop = Out("PeekOutTop", Bat, BatGone);

    public static readonly Clip
        PeekInBottomShort = Pop("PeekInBottomShort", Gone, Low), PeekOutBottomShort = PeekOutBottom.Last("PeekOutBottomShort", Quick),
        PeekInLeftShort = Pop("PeekInLeftShort", AsideGone, Aside), PeekOutLeftShort = PeekOutLeft.Last("PeekOutLeftShort", Quick),
        PeekInRightShort = PeekInLeftShort.Mirror("PeekInRightShort"), PeekOutRightShort = PeekOutLeftShort.Mirror("PeekOutRightShort"),
        PeekInTopShort = Pop("PeekInTopShort", BatGone, Bat), PeekOutTopShort = PeekOutTop.Last("PeekOutTopShort", Quick);

    /// <summary>He comes a little way, looks around, and then comes quickly.</summary>
    static Clip In(string name, Pose gone, Pose there) => new Clip(name, 1.1f)
        .Key(0, gone)
        .Key(0.34f, gone * 0.32f + there * 0.68f + "Head x4")
        .Key(0.56f, gone * 0.34f + there * 0.66f + "Head y14")
        .Key(0.86f, there + "Hips squash-.05, Head x-7", Ease.BackOut)
        .Key(1.1f, there)
        .Event(0, "Feel", "Interest").Event(0.6f, "Feel", "Joy").Cries(0.55f, "ActionLookOutOfScreen/Peeking");

    /// <summary>He comes at once, without the first look around.</summary>
    static Clip Pop(string name, Pose gone, Pose there) => new Clip(name, 0.55f)
        .Key(0, gone).Key(0.32f, there + "Hips squash-.05, Head x-7", Ease.BackOut).Key(0.55f, there)
        .Event(0, "Feel", "Joy").Cries(0.2f, "ActionLookOutOfScreen/Peeking");

    static Clip Wait(string name, Pose there) => new Clip(name, 2.6f, loop: true)
        .Key(0, there + "Head y-9 z3").Key(0.5f, there + "Head y-11 z4, Hips up-.008").Key(0.75f, there + "Head y8 z-4")
        .Key(1.5f, there + "Head y10 z-5, Hips up-.008").Key(1.9f, there + "Head x-4 z2")
        .Lag(0.04f, "Head");

    /// <summary>He hides for a moment and comes back.</summary>
    static Clip Duck(string name, Pose there) => new Clip(name, 1.6f)
        .Key(0, there).Key(0.12f, there + "Root up.03, Head x-6").Key(0.34f, there + "Root up-.34, Head x10", Ease.QuadIn).Key(0.74f, there + "Root up-.34, Head x6")
        .Key(1, there + "Root up.08, Hips squash-.07, Head x-12", Ease.BackOut).Key(1.2f, there + "Head z8").Key(1.4f, there + "Head z-6").Key(1.6f, there)
        .Event(0, "Feel", "Interest").Heard(0.8f, Sounds.Pop_3).Event(0.78f, "Feel", "Laughter").Event(1.5f, "Feel", "Joy");

    static Clip Glance(string name, Pose there) => new Clip(name, 1.6f)
        .Key(0, there).Key(0.3f, there + "Head y-26 x6").Key(0.7f, there + "Head y-28 x4").Key(0.95f, there + "Head y22 x-6, Chest y5")
        .Key(1.3f, there + "Head z10").Key(1.6f, there)
        .Event(0, "Feel", "Interest").Event(0.9f, "Feel", "Laughter").Event(1.5f, "Feel", "Joy");

    static Clip More(string name, Pose there, Pose far) => new Clip(name, 0.8f)
        .Key(0, there).Key(0.2f, there + "Root up-.05, Head x8, Hips squash.04").Key(0.55f, far + "Hips squash-.05, Head x-6", Ease.BackOut).Key(0.8f, far)
        .Event(0.2f, "Feel", "Joy");

    /// <summary>He waves with one hand.</summary>
    static Clip Wave(string name, Pose far)
    {
        var free = far + "ReachRight amount-1, UpperArmRight z72 y-20, LowerArmRight z40 twist50, HandRight twist40, Head z7";
        return new Clip(name, 2.4f, loop: true).Key(0, far).Keys(0.35f, 0.17f, free, free + "LowerArmRight z-40, HandRight z-20", free,
            free + "LowerArmRight z-40, HandRight z-20", free, free + "LowerArmRight z-40, HandRight z-20", free)
            .Key(1.8f, far + "Head z-5").Lag(0.03f, "LowerArm*", "Hand*");
    }

    static Clip Out(string name, Pose there, Pose gone) => new Clip(name, 0.6f)
        .Key(0, there).Key(0.16f, there + "Root up.04, Hips squash-.05, Head x-6").Key(0.6f, gone, Ease.QuadIn)
        .Event(0, "Feel", "Laughter").Event(0.58f, "Feel", "None");
}
