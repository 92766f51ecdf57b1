/*
 * Builds the clips for nods and looks, laughter, giggling and crying. Head and Laughter begin and
 * end in Calm, which names only chest and head, while the giggling and crying clips build on
 * Stand. The helpers turn short lists of poses or a counted rhythm into keys and add the Feel
 * events. FaceCues looks these names up in Emotion and ignores a name it doesn't find, so a
 * misspelled feeling leaves the face unchanged without an error.
 */
using static Game.Characters.Clips.Stances;

namespace Game.Characters.Clips;

/// <summary>Feelings that only head, chest and arms show, such as a yes, a laugh or tears. The legs go on with what they do.</summary>
public static class Feelings
{
    /// <summary>
    /// These clips are built before anything below them is filled. They can use Calm and Aah only
    /// because both are properties; as fields they would still be empty here.
    /// </summary>
    public static readonly Clip
        Yes = Head("Yes", 1, "", (0.12f, "Head x-9"), (0.3f, "Head x16, Chest x3"), (0.46f, "Head x-3"), (0.62f, "Head x12, Chest x2")),
        YesEmotional = Head("YesEmotional", 1.3f, "Joy", (0.1f, "Head x-14, Chest x-5"), (0.26f, "Head x22, Chest x8"), (0.42f, "Head x-10, Chest x-4"),
            (0.58f, "Head x22, Chest x8"),
            (0.74f, "Head x-10, Chest x-4"), (0.9f, "Head x16, Chest x5")),
        No = Head("No", 1.2f, "", (0.12f, "Head y10 x4"), (0.3f, "Head y-28 x4, Chest y-4"), (0.5f, "Head y26 x4, Chest y4"),
            (0.7f, "Head y-20 x4, Chest y-3"), (0.88f, "Head y10 x3")),
        Question = Head("Question", 1.4f, "Interest", (0.14f, "Head z-5 x-4"), (0.36f, "Head z16 x-2 y6, Chest z3 x3"), (1, "Head z18 y8, Chest z3 x4")),
        SuspiciousLook = Head("SuspiciousLook", 1.8f, "Disgust", (0.2f, "Head x8, Chest x-3"), (0.5f, "Head y24 x6 z-6, Chest y6 x4"),
            (0.9f, "Head y26 x10 z-8, Chest y6 x6"), (1.2f, "Head y-10 x12 z6, Chest x6"), (1.5f, "Head y-12 x8 z7, Chest x4")),
        Wink = Head("Wink", 1, "Wink", (0.1f, "Head z-4 x-5"), (0.26f, "Head z14 x7 y-8, Chest z3"), (0.6f, "Head z15 x5 y-8, Chest z3")),
        Chew = Head("Chew", 1.2f, "Joy", (0.15f, "Head x4 z3 squash.03"), (0.3f, "Head x-2 z1 squash-.02"), (0.45f, "Head x4 z-3 squash.03"),
            (0.6f, "Head x-2 z-1 squash-.02"), (0.75f, "Head x4 z3 squash.03"), (0.95f, "Head x-5")),
        Scream = Head("Scream", 1.5f, "Fear", (0.12f, "Head x12, Chest x7 squash.03, Face* amount.6 right.12 up.04 ahead-.04"), (0.28f, Aah + "Head z3"),
            (0.4f, Aah + "Head z-3 x2"), (0.52f, Aah + "Head z3"), (0.64f, Aah + "Head z-3 x2"), (0.76f, Aah + "Head z3"), (1.05f, Aah * 0.7f)),
        EyesBlink = Head("EyesBlink", 0.9f, "", (0.16f, "Head x5 squash.02"), (0.3f, "Head x-3"), (0.46f, "Head x5 squash.02"), (0.62f, "Head x-4 z3")),
        EarsBend = Head("EarsBend", 1.2f, "Shyness", (0.2f, "Head x10, EarLeft z24, EarRight z-24"), (0.5f, "Head x13 z6, EarLeft z34, EarRight z-34"),
            (0.8f, "Head x11 z4, EarLeft z28, EarRight z-30")),
        ScrewUp = Head("ScrewUp", 1.1f, "Disgust", (0.1f, "Head x-6"), (0.28f, "Head x7 squash.08, Chest x5 squash.03"),
            (0.4f, "Head x7 y7 squash.08, Chest x5"), (0.52f, "Head x7 y-7 squash.08, Chest x5"), (0.68f, "Head x5 y4 squash.05, Chest x4"));

