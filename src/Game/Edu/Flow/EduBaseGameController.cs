using Game.Script;
using Game.Ui;

namespace Game.Edu.Flow;

/// <summary>
/// The rules of an exercise. This class loads it, lets the host react, keeps the record and finds the way out; the derived classes know what is right and wrong.
/// </summary>
public abstract partial class EduBaseGameController : Component
{
    /// <summary>After so many seconds an answer counts as heard, although a card or the host hasn't told that he is done.</summary>
    protected const float Patience = 8;

    public Signal OnStartDragReaction { get; set; } = new();
    public Signal OnEndDragReaction { get; set; } = new();
    public Signal OnTapReaction { get; set; } = new();
    public Signal OnGameStart { get; set; } = new();
    public Signal OnGameEnd { get; set; } = new();
    public Signal<(EduGameElement Item, EduGameElement Container)> OnElemsMatched { get; set; } = new();
    public Signal<int> OnUpdateRoundProgress { get; set; } = new();
    public Signal<RoundData> OnRoundStart { get; set; } = new();
    /// <summary>True when the things of the round go.</summary>
    public Signal<bool> OnRoundEnd { get; set; } = new();
    public Signal<IReadOnlyDictionary<string, Template>> UpdateLoadedContent { get; set; } = new();

    LevelBlock? block;
    int reactions;

    public EduGameModel model { get; private set; } = new();
    public EduOutputParameters outputparameters { get; } = new();
    public float hintTimeout { get; protected set; } = 3;
    public bool gameOver { get; private set; }
    /// <summary>What the child did last, for whoever speaks about it.</summary>
    public EduGameElement? LastAnswer { get; protected set; }

    protected void TellRoundStart(RoundData round)
    {
        foreach (var thing in Object.AllBelow<CollisionDetector_default>(sleeping: true)) thing.Forget();
        OnRoundStart.Send(round);
    }

    public virtual RoundData? CurrentRound => null;
    /// <summary>The last right answer of the round has been given.</summary>
    public virtual bool RoundIsDone => false;

    protected EduCharacterSpeakControl? characterSpeakControl { get; private set; }
    protected EduFXEffectsControl? fxEffectsControl { get; private set; }
    protected EduFsmController? eduFsmController { get; private set; }
    protected IEduGameplaySaver eduGameplaySaver { get; private set; } = new EduGameplaySaverStub();
    protected Template? layoutTemplate { get; private set; }
    protected IReadOnlyDictionary<string, Template> itemObjects { get; private set; } = new Dictionary<string, Template>();
    protected EduSpeachReactionType reactionOnRightAction { get; set; } = EduSpeachReactionType.Fsm;
    protected EduSpeachReactionType reactionOnRoundComplete { get; set; } = EduSpeachReactionType.Fsm;
    /// <summary>The host has reacted to the last answer.</summary>
    protected bool replicComplete { get; set; }
    protected bool gameSuccess { get; set; }
    protected double startRoundTime { get; set; } = -1;
    protected double startGameTime { get; set; } = -1;

    public abstract void InitData(EduGameModel model);
    public virtual void StartNextRound(bool playReplic) { }
    public virtual void PlayRoundReplic() { }
    public virtual void TryToRepeatRound() { }
    public virtual void StartGame() => eduGameplaySaver.StartGame();

    public virtual void OnCompleteFsmCommand(CharacterGameCommand command)
    {
        if (command == CharacterGameCommand.FinishGame) ExitGame();
    }

    /// <summary>Reads the rounds and loads the place and all things in it.</summary>
    protected List<T> ParseModelAndLoadResources<T>(EduGameModel model, Action onResourcesLoaded) where T : class, IEduResources, new()
    {
        Log.Info("EDADB EduBaseGameController ParseModelAndLoadResources");
        ServiceLocator.Resolve<BackButtonService>()?.OnBackBtnClicked += OnBackButtonPressed;
        (this.model, block, outputparameters.gameName) = (model, Director.CurrentBlock, model.gameName);
        eduGameplaySaver = ServiceLocator.Resolve<EduInjectionService>()?.EduGameplaySaver ?? eduGameplaySaver;
        eduGameplaySaver.InitData(model);
        (characterSpeakControl, fxEffectsControl, eduFsmController) = (Object.Get<EduCharacterSpeakControl>(), Object.Get<EduFXEffectsControl>(), Object.Get<EduFsmController>());
        var rounds = model.Rounds<T>();
        var layout = model.GetLayoutName();
        Log.Info($"load_layout: {layout}");
        EduResourceLoader.LoadLayout(layout, template =>
        {
            Log.Info("EDADB EduBaseGameController OnLayoutLoaded");
            layoutTemplate = template;
            // A bare place shows nothing.
            EduResourceLoader.LoadResources([.. rounds.SelectMany(round => round.GetUsedResources()).Where(thing => thing != "")], content =>
            {
                if (Object.Alive() is null) return;
                UpdateLoadedContent.Send(content);
                itemObjects = content;
                onResourcesLoaded();
            }, _ => Fail("EduBaseGameController, error loading resources"));
        }, _ => Fail("EduBaseGameController, error loading layout"));
        return rounds;
    }

    /// <summary>Nothing can be played, so the child goes on.</summary>
    protected void Fail(string why)
    {
        Log.Error(why);
        LeaveBlock(block);
    }

    public static void LeaveBlock(LevelBlock? failed)
    {
        LoadingScreenService.HideLoadingWindow();
        if (Director.CurrentBlock == failed) ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(new() { success = false });
    }

    /// <summary>Calls back once: when the thing tells that it is done, or when <see cref="Patience"/> is over.</summary>
    protected Action Once(Action done)
    {
        var open = true;
        void Close()
        {
            if (!open) return;
            open = false;
            done();
        }
        After(Patience, Close);
        return Close;
    }

    // ---- what the host does ----

    protected IReadOnlyList<string>? Question(int round) => model.voiceData?.roundVoices?.ElementAtOrDefault(round);

    protected void CharacterRightReaction(EduSpeachReactionType reaction, int itemNumber, int countNumber)
    {
        int? number = reaction switch
        {
            EduSpeachReactionType.SayItemNumber or EduSpeachReactionType.SayItemNumberAndFsm => itemNumber,
            EduSpeachReactionType.SayCountNumber or EduSpeachReactionType.SayCountNumberAndFsm => countNumber,
            _ => null
        };
        var isGlad = reaction is EduSpeachReactionType.Fsm or EduSpeachReactionType.SayItemNumberAndFsm or EduSpeachReactionType.SayCountNumberAndFsm;
        var then = Newest(isGlad ? () => Tell(CharacterGameCommand.RightReaction) : ReplicComplete);
        if (number is { } said && characterSpeakControl is { } host) host.PlayNumberReplic(said, then);
        else then();
    }

    /// <summary>A reaction that the next one cuts off tells that it is done, too. Only the end of the newest one counts.</summary>
    Action Newest(Action done)
    {
        var mine = ++reactions;
        return () => { if (mine == reactions) done(); };
    }

    /// <summary>A command whose end is waited for, but not for ever.</summary>
    protected void Tell(CharacterGameCommand command)
    {
        var done = Once(Newest(() => OnCompleteFsmCommand(command)));
        if (eduFsmController is { } host) host.SendCommand(command, finished => { if (finished == command) done(); });
        else done();
    }

    protected void ReplicComplete() => replicComplete = true;
}
