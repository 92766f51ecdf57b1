namespace Game.Characters.Handlers;

/// <summary>
/// How a friend reacts to a touch. The reaction interrupts what he does; afterwards <see cref="BreakCharacterController"/> brings him back to it.
/// While a script switches his touches off by an <see cref="InteractLayer"/>, no new reaction begins, but a running one ends normally.
/// </summary>
public abstract class CharacterInputHandler : InputHandlerBase
{
    InteractLayerController? layers;

    // Only friends have such handlers.
    protected CharacterBehaviorController character => characterBehaviorController!;
    protected CharacterAnimationController runner => characterAnimationController!;
    protected BreakCharacterController interruption => breakCharacterController!;

    protected bool MayBegin => layers?.IsCovered(LayerEnum.BreakingLayer) != true;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        layers = Object.Get<InteractLayerController>();
    }

    /// <summary>Stops the line that he is speaking: an empty line takes its place and ends at once.</summary>
    protected void Silence(int priority = 0)
    {
        if (runner.HasActiveAction<ActionSpeak>()) _ = new ActionSpeak(runner, null, priority: priority);
    }

    protected void MakeUnavailable() => character.ChangeState(CharacterStateEnum.Unavailable);
    protected void Fire(InputHandlersControllerEventEnum happened) => controller.FireHandlerEvent(happened);
}