    /// <summary>
    /// Breath out and breath in of the laugh. The hands stay almost in place, .01 apart, while the
    /// chest swings from x-9 to x3, so he seems to hold his shaking belly.
    /// </summary>
    static readonly Pose
        Ha = "Chest x-9 size1.02, Head x-13, Reach* amount1 right-.15 up.025 ahead.19, Hand* z-38",
        Hah = "Chest x3 squash.02, Head x0, Reach* amount1 right-.15 up.015 ahead.2, Hand* z-38";

    /// <summary>He laughs and holds his belly.</summary>
    public static readonly Clip LaughLoud = Laughter("LaughLoud", 2.2f, "Hips x-4 up.004", "Hips up-.02 squash.04");
    /// <summary>
    /// The quieter laugh gives no hip movement of its own; the shaking comes from Ha and Hah. At
    /// 1.7 s it has 9 beats, where LaughLoud has 13.
    /// </summary>
    public static readonly Clip Laugh = Laughter("Laugh", 1.7f, Pose.Rest, Pose.Rest);

    /// <summary>
    /// The right hand is at the face. The two-handed versions add the left one, and their Head z-6
    /// takes back most of the tilt of z8.
    /// </summary>
    static readonly Pose Snigger = "Hips up-.01, Chest x8, Head x10 z8, FaceRight amount1 up.035";

    /// <summary>He giggles behind his hand.</summary>
    public static readonly Clip
        GigleOneHand = Giggle("GigleOneHand", Snigger, "Joy"),
        GigleTwoHands = Giggle("GigleTwoHands", Snigger + "FaceLeft amount1 up.035, Head z-6", "Joy"),
        GigleTwoHandsClosedEyes = Giggle("GigleTwoHandsClosedEyes", Snigger + "FaceLeft amount1 up.035, Head z-6 x4, Hips up-.01 squash.03", "Laughter")
            .CriesInTurn(0.34f, "Tickled");

    /// <summary>He cries with his fists at his eyes.</summary>
    static readonly Pose Weeping = Stand + Fists + "Chest x12, Head x14, Face* amount1 up.15 right.03 ahead.01";

    /// <summary>
    /// None of these loops sends a None. At 1.2 to 2 s they are shorter than the 5 s in FaceCues,
    /// so the Sadness at their start is renewed in time, and it runs out by itself after he stops.
    /// CryHysteric fills its 1.2 s with eight poses 0.15 s apart, the same four twice, so length
    /// and spacing must be changed together.
    /// </summary>
    public static readonly Clip Cry = Sob("Cry", 1.7f, Weeping, "Chest x-5, Head x-6", "Chest x4, Head x5"),
        CrySobbing = Sob("CrySobbing", 2, Stand + "Chest x10, Head x18, UpperArm* z-2 x-6", "Chest x-6 size1.03, Head x-8, UpperArm* z5", "Chest x3, Head x4"),
        CryBigCry = Sob("CryBigCry", 1.5f, Weeping, "Chest x-8, Head x-10 z6", "Chest x5, Head x7 z-6"),
        CryHysteric = new Clip("CryHysteric", 1.2f, loop: true)
            .Keys(0, 0.15f, Bawl + "Head z9, UpperArmRight z30, UpperArmLeft z20", Bawl + "Chest x4, UpperArmRight z-10, UpperArmLeft z-10",
                Bawl + "Head z-9, UpperArmLeft z-30, UpperArmRight z-20", Bawl + "Chest x4",
                Bawl + "Head z9, UpperArmRight z30, UpperArmLeft z20", Bawl + "Chest x4, UpperArmRight z-10, UpperArmLeft z-10",
                    Bawl + "Head z-9, UpperArmLeft z-30, UpperArmRight z-20", Bawl + "Chest x4")
            .Event(0, "Feel", "Sadness").Event(0.05f, "Mouth", "A");

    /// <summary>
    /// A property, since CryHysteric above needs it during initialization.
    /// </summary>
    static Pose Bawl => Stand + "Chest x-8, Head x-18, UpperArm* z24 x-20, LowerArm* x-50 z20";

