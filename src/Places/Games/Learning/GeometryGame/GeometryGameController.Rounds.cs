using Places.Games.Learning.Shared;

namespace Places.Games.Learning.GeometryGame;

// What lies where in a round.
public sealed partial class GeometryGameController
{
    const int Columns = 3;

    static readonly float[] Sizes = [1, 1.5f, 2, 2.5f, 3, 3.5f];

    /// <summary>The lines that name the kinds, in the order of their templates.</summary>
    public static IReadOnlyList<string> ReplicsIds { get; } =
    [
        Voices.Game_Geometry_Zuri_parallelogrammy, Voices.Game_Geometry_Zuri_krugi, Voices.Game_Geometry_Zuri_ovaly,
        Voices.Game_Geometry_Zuri_kvadraty, Voices.Game_Geometry_Zuri_pyatiugolniki, Voices.Game_Geometry_Zuri_treugolniki
    ];

    readonly List<int> usedFigures = [];
    List<GeometryGameFigure> figurePlaces = [], figures = [];

    public IReadOnlyList<GeometryGameFigure> Places => figurePlaces;
    public IReadOnlyList<GeometryGameFigure> Figures => figures;

    /// <summary>Where the first place lies, and where the row of figures begins. What lies beside them has the same parents.</summary>
    public SceneObject FigurePlaceStartPosition { get; set; } = null!;
    public SceneObject FigureStartPosition { get; set; } = null!;
    /// <summary>A place and a figure for each kind.</summary>
    public List<Template> figuresPlacesInstances { get; set; } = [];
    public List<GeometryGammeUnit> figuresTemplates { get; set; } = [];
    public GeometryGameMode gameMode { get; private set; }
    public int figuresCount { get; private set; } = Sizes.Length;
    /// <summary>How wide a figure of size 1 is, and how far one place is from the next.</summary>
    public float baseSizeMin { get; set; } = 40;
    public float baseSizeMax { get; set; } = 150;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        gameMode = gameData.OneOf("gameMode", gameMode);
        figuresCount = gameData.Within("figuresCount", figuresCount, 2, Sizes.Length);
        // No kind comes twice.
        totalRounds = gameData.Within("rounds", 3, 1, figuresTemplates.Count);
        for (var i = 0; i < figuresTemplates.Count; i++) figuresTemplates[i].replicId = ReplicsIds[i];
    }

    /// <summary>All crabs are at home.</summary>
    void CreateFigures()
    {
        foreach (var old in figurePlaces.Concat(figures)) old.Object.Destroy();
        var kind = World.Luck.Of([.. Enumerable.Range(0, figuresPlacesInstances.Count).Except(usedFigures)]);
        usedFigures.Add(kind);
        var sizes = Sizes[..figuresCount];
        if (gameMode == GeometryGameMode.Random) World.Luck.Shuffle(sizes);

        var first = FigurePlaceStartPosition.LocalPosition;
        figurePlaces = [.. sizes.Select((size, i) => Create(figuresPlacesInstances[kind], FigurePlaceStartPosition, size, first + new Vector3(i % Columns, -(i / Columns), 0) * baseSizeMax))];
        foreach (var place in figurePlaces) place.Object.LocalPosition = place.basePos;

        var order = figurePlaces.ToArray();
        World.Luck.Shuffle(order);
        (figures, var end) = ([], FigureStartPosition.LocalPosition);
        foreach (var place in order)
        {
            // They stand side by side.
            var half = new Vector3(baseSizeMin * place.Size / 2, 0, 0);
            var figure = Create(figuresTemplates[kind].figure, FigureStartPosition, place.Size, end + half);
            end += 2 * half;
            figure.Object.LocalPosition = place.basePos;
            var answer = Answer(figure);
            answer.Enabled = false;
            answer.BeginDrag += Dragged;
            answer.EndDrag += Dropped;
            MoveIn(figure, place);
            figures.Add(figure);
        }
        // Small ones lie above, so that large neighbours don't take their touches.
        foreach (var figure in figures.OrderByDescending(figure => figure.Size)) figure.Object.Place = int.MaxValue;
        SetValue(Kind, figuresTemplates[kind].replicId);
    }

    static GeometryGameFigure Create(Template template, SceneObject beside, float size, Vector3 home)
    {
        var figure = template.Create(beside.Parent).Get<GeometryGameFigure>()!;
        (figure.Size, figure.basePos) = (size, home);
        figure.Put();
        return figure;
    }

    static void MoveIn(GeometryGameFigure house, GeometryGameFigure place) => (house.crab.Active, place.crab.Active) = (true, false);

    void Scatter()
    {
        PlaySoundOneShot(shakeScreenSound);
        if (Wave is null) WashAway();
        else Wave(WashAway);
    }

    void WashAway()
    {
        foreach (var place in figurePlaces) place.crab.Active = true;
        foreach (var figure in figures)
        {
            figure.crab.Active = false;
            Answer(figure).Enabled = true;
            GoHome(figure);
        }
    }
}
