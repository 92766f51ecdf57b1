namespace Game.Edu.Flow;

/// <summary>What the parts of an exercise share.</summary>
public sealed class EduInjectionService : ComponentService
{
    /// <summary>Heard when the rules of the exercise are there.</summary>
    public Signal<EduBaseGameController> GameControllerReady { get; set; } = new();

    public IEduGameplaySaver EduGameplaySaver { get; private set; } = new EduGameplaySaverStub();
    public EduBaseGameController? EduBaseGameController { get; private set; }
    /// <summary>The world around the exercise, and what it stands on.</summary>
    public EduPlace Place { get; set; } = new();
    public SceneObject? Land { get; set; }
    /// <summary>Celebrates a won round.</summary>
    public EduRoundCompletePanelAnim? RoundCompleteWindow { get; set; }

    /// <summary>Chooses who notes what the child does: usually the server, for testers a file.</summary>
    public void InitDefault(string gameName)
    {
        EduGameplaySaver = Director.EduGameSaveGameplay ? new EduGameplaySaverFile() : Director.EduGameReplayMode ? new EduGameplayLoader() : new EduGameplaySaverServer();
        EduGameplaySaver.Init(gameName);
    }

    public void InitGameController(EduBaseGameController controller)
    {
        EduBaseGameController = controller;
        GameControllerReady.Send(controller);
    }
}
