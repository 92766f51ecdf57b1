using Game.Audio;
using Game.Input.Dragging;
using Game.Ui;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.LetterSound3Game;

/// <summary>The rules: three things in a row, and below them their letters, mixed up. Each letter is dragged to the thing whose word begins with it.</summary>
public sealed partial class LetterSound3GameController : GameBaseController
{
    /// <summary>What the friends read: which of two questions they ask, the line with a letter or a word, and how a thing is presented.</summary>
    public const string HintKind = "hint", Message = "taskMessage", This = "thisString";
    /// <summary>After so many mistakes the easy game puts a letter into its place.</summary>
    const int Patience = 3;

    readonly LetterSound3GameOutputParameters record = new();
    readonly List<LetterSound3GameRoundOutputParameters> dealt = [];
    /// <summary>The letters under the child's fingers.</summary>
    readonly HashSet<LetterSound3GameCard> held = [];
    LetterSound3GameRoundOutputParameters round = new();
    LetterSound3GameMode mode;
    int cardsCount = 3, rounds = 10, placed, mistakes;
    float roundBegan;
    bool started, hintGiven;

    /// <summary>The things for the usual and for the easy game, in Russian and in English.</summary>
    public IReadOnlyList<LetterSound3GameUnit> Units { get; set; } = [];
    public IReadOnlyList<LetterSound3GameUnit> UnitsEng { get; set; } = [];
    public IReadOnlyList<LetterSound3GameUnit> UnitsSpecial { get; set; } = [];
    public IReadOnlyList<LetterSound3GameUnit> UnitsSpecialEng { get; set; } = [];
    /// <summary>The letters of both languages, and the English ones alone.</summary>
    public IReadOnlyList<QuizGameUnit> Letters { get; set; } = [];
    public IReadOnlyList<QuizGameUnit> LettersEn { get; set; } = [];

    public float timeFromLastHintMax { get; set; } = 10;
    public string thisStringRu { get; set; } = Voices.Game_Sticker_Zimble_eto__;
    public string thisStringEnSingle { get; set; } = Voices.Game_Sticker_Zimble_eto__;
    public string thisStringEnMultiple { get; set; } = Voices.Game_Sticker_Zimble_eto___2;

