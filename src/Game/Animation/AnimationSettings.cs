using Game.Characters.Friends;

namespace Game.Animation;

/// <summary>What all friends' animators have in common.</summary>
public sealed class AnimationSettings
{
    public static AnimationSettings Instance { get; } = new();

    public AnimatorPlan AnimatorController => FriendPlan.Plan;
    /// <summary>Clips that play in place of the plan's own of the same names. Where a friend has a clip of his own, he keeps it.</summary>
    public ClipSet? AnimatorOverrideController { get; set; }
}

/// <summary>Lets a figure move like the friends without being one: a picture on a menu, a doll.</summary>
public sealed class AnimationSettingsSetter : Component
{
    public Animator? targetAnimator { get; set; }

    public override void OnWake()
    {
        if (targetAnimator is { } animator) (animator.Plan, animator.Clips) = (AnimationSettings.Instance.AnimatorController, AnimationSettings.Instance.AnimatorOverrideController);
    }
}
