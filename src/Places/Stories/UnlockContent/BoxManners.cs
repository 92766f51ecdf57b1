/*
 * Makes the animator plans for gift boxes from clips written as short pose texts. Plans differ
 * only in the clip played while the box waits; hanging above, falling and opening are shared. For
 * picks a plan by the name of the content, and GiftBox sets it on the animator of its parcel. The
 * pose texts address parts by name, so Lid, Eyes and Balloon must match the objects that
 * GiftBox.Wrap makes. Static fields are set from top to bottom: poses must stand before clips, and
 * clips before the plans that use them.
 */
namespace Places.Stories.UnlockContent;

/// <summary>How boxes move. Each waits as suits what is in it. The names of events are sounds.</summary>
static class BoxManners
{
    /// <summary>
    /// High is the height at which the fall begins, with the balloon still on. Down switches the
    /// balloon off. The keys of Fall add it only from 2.3 on, just after the pop at 2.28, and the
    /// clips that follow the landing carry it in every key.
    /// </summary>
    static readonly Pose High = "Self up3.4", Down = "Balloon off";

    /// <summary>
    /// A single key, so the box hangs still for as long as this state lasts.
    /// </summary>
    static readonly Clip Above = new Clip("Above", 1, loop: true).Key(0, High);

    /// <summary>Down on its balloon, which bursts when the box touches the ground.</summary>
    static readonly Clip Fall = new Clip("Fall", 3)
        .Key(0, High + "Self z9")
        .Key(0.55f, "Self up2.5 z-9 right.06")
        .Key(1.1f, "Self up1.65 z8 right-.05")
        .Key(1.65f, "Self up.85 z-6 right.03")
        .Key(2.28f, "Self up0 z0", Ease.QuadIn)
        .Event(2.28f, Sounds.Pop_4)
        .Key(2.3f, Down)
        .Key(2.4f, Down + "Self squash.22, Lid up.05")
        .Key(2.56f, Down + "Self up.07 squash-.1 z4, Lid up.02")
        .Key(2.7f, Down + "Self squash.1")
        .Key(3, Down);

    /// <summary>
    /// The loops start and end in the same pose, otherwise the box would jerk at each repeat.
    /// Chases ends at y720, two full turns, which looks like 0. The long gap before the last key is
    /// the rest between two performances: Hops is active for 1.3 of its 3.1 seconds. Keys takes a
    /// start, a step and then poses: in Sneaks 0.2 and 0.22 give 0.2, 0.42, 0.64, 0.86 and 1.08,
    /// and the step sounds at 0.2 and 0.64 fall on the raised poses. Whoever shifts such keys has
    /// to shift the sounds too.
    /// </summary>
    static readonly Clip
        Hops = new Clip("Hops", 3.1f, loop: true)
            .Key(0, Down)
            .Key(0.14f, Down + "Self squash.2").Event(0.2f, Sounds.Jump)
            .Key(0.4f, Down + "Self up.2 squash-.12, Lid up.05")
            .Key(0.62f, Down + "Self squash.2").Event(0.6f, Sounds.Land)
            .Key(0.86f, Down + "Self up.12 squash-.08 y20, Lid up.03")
            .Key(1.06f, Down + "Self squash.14 y20")
            .Key(1.3f, Down + "Self y20")
            .Key(3.1f, Down),

        /// <summary>The lid rises with each breath.</summary>
        Snores = new Clip("Snores", 3.8f, loop: true)
            .Key(0, Down).Event(0.1f, Sounds.Snore)
            .Key(1.5f, Down + "Self squash-.12, Lid x16 up.01", Ease.SineBoth)
            .Keys(1.6f, 0.12f, Down + "Self squash-.08, Lid x9", Down + "Self squash-.03, Lid x14", Down + "Self squash.02, Lid x5", Down + "Self squash.05, Lid x9", Down + "Self squash.07, Lid x2")
            .Key(3.1f, Down + "Self squash.05")
            .Key(3.8f, Down),

