namespace Studio.Sound;

// What animals say, with the same throat.
static partial class Cries
{
    /// <summary>A sleepy kitten.</summary>
    public static Wave Meow(double up) => Sing((430 * up, 1.45), "m1 .07, i1.3 .08, a1.7 .16, o1.45 .16, u1.05 .16, h .03", 0);

    /// <summary>"Oo-oo-aa-aah!"</summary>
    public static Wave Monkey() => Sing((360, 1.25), "u1.1 .03, u1.3 .08, h .05, u1.2 .02, u1.45 .08, h .05, a1.5 .03, a1.9 .1, h .04, a1.6 .03, a2 .18, a1.6 .06, h .03", 0);

    /// <summary>She can't stop.</summary>
    public static Wave Hyena() => Sing((300, 1.15), Laugh('i', 1.3, 2, 8, 0.055, 0.05) + ", a1.7 .05, a1.3 .14, h .06", 0);

    /// <summary>A bark that nobody expects from something so striped: "kwa-ha, kwa-ha!"</summary>
    public static Wave Zebra() => Sing((310, 1.05), "u1.5 .02, a1.9 .08, h .05, a1.2 .03, a1 .12, h .07, u1.5 .02, a1.95 .08, h .05, a1.2 .03, a1 .16, h .05", 0);

    /// <summary>A shy bleat, which trembles.</summary>
    public static Wave Gazelle() => Sing((420, 1.3), "m1 .07, " + string.Join(", ", Enumerable.Range(0, 7).Select(i => i % 2 == 0 ? "e1.26 .035" : "e1.12 .035")) + ", e1.1 .05, h .03", 0);

    /// <summary>"Baa", without waking up.</summary>
    public static Wave Sheep(double up) => Sing((235 * up, 1), "m.95 .12, " + string.Join(", ", Enumerable.Range(0, 11).Select(i => i % 2 == 0 ? "e1.2 .042" : "e1.06 .042")) + ", e1 .08, m.9 .12, h .06", 0);

    /// <summary>A huge one with a deep laugh: "ho, ho, hohoho".</summary>
    public static Wave Hippo() => Sing((92, 0.78), "n1 .12, o1.3 .05, o1.15 .14, h .07, o1.3 .05, o1.1 .14, h .06, o1.25 .08, h .04, o1.2 .08, h .04, o1.1 .05, o.9 .2, h .05", 0);

    /// <summary>Low, through a long neck: "boo, boo, boooo".</summary>
    public static Wave Ostrich() => Sing((150, 0.9), "u1 .04, u1.12 .12, . .07, u1 .04, u1.12 .12, . .07, u1 .04, u1.2 .14, u.85 .26, h .03", 0);

    /// <summary>So big, and such a small squeak.</summary>
    public static Wave Rhino() => Sing((330, 1.3), "h .12, . .05, h .1, . .06, i1.5 .03, i2.1 .08, i1.8 .07, . .04, i1.6 .02, i2.2 .1, i1.7 .08", 0);

    /// <summary>"Moo!"</summary>
    public static Wave Bull() => Sing((125, 0.85), "m1 .16, u1.05 .1, u1.25 .3, u1.1 .25, u.85 .14, h .06", 0);

    /// <summary>"Woof, woof!"</summary>
    public static Wave Dog() => Sing((250, 1.05), "u1.1 .02, a1.9 .07, u1.1 .04, . .1, u1.1 .02, a2.1 .08, u1 .05, h .04", 0);

    /// <summary>A small trumpet that is proud of its scarf: "a-a-a-aah!"</summary>
    public static Wave Penguin() => Sing((300, 1.2), "e1.2 .02, a1.5 .07, h .03, e1.25 .02, a1.55 .07, h .03, e1.3 .02, a1.6 .07, h .03, e1.35 .03, a1.9 .22, e1.5 .1, h .04", 0);

    /// <summary>"Kraa, kraa!" With a rough throat, since he never clears it.</summary>
    public static Wave Crow() => Sing((205, 1.25), string.Join(", . .09, ", Enumerable.Range(0, 2).Select(_ => "h .03, " + string.Join(", ", Enumerable.Range(0, 11).Select(i => i % 2 == 0 ? "a1.9 .014" : "a1.25 .014")) + ", a1.2 .08, h .03")), 0);

    /// <summary>"Wek, wek, wek!"</summary>
    public static Wave Duckling() => Sing((430, 1.3), string.Join(", . .06, ", Enumerable.Range(0, 3).Select(_ => "e1.1 .02, a1.5 .06, e1.25 .05")) + ", h .03", 0);

    /// <summary>It says "blub" with its mouth full of water.</summary>
    public static Wave Octopus() => Sing((190, 0.95), "m1 .04, o1.5 .07, m1.1 .06, . .06, m1.1 .04, o1.7 .07, m1.2 .06, . .06, m1 .05, u1.4 .12, o2 .2, m1.2 .1", 0);

    /// <summary>A song that goes through the whole sea.</summary>
    public static Wave Whale() => Sing((105, 0.72), "m1 .2, u1.3 .3, u2.5 .45, o2.2 .25, u1.3 .35, . .08, u1.6 .06, u2.9 .4, m1.9 .3", 0);
}
