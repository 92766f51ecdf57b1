using Game.Audio;
using Game.Input.Pads;
using Game.Ui.Progress;

namespace Places.Games.Learning.ChoiceGame;

/// <summary>The rules: each round asks for all things of one kind, and the child taps them among others.</summary>
public sealed partial class ChoiceGameController : GameBaseController
{
    /// <summary>What the friend says, on the blackboard: the names of the kind, the sentences around them, the word of the thing that was tapped.</summary>
    public const string UnitName = "UnitName", UnitTo = "UnitTo", UnitVin = "UnitVin", UnitVinOld = "UnitVinOld", UnitToOld = "UnitToOld",
        NadoNaiti = "NadoNaiti", Vidish = "Vidish", Teper = "Teper", Word = "Word", Looked = "LookTarget";

    const int PicturesOfAKind = 8, OwnRounds = 5, OwnRight = 3;

    readonly ChoiceGameOutputParameters outputParameters = new();
    List<ChoiceGameRoundInfo> rounds = [];
    List<string> groupsInGame = [];
    float timeFromLastActionToHintMax = 10, timeFromLastActionToSecondHintMax = 20, roundTime;
    int round;
    bool started, levelWasComplete, tutorialFinished;

    public PadController[] padControllers { get; set; } = [];
    public IReadOnlyList<ChoiceGameUnit> unitTypes { get; set; } = ChoiceGameUnit.All;
    public Sound? WrongSound { get; set; }
    public Sound? CorrectSound { get; set; }
    public Sound? ShowUnitsSound { get; set; }
    public Sound? HideUnitsSound { get; set; }
    /// <summary>Friends look here: at the tapped thing, as far away as <see cref="TargetAnchor"/>.</summary>
    public SceneObject LookTarget { get; set; } = null!;
    public SceneObject TargetAnchor { get; set; } = null!;
    /// <summary>Takes what was found.</summary>
    public Cart Cart { get; set; } = null!;
    /// <summary>Makes the row of stars; the block says how many rounds there are.</summary>
    public Func<int, ProgressBar>? ShowRounds { get; set; }
    ProgressBar? progress;

    ChoiceGameRoundOutputParameters Now => outputParameters.rounds[round];
    ChoiceGameUnit Sought => Unit(Now.config.correctCategorie)!;
    /// <summary>Pads of the kind that is sought, and not found yet.</summary>
    IEnumerable<PadController> Missing => padControllers.Take(Now.config.itemsCount).Where(pad => pad.skinId > 0 && pad.interactType != PadInteractType.Right);

    /// <summary>For who collects the friends' lines: all that name kinds of things, and the English ones last.</summary>
    public static IReadOnlyList<string> ReplicsIds { get; } =
        [.. ChoiceGameUnit.All.SelectMany(unit => unit.Lines).Distinct(), .. ChoiceGameUnit.All.Select(unit => unit.ReplicIdEngA).OfType<string>().Distinct().Order(StringComparer.Ordinal)];

    /// <summary>Logs the lines of this scene's kinds, ready for a list in code.</summary>
    [Inspected] public void ParseSounds()
    {
        Log.Info("ParseSounds ");
        Log.Info(string.Concat(unitTypes.SelectMany(unit => unit.Lines).Distinct().Select(line => $"\"{line}\",\n")));
    }

    ChoiceGameUnit? Unit(string name) => unitTypes.FirstOrDefault(unit => unit.Name == name);

    // ---- what the block says ----