        Giggles = new Clip("Giggles", 3.4f, loop: true)
            .Key(0, Down).Event(0.1f, "Cry.Zuri.Tickled.2")
            .Keys(0.1f, 0.11f, Down + "Self z6 squash.06, Lid x8", Down + "Self z-6 squash-.04", Down + "Self z5 squash.07, Lid x10", Down + "Self z-6 squash-.04", Down + "Self z6 squash.06, Lid x8",
                Down + "Self z-4 squash-.03", Down + "Self z3 squash.04, Lid x4", Down)
            .Key(3.4f, Down),

        /// <summary>Somebody looks out, and is gone at once.</summary>
        Peeks = new Clip("Peeks", 4.2f, loop: true)
            .Key(0, Down)
            .Key(0.7f, Down + "Lid x24, Eyes up.085", Ease.SineBoth)
            .Key(1.1f, Down + "Lid x24, Eyes up.085 right-.035")
            .Key(1.4f, Down + "Lid x24, Eyes up.085 right-.035")
            .Key(1.7f, Down + "Lid x26, Eyes up.085 right.035")
            .Key(2.1f, Down + "Lid x26, Eyes up.085 right.035").Event(2.1f, Sounds.Squeak_1)
            .Key(2.2f, Down + "Self squash.12")
            .Keys(2.3f, 0.06f, Down + "Self z2", Down + "Self z-2", Down + "Self z2", Down + "Self z-2", Down)
            .Key(4.2f, Down),

        /// <summary>Round and round after its own ribbon, until it is dizzy.</summary>
        Chases = new Clip("Chases", 4.4f, loop: true)
            .Key(0, Down).Event(0.1f, Sounds.Whoosh_2).Event(0.65f, Sounds.Whoosh_2)
            .Key(0.2f, Down + "Self y-20 squash.08")
            .Key(1.3f, Down + "Self y740 squash-.05", Ease.CubicBoth)
            .Keys(1.5f, 0.25f, Down + "Self y720 z9", Down + "Self y720 z-7", Down + "Self y720 z5", Down + "Self y720 z-3", Down + "Self y720")
            .Key(4.4f, Down + "Self y720"),

        /// <summary>On tiptoe to one side and back, so that nobody notices.</summary>
        Sneaks = new Clip("Sneaks", 4, loop: true)
            .Key(0, Down)
            .Keys(0.2f, 0.22f, Down + "Self right.03 up.03 z6", Down + "Self right.05", Down + "Self right.08 up.03 z-6", Down + "Self right.1", Down + "Self right.1, Lid x20, Eyes up.08")
            .Event(0.2f, Sounds.Step_2).Event(0.64f, Sounds.Step_4)
            .Key(1.8f, Down + "Self right.1, Lid x20, Eyes up.08")
            .Keys(2, 0.22f, Down + "Self right.07 up.03 z-6", Down + "Self right.05", Down + "Self right.02 up.03 z6", Down)
            .Event(2, Sounds.Step_2).Event(2.44f, Sounds.Step_4)
            .Key(4, Down),

        Munches = new Clip("Munches", 4.6f, loop: true)
            .Key(0, Down)
            .Key(0.2f, Down + "Lid x34, Self squash-.08").Key(0.34f, Down + "Self squash.08").Event(0.32f, Sounds.Munch_1)
            .Key(0.54f, Down + "Lid x30, Self squash-.06").Key(0.68f, Down + "Self squash.08").Event(0.66f, Sounds.Munch_2)
            .Key(0.88f, Down + "Lid x30, Self squash-.06").Key(1.02f, Down + "Self squash.08").Event(1, Sounds.Munch_3)
            .Key(1.5f, Down + "Self squash.12")
            .Key(1.75f, Down + "Self squash-.14, Lid up.06 x10").Event(1.7f, Sounds.Burp)
            .Key(2, Down)
            .Key(4.6f, Down),

