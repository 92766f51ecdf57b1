using SkiaSharp;
using System.Text;
using System.Text.RegularExpressions;

namespace Studio.Pictures;

/// <summary>
/// Makes a level of each picture "Window*.svg": which pane is painted in which stage, and in which colour. The picture is 10 units wide, two for each square of
/// panes, and has a colour for each stage. Slanted edges run from the middle of one side of a square to that of the next.
/// </summary>
static partial class Windows
{
    const int Squares = 5;

    /// <summary>The middle of each pane in its square, upwards from the square's own middle: first the one at the corner, then the one at the centre, clockwise from the upper right.</summary>
    static readonly (float X, float Y)[] Panes =
        [.. from corner in new[] { (1, 1), (1, -1), (-1, -1), (-1, 1) } from far in new[] { 0.667f, 0.333f } select (corner.Item1 * far, corner.Item2 * far)];

    /// <param name="colours">The game's palette, as "#F2495C".</param>
    public static string Level(string svg, List<string> colours)
    {
        var layers = Shape().Matches(svg).Select(m => (Colour: m.Groups[1].Value, Shape: SKPath.ParseSvgPathData(m.Groups[2].Value))).ToList();
        var text = new StringBuilder();
        foreach (var stage in layers.Select(l => l.Colour).Distinct())
        {
            var colour = colours.IndexOf(stage);
            if (colour < 1) throw new FormatException($"{stage} is not in the palette");
            text.Append("stage\n");
            for (var row = Squares - 1; row >= 0; row--)
                text.AppendJoin(' ', Enumerable.Range(0, Squares).Select(column => string.Concat(Panes.Select(pane =>
                    layers.FindLast(l => l.Shape.Contains(column * 2 + 1 + pane.X, 10 - (row * 2 + 1 + pane.Y))).Colour == stage ? $"{colour:x}" : ".")))).Append('\n');
        }
        return text.ToString();
    }

    [GeneratedRegex("""<path fill="(#\w{6})" d="([^"]+)"/>""")]
    private static partial Regex Shape();
}
