namespace Game.Animation.Actions;

/// <summary>A jump on the spot, a metre high. He comes down when the jumping time is over, and is on the ground 0.6 s later.</summary>
public sealed class ActionScrollerJumpParabolic(
    CharacterAnimationController character, Action? onComplete = null, Action? onCancel = null, Action? onLanded = null, float jumpTime = 0, int jumpType = 0, bool runAfter = false)
    : ScrollerJumpAction(character, onComplete, onCancel, onLanded, jumpTime, jumpType, runAfter, addHeight: 1, jumpAnimationTime: jumpTime + 0.6f);
