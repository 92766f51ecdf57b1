using Places.Games.Learning.Shared;

namespace Places.Games.Learning.TableGame;

// The table itself: how it is built, and how a row and a column light up.
public sealed partial class MathTableGameController
{
    MathTableNumberImage?[,] ciphers = new MathTableNumberImage?[0, 0];
    readonly List<MathTableNumberImage> tiles = [];

    public Canvas Canvas { get; set; } = null!;
    public SceneObject AdditionTable { get; set; } = null!;
    public SceneObject SubtractionTable { get; set; } = null!;
    /// <summary>A cell, and the places of the first inner one.</summary>
    public Template CipherTemplate { get; set; } = null!;
    public SceneObject CipherStartPlaceAddition { get; set; } = null!;
    public SceneObject CipherStartPlaceSubtraction { get; set; } = null!;
    /// <summary>A number to drag, and the places of the first one.</summary>
    public Template AnswerTemplate { get; set; } = null!;
    public SceneObject AnswerStartPlaceAddition { get; set; } = null!;
    public SceneObject AnswerStartPlaceSubtraction { get; set; } = null!;
    /// <summary>A finished example, and the places of the first one.</summary>
    public Template ExampleTemplate { get; set; } = null!;
    public SceneObject ExampleSmallPlaceAddition { get; set; } = null!;
    public SceneObject ExampleSmallPlaceSubtraction { get; set; } = null!;
    /// <summary>The example that is asked, in its cloud.</summary>
    public SceneObject QuestionCloud { get; set; } = null!;
    public MathTableExampleImage CurrentExample { get; set; } = null!;

    public Color UpRowColor { get; set; }
    public Color LeftColumnColor { get; set; }
    public Color UnselectedCellColor { get; set; }
    public Color SelectedCellColor { get; set; }
    /// <summary>From one cell to the next, and from one number to drag to the next.</summary>
    public float cipherSize { get; set; } = 35;
    public float answerSize { get; set; } = 40;

    /// <summary>The cells with answers.</summary>
    IEnumerable<MathTableNumberImage> Inner => ciphers.Cast<MathTableNumberImage?>().OfType<MathTableNumberImage>().Where(cell => !IsHeader(cell));
    bool IsHeader(MathTableNumberImage cell) => Addition && (cell.X == 0 || cell.Y == 0);
    /// <summary>Where a cell stands in the grid.</summary>
    (int Column, int Row) Of(MathTableNumberImage cell) => Addition ? (cell.X, cell.Y) : (2 * size - 2 - cell.X, cell.Y + size - 1);

    void CreateAdditionTable()
    {
        ciphers = new MathTableNumberImage?[size, size];
        for (var i = 0; i < size; i++)
            for (var j = 0; j < size; j++)
            {
                var header = i == 0 || j == 0;
                var cell = ciphers[i, j] = header ? Header(i, j, i + j, j == 0 ? UpRowColor : LeftColumnColor) : Cell(i, j, i + j);
                cell.SetCoords(i, j);
            }
    }

    /// <summary>A staircase: each row begins and ends a column farther to the right than the one above it.</summary>
    void CreateSubtractionTable()
    {
        var minuends = 2 * size - 2;
        ciphers = new MathTableNumberImage?[minuends, size - 1];
        for (var k = 0; k < minuends; k++) Header(k, Math.Max(k - size, -1), minuends - k, UpRowColor);
        for (var m = 0; m < size - 1; m++) Header(m - 1, m, m - size + 1, LeftColumnColor);
        for (var i = 0; i < size; i++)
            for (var j = 0; j < size - 1; j++)
                (ciphers[i + j, j] = Cell(i + j, j, size - 1 - i)).SetCoords(minuends - i - j, j - size + 1);
    }

    MathTableNumberImage Header(int column, int row, int number, Color color)
    {
        var cell = Put(column, row, number, true, color, color);
        Plate(cell.Object);
        return cell;
    }

    MathTableNumberImage Cell(int column, int row, int number)
    {
        var cell = Put(column, row, number, false, UnselectedCellColor, SelectedCellColor);
        cell.Object.Get<Button>()!.Usable = !Quiz;
        Furnish(cell.Object, column, row);
        return cell;
    }

