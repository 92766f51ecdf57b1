using System.Globalization;

namespace Places.Games.Drawing.TrianglesDrawGame;

/// <summary>
/// A picture of coloured glass, painted stage by stage. Its text has a grid for each stage, with the upper row first: a word for each square, a letter for each of its
/// eight panes. A letter is the colour that the pane gets in this stage, a dot leaves it as it is. For a new picture draw another <c>Window*.svg</c>, let
/// <c>dotnet run --project tools/Studio windows</c> make the text, and name it in <see cref="TrianglesDrawGame"/>.
/// </summary>
public sealed class TrianglesDrawGameLevel
{
    public Picture? sprite { get; set; }
    public int width { get; set; }
    public int height { get; set; }
    public List<TrianglesDrawGameLevelStage> stages { get; } = [];
    public int colorIndexFrom { get; set; }
    public int colorIndexTo { get; set; }

    public static TrianglesDrawGameLevel Read(string name)
    {
        var level = new TrianglesDrawGameLevel { sprite = Media.Find<Picture>(name) };
        foreach (var part in Media.Find<string>(name)!.Split("stage\n", StringSplitOptions.RemoveEmptyEntries)) level.Add(part.Split('\n', StringSplitOptions.RemoveEmptyEntries));
        return level;
    }

    /// <summary>The text from which <see cref="Read"/> makes the same picture.</summary>
    public string Write() => string.Concat(stages.Select(stage => "stage\n" + string.Concat(Enumerable.Range(1, height).Select(row =>
        string.Join(' ', Enumerable.Range(0, width).Select(column => string.Concat(stage.squares[(column + 1) * height - row].triangles.Select(static pane => pane.changed ? $"{pane.colorIndex:x}" : ".")))) + "\n"))));

    void Add(string[] rows)
    {
        var grid = rows.Select(row => row.Split(' ')).ToArray();
        (width, height) = (grid[0].Length, grid.Length);
        var stage = new TrianglesDrawGameLevelStage();
        for (var column = 0; column < width; column++)
            for (var row = height - 1; row >= 0; row--)
            {
                var earlier = stages.Count > 0 ? stages[^1].squares[stage.squares.Count] : null;
                stage.squares.Add(new([.. grid[row][column].Select((sign, i) => sign == '.'
                    ? new TrianglesDrawGameSingleTriangleInfo { colorIndex = earlier?.triangles[i].colorIndex ?? 0 }
                    : new TrianglesDrawGameSingleTriangleInfo { changed = true, colorIndex = int.Parse($"{sign}", NumberStyles.HexNumber, CultureInfo.InvariantCulture) })]));
            }
        stages.Add(stage);
    }

    /// <summary>For whoever makes pictures: replaces one colour by another.</summary>
    [Inspected(Mode = ExecuteMode.Edit)] public void TransformColors()
    {
        foreach (var pane in stages.SelectMany(stage => stage.squares).SelectMany(square => square.triangles))
            if (pane.colorIndex == colorIndexFrom) pane.colorIndex = colorIndexTo;
    }
}

/// <summary>The squares are counted upwards, column by column.</summary>
public sealed class TrianglesDrawGameLevelStage
{
    public List<TrianglesDrawGameSquareColorScheme> squares { get; } = [];
}

public sealed record TrianglesDrawGameSquareColorScheme(List<TrianglesDrawGameSingleTriangleInfo> triangles);

public sealed class TrianglesDrawGameSingleTriangleInfo
{
    /// <summary>It is to be painted in this stage.</summary>
    public bool changed { get; set; }
    public int colorIndex { get; set; }
    public int squareIndex { get; set; }
    public int triangleIndex { get; set; }
}