        /// <summary>The motor runs warm, then it honks.</summary>
        Honks = new Clip("Honks", 3.6f, loop: true)
            .Key(0, Down)
            .Keys(0.1f, 0.05f, Down + "Self up.006 z1.5", Down + "Self z-1.5", Down + "Self up.008 z1.5", Down + "Self z-1.5", Down + "Self up.01 z2", Down + "Self z-2", Down + "Self up.012 z2", Down + "Self z-2",
                Down + "Self up.014 z2.5", Down + "Self z-2.5", Down + "Self up.016 z2.5", Down + "Self z-2.5")
            .Key(0.85f, Down + "Self squash-.16, Lid up.08").Event(0.8f, Sounds.Horn_2)
            .Key(1.1f, Down + "Self squash.12")
            .Key(1.3f, Down)
            .Key(3.6f, Down);

    /// <summary>
    /// Keys are compared exactly, with upper and lower case. A name that is missing here is no
    /// error: For then answers with Usual. Names that begin with "Edu" never get this far, so an
    /// entry for one would have no effect.
    /// </summary>
    static readonly Dictionary<string, AnimatorPlan> Plans = new(StringComparer.Ordinal)
    {
        ["FirstMeeting"] = Plan(Peeks), ["TicklishCloud"] = Plan(Giggles), ["WhoFollowsVavo"] = Plan(Chases), ["SecretParty"] = Plan(Sneaks), ["FallenStar"] = Plan(Snores),
        ["EightStrawberries"] = Plan(Munches), ["EatMeGame"] = Plan(Munches), ["RescuoMenu"] = Plan(Honks)
    };

    /// <summary>
    /// Built once and shared by the boxes that get them. They have to stay below the clips, since
    /// Plan reads Above and Fall and would find null in fields that are not set yet.
    /// </summary>
    static readonly AnimatorPlan Usual = Plan(Hops), Learning = Plan(Counting());

    /// <param name="content">The name of the game or story inside.</param>
    public static AnimatorPlan For(string content) => content.StartsWith("Edu", StringComparison.Ordinal) ? Learning : Plans.GetValueOrDefault(content, Usual);

    /// <summary>One hop, then two, then three, each a note higher than the one before.</summary>
    static Clip Counting()
    {
        // The number of notes is also the number of groups, so the index of a hop always finds its
        // note.
        string[] notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3];
        // The groups start at 0.3, 1.2 and 2.5, and the last one ends at 3.7, which leaves 1.7
        // seconds of rest. A fourth note would start a group at 4.2 that lasts until 5.8, beyond
        // the 5.4 given here.
        var clip = new Clip("Counts", 5.4f, loop: true).Key(0, Down);
        var at = 0.3f;
        // Both loops push the time on: 0.4 for each hop and another 0.5 between groups.
        for (var count = 1; count <= notes.Length; count++, at += 0.5f)
        {
            // Every group begins again with the lowest note, so the third plays all three in turn.
            // A hop lands 0.3 after its start, 0.1 before the next one crouches.
            for (var hop = 0; hop < count; hop++, at += 0.4f)
                clip.Key(at, Down + "Self squash.14").Key(at + 0.16f, Down + "Self up.13 squash-.08, Lid up.03").Event(at + 0.02f, notes[hop]).Key(at + 0.3f, Down + "Self squash.1");
            // Straightens the box after the last landing. Without this key it would stay squashed
            // through the pause, going slowly from 0.1 to the 0.14 of the next crouch.
            clip.Key(at, Down);
        }
        return clip;
    }

    /// <summary>
    /// The triggers lead to Fall, Wait and Open. None leads to Above, so a box that has left it
    /// does not come back by a trigger. Fall cuts in without a blend, so that its times, and with
    /// them the pop, fit from the first moment.
    /// </summary>
    static AnimatorPlan Plan(Clip waits) => new AnimatorPlan($"Box that {waits.Name}").Triggers("fall1", "idleLoop", "stop")
        .State("Above", Above)
        .State("Fall", Fall).Enter("fall1", blend: 0)
        .State("Wait", waits).Enter("idleLoop")
        .State("Open", new Clip("Open", 0.4f).Key(0, Down).Key(0.15f, Down + "Self squash.15").Key(0.4f, Down + "Self squash-.1")).Enter("stop", blend: 0.05f);
}
