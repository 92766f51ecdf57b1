namespace Places.House.Furniture;

/// <summary>How the furniture moves. The names in the poses are those of its parts.</summary>
static class Moves
{
    /// <summary>Two poses, and the triggers or the flag that lead from one to the other.</summary>
    static AnimatorPlan Between(string name, string closed, string open) => new AnimatorPlan(name).Triggers("Open", "OpenFast", "Close", "OpenInstant", "CloseInstant", "Shake", "open", "close")
        .State("Closed", new Clip("Closed", 0.1f).Key(0, closed)).Enter("Close", blend: 0.35f).Enter("close", blend: 0.5f).Enter("CloseInstant", blend: 0)
        .State("Opened", new Clip("Opened", 0.1f).Key(0, open)).Enter("Open", blend: 0.45f).Enter("open", blend: 0.5f).Enter("OpenFast", blend: 0.2f).Enter("OpenInstant", blend: 0)
        .State("Shaken", new Clip("Shaken", 0.6f).Keys(0, 0.1f, closed, closed + "Whole z2", closed + "Whole z-2", closed + "Whole z1.5", closed + "Whole z-1", closed)).Enter("Shake").To("Closed");

    public static readonly AnimatorPlan
        Cabinet = Between("Cabinet", "Left y0, Right y0, ", "Left y105, Right y-105, "),
        Door = Between("Door", "Leaf y0, ", "Leaf y80, "),
        Bed = Flag("Bed", "Bed x86", "Bed x0"),
        Curtain = Flag("Curtain", "Cloth wide1", "Cloth wide.25"),
        Shutters = Flag("Shutters", "Left y-178, Right y178 ", "Left y0, Right y0 ");

    static AnimatorPlan Flag(string name, string closed, string open) => new AnimatorPlan(name).Flags("Open").Triggers("OpenInstant", "OpenHalfInstant", "CloseInstant")
        .State("Closed", new Clip("Closed", 0.1f).Key(0, closed)).To("Opened", "Open", blend: 0.5f)
        .State("Opened", new Clip("Opened", 0.1f).Key(0, open)).To("Closed", "!Open", blend: 0.5f);

    /// <summary>Short tricks of things. Their names are the triggers.</summary>
    public static AnimatorPlan Trick(string name, params Clip[] tricks) => AnimatorPlan.Answers(name, tricks);
}
