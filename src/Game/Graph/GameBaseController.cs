namespace Game.Graph;

/// <summary>The base of all games. The <see cref="Director"/> knows the running one and can ask for its result.</summary>
public abstract class GameBaseController : Component
{
    /// <summary>True while a friend may say something that doesn't belong to the game.</summary>
    public virtual bool canBeInterrupted { get; set; }
    /// <summary>True while he is saying such a thing.</summary>
    public bool isBeingInterrupted { get; set; }
    /// <summary>True when the game may be ended because it is time to sleep.</summary>
    public virtual bool SleepExitEnabled { get; set; }

    /// <summary>Raised when the game goes on and the friend should stop interrupting it.</summary>
    public Signal OnInterruptBreak { get; set; } = new();

    public override void OnWake() => ServiceLocator.Resolve<Director>()?.OnGameStarted(this);

    /// <summary>The result up to now.</summary>
    public virtual ExitData GetExitData() => new ExitDataGame();

    /// <summary>Ends the game from outside, with its result up to now.</summary>
    public void GenerateParametersAndExit() => ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(GetExitData());
}
