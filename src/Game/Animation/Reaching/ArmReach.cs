using Game.Input.Positions;

namespace Game.Animation.Reaching;

/// <summary>The two arms of a friend, for actions that let them reach for things. A body without arm solvers reaches for nothing.</summary>
public sealed class ArmReach(CharacterAnimationController character)
{
    const float OwnStretch = 1.5f;

    readonly CharacterPivot? pivot = character.Object.Get<CharacterPivot>();

    LimbIKSolver? Arm(HoldTypeEnum hand) => (hand == HoldTypeEnum.LeftHand ? pivot?.LeftIK : pivot?.RightIK).Alive();

    public void Reach(HoldTypeEnum hand, Vector3 place, float stretch = OwnStretch)
    {
        if (Arm(hand) is not { } arm) return;
        arm.Target.Position = place;
        (arm.DesiredPower, arm.MaxStretch) = (1, stretch);
    }

    /// <summary>Reaches for the handle that the thing has for this hand. A thing without handles is ignored.</summary>
    public void ReachFor(SceneObject? thing, HoldTypeEnum hand, float stretch = OwnStretch)
    {
        if (thing.Alive() is { } there && there.Get<IInteractPosition>() is { } handles) Reach(hand, (handles.GetHandleTransform(hand).Alive() ?? there).Position, stretch);
    }

    /// <summary>Gives the arms back to the clips.</summary>
    public void Rest()
    {
        Arm(HoldTypeEnum.RightHand)?.DesiredPower = 0;
        Arm(HoldTypeEnum.LeftHand)?.DesiredPower = 0;
    }
}
