using Game.Effects;

namespace Game.Flow.SceneControl;

/// <summary>
/// Base of a scene's controller: override <see cref="RunScene"/> to begin and <see cref="StopScene"/> to end. It knows the friends in the scene and keeps
/// what the scene wants to tell at its end.
/// </summary>
public class SceneController : ComponentService<ISceneController>, ISceneController, IStateLoad, IStateStart
{
    List<CharacterBehaviorController> characterControllers = [];

    public SkyboxType SkyboxType { get; set; } = SkyboxType.Day;
    public SceneState State { get; private set; }
    public virtual IReadOnlyList<CharacterBehaviorController> CharacterControllers => characterControllers;
    protected Dictionary<string, object?>? savedData;

    public virtual void LoadState() => SetSkybox();
    public virtual void UnloadState() { }

    public virtual void StartState()
    {
        State = SceneState.Loaded;
        RunScene();
        savedData = [];
    }

    public virtual void StopState() => StopScene();

    public virtual void RunScene() => CheckCharactersAvailability();
    public virtual void StopScene() { }

    public virtual void InitialiseScene(IEnumerable<CharacterBehaviorController> characterControllers)
    {
        foreach (var known in this.characterControllers) known.OnStateChanged -= OnCharacterChanged;
        this.characterControllers = [.. characterControllers];
        foreach (var character in this.characterControllers) character.OnStateChanged += OnCharacterChanged;
        CheckCharactersAvailability();
    }

    void OnCharacterChanged((CharacterStateEnum NewState, ICharacterBehaviorController Controller) change) => CheckCharactersAvailability();

    public virtual bool CheckCharactersAvailability()
    {
        var free = characterControllers.TrueForAll(static character => !character.KeepsScriptsWaiting);
        State = free ? SceneState.Running : SceneState.Interrupted;
        return free;
    }

    public void ChangeState(SceneState newState) => State = newState;
    public void SetSkybox() => ServiceLocator.Resolve<SkyboxService>()?.SetSkybox(SkyboxType);

    /// <summary>For the block's exit data; the last value of a name counts. Before the scene runs there is nothing to tell.</summary>
    public void AddDataParameter(string name, object? value)
    {
        if (savedData is not null) savedData[name] = value;
    }

    public Dictionary<string, object?>? GetSavedData() => savedData;
}
