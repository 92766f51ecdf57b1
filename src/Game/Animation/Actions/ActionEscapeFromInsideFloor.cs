namespace Game.Animation.Actions;

/// <summary>Climbs out of the floor by himself.</summary>
public sealed class ActionEscapeFromInsideFloor : CharacterActionBase
{
    public ActionEscapeFromInsideFloor(
        CharacterAnimationController character, Vector3 targetPoint, Action? onComplete = null, Action? onCancel = null, float flyHeight = 0.5f)
        : base(character) => throw new NotImplementedException();
}
