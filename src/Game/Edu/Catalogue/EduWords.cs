namespace Game.Edu.Catalogue;

/// <summary>What the host calls the things of an exercise. The lines are in media/Edu/Voices/Lines.tsv.</summary>
public static class EduWords
{
    const string Mistake = "EduGame.Touched.Zimble.", Whole = "EduGame.Together.Zimble.";

    /// <summary>Some blues are nearly green, so a colour is called what the nearest of these is called.</summary>
    static readonly (string Name, Color Colour)[] Colours =
    [
        ("red", Color.Of("#BE3155")), ("orange", Color.Of("#DA8529")), ("yellow", Color.Of("#FFD93B")), ("green", Color.Of("#32BF3C")), ("blue", Color.Of("#31A7BE")),
        ("purple", Color.Of("#B644C4")), ("pink", Color.Of("#C44474")), ("white", Color.White)
    ];
    static readonly string[] Shapes = ["Cone", "Cube", "Diamond", "Sphere"];

    /// <summary>"That's two.", "A blue one.": names what was touched, and leaves the rest to the child.</summary>
    /// <param name="round">In a round that asks for a shape the shape counts, not the colour.</param>
    public static string? Wrong(EduGameElement touched, RoundData? round = null) =>
        // The right colour, but in the middle of a line.
        round is EduLineCorrectRoundData && touched.balance is { isCorrectAnswer: true } ? $"{Mistake}end" : Name(touched, round) is { } name ? Mistake + name : null;

    /// <summary>"All green!" after a round that asks for no number; null for things that are counted.</summary>
    public static string? Together(EduGameElement last, RoundData? round = null)
    {
        if (last.view?.contentId?.Split('/')[0] is not ("Primitives" or "Flowers")) return null;
        return last.elemType == EduGameElementType.Container ? $"{Whole}Twins" : Whole + Name(last, round);
    }

    static string? Name(EduGameElement thing, RoundData? round)
    {
        if (thing.view is not { contentId: { } id } view || id.Split('/') is not [var pack, var item]) return null;
        return pack switch
        {
            "Toys" => item,
            "Flowers" => item == "Flower_blueLight" ? "blue" : item.Replace("Flower_", ""),
            // A star is no shape that anybody asks for. Without a colour it is yellow.
            "Primitives" => Shapes.Contains(item) && (thing.elemType == EduGameElementType.Container || Asks(round, Shapes) || !ThingColour.Read(view.color, out _)) ? item
                : ThingColour.Read(view.color, out var colour) ? Colours.MinBy(known => Distance(known.Colour, colour)).Name : "yellow",
            // Some digits have a wrong count.
            "Ciphers" or "Ciphers3d" => item.Split('_')[0],
            _ => view.count is >= 1 and <= 10 ? $"{view.count}" : null
        };
    }

    static bool Asks(RoundData? round, string[] names) => round?.bubbleHintId is { } hint && names.Contains(hint.Split('/')[^1], StringComparer.OrdinalIgnoreCase);

    static float Distance(Color a, Color b) => new Vector3(a.R - b.R, a.G - b.G, a.B - b.B).LengthSquared();
}
