namespace Game.Animation.Actions;

/// <summary>A short jump on the spot. Unless it is given a height, only the clip moves him.</summary>
public sealed class ActionScrollerJump(
    CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, Action? onLanded = null, float jumpTime = 0, int jumpType = 0, bool runAfter = false,
    float addHeight = 0)
    : ScrollerJumpAction(character, onComplete, onCancel, onLanded, jumpTime, jumpType, runAfter, addHeight, jumpAnimationTime: 0.5f);