    sealed record Asked(int Cnt, string? CorrectCat, int CorrectNum);

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        base.InitData(gameData);
        timeFromLastActionToHintMax = gameData.Within("timeFromLastActionToHint", timeFromLastActionToHintMax, 3, 60);
        timeFromLastActionToSecondHintMax = gameData.Within("timeFromLastActionToSecondHint", timeFromLastActionToSecondHintMax, timeFromLastActionToHintMax + 3, 120);
        groupsInGame = [.. gameData.Each<string>("categories", []).Where(name => Known(name))];
        rounds = [.. gameData.Each<Asked>("rounds", []).Where(asked => Known(asked.CorrectCat)).Select(Playable)];
        if (rounds.Count == 0) rounds = RoundsOfItsOwn();
        outputParameters.rounds = [.. rounds.Select(info => new ChoiceGameRoundOutputParameters { config = info })];
    }

    bool Known(string? name)
    {
        if (name is not null && Unit(name) is not null) return true;
        Log.Warning($"There is no kind of things called \"{name}\"");
        return false;
    }

    ChoiceGameRoundInfo Playable(Asked asked)
    {
        var right = Math.Clamp(asked.CorrectNum, 1, PicturesOfAKind);
        return new() { correctCategorie = asked.CorrectCat!, correctNum = right, itemsCount = Math.Clamp(asked.Cnt, right, PicturesOfAKind) };
    }

    List<ChoiceGameRoundInfo> RoundsOfItsOwn()
    {
        var units = unitTypes.ToList();
        World.Luck.Shuffle(units);
        return [.. units.Take(OwnRounds).Select(unit => new ChoiceGameRoundInfo { itemsCount = unit.Sprites.Count, correctCategorie = unit.Name, correctNum = OwnRight })];
    }

    // ---- a round ----

    public override void Init()
    {
        base.Init();
        foreach (var pad in padControllers) pad.OnPadClicked += OnPadClicked;
        Silence.After(timeFromLastActionToHintMax, () => SendCommand(CharacterGameCommand.LongPauseHint)).After(timeFromLastActionToSecondHintMax - timeFromLastActionToHintMax, ShowHint);
        progress = ShowRounds?.Invoke(rounds.Count);
        SetValue(Looked, LookTarget);
        SetReplics();
        InitRound();
        SendCommand(CharacterGameCommand.StartGame);
    }

    void InitRound()
    {
        roundTime = 0;
        SetSkins(FillData(Now.config.correctNum, Now.config.itemsCount - Now.config.correctNum));
        After(1, StartGame);
        started = true;
        Wish(Sought.ReplicIdNadoNaiti, Sought.ReplicIdNameVin);
    }

    /// <summary>A number for each pad: 3 is the third picture of the kind that is sought, -3 the third one of another kind.</summary>
    static List<int> FillData(int countRight, int countWrong)
    {
        List<int> data = [.. Some(countRight), .. Some(countWrong).Select(number => -number)];
        World.Luck.Shuffle(data);
        return data;

        static IEnumerable<int> Some(int count)
        {
            var numbers = Enumerable.Range(1, PicturesOfAKind).ToList();
            World.Luck.Shuffle(numbers);
            return numbers.Take(count);
        }
    }

    void SetSkins(List<int> data)
    {
        // Each round needs something else to put between the right things.
        var others = groupsInGame.Where(name => name != Sought.Name).ToList();
        if (others.Count == 0) others = [.. unitTypes.Select(unit => unit.Name).Where(name => name != Sought.Name)];
        foreach (var (i, pad) in padControllers.Index())
        {
            pad.Object.Active = i < data.Count;
            if (i >= data.Count) continue;
            var number = Math.Abs(data[i]) - 1;
            // Nobody is told that boxing gloves are no clothes.
            var wrong = others.FindAll(name => Unit(name)!.Things[number].Also != Sought.Kind);
            var unit = data[i] > 0 ? Sought : Unit(World.Luck.Of(wrong.Count > 0 ? wrong : others))!;
            pad.SetSkinType(PadInteractType.Default);
            pad.SetContent(data[i], unit.Sprites[number], PadInteractMode.SwitchSkin);
            pad.content.Tint = Color.White;
            pad.showPushEffect = true;
        }
    }

    /// <summary>The pads of a round pop up.</summary>
    public void StartGame()
    {
        foreach (var pad in padControllers.Take(Now.config.itemsCount))
        {
            pad.Move(PadMoveType.ZoomIn, World.Looks.Float(0, 0.5f));
            pad.AnimateWithRandomParams(PadAnimationType.Idle);
        }
        PlaySoundOneShot(ShowUnitsSound);
    }

    /// <summary>Puts the lines about this round's kind on the blackboard, and those with which the last one is closed.</summary>
    void SetReplics()
    {
        if (round > 0)
        {
            var last = Unit(outputParameters.rounds[round - 1].config.correctCategorie)!;
            SetValue(UnitVinOld, last.ReplicIdNameVin);
            SetValue(UnitToOld, last.ReplicIdNameTo);
        }
        SetValue(UnitName, !Russian && Sought.ReplicIdEngA is { } english ? english : Sought.ReplicIdNameName);
        SetValue(UnitTo, Sought.ReplicIdNameTo);
        SetValue(UnitVin, Sought.ReplicIdNameVin);
        SetValue(NadoNaiti, Sought.ReplicIdNadoNaiti);
        SetValue(Vidish, Sought.ReplicIdVidish);
        SetValue(Teper, Sought.ReplicIdTeper);
    }

    static bool Russian => LocalizationService.GetLocaleCode() == "ru";

    // ---- help, time and stars ----

    protected override bool ChildCanAct => started;
    public override Deed Wanted => started && Missing.FirstOrDefault(pad => pad.skin.Object.Active) is { } pad ? Deed.Tap(pad.Object) : default;

    void ShowHint()
    {
        if (Missing.ToList() is not { Count: > 0 } missing) return;
        Now.hints++;
        ShowHand(World.Luck.Of(missing).Object);
        SendCommand(CharacterGameCommand.LongPauseHint);
    }

    public override void OnFrame()
    {
        if (!tutorialFinished) return;
        outputParameters.time += PlayDelta;
        Now.time = (int)(roundTime += PlayDelta);
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override int CountCurrentStars() => Stars.ByMistakes(outputParameters.rounds.Sum(r => r.userWrongCount), outputParameters.rounds.Sum(r => r.userRightCount), one: 0.4f, two: 0.2f);
}
