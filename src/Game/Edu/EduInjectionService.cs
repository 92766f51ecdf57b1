namespace Game.Edu;

/// <summary>What the parts of an exercise share.</summary>
public sealed class EduInjectionService : ComponentService
{
    public EduBaseGameController? EduBaseGameController { get; set; }
}

public abstract class EduBaseGameController : Component
{
    /// <summary>The result as it stands now.</summary>
    public abstract ExitData GetExitDataForCurrentGame(bool exitByBackButton);
}
