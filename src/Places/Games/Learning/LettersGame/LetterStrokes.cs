using System.Globalization;

namespace Places.Games.Learning.LettersGame;

/// <summary>The lines of letters and digits, as curves from where the finger sets out. Both axes run from 0 at the lower left to 1.</summary>
public static class LetterStrokes
{
    /// <summary>As a share of the picture's width. The letters of the font, which the child reads everywhere else, are no thicker.</summary>
    public const float Width = 0.12f;

    /// <summary>
    /// Reads the path of an SVG, 100 by 100 large: "M50 11 L20 88". M is where the line begins; a straight piece (L) has its end, a bent one (C) two handles and its end.
    /// </summary>
    public static BezierData Curve(string path)
    {
        List<Vector2> points = [];
        foreach (var piece in path.Replace("L", "|L", StringComparison.Ordinal).Replace("C", "|C", StringComparison.Ordinal).Split('|'))
        {
            var numbers = piece[1..].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture) / 100).ToArray();
            var places = numbers.Chunk(2).Select(pair => new Vector2(pair[0], 1 - pair[1])).ToArray();
            if (piece[0] == 'L') points.AddRange([Vector2.Lerp(points[^1], places[0], 1 / 3f), Vector2.Lerp(points[^1], places[0], 2 / 3f)]);
            points.AddRange(places);
        }
        return new() { Points = [.. points], Modes = new BezierControlPointMode[points.Count / 3 + 1] };
    }

    /// <summary>The line as a way through the picture, which is one unit wide and high.</summary>
    public static Rail Way(this BezierData line) => Rail.Bezier([.. line.Points.Select(point => point.Deep())]);
}
