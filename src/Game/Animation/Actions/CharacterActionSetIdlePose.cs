namespace Game.Animation.Actions;

public enum IdlePoseEnum { None, Type1, Type2 }

/// <summary>Chooses one of two ways to stand; done when it is constructed.</summary>
public sealed class CharacterActionSetIdlePose : CharacterActionBase
{
    public CharacterActionSetIdlePose(CharacterAnimationController character, IdlePoseEnum pose) : base(character)
    {
        if (pose != IdlePoseEnum.None) character.Animator.Set(AnimatorNames.IdleStandIndex, pose == IdlePoseEnum.Type2 ? 1 : 0);
    }
}
