namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>A part of the wash, with a tool of its own.</summary>
public abstract class WashGamePhase : Component
{
    public Signal OnPhaseComplete { get; set; } = new();

    /// <summary>The way that the hint hand shows.</summary>
    public IReadOnlyList<Vector3> hintPath { get; set; } = [];
    public Speaker source { get; set; } = null!;
    public Sound? completeClip { get; set; }

    protected Rescuo_washGameHint hintController { get; private set; } = null!;

    public override void OnWake() => hintController = Object.Get<Rescuo_washGameHint>()!;

    public virtual void StartPhase() { }

    protected void ShowHint(float seconds)
    {
        hintController.Init(hintPath, seconds);
        hintController.SetActive(true);
    }
}
