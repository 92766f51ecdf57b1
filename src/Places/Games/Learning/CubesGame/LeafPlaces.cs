namespace Places.Games.Learning.CubesGame;

/// <summary>
/// Where the caterpillars lie on the leaf. The answer has its place below the task, exactly where the joined caterpillar, or what is left of the first one,
/// will lie above it: so the child sees that both are equally long.
/// </summary>
/// <param name="Width">The length of a piece.</param>
readonly record struct LeafPlaces(AdditionGameMode Mode, int First, int Second, int Answer, int Most, float Width)
{
    const float Middle = 190, Gap = 88, TaskHeight = 842, AnswerHeight = 728, FirstRow = 594, Column1 = -402, Column2 = 60;
    const int RowsInColumn = 5;

    bool Adds => Mode == AdditionGameMode.Addition;
    float Left => Middle - (Width * (First + (Adds ? Answer : Second)) + Gap) / 2 + Width / 2;

    public Vector3 FirstBar => new(Left, TaskHeight, 0);
    public Vector3 SecondBar => new(Left + Width * First + Gap, TaskHeight, 0);
    public Vector3 AnswerBar => new(Adds ? SecondBar.X : Left, AnswerHeight, 0);
    public Vector3 Sign => new(SecondBar.X - (Width + Gap) / 2, TaskHeight, 0);
    public Vector3 EqualSign => AnswerBar - new Vector3(Width / 2 + 112, 0, 0);

    /// <summary>The digits above a bar of the task.</summary>
    public Vector3 Above(Vector3 bar, int number) => bar + new Vector3(Width * (number - 1) / 2, 94, 0);
    /// <summary>The digits beside a bar from which the child chooses, or beside the answer.</summary>
    public Vector3 Beside(Vector3 bar) => bar - new Vector3(Width / 2 + 50, 0, 0);

    /// <summary>The place of a bar from which the child chooses.</summary>
    public Vector3 Choice(int number)
    {
        var (column, row) = Math.DivRem(number - 1, RowsInColumn);
        var left = Most <= RowsInColumn ? Middle - Width * (RowsInColumn - 1) / 2 : column == 0 ? Column1 : Column2;
        return new(left, FirstRow - MathF.Max(Width, AdditionGameCubeNumber.TouchHeight) * row, 0);
    }
}