    static bool English => LocalizationService.GetLocaleCode() == "en";
    public override bool ShowsLetters => true;
    protected override bool ChildCanAct => started && held.Count == 0;
    public override Deed Wanted => started && held.Count == 0 && Loose().FirstOrDefault() is { } card ? Deed.Drag(card.Object, places[card.rightPlace].Object) : default;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        cardsCount = gameData.Within("cardsCount", cardsCount, 2, cardColors.Count);
        rounds = gameData.Within("rounds", rounds, 1, 20);
        mode = gameData.OneOf("gameMode", mode);
    }

    public override void Init()
    {
        base.Init();
        CreateRounds();
        Silence.After(timeFromLastHintMax, GiveHint);
        SendCommand(CharacterGameCommand.StartGame);
        CreateCards();
        canBeInterrupted = false;
        DealRound();
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame or CharacterGameCommand.SayTask:
                Begin();
                return false;
            case CharacterGameCommand.RightReaction:
                started = true;
                EndRoundWhenDone();
                return false;
            case CharacterGameCommand.SayHelp3:
                EndRoundWhenDone();
                return false;
            case CharacterGameCommand.WrongReaction:
                canBeInterrupted = true;
                return false;
            case CharacterGameCommand.Complete:
                DealRound();
                return false;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                return true;
            default: return false;
        }
    }

    public override GameOutputParametersBase GetOutputParameters()
    {
        record.rounds = [.. dealt];
        return record;
    }

    public override int CountCurrentStars() => Stars.ByMistakes(dealt.Sum(r => r.userWrongCount), dealt.Sum(r => r.userRightCount), one: 0.5f, two: 0.2f);

    public override void OnFrame()
    {
        record.time = (int)PlayTime;
        if (!round.success) round.time = (int)(PlayTime - roundBegan);
    }

    void Begin()
    {
        started = true;
        Silence.Restart();
    }

    void OnBeginDrag(DraggablePad pad)
    {
        var card = pad.Object.Get<LetterSound3GameCard>()!;
        held.Add(card);
        card.startPos = card.Object.LocalPosition;
        card.Object.Place = int.MaxValue;
        card.Object.Get<BumpEffect>()!.Bump(1.5f);
        PlayOn(card, TapEffect);
        PlaySoundOneShot(PickLetterSound);
        ChildActed();
        (started, hintGiven) = (true, false);
    }

    void OnDropped((DraggablePadTarget Target, DraggablePad? Pad) drop)
    {
        if (drop.Pad?.Object.Get<LetterSound3GameCard>() is not { complete: false } card || drop.Target.Object.Get<LetterSound3GameCard>() is not { } place) return;
        canBeInterrupted = false;
        if (place.rightPlace == card.rightPlace) Right(card, place);
        else Wrong(place);
    }

    void Right(LetterSound3GameCard card, LetterSound3GameCard place)
    {
        Fasten(card, place);
        card.Object.LocalPosition = default;
        card.Object.Get<BumpEffect>()!.Bump();
        round.userRightCount = placed;
        PlayOn(card, TapEffect);
        PlayOn(card, RightChoiceEffect);
        started = false;
        Silence.Restart();
        SetValue(This, !English ? thisStringRu : place.info!.multiple ? thisStringEnMultiple : thisStringEnSingle);
        SendCommand(CharacterGameCommand.RightReaction, Message, place.info!.replicId);
        PlaySoundOneShot(CorrectLetterSound);
    }

    void Wrong(LetterSound3GameCard place)
    {
        round.userWrongCount++;
        mistakes++;
        if (mode == LetterSound3GameMode.Special && mistakes >= Patience)
        {
            mistakes = 0;
            After(0.5f, PlaceLetter);
            return;
        }
        PlaySoundOneShot(WrongLetterSound);
        // "This letter belongs to the" wants its own end: the name of this thing would be a wrong one.
        if (currentCommand != nameof(CharacterGameCommand.SayHelp3)) SendCommand(CharacterGameCommand.WrongReaction, Message, place.info!.replicId);
    }

    /// <summary>Also called for a card that was only tapped.</summary>
    void OnEndDrag(DraggablePad pad)
    {
        var card = pad.Object.Get<LetterSound3GameCard>()!;
        if (held.Remove(card) && !pad.WasAddedToSlot) card.Object.LocalPosition = card.startPos;
        if (!pad.WasAddedToSlot) card.Object.Get<BumpEffect>()!.Bump(Shown);
        Silence.Restart();
    }

    /// <summary>From now on the letter hangs on the tag of its thing, and the thing is awake.</summary>
    void Fasten(LetterSound3GameCard card, LetterSound3GameCard place)
    {
        var pad = card.Object.Get<DraggablePad>()!;
        // The order counts: a pad that is switched off ends its drag at once.
        pad.WasAddedToSlot = true;
        pad.Enabled = false;
        (card.complete, place.complete) = (true, true);
        var way = card.Object.LocalPosition - place.Object.LocalPosition;
        card.Object.MoveUnder(place.Object, keepWorld: false);
        card.Object.LocalPosition = way;
        card.Object.Get<BumpEffect>()!.Reset(Vector3.One);
        placed++;
        things[place.rightPlace].Object.Get<Sleeper>()!.Wake();
    }

    /// <summary>The letters that nobody holds and that have no place yet.</summary>
    IEnumerable<LetterSound3GameCard> Loose() => letters.Where(card => !card.complete && !held.Contains(card));

    /// <summary>The game shows how it is done. It never takes a letter out of the child's hand.</summary>
    void PlaceLetter()
    {
        hintGiven = false;
        if (Loose().ToList() is not { Count: > 0 } loose) return;
        var card = World.Luck.Of(loose);
        var place = places[card.rightPlace];
        Fasten(card, place);
        card.Object.Get<MoveEffectGlobalPosition>()!.MoveTo(place.Object.Position, 2, rotateToZero: false);
        SendCommand(CharacterGameCommand.SayHelp3, Message, place.info!.replicId);
    }

    void GiveHint()
    {
        if (Loose().ToList() is not { Count: > 0 } loose) return;
        if (hintGiven && mode == LetterSound3GameMode.Special)
        {
            PlaceLetter();
            return;
        }
        var card = World.Luck.Of(loose);
        // Who still doesn't know what to do sees a hand.
        if (hintGiven) ShowHand(card.Object, places[card.rightPlace].Object);
        hintGiven = true;
        if (Find(English ? LettersEn : Letters, card.letter) is { } letter) SetValue(Message, letter.replicId);
        SendCommand(CharacterGameCommand.LongPauseHint);
    }

    void EndRoundWhenDone()
    {
        if (placed < cardsCount || round.success) return;
        started = false;
        HideCards();
        round.success = true;
        mistakes = 0;
        SendCommand(CharacterGameCommand.Complete);
    }

    static QuizGameUnit? Find(IReadOnlyList<QuizGameUnit> letters, string word) =>
        letters.FirstOrDefault(l => word.StartsWith(l.letter, StringComparison.OrdinalIgnoreCase));

    static void PlayOn(LetterSound3GameCard card, Template? effect) => card.Object.Get<GUIProxyEffect>()?.PlayEffect(effect);
}
