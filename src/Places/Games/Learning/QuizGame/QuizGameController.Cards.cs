using Game.Audio;
using Game.Play.Kit;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.QuizGame;

// What is asked, and what lies beside the right card.
public sealed partial class QuizGameController
{
    const int MostDraws = 200;

    /// <summary>What looks the same, and letters that sound the same at the beginning of a word.</summary>
    static readonly string[] Alike = ["О0", "O0", "З3", "I1"], AlikeInWords = ["CKQ"];

    readonly List<QuizGameUnit> levelsList = [];

    public Template CardInstance { get; set; } = null!;
    public SceneObject CardsPlace { get; set; } = null!;
    /// <summary>The first one is the scale of the row. More than three cards get smaller, so that the row keeps its length.</summary>
    public List<Vector3> CardsScalesList { get; set; } = [Vector3.One];
    public List<QuizGameUnit> LettersRu { get; set; } = [];
    public List<QuizGameUnit> LettersEn { get; set; } = [];
    public List<QuizGameUnit> Numbers { get; set; } = [];
    /// <summary>For the letters.</summary>
    public IReadOnlyList<Color> cardColors { get; set; } = [Color.White];
    /// <summary>For the cards.</summary>
    public Color CardColor { get; set; } = Color.White;
    public List<MemoGameCard> cards { get; set; } = [];
    /// <summary>From the middle of a card to that of the next one.</summary>
    public float xStep { get; set; } = 0.8f;

    MemoGameCard RightCard => cards.Find(card => card.index == 1)!;

    static bool English => LocalizationService.GetLocaleCode() == "en";
    List<QuizGameUnit> Letters => English ? LettersEn : LettersRu;

    List<QuizGameUnit> GetAvailiableUnitsList() => mode switch
    {
        QuizGameModeEnum.LettersPictures => Letters.FindAll(unit => unit.itemsSprites.Count > 0),
        QuizGameModeEnum.Letters => [.. Letters],
        QuizGameModeEnum.Numbers => [.. Numbers],
        _ => [.. Letters, .. Numbers]
    };

    void CreateCards()
    {
        foreach (var unit in LettersRu.Concat(LettersEn)) unit.isLetter = true;
        foreach (var unit in Numbers) unit.isLetter = false;
        foreach (var card in cards) card.Alive()?.Object.Destroy();
        cards = [];
        CardsPlace.LocalScale = CardsScalesList[0] * MathF.Min(1, 3f / cardsCount);
        for (var i = 0; i < cardsCount; i++)
        {
            var card = CardInstance.Create(CardsPlace).Get<MemoGameCard>()!;
            card.Object.LocalPosition = new(xStep * (i - cardsCount * 0.5f + 0.5f), 0, card.Object.LocalPosition.Z);
            card.Object.Get<InteractableObject>()!.OnInteractableInput += OnCardInteract;
            cards.Add(card);
            card.IsOpen = true;
            After(World.Luck.Float(0, 1), card.Create);
        }
        CreateGameInfo();
        FillCards();
    }

    /// <summary>Nothing is asked twice.</summary>
    void CreateGameInfo()
    {
        currentRound = 0;
        var pool = GetAvailiableUnitsList();
        for (var i = 0; i < levelsCount && pool.Count > 0; i++)
        {
            var unit = World.Luck.Of(pool);
            pool.Remove(unit);
            levelsList.Add(unit);
            outputParameters.rounds[i] = new() { letter = unit.letter };
        }
    }

    void FillCards()
    {
        var (right, row) = (levelsList[currentRound], DrawRow(levelsList[currentRound]));
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].index = row[i] == right ? 1 : 0;
            cards[i].SetColor(CardColor);
            if (repeatTask) cards[i].Show(World.Luck.Of(row[i].itemsSprites));
            else cards[i].Show(row[i].sprite, LetterScale);
            cards[i].Sprite.Tint = repeatTask ? Color.White : World.Luck.Of(cardColors);
        }
    }

    /// <summary>The right unit and others, in the order in which they lie on the table.</summary>
    List<QuizGameUnit> DrawRow(QuizGameUnit right)
    {
        for (var draw = 1; ; draw++)
        {
            var others = GetAvailiableUnitsList();
            others.Remove(right);
            World.Luck.Shuffle(others);
            List<QuizGameUnit> drawn = [right, .. others.Take(cardsCount - 1)], row = drawn[1..];
            row.Insert(World.Luck.Int(0, cardsCount), right);
            if (draw == MostDraws || Fits(drawn) && Fits(row)) return row;
        }

        bool Fits(List<QuizGameUnit> units) => Suits(units.ConvertAll(unit => unit.letter), repeatTask);
    }

    /// <summary>No two of them can be taken for each other, and they spell nothing that a child shouldn't read.</summary>
    /// <param name="inWords">They are only heard, at the beginning of words.</param>
    internal static bool Suits(IReadOnlyList<string> letters, bool inWords) =>
        !UnwantedWords.In(letters) && !Alike.Concat(inWords ? AlikeInWords : []).Any(alike => letters.Count(alike.Contains) > 1);

    /// <summary>All letters have the same scale, as in a book: I is narrow, and not tall.</summary>
    float LetterScale => field > 0 ? field : field = GetAvailiableUnitsList().Min(unit => FlipCard.ScaleOf(unit.sprite!));
}
