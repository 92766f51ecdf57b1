using Game.Effects;
using Places.Games.Puzzles.Shared;

namespace Places.Games.Puzzles.BarleyBreakPuzzleGame;

/// <summary>
/// A picture of square tiles with a gap in it. The tiles beside the gap slide into it, until the picture is whole again. A tap on the host opens the menu of pictures.
/// </summary>
public sealed partial class BarleyBreakPuzzleGameController : SquarePictureController
{
    const float SlideSpeed = 2;
    /// <summary>Seconds of silence until the hand shows a tile, and until the host also says it.</summary>
    const float HandAfter = 6, HelpAfter = 10;

    readonly BarleyBreakPuzzleGameOutputParameters outputParameters = new();
    /// <summary>All slides since the picture was whole, and how the tiles lay after each. The first entry is the whole picture.</summary>
    readonly List<(string Tiles, BarleyBreakPuzzleElement? Moved)> slides = [];
    List<BarleyBreakPuzzlePlace> placesList = [];
    BarleyBreakPuzzlePlace[,] places = new BarleyBreakPuzzlePlace[0, 0];
    BarleyBreakPuzzleElement?[,] elements = new BarleyBreakPuzzleElement?[0, 0];
    bool busy, gameStarted, whole;
    /// <summary>When the child was nearest to the whole picture: how many slides were left to undo, and how many tiles lay in their places.</summary>
    int nearest, mostAtHome;

    int AtHome => placesList.Count(static place => place.element?.rightPlace == place);

    public int size { get; set; } = 4;
    /// <summary>How many slides mix the tiles.</summary>
    public int mix { get; set; } = 3;
    public Sound? SlideSound { get; set; }
    /// <summary>Who lives in the gap.</summary>
    public StoveMouse mouse { get; set; } = null!;

