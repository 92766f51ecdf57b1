using Game.Characters.Faces;
using Game.Characters.Walls;

namespace Game.Characters.Handlers;

/// <summary>
/// The child drags him, and the other friends stop and watch. A drop handler in the same group ends the drag. Derived classes change how he is
/// dragged.
/// </summary>
public abstract class CharacterDragHandler : CharacterInputHandler, ICharacterDragHandler
{
    protected virtual DragType DragType => DragType.Default;
    protected virtual float ExtraDistance => 0;

    /// <summary>Takes him out of what he was doing.</summary>
    protected virtual void Interrupt()
    {
        interruption.CancelRestoring();
        MakeUnavailable();
    }

    /// <summary>Whether the other friend stops to watch.</summary>
    protected virtual bool Calms(CharacterBehaviorController other) => true;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        sharedObject.SubscriveToDrag(this, true);
    }

    public override void Stop(bool destroy) => sharedObject.SubscriveToDrag(this, false);

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        // A press is enough to catch him while he still falls.
        var taken = type == InputType.StartDrag || type == InputType.MouseDown && sharedObject.IsDragging;
        if (!taken || !MayBegin) return;
        sharedObject.IsDragging = true;
        Interrupt();
        foreach (var other in ServiceLocator.Resolve<CharactersService>()?.GetAllCharacters() ?? [])
            if (other != character && IsOnStage(other) && Calms(other)) other.Object.Get<BreakCharacterController>()?.Watch(sharedObject);
        if (!runner.HasActiveAction<ActionDragCharacter>())
        {
            _ = new CharacterCommandDrag(character, DragType, addDist: ExtraDistance);
            interruption.Reaction = runner.GetActionInChannel(BodyChanelEnum.Base);
        }
        _ = new ActionEmotion(runner, EmotionTypeEnum.None, weight: 1);
        _ = new ActionHandsIdle(runner);
        Silence();
        Fire(InputHandlersControllerEventEnum.StartDrag);
    }

    /// <summary>Only friends who stand or walk in the picture stop to watch. One who sits would stand up in his seat, and one outside of the picture would fall for ever.</summary>
    static bool IsOnStage(CharacterBehaviorController other) =>
        other.State == CharacterStateEnum.Available
        && other.Object.Get<ActiveObjectInputHandlersController>()?.GetState() != InputHandlersControllerStateEnum.Scenario
        && other.Object.Get<CharacterAnimationController>() is
        {
            ScreenSide: FrustumSide.Bottom,
            BaseAnimationState: BaseCharacterAnimationState.Idle or BaseCharacterAnimationState.Move or BaseCharacterAnimationState.RotateAnimated
                or BaseCharacterAnimationState.RotateSimple or BaseCharacterAnimationState.ActionOnce or BaseCharacterAnimationState.HitGround
        }
        && Camera.Main?.ToView(other.Object.Position) is { X: > 0 and < 1, Y: > 0 and < 1 };
}

public sealed class DefaultCharacterDragHandler : CharacterDragHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DefaultDrag;
}
