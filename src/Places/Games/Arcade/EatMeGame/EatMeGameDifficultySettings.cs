/*
 * Describes how hard a round of the picnic is, as ranges for delay, number, stay and speed, and
 * offers a ladder of six ready settings. From row to row delays and stays shrink and speed grows,
 * while the share of food never rises. Each read of Rows builds a new list, so keep the one you
 * got if you compare its entries by reference.
 */
namespace Places.Games.Arcade.EatMeGame;

/// <summary>How busy the picnic is. Times are seconds.</summary>
public sealed record EatMeGameDifficultySettings
{
    public const float MoveSpeedMultiplier = 2;

    /// <summary>How likely a thing is food, 0 to 1.</summary>
    public float CorrectObjectsPercent { get; init; } = 0.5f;
    public float ObjectAppearDelayMin { get; init; } = 1;
    public float ObjectAppearDelayMax { get; init; } = 2;
    public int ObjectsAppearAtOnceCountMin { get; init; } = 1;
    public int ObjectsAppearAtOnceCountMax { get; init; } = 2;
    public float ObjectsStayTimeMin { get; init; } = 1;
    public float ObjectsStayTimeMax { get; init; } = 2;
    /// <summary>1 slides out in half a second.</summary>
    public float ObjectsMoveSpeedMin { get; init; } = 1;
    public float ObjectsMoveSpeedMax { get; init; } = 1;

    /// <summary>From easy to hard.</summary>
    public static List<EatMeGameDifficultySettings> Rows =>
    [
        Row(0.85f, 1.6f, 2.2f, 1, 1, 3.6f, 4.4f, 0.8f),
        Row(0.75f, 1.5f, 2.1f, 1, 2, 3.3f, 4.1f, 0.9f),
        Row(0.7f, 1.4f, 1.9f, 1, 2, 3, 3.7f, 1),
        Row(0.65f, 1.3f, 1.7f, 1, 2, 2.7f, 3.3f, 1.1f),
        Row(0.6f, 1.1f, 1.5f, 1, 3, 2.4f, 3, 1.2f),
        Row(0.6f, 0.9f, 1.3f, 2, 3, 2.1f, 2.7f, 1.3f)
    ];

    /// <summary>
    /// Takes the numbers in the order of the columns in Rows. The top speed alone is derived, 0.2
    /// above the given one: the last row, with 1.3, slides at 1.3 to 1.5.
    /// </summary>
    static EatMeGameDifficultySettings Row(float food, float delayMin, float delayMax, int least, int most, float stayMin, float stayMax, float speed) => new()
    {
        CorrectObjectsPercent = food, ObjectAppearDelayMin = delayMin, ObjectAppearDelayMax = delayMax, ObjectsAppearAtOnceCountMin = least,
        ObjectsAppearAtOnceCountMax = most, ObjectsStayTimeMin = stayMin, ObjectsStayTimeMax = stayMax, ObjectsMoveSpeedMin = speed, ObjectsMoveSpeedMax = speed + 0.2f
    };
}
