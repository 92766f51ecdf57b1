namespace Game.Characters.Handlers;

/// <summary>
/// A friend's answer to a hand. It takes him from whatever he does; when it is over, <see cref="BreakCharacterController"/> brings him back to it.
/// While a script holds his touches by an <see cref="InteractLayer"/>, nothing begins here, but what has begun runs to its end.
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

    /// <summary>A line without words takes his voice, and ends at once.</summary>
    protected void Silence(int priority = 0)
    {
        if (runner.HasActiveAction<ActionSpeak>()) _ = new ActionSpeak(runner, null, priority: priority);
    }

    protected void MakeUnavailable() => character.ChangeState(CharacterStateEnum.Unavailable);
    protected void Fire(InputHandlersControllerEventEnum happened) => controller.FireHandlerEvent(happened);
}
