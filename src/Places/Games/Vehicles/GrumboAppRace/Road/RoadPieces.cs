namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>A part of the road: its crests and valleys from left to right, and what lies on it. At a lip the road still climbs and then suddenly falls.</summary>
public sealed record RoadPiece(string Name, (float X, float Y, bool Lip)[] Line, Action<RoadThings>? Things = null);

/// <summary>All pieces. Each begins and ends level, so that every piece fits after every other.</summary>
public static class RoadPieces
{
    /// <summary>A hill on the left, behind which nobody rolls away, and level ground on which the trucks wait.</summary>
    public static readonly RoadPiece Start = new("Start",
        [(0, 17, false), (26, 0, false), (64, 0, false), (76, 1.5f, false), (87, 0, false), (101, 3, false), (116, -0.6f, false)]);

    /// <summary>Where the child's truck stands on the first piece.</summary>
    public static readonly Vector2 StartLine = new(46, 0);

    public static readonly IReadOnlyList<RoadPiece> Middle =
    [
        new("Washboard", [(0, 0, false), (9, 1.5f, false), (16, 0.2f, false), (23, 1.5f, false), (30, 0.2f, false), (37, 1.5f, false), (45, 0.2f, false), (58, 2.6f, false), (71, -1, false), (83, -1, false)],
            on => on.Coins(8, tune: 1)),
        new("Ramp", [(0, 0, false), (20, 5, false), (27, 4.6f, false), (50, -2.4f, false), (59, -2.5f, false), (70, 0.7f, true), (77, -3.3f, false), (91, -4, false)],
            on => { on.Coins(30, tune: 0); on.Diamonds(70); }),
        new("Camel's back", [(0, 0, false), (17, 4.4f, false), (30, 0.8f, false), (47, 5.4f, false), (56, 5.1f, false), (73, 0, false), (84, 0, false)],
            on => { on.Coins(8, tune: 2); on.Coins(40, tune: 5); }),
        new("Waves of cream", [(0, 0, false), (13, 1.8f, false), (24, 0.4f, false), (38, 3.3f, false), (50, 1.2f, false), (69, 5.2f, false), (77, 5, false), (94, 0, false)],
            on => { on.Coins(8, tune: 3); on.Candies(52); }),
        new("Big jump", [(0, 0, false), (8, -0.2f, false), (22, 3.6f, true), (31, -1.2f, false), (44, -2.6f, false), (60, -5, false), (86, -5, false)],
            on => { on.Diamonds(22); on.Force(52); on.Force(64); }),
        new("Bowl", [(0, 0, false), (8, 0, false), (26, -5, false), (38, -5.2f, false), (56, -0.6f, false), (64, -0.8f, false), (76, -3, false), (88, -3, false)],
            on => { on.Magnet(12); on.Coins(24, tune: 4); on.Coins(56, tune: 0); }),
        new("Stairs", [(0, 0, false), (8, 0, false), (17, -2.2f, false), (26, -2.2f, false), (35, -4.4f, false), (44, -4.4f, false), (53, -6.6f, false), (62, -6.6f, false), (80, -2.5f, false), (90, -2.5f, false)],
            on => { on.Coins(10, tune: 4); on.Candies(44, tower: true); on.FireWork(66); }),
        new("Box street", [(0, 0, false), (16, 2.6f, false), (30, 0, false), (46, 0, false), (58, 2.8f, true), (66, -1, false), (80, -1.5f, false)],
            on => { on.Coins(8, tune: 5); on.Boxes(38); on.Diamonds(58); }),
    ];

    /// <summary>Measured from the beginning of the last piece.</summary>
    public const float FinishLine = 88;

    /// <summary>A last jump, then level ground with the line and the places behind it, and a hill that holds whoever is too fast.</summary>
    public static readonly RoadPiece End = new("End",
        [(0, 0, false), (8, 0, false), (20, 3.2f, true), (29, -1, false), (42, -3, false), (50, -3, false), (132, -3, false), (160, 14, false)],
        on => { on.Diamonds(20); on.Force(FinishLine - 22, atFinish: true); on.FinishEffects(FinishLine); });
}
