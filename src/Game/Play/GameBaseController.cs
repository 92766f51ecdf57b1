using Game.Effects;
using Game.Script;

namespace Game.Play;

public enum GameEndAction { MenuScreen, VideoScreen }

/// <summary>
/// The base of all games. A game is its rules: it decides what a touch means, and tells the friends by a command what has happened. What they say and do
/// then stands in the graph of its scene, which calls back when they are done:
/// <code>
/// void Touched(Apple apple) => SendCommand(apple.Ripe ? CharacterGameCommand.RightReaction : CharacterGameCommand.WrongReaction);
/// protected override bool Answered(CharacterGameCommand command, string? param)
/// {
///     if (command == CharacterGameCommand.StartGame) BeginRound();
///     else return false;
///     return true;
/// }
/// </code>
/// </summary>
public abstract partial class GameBaseController : Component, IGraphCallback
{
    /// <summary>The line about the button that ends the game, on the blackboard.</summary>
    public const string EndButtonMessage = "endButtonMessage";

    Speaker? audioSource => field ??= Object.Get<Speaker>();

    /// <summary>The scene's controller: when its scene starts, the game begins.</summary>
    public ScenarioSceneController? sceneController { get; set; }
    /// <summary>Runs the friends' graph. The game writes on its blackboard.</summary>
    public GraphOwner? fsmOwner { get; set; }

    /// <summary>The button that ends the game, its two pictures, and the lines that explain it.</summary>
    public Image? endButtonPicture { get; set; }
    /// <summary>Whether it appears only after the first right answer. Otherwise a child who has done nothing taps it and gets all stars.</summary>
    public bool EndButtonIsEarned { get; set; }
    public Picture? HomeButtonSprite { get; set; }
    public Picture? VideoButtonSprite { get; set; }
    public string HomeButtonHelpReplic { get; set; } = "Common.CallToMenu.Zimble.davaj_zajmemsya_";
    public string VideoButtonHelpReplic { get; set; } = "Menu.Icons.Zimble.mozhem_posmotret";

    public GameEndAction gameEndAction { get; private set; }
    protected Blackboard? blackboard { get; private set; }
    public int currentRound { get; protected set; }
    public int totalRounds { get; protected set; }

    /// <summary>True while a friend may say something that doesn't belong to the game. Unless the game decides, he may whenever the child could act.</summary>
    public bool canBeInterrupted { get => !exited && (mayInterrupt ?? ChildIsFree); set => mayInterrupt = value; }
    bool? mayInterrupt;
    /// <summary>True while he is saying such a thing.</summary>
    public bool isBeingInterrupted
    {
        get;
        set
        {
            field = value;
            if (!value) SayWishWhenFree();
        }
    }
    /// <summary>True for a game that has laid out letters of one language. It begins anew when parents choose the other one.</summary>
    public virtual bool ShowsLetters => false;
    /// <summary>True when the game may be ended because it is time to sleep.</summary>
    public virtual bool SleepExitEnabled { get; set; }

    /// <summary>Raised when the game goes on and the friend should stop interrupting it.</summary>
    public Signal OnInterruptBreak { get; set; } = new();
    public void FireInterruptBreak() => OnInterruptBreak.Send();

    public override void OnWake()
    {
        var director = ServiceLocator.Resolve<Director>();
        director?.OnGameStarted(this);
        InitData(director?.GetCurrentGameBlockModelData());
        if (sceneController is not null) sceneController.OnStartScene += Init;
    }

    public override void OnDestroyed()
    {
        if (sceneController.Alive() is { } scene) scene.OnStartScene -= Init;
        HideHand();
    }

    /// <summary>Reads what the block says about the game. A game overrides it for its own parameters and calls the base.</summary>
    public virtual void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        if (gameData is null) return;
        if (gameData.ContainsKey("environment")) Environment = gameData.OneOf("environment", Environment);
        gameEndAction = gameData.OneOf("gameEndAction", gameEndAction);
    }

    public virtual void InitData(IReadOnlyDictionary<string, object?>? gameData, EnvironmentEnum env)
    {
        if (gameData is null) return;
        Environment = env;
        gameEndAction = gameData.OneOf("gameEndAction", gameEndAction);
    }

    /// <summary>The scene has started. A game overrides it to build itself, and calls the base first.</summary>
    public virtual void Init()
    {
        currentRound = 0;
        began = Clock.Now;
        if (Host.Alive()?.Object.Get<ActiveObjectInputHandlersController>() is { } hands) hands.HandlerEvent += CountHeroClick;
        // Games with pieces and places have hints that do the same.
        if (Object.Get<Kit.EduHintsBase>() is null) dragHelp = Object.Add<DragHelp>(h => (h.Show, h.Hide) = (ShowDrag, HideHand));
        blackboard = fsmOwner.Alive()?.Object.Get<Blackboard>();
        if (blackboard is null)
        {
            Log.Error("fsmOwner must contains Blackboard");
            return;
        }
        if (endButtonPicture is null) return;
        var (help, picture) = gameEndAction == GameEndAction.MenuScreen ? (HomeButtonHelpReplic, HomeButtonSprite) : (VideoButtonHelpReplic, VideoButtonSprite);
        blackboard.Set(EndButtonMessage, help);
        endButtonPicture.Picture = picture;
        if (EndButtonIsEarned) endButtonPicture.Object.Active = false;
    }

    /// <summary>Gives the friends another graph.</summary>
    public void SwitchFSM(GraphPlan graph)
    {
        if (fsmOwner.Alive() is not { } owner) return;
        owner.End();
        owner.Plan = graph;
        owner.Begin();
    }

    /// <summary>Stops the clip of the last call.</summary>
    public void PlaySound(Sound? clip)
    {
        if (audioSource.Alive() is not { } speaker) return;
        speaker.Sound = clip;
        speaker.Play();
    }

    public void PlaySoundOneShot(Sound? clip)
    {
        if (clip is not null) audioSource.Alive()?.PlayOnce(clip);
    }

    /// <summary>Shows a short effect where a thing is, in the scale of the thing: <c>PlayEffect(Bursts.Stars, ball);</c></summary>
    protected static void PlayEffect(Template? effect, SceneObject at) =>
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(effect, at.Position, autoRemove: true)?.LocalScale = at.WorldScale;
}