    MathTableNumberImage Put(int column, int row, int number, bool visible, Color rest, Color selected)
    {
        var start = Addition ? CipherStartPlaceAddition : CipherStartPlaceSubtraction;
        var cell = CipherTemplate.Create(start.Parent);
        (cell.Name, cell.LocalPosition) = ($"Cell {column} {row}", start.LocalPosition + new Vector3(column, -row, 0) * cipherSize);
        var glass = cell.Get<MathTableGameColoringSquare>()!;
        (glass.baseColor, glass.selectColor) = (rest, selected);
        glass.Select(false);
        cell.Get<Button>()!.Usable = false;
        var image = cell.Get<MathTableNumberImage>()!;
        image.Controller = this;
        image.SetNumber(number, visible);
        return image;
    }

    void CreateAnswers()
    {
        var (start, count, inRow) = Addition ? (AnswerStartPlaceAddition, 2 * size - 2, 5) : (AnswerStartPlaceSubtraction, size - 1, 3);
        for (var i = 0; i < count; i++)
        {
            var tile = AnswerTemplate.Create(start.Parent);
            (tile.Name, tile.LocalPosition) = ($"Answer{i + 1}", start.LocalPosition + new Vector3(i % inRow, -(i / inRow), 0) * answerSize);
            var answer = tile.Get<MathfTableGameDraggableAnswer>()!;
            answer.controller = this;
            answer.SetCanvas(Canvas);
            tiles.Add(tile.Get<MathTableNumberImage>()!);
            tiles[^1].SetNumber(i + 1, true);
        }
    }

    void ListExample(MathTableGameRoundOutputParameters example)
    {
        var start = Addition ? ExampleSmallPlaceAddition : ExampleSmallPlaceSubtraction;
        var place = Addition ? new Vector3(0, -example.num2, 0) : new Vector3(5 * ((example.answer - 1) / 5), -((example.answer - 1) % 5), 0);
        var listed = ExampleTemplate.Create(start.Parent);
        listed.LocalPosition = start.LocalPosition + place * cipherSize;
        var image = listed.Get<MathTableExampleImage>()!;
        image.SetNumbers(example.num1, example.num2, example.answer);
        image.SetSign(Addition);
    }

    // ---- a row and a column light up ----

    /// <param name="showNumber">True after a tap. While a number is dragged over the table, only the way lights up.</param>
    public void NumberButtonClicked(MathTableNumberImage? cell, bool showNumber)
    {
        if (cell is null) return;
        selectionClear = false;
        var (column, row) = Of(cell);
        for (var i = 0; i < ciphers.GetLength(0); i++)
            for (var j = 0; j < ciphers.GetLength(1); j++)
            {
                if (ciphers[i, j] is not { } other) continue;
                other.Object.Get<MathTableGameColoringSquare>()!.Select(i == column && j <= row || j == row && i <= column);
                if (!answered.Contains(other)) other.SetNumber(other.Number, IsHeader(other) || showNumber && other == cell);
            }
        if (!showNumber) return;
        ShowExample().SetNumbers(cell.X, Math.Abs(cell.Y), cell.Number);
        windowsSeen++;
        Awake?.Invoke(cell.Object);
        SendCommand(CharacterGameCommand.RightReaction, Found, cell.Number);
    }

    public void ClearSelection()
    {
        if (selectionClear) return;
        foreach (var cell in ciphers) cell?.Object.Get<MathTableGameColoringSquare>()!.Select(false);
        selectionClear = true;
    }

    /// <summary>One window after the other lights up, until nobody in the house sleeps any more.</summary>
    public void LightAll()
    {
        foreach (var cell in Inner)
        {
            var (column, row) = Of(cell);
            After(0.1f * (column + row), () => cell.Object.Get<MathTableGameColoringSquare>()!.Select(true));
        }
    }

    /// <summary>A number is dragged to this place.</summary>
    public void Carried(Vector3 position)
    {
        if (GetClosestNumber(position) is { } cell) NumberButtonClicked(cell, false);
        else ClearSelection();
    }

    /// <summary>The cell at a place of the table, or none.</summary>
    public MathTableNumberImage? GetClosestNumber(Vector3 position)
    {
        var from = (Addition ? CipherStartPlaceAddition : CipherStartPlaceSubtraction).LocalPosition;
        var (column, row) = ((int)MathF.Round((position.X - from.X) / cipherSize), (int)MathF.Round((from.Y - position.Y) / cipherSize));
        return column >= 0 && row >= 0 && column < ciphers.GetLength(0) && row < ciphers.GetLength(1) ? ciphers[column, row] : null;
    }
}
