using Game.Input.Dragging;
using Game.Ui.Progress;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.LetterSound3Game;

// Which things come when, and how they come and go.
public sealed partial class LetterSound3GameController
{
    /// <summary>The size of all cards while they are shown, as a share of their own.</summary>
    const float Shown = 1.2f;
    /// <summary>From the belt down to the middle of a tag, in pixels.</summary>
    const float Hanging = 165;
    /// <summary>They sound alike, so only one of them is in a round.</summary>
    const string Alike = "CKQ";

    readonly List<LetterSound3LevelInfo> levels = [];
    public IReadOnlyList<LetterSound3LevelInfo> Levels => levels;
    readonly List<LetterSound3GameCard> things = [], places = [], letters = [];
    int next;

    /// <summary>The cards. The tag stands in the middle of the row.</summary>
    public Template UnitCardPlace { get; set; } = null!;
    public Template UnitCardInstance { get; set; } = null!;
    public Template LetterCardInstance { get; set; } = null!;
    /// <summary>Holds the things and their tags.</summary>
    public SceneObject Row { get; set; } = null!;
    /// <summary>Holds the letters that nobody has yet. It lies before the row, and is measured like it.</summary>
    public SceneObject Tray { get; set; } = null!;
    /// <summary>From one column to the next.</summary>
    public float xStep { get; set; } = 340;
    /// <summary>The colours of the letters, from left to right.</summary>
    public List<Color> cardColors { get; set; } = [];
    /// <summary>Takes the things away when all have their letters.</summary>
    public LuggageBelt Belt { get; set; } = null!;
    /// <summary>Makes a star for each round.</summary>
    public Func<int, ProgressBar>? Progress { get; set; }
    ProgressBar? progress;

    public Template? TapEffect { get; set; }
    public Template? RightChoiceEffect { get; set; }
    public Template? ShowUnitsEffect { get; set; }
    public Template? HideUnitsEffect { get; set; }
    public Sound? ShowUnitsSound { get; set; }
    public Sound? HideUnitsSound { get; set; }
    public Sound? PickLetterSound { get; set; }
    public Sound? CorrectLetterSound { get; set; }
    public Sound? WrongLetterSound { get; set; }

    /// <summary>Four columns are narrower than three.</summary>
    float Size => MathF.Min(1, 3f / cardsCount);

    void CreateRounds()
    {
        var pool = (mode, English) switch
        {
            (LetterSound3GameMode.Default, false) => Units.ToList(),
            (LetterSound3GameMode.Default, true) => UnitsEng.Where(unit => unit.Picture is not null).ToList(),
            (_, false) => UnitsSpecial.ToList(),
            _ => UnitsSpecialEng.Where(unit => unit.Picture is not null).ToList()
        };
        while (levels.Count < rounds && DrawRound(pool) is { } units) levels.Add(new(units));
        if (levels.Count < rounds) Log.Warning($"There are things for {levels.Count} rounds, not for {rounds}");
        progress = Progress?.Invoke(levels.Count);
    }

    /// <summary>Takes the things of a round out of the pool. Null when it has too few different letters left.</summary>
    List<LetterSound3GameUnit>? DrawRound(List<LetterSound3GameUnit> pool)
    {
        var units = new List<LetterSound3GameUnit>();
        while (units.Count < cardsCount)
        {
            if (pool.FindAll(unit => Fits(unit, units)) is not { Count: > 0 } fitting) return null;
            var unit = mode == LetterSound3GameMode.Default ? World.Luck.Of(fitting) : fitting[0];
            pool.Remove(unit);
            units.Add(unit);
        }
        return units;
    }

    static bool Fits(LetterSound3GameUnit unit, List<LetterSound3GameUnit> round) =>
        !round.Exists(other => Claims(other, unit.First) || Claims(unit, other.First))
        && !UnwantedWords.In(round.Append(unit).Select(u => u.First));

    /// <summary>A child may believe that this letter belongs to the thing.</summary>
    static bool Claims(LetterSound3GameUnit unit, string letter) =>
        unit.First == letter || unit.Others.Contains(letter) || Alike.Contains(unit.First) && Alike.Contains(letter);

