namespace Game.Characters.Handlers;

// Drops for scenes in which a drag ends in a way of its own.

/// <summary>Lets go of him as soon as a state begins that has this handler, whatever the finger does.</summary>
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

/// <summary>He stays where he is let go, for scenes that take him from there.</summary>
public sealed class DefaultCharacterDropToJumpHandler : CharacterDropHandler
{
    public override InputHandlersTypeEnum Type => InputHandlersTypeEnum.JumpDrop;

    protected override void Drop()
    {
        sharedObject.IsDragging = false;
        // The finger no longer has him.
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

/// <summary>He turns a somersault on his way down, and a friend who is tied to him may jump after him.</summary>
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