    BarleyBreakPuzzlePlace Gap => placesList.Find(place => place.IsEmpty())!;
    /// <summary>The tile that undoes the last slide: so each mess can be solved. When chance has mixed the tiles to the whole picture, any tile will do.</summary>
    BarleyBreakPuzzleElement Next => slides[^1].Moved ?? Gap.newightbors[0].element!;

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    protected override bool ChildCanAct => !whole;
    public override Deed Wanted =>
        whole || busy || isMenuMoving ? default
        : selectionMenuShowing ? Deed.Tap(padGridController.padControllers[level].Object)
        : slides.Count > 0 ? Deed.Tap(Next.Object) : default;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        size = gameData.Within("size", size, 2, 8);
        mix = gameData.Within("mix", mix, 0, 100);
        (cols, rows, outputParameters.size, outputParameters.mix) = (size, size, size, mix);
        base.InitData(gameData);
    }

    public override void Init()
    {
        base.Init();
        Host!.Object.Get<InteractableObject>()!.OnInteractableInput += OnCharacterInput;
        InitGame();
        Silence.After(HandAfter, ShowNext).After(HelpAfter, Help);
        SendCommand(CharacterGameCommand.StartGame);
        CreateMenu();
    }

    /// <summary>Cuts the open picture into tiles and mixes them.</summary>
    void InitGame()
    {
        DestroyParts();
        slides.Clear();
        (places, elements) = (new BarleyBreakPuzzlePlace[cols, rows], new BarleyBreakPuzzleElement?[cols, rows]);
        for (var c = 0; c < cols; c++)
            for (var r = 0; r < rows; r++) places[c, r] = new() { position = CellPlace(c, r) };
        placesList = [.. places.Cast<BarleyBreakPuzzlePlace>()];
        for (var c = 0; c < cols; c++)
            for (var r = 0; r < rows; r++)
            {
                foreach (var (x, y) in new[] { (c - 1, r), (c + 1, r), (c, r - 1), (c, r + 1) })
                    if (x >= 0 && x < cols && y >= 0 && y < rows) places[c, r].newightbors.Add(places[x, y]);
                // The lower right corner stays free.
                if (c == cols - 1 && r == 0) continue;
                var place = places[c, r];
                place.element = elements[c, r] = PutPart(c, r, OnPartInput).Add<BarleyBreakPuzzleElement>(e => (e.place, e.rightPlace) = (place, place));
                place.element.Object.Add<MoveEffect>();
            }
        PutFrame();
        mouse.MoveIn(Gap.position, PartSize);
        slides.Add((Arrangement(), null));
        MixPuzzle(mix);
        (nearest, mostAtHome) = (slides.Count, AtHome);
    }

    /// <summary>Slides tiles by chance. No slide undoes the one before.</summary>
    void MixPuzzle(int steps)
    {
        BarleyBreakPuzzleElement? last = null;
        for (var i = 0; i < steps; i++)
        {
            last = World.Luck.Of([.. Gap.newightbors.Where(place => place.element != last)]).element!;
            MoveElement(last, instant: true);
        }
    }

    void MoveElement(BarleyBreakPuzzleElement tile, bool instant)
    {
        var (from, to) = (tile.place, tile.place.newightbors.Find(place => place.IsEmpty()));
        if (to is null) return;
        (from.element, to.element, tile.place) = (null, tile, to);
        Remember(tile);
        if (instant)
        {
            tile.Object.LocalPosition = to.position;
            mouse.Object.LocalPosition = from.position;
            return;
        }
        busy = true;
        mouse.RunTo(from.position, 1 / SlideSpeed);
        var move = tile.Object.Get<MoveEffect>()!;
        move.OnEffectComplete += Arrived;
        move.MoveTo(to.position, SlideSpeed);

        void Arrived(IEffectComplete effect)
        {
            move.OnEffectComplete -= Arrived;
            busy = false;
            if (tile.place == tile.rightPlace) PutBack(tile);
            CheckComplete();
            // Who needed the hand sees it at the next tile, too, until he is nearer to the picture than ever.
            if (HandIsShown) ShowNext();
        }
    }

    /// <summary>When the tiles have lain like this before, all slides since then are forgotten: the hand never leads in a circle.</summary>
    void Remember(BarleyBreakPuzzleElement moved)
    {
        var now = Arrangement();
        var before = slides.FindIndex(slide => slide.Tiles == now);
        if (before < 0) slides.Add((now, moved));
        else slides.RemoveRange(before + 1, slides.Count - before - 1);
    }

    string Arrangement() => string.Join(' ', elements.Cast<BarleyBreakPuzzleElement?>().Select(tile => tile is null ? -1 : placesList.IndexOf(tile.place)));

    /// <summary>Whose face is on the tile giggles.</summary>
    void PutBack(BarleyBreakPuzzleElement tile)
    {
        var at = placesList.IndexOf(tile.place);
        var (from, to) = Corners(at / rows, at % rows);
        album.PutBack(from, to);
    }

    void OnPartInput(InputType inputType, InteractableObject target)
    {
        if (inputType != InputType.Click || whole) return;
        var tile = target.Object.Get<BarleyBreakPuzzleElement>()!;
        if (busy || isMenuMoving || !tile.place.newightbors.Exists(place => place.IsEmpty())) Shiver(target.Object);
        else
        {
            outputParameters.turns++;
            PlaySoundOneShot(SlideSound);
            MoveElement(tile, instant: false);
        }
        // Who slides tiles to and fro gets nowhere. Who finds a way of his own needs no hand that leads him back.
        ChildActed(inVain: slides.Count >= nearest && AtHome <= mostAtHome);
        (nearest, mostAtHome) = (Math.Min(nearest, slides.Count), Math.Max(mostAtHome, AtHome));
    }

    void CheckComplete()
    {
        foreach (var tile in elements) if (tile is not null && tile.place != tile.rightPlace) return;
        Complete();
    }

    /// <summary>For scenes that turn the tiles instead: one of them has come to rest. The game is won when all stand upright.</summary>
    public void RotateComplete()
    {
        if (whole) return;
        busy = false;
        if (imageParts.TrueForAll(IsUpright)) Complete();
    }

    void Complete()
    {
        busy = whole = true;
        HideHand();
        ShowWhole();
        mouse.ComeHome();
        SendCommand(CharacterGameCommand.FinishGame);
    }

    /// <summary>The hand shows what to tap now.</summary>
    public void ShowNext()
    {
        if (whole) return;
        if (selectionMenuShowing) ShowHand(padGridController.padControllers[level].Object);
        else if (!isMenuMoving) ShowHand(Next.Object);
    }

    void Help()
    {
        ShowNext();
        if (selectionMenuShowing) SendCommand(CharacterGameCommand.SayHelp2);
        else SayHelp();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command == CharacterGameCommand.StartGame) gameStarted = true;
        if (command == CharacterGameCommand.FinishGame) ExitBlock(true);
        return command == CharacterGameCommand.FinishGame;
    }
}
