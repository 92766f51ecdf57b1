namespace Places.Games.Drawing.PaintGame;

/// <summary>Put on a friend, it lets the child lift him with a brush in his hand, although he paints nothing.</summary>
public sealed class PaintDragCharacterController : Component
{
    /// <summary>The same as in <see cref="PaintGameUserPaintPhase"/>.</summary>
    public enum State { None, WaitDrag, Drag, Paint, Fall, PaintComplete, TimeOut, Complete }

    CharacterBehaviorController character = null!;

    public ActiveObjectBehaviorController brush { get; set; } = null!;
    public Vector3 cameraPoint { get; set; }
    public State state { get; private set; }

    public override void OnStart()
    {
        character = Object.Get<CharacterBehaviorController>()!;
        Object.Get<InteractableObject>()!.OnInteractableInput += OnInput;
    }

    void OnInput(InputType type, InteractableObject target)
    {
        if (type == InputType.StartDrag)
        {
            character.ChangeState(CharacterStateEnum.Unavailable);
            _ = new ActionTakeItem(Object.Get<CharacterAnimationController>()!, brush, takeType: TakeTypeEnum.RightHidden, instant: true);
            SkyDrag.Lift(character);
            state = State.Drag;
        }
        else if (type == InputType.StopDrag)
        {
            SkyDrag.Drop(character, cameraPoint);
            state = State.Fall;
        }
    }
}
