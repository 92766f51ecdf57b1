namespace Game.Graph;

/// <summary>What all games have in common: the <see cref="Director"/> knows the running one and can ask how it stands.</summary>
public abstract class GameBaseController : Component
{
    /// <summary>A friend may say something else now.</summary>
    public virtual bool canBeInterrupted { get; set; }
    /// <summary>He is just doing so.</summary>
    public bool isBeingInterrupted { get; set; }
    /// <summary>The game may be ended when it is time to sleep.</summary>
    public virtual bool SleepExitEnabled { get; set; }

    /// <summary>The game goes on and wants no interruption any more.</summary>
    public Signal OnInterruptBreak { get; set; } = new();

    public override void OnWake() => ServiceLocator.Resolve<Director>()?.OnGameStarted(this);

    /// <summary>The result as it stands now.</summary>
    public virtual ExitData GetExitData() => new ExitDataGame();

    /// <summary>Ends the game from outside, with the result as it stands.</summary>
    public void GenerateParametersAndExit() => ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(GetExitData());
}
