namespace Places.Games.Learning.TableGame;

/// <summary>
/// Where the houses stand, and how large their windows are: pixels of a picture that is 1920 wide, counted from its middle. A narrow screen shows all of it smaller, and more sky.
/// The whole table just fits; with small numbers there are fewer windows, and the child stands nearer.
/// </summary>
/// <param name="Slope">Differences live in a row of houses that step down a hill, sums in one high house.</param>
/// <param name="Numbers">How many numbers stand above the windows of the high house.</param>
sealed record HousePlan(bool Slope, int Numbers)
{
    /// <summary>The pictures of a window and of a lantern are drawn for these distances.</summary>
    public const float DrawnWindow = 97, DrawnLantern = 111;
    /// <summary>No window is smaller on any screen, unless all of the table is there.</summary>
    const float Least = 130;
    const float Left = -960, Foot = -500;

    bool Whole => Numbers == MathTableGameController.AllNumbers;
    /// <summary>How much smaller all of it is on a narrow screen.</summary>
    public static float Size => MathF.Min(1, Screen.Width / 1920f);
    static float ExtraSky => MathF.Max(0, Screen.Height / Size - 1080);

    public float Window => Whole ? DrawnWindow : MathF.Max(Slope ? 150 : 160, Least / Size);
    public float Near => Window / DrawnWindow;
    /// <summary>There is room for five in a row beside the high house, and for the sheets on its other side.</summary>
    public float Lantern => Whole ? DrawnLantern : MathF.Min(140, (1690 - Numbers * MathF.Max(160, Least / Size)) / 5);

    /// <summary>The upper left corner of the high house's wall.</summary>
    Vector2 Corner => new(Left + 5 * Lantern + (Whole ? 45 : 12), Foot + Numbers * Window);
    public float RightWall => Corner.X + Numbers * Window;

    /// <summary>The first window. The lowest house on the slope ends at the right edge.</summary>
    public Vector2 First => Slope ? new(950 - (2 * Numbers - 2.5f) * Window, Foot + (Numbers - 1.5f) * Window + (Whole ? 0 : ExtraSky / 3)) : Corner + new Vector2(0.5f, -0.5f) * Window;
    public Vector2 FirstLantern => new(Left + Lantern / 2 + 7, !Slope ? 306 : Whole ? 20 : First.Y - 2.5f * Window - Lantern / 2 - 12);

    /// <summary>Vavo's feet. On the slope he has a balcony above one of the lower houses.</summary>
    public Vector2 Watchman => Slope ? new(793, First.Y - (Whole ? 4.5f : 1.5f) * Window + 2) : new(-701, -488);
    public Vector2 Cloud => Slope ? new(Whole ? 402 : 545, Whole ? 462 : Watchman.Y + 520) : new(-592, 458);

    /// <summary>The blackboard on the hill, between the lanterns and the lowest house.</summary>
    public Rect Board => Whole ? new(-958, -548, 526, 312) : new(FirstLantern.X + 2.5f * Lantern + 7, -545, 254, 323);
    /// <summary>The solved differences on it: the first line, and their scale.</summary>
    public (Vector2 First, float Size) Notes => (new(Board.X + (Whole ? 156 : 146), Board.Top - 49), Whole ? 0.5f : 51 / Window);

    /// <summary>The picture of the houses, its middle, and how much larger it is than drawn.</summary>
    public (string Picture, Vector2 Middle, float Size) Front => Slope
        ? Whole ? (Pictures.TableSlope, First + new Vector2(747, -145), 1) : (Pictures.TableSteps, First + new Vector2(475, -175) * (Window / 150), Window / 150)
        : (Pictures.TableHouse, Corner + new Vector2(485, -290) * (Numbers * Window / 970), Numbers * Window / 970);
}
