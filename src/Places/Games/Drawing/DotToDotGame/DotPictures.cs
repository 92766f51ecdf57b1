namespace Places.Games.Drawing.DotToDotGame;

/// <summary>
/// The animals that hide in the cloth, by the numbers that blocks give them, and the line with which Zimble names each. A new one is a line here and
/// <c>./stage dots Penguin</c>, which finds its dots.
/// </summary>
public static class DotPictures
{
    public static readonly IReadOnlyList<(int Number, string Animal, string Line)> All =
    [
        (1, "Penguin", "Game.DotToDot.Zimble.pingvin"), (2, "Deer", "Game.DotToDot.Zimble.olen"), (3, "Armadillo", "Game.DotToDot.Zimble.bronenosec"), (4, "Bat", "Game.DotToDot.Zimble.letuchaya_mysh"),
        (5, "Bear", "Game.DotToDot.Zimble.medved"), (7, "Bird", "Game.DotToDot.Zimble.ptichka"), (8, "Camel", "Game.Sticker.Zimble.verblyud"), (9, "Cat", "Game.DotToDot.Zimble.koshka"),
        (10, "Tiger", "Game.Sticker.Zimble.tigr"), (11, "Chick", "Game.DotToDot.Zimble.cyplenok"), (13, "Crab", "Game.Sticker.Zimble.krab"), (15, "Crow", "Game.DotToDot.Zimble.vorona"),
        (18, "Dog", "Game.DotToDot.Zimble.sobaka"), (19, "Poodle", "Game.DotToDot.Zimble.sobaka"), (20, "Dolphin", "Game.Sticker.Zimble.delfin"), (21, "Duckling", "Game.DotToDot.Zimble.utenok"),
        (22, "Elephant", "Game.Sticker.Zimble.slon"), (24, "FoxCub", "Game.DotToDot.Zimble.lisenok"), (25, "Frog", "Game.Sticker.Zimble.lyagushka"), (26, "TreeFrog", "Game.Sticker.Zimble.lyagushka"),
        (28, "Snake", "Game.Sticker.Zimble.zmeya"), (29, "Hippo", "Game.DotToDot.Zimble.begemot"), (30, "Horse", "Game.Sticker.Zimble.loshad"), (32, "Jellyfish", "Game.DotToDot.Zimble.meduza"),
        (34, "Koala", "Game.DotToDot.Zimble.koala"), (35, "Lion", "Game.Sticker.Zimble.lev"), (37, "Monkey", "Game.Sticker.Zimble.obezyana"), (39, "Octopus", "Game.DotToDot.Zimble.osminog")
    ];

    /// <summary>In place of one that doesn't exist.</summary>
    public static int Usual => All[0].Number;

    public static string? AnimalOf(int number) => All.FirstOrDefault(picture => picture.Number == number).Animal;
    public static string? LineOf(int number) => All.FirstOrDefault(picture => picture.Number == number).Line;
}