    /// <summary>
    /// Scream scales it to 0.7 for its last beat, which lowers the hands from the face before Calm
    /// returns.
    /// </summary>
    static Pose Aah => "Head x-16 squash-.07, Chest x-9 squash-.03, Face* amount1 right.1 up.04 ahead-.05";

    /// <summary>The relaxed pose without the arms, because they may be making a gesture.</summary>
    static Pose Calm => "Chest x-2, Head x2";

    /// <summary>
    /// The beats should lie between 0 and seconds, as both ends are keyed here with Calm. They hold
    /// offsets only; Calm is added to each.
    /// </summary>
    static Clip Head(string name, float seconds, string feeling, params ReadOnlySpan<(float At, Pose Pose)> beats)
    {
        var clip = new Clip(name, seconds).Key(0, Calm);
        foreach (var (at, pose) in beats) clip.Key(at, Calm + pose);
        clip.Key(seconds, Calm).Lag(0.02f, "Head");
        // With no feeling the face is left as it is. Otherwise it is cleared at 93% of the length,
        // for Wink at 0.93 of 1 s, so that it relaxes together with the head.
        return feeling == "" ? clip : clip.Event(0, "Feel", feeling).Event(seconds * 0.93f, "Feel", "None");
    }

    /// <summary>
    /// The poses up and down are added to Ha and Hah in turn, so LaughLoud can shake the hips too.
    /// </summary>
    static Clip Laughter(string name, float seconds, Pose up, Pose down)
    {
        var clip = new Clip(name, seconds).Key(0, Calm).Key(0.14f, Calm + Hah + down + "Head x8");
        var beat = 0;
        // Even beats take Ha and odd ones Hah, while the tilt changes only after two beats: 0 and
        // 1 lean one way, 2 and 3 the other. The limit keeps the closing keys free. For 1.7 s the
        // beats run from 0.28 to 1.24 s, and the next key comes at 1.48 s.
        for (var at = 0.28f; at < seconds - 0.4f; at += 0.12f, beat++)
            clip.Key(at, Calm + (beat % 2 == 0 ? Ha + up : Hah + down) + (beat % 4 < 2 ? "Head z4, Chest z2" : "Head z-5, Chest z-2"));
        // The laugh fades to joy 0.3 s before the end and to None 0.05 s before it, so the face
        // doesn't drop at once.
        return clip.Key(seconds - 0.22f, Calm + "Chest x4, Head x6").Key(seconds, Calm)
            .Event(0, "Feel", "Laughter").Event(seconds - 0.3f, "Feel", "Joy").Event(seconds - 0.05f, "Feel", "None");
    }

    /// <summary>
    /// The length is fixed at 1.7 s, because the times below are plain seconds.
    /// </summary>
    static Clip Giggle(string name, Pose pose, string feeling)
    {
        var clip = new Clip(name, 1.7f).Key(0, Stand).Key(0.12f, Stand + "Chest x-4, Head x-5, UpperArm* z8");
        // Eight shakes from 0.34 to 1.04 s. The "Tickled" cry of GigleTwoHandsClosedEyes is set to
        // 0.34 s as well, so it must follow if the first shake moves.
        for (var i = 0; i < 8; i++) clip.Key(0.34f + i * 0.1f, Stand + pose + (i % 2 == 0 ? "Chest x-3 squash-.02, Hips up.008" : "Chest x3 squash.02, Head x3"));
        return clip.Key(1.4f, Stand + "Head x-4 z4, Chest x-2").Key(1.7f, Stand).Event(0.1f, "Feel", feeling).Event(1.6f, "Feel", "None");
    }

    /// <summary>Two short breaths in, one long one out.</summary>
    static Clip Sob(string name, float seconds, Pose pose, Pose breath, Pose sigh) => new Clip(name, seconds, loop: true)
        .Key(0, pose + sigh).Key(seconds * 0.14f, pose + breath * 0.6f).Key(seconds * 0.22f, pose + breath * 0.3f).Key(seconds * 0.34f, pose + breath)
        .Key(seconds * 0.48f, pose + sigh * 0.4f).Key(seconds * 0.7f, pose + sigh + "Head z4")
        .Event(0, "Feel", "Sadness");
}
