namespace Game.Unplayed;

/// <summary>Base of components that react to touches on a friend. They are told in the order of his <see cref="BreakCharacterController"/>.</summary>
public class BaseInputHandler : Component, IInteractableObjectPriority
{
    InteractLayer? breakLayer, scenarioLayer, bubbleLayer;

    protected InteractableObject? interactableObject { get; private set; }
    protected CharacterBehaviorController? character { get; private set; }
    protected CharacterAnimationController? characterAnimationController { get; private set; }
    protected BreakCharacterController? BreakCharacterController => field ??= Object.Get<BreakCharacterController>();

    protected InteractLayer? BreakLayer => breakLayer ??= Layer(LayerEnum.BreakingLayer);
    protected InteractLayer? ScenarioLayer => scenarioLayer ??= Layer(LayerEnum.ScenarioLayer);
    protected InteractLayer? BubbleLayer => bubbleLayer ??= Layer(LayerEnum.BubbleLayer);

    /// <summary>Only who has a <see cref="BreakCharacterController"/> can be given another one.</summary>
    [NotCloned]
    public virtual int Priority
    {
        get => BreakCharacterController?.Priority ?? 0;
        set => BreakCharacterController!.Priority = value;
    }

    public override void OnWake()
    {
        interactableObject = Object.Get<InteractableObject>();
        character = Object.Get<CharacterBehaviorController>();
        characterAnimationController = Object.Get<CharacterAnimationController>();
    }

    public override void OnEnabled()
    {
        if (interactableObject is not null) interactableObject.OnInteractableInput += OnInteractableInput;
    }

    public override void OnDisabled()
    {
        if (interactableObject is not null) interactableObject.OnInteractableInput -= OnInteractableInput;
    }

    public virtual void OnInteractableInput(InputType type, InteractableObject target) { }

    InteractLayer? Layer(LayerEnum layer) => Object.Get<InteractLayerController>()?.GetLayer(layer);
}
