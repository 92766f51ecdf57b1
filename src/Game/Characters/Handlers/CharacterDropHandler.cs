namespace Game.Characters.Handlers;

/// <summary>The child lets go of him: he falls, lands, and goes back to what he was doing. Until he has landed, taps and strokes are ignored.</summary>
public abstract class CharacterDropHandler : CharacterInputHandler
{
    /// <summary>Raised when he has landed.</summary>
    public Signal OnGetUpComplete { get; set; } = new();

    protected virtual CharacterFallTypeEnum FallType => CharacterFallTypeEnum.Default;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        runner.OnLanded += OnLanded;
    }

    public override void Stop(bool destroy) => runner.OnLanded -= OnLanded;

    public override void OnInteractableInput(InputType type, InteractableObject target)
    {
        if (type == InputType.MouseUp && sharedObject.IsDragging) Drop();
    }

    protected virtual void Drop()
    {
        Fall();
        Fire(InputHandlersControllerEventEnum.Drop);
    }

    protected void Fall()
    {
        _ = new CharacterCommandFallSimple(character, OnFallComplete, fallType: FallType);
        interruption.Reaction = runner.GetActionInChannel(BodyChanelEnum.Base);
    }

    protected virtual void OnLanded()
    {
        OnGetUpComplete.Send();
        sharedObject.IsDragging = false;
    }

    void OnFallComplete()
    {
        Fire(InputHandlersControllerEventEnum.LandOnGround);
        interruption.RestoreSavedState();
    }
}

public sealed class DefaultCharacterDropHandler : CharacterDropHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DefaultDrop;

    protected override void OnLanded()
    {
        Fire(InputHandlersControllerEventEnum.LandStart);
        base.OnLanded();
    }
}
