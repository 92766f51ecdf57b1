namespace Game.Characters.Handlers;

// Drops for scenes with special needs.

/// <summary>Drops him as soon as this handler starts, even if the finger still holds him.</summary>
public sealed class ForcedCharacterDropHandler : CharacterDropHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.ForcedDrop;

    public override void Start(ActiveObjectInputHandlersController controller)
    {
        base.Start(controller);
        if (!sharedObject.IsDragging) return;
        Fall();
        // He can be tapped on his way down.
        sharedObject.IsDragging = false;
    }

    public override void OnInteractableInput(InputType type, InteractableObject target) { }
    protected override void OnLanded() { }
}

/// <summary>He stays in the air where the child lets go, and the scene moves him from there.</summary>
public sealed class DefaultCharacterDropToJumpHandler : CharacterDropHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.JumpDrop;

    protected override void Drop()
    {
        sharedObject.IsDragging = false;
        // This ends the drag.
        _ = new CharacterActionIdle(runner, BaseIdleTypeEnum.None, null, null, setKinematicImmediately: true);
        Fire(InputHandlersControllerEventEnum.Drop);
        interruption.EmptyRestore();
    }

    protected override void OnLanded() { }
}

public sealed class CharacterSaltoDropHandler : CharacterDropHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.SaltoDrop;
}

/// <summary>He turns a somersault on his way down, and the scene may let the friend who is linked to him jump after him.</summary>
public sealed class CharacterDropWithFollowerJumpHandler : CharacterDropHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.DropWithFollowerJump;
    protected override CharacterFallTypeEnum FallType => CharacterFallTypeEnum.Salto;

    protected override void Drop()
    {
        base.Drop();
        Fire(InputHandlersControllerEventEnum.DropWithFollower);
    }
}
