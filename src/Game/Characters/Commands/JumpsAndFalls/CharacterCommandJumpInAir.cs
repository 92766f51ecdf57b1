/*
 * Plays a jump through a list of points as one action, and keeps what is needed to repeat it. A
 * repeat gets the same list object and begins the route anew.
 */
namespace Game.Characters.Commands.JumpsAndFalls;

/// <summary>Jumps along a route without landing between.</summary>
public sealed class CharacterCommandJumpInAir : CharacterCommandBase
{
    public CharacterCommandJumpInAir(
        CharacterBehaviorController behaviorController, List<Vector3>? route, Action? onComplete = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto,
        bool landAfterJumping = true, float maxHeight = 0, float rotateSpeed = 0, bool enableReplics = true, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.JumpInAir;
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandJumpInAir(
            behaviorController, route, onComplete, jumpType, landAfterJumping, maxHeight, rotateSpeed, enableReplics, needSave: false, id: GetId()));
        // Only the last point counts as his place: for a route A, B, C that is C. With a null or
        // empty route the saved position stays as it was.
        if (route is { Count: > 0 }) behaviorController.SavedState.Position = route[^1];
        _ = new ActionJumpInAir(animationController, route, OnActionComplete, OnActionCancel, jumpType, landAfterJumping, maxHeight, rotateSpeed, enableReplics);
    }
}
