using Game.Play;

namespace Game.Script.Commands;

/// <summary>Waits until the child touches a thing so. Meanwhile nobody else gets these touches.</summary>
public sealed class WaitInteractCommand(InteractType interact, InteractableObject target) : ICommand
{
    readonly InteractLayer? interactLayer = target.Object.Get<InteractLayerController>()?.GetLayer(LayerEnum.ScenarioLayer);
    bool waits;

    public Action? OnComplete { get; set; }

    public void Start()
    {
        if (waits) return;
        waits = true;
        interactLayer?.EnableLayer(this, true);
        interactLayer?.SetInteractEnable(interact, true);
        target.OnInteractableInput += Hear;
    }

    void Hear(InputType type, InteractableObject sender)
    {
        if (!interactLayer.Accepts(type, interact)) return;
        Cancel();
        OnComplete?.Invoke();
    }

    public void Cancel()
    {
        if (!waits) return;
        waits = false;
        interactLayer?.EnableLayer(this, false);
        interactLayer?.SetInteractEnable(interact, false);
        target.Alive()?.OnInteractableInput -= Hear;
    }
}

/// <summary>Waits until the child has jumped or squatted so often.</summary>
public sealed class WaitActivityCommand(ActivityTypeEnum type, int count) : FrameCommand
{
    readonly DetectActivityService? detector = ServiceLocator.Resolve<DetectActivityService>();

    protected override bool DoneInThisFrame() => detector.Alive()?.GetActivityCount(type) >= count;
}

/// <summary>Waits until no friend has spoken for so many seconds.</summary>
public sealed class WaitSilenceCommand(float seconds) : FrameCommand
{
    float silence;

    public override void Start()
    {
        silence = 0;
        base.Start();
    }

    protected override bool DoneInThisFrame() => (silence = CharactersService.SomebodySpeaks ? 0 : silence + Clock.Delta) >= seconds;
}