    void CreateCards()
    {
        for (var i = 0; i < cardsCount; i++)
        {
            var place = Create(UnitCardPlace, i, places);
            place.rightPlace = i;
            // A smaller tag still hangs from the belt.
            place.Object.LocalPosition += new Vector3(0, Hanging * (1 - Size), 0);
            place.Object.Get<DraggablePadTarget>()!.Dropped += OnDropped;
            Create(UnitCardInstance, i, things).rightPlace = i;
        }
    }

    /// <summary>A hidden card in this column.</summary>
    LetterSound3GameCard Create(Template template, int column, List<LetterSound3GameCard> among)
    {
        var card = template.Create(among == letters ? Tray : Row);
        card.Get<BumpEffect>()!.Reset(new(Size));
        card.LocalPosition += new Vector3((column - (cardsCount - 1) / 2f) * xStep * Size, 0, 0);
        card.Active = false;
        among.Add(card.Get<LetterSound3GameCard>()!);
        return among[^1];
    }

    void DealRound()
    {
        started = false;
        Silence.Restart();
        progress?.SetProgress(next);
        if (next >= levels.Count)
        {
            PlayEndGameEffect();
            SendCommand(CharacterGameCommand.FinishGame);
            return;
        }
        (placed, mistakes, hintGiven, roundBegan) = (0, 0, false, PlayTime);
        held.Clear();
        Belt.Stop();
        foreach (var card in letters) card.Object.Destroy();
        letters.Clear();

        var units = levels[next].units;
        dealt.Add(round = new());
        foreach (var (unit, i) in units.Select((unit, i) => (unit, i)))
        {
            (things[i].info, places[i].info, places[i].complete) = (unit, unit, false);
            things[i].Object.Get<Sleeper>()!.Sleep(unit.sprite!);
            round.items.Add(unit.letter);
        }
        foreach (var (owner, i) in Mixed(units).Select((owner, i) => (owner, i))) DealLetter(units[owner], owner, i);
        ShowCards();
        canBeInterrupted = true;
        if (next > 0) AskForLetter();
        next++;
    }

    /// <summary>The columns in another order, in which their letters don't spell anything that a child shouldn't read.</summary>
    static int[] Mixed(IReadOnlyList<LetterSound3GameUnit> units)
    {
        int[] order = [.. Enumerable.Range(0, units.Count)];
        for (var tries = 0; tries < 20; tries++)
        {
            World.Luck.Shuffle(order);
            if ((order.Length < 2 || !order.SequenceEqual(order.Order())) && !UnwantedWords.In(order.Select(i => units[i].First))) return order;
        }
        // As they stand they were tested when the round was drawn.
        return [.. order.Order()];
    }

    void DealLetter(LetterSound3GameUnit unit, int owner, int column)
    {
        var card = Create(LetterCardInstance, column, letters);
        (card.letter, card.rightPlace, card.back!.Tint) = (unit.letter, owner, cardColors[column]);
        card.image!.Picture = Find(English ? LettersEn : Letters, unit.letter)?.sprite;
        card.startPos = card.Object.LocalPosition;
        var pad = card.Object.Get<DraggablePad>()!;
        pad.BeginDrag += OnBeginDrag;
        pad.EndDrag += OnEndDrag;
    }

    void ShowCards()
    {
        PlaySoundOneShot(ShowUnitsSound);
        foreach (var card in letters.Concat(places).Concat(things))
            After(World.Looks.Float(0, 0.5f), () =>
            {
                if (card.Alive() is null) return;
                card.Object.Active = true;
                card.Object.Get<BumpEffect>()!.Bump();
                card.Object.Get<BumpEffect>()!.Bump(Shown);
                PlayOn(card, ShowUnitsEffect);
            });
    }

    /// <summary>Each thing rides off with its tag.</summary>
    void HideCards()
    {
        PlaySoundOneShot(HideUnitsSound);
        var ended = round;
        for (var i = 0; i < cardsCount; i++)
        {
            var (thing, place) = (things[i], places[i]);
            After(World.Looks.Float(0, 0.5f), () =>
            {
                if (round != ended) return;
                PlayOn(thing, HideUnitsEffect);
                Belt.Take(thing.Object, place.Object);
            });
        }
    }

    void AskForLetter()
    {
        SetValue(HintKind, next % 2);
        if (Find(Letters, World.Luck.Of(letters).letter) is { } letter) SendCommand(CharacterGameCommand.SayTask, Message, letter.replicId);
    }
}
