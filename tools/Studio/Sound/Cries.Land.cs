namespace Studio.Sound;

// Who walks on four legs, and some who walk on two.
static partial class Cries
{
    /// <summary>A fawn asks where everybody is: "meh-eh?"</summary>
    public static Wave Deer() => Sing((470, 1.3), "m1 .05, e1.15 .06, e1.35 .14, h .05, e1.2 .04, e1.4 .08, e1.65 .14, h .03", 0);

    /// <summary>A growl that turns into a yawn of comfort: "hrrm, roaaah".</summary>
    public static Wave Bear() => Sing((105, 0.78), "n1 .1, n1.15 .16, . .05, n1.1 .06, o1.35 .12, a1.6 .26, o1.25 .2, u.9 .12, h .08", 0);

    /// <summary>It sniffs about, and finds something.</summary>
    public static Wave Armadillo() => Sing((560, 1.5), "h .05, . .05, h .05, . .05, h .05, . .08, h .07, i1.1 .02, i1.5 .06, . .04, i1.3 .02, i1.85 .09, i1.5 .04", 0);

    /// <summary>Long, for a full bowl.</summary>
    public static Wave Cat() => Sing((400, 1.35), "m1 .06, i1.35 .07, e1.65 .1, a1.8 .2, o1.5 .16, u1.1 .14, h .03", 0);

    /// <summary>"Yap, yap, yap!", as high as her curls.</summary>
    public static Wave Poodle() => Sing((440, 1.4), "i1.1 .015, a1.75 .05, . .06, i1.1 .015, a1.85 .05, . .06, i1.2 .015, a2.1 .07, i1.3 .03, h .03", 0);

    /// <summary>It begins at the top and trembles all the way down.</summary>
    public static Wave Horse() => Sing((330, 1.05), "i1.5 .05, " + string.Join(", ", Enumerable.Range(0, 12).Select(i => FormattableString.Invariant($"{(i < 6 ? 'i' : 'e')}{2.3 - i * 0.11 + (i % 2) * 0.28:0.##} .042"))) + ", e.95 .08, h .12", 0);

    /// <summary>He is offended, as always.</summary>
    public static Wave Camel() => Sing((135, 0.88), "n1 .1, " + string.Join(", ", Enumerable.Range(0, 9).Select(i => i % 2 == 0 ? "a1.5 .035" : "o1.1 .035")) + ", a1.6 .18, e1.25 .2, n.9 .12, h .1", 0);

    /// <summary>"Yip-yip-yeee?"</summary>
    public static Wave FoxCub() => Sing((520, 1.45), "i1.1 .02, e1.5 .05, . .05, i1.1 .02, e1.55 .05, . .06, i1.3 .03, i1.7 .1, i2 .14, h .03", 0);

    /// <summary>Half asleep, and much deeper than anybody expects.</summary>
    public static Wave Koala() => Sing((120, 1.05), "h .1, n1 .06, o1.1 .12, h .12, n1.05 .06, o1.2 .13, h .12, m1.2 .12, u.95 .2, h .06", 0);

    /// <summary>A horn that has a cold.</summary>
    public static Wave Triceratops() => Sing((150, 0.8), "m1 .07, u1.2 .08, o1.5 .14, . .04, u1.3 .05, o1.75 .16, u1.35 .16, m1 .08, h .06", 0);

    /// <summary>It hums, because nobody hurries it.</summary>
    public static Wave Stegosaur() => Sing((110, 0.75), "m1 .12, m1.25 .14, . .03, m1.5 .16, . .03, u1.25 .12, o1.5 .2, u1 .18, h .05", 0);

    /// <summary>The call comes a long way up the neck: "ooo-uuu-iii".</summary>
    public static Wave Diplodocus() => Sing((140, 0.8), "u1 .12, u1.3 .2, o2 .24, u2.7 .22, u2.2 .22, u1.6 .16, h .04", 0);
}
