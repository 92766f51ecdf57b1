namespace Game.Graph;

/// <summary>What all games have in common: the <see cref="Director"/> knows the running one and can ask how it stands.</summary>
public abstract class GameBaseController : Component
{
    public override void OnWake() => ServiceLocator.Resolve<Director>()?.OnGameStarted(this);

    /// <summary>The result as it stands now.</summary>
    public virtual ExitData GetExitData() => new ExitDataGame();
}
