namespace Game.Animation;

/// <summary>Base of the actions of friends. It is told when marked states of the animator begin and end.</summary>
public abstract class CharacterActionBase(CharacterAnimationController character) : ActionBase(character)
{
    protected CharacterAnimationController character { get; } = character;

    /// <summary>Whether lines that the clip asks for in this action's name are spoken.</summary>
    protected bool enableReplics { get; init; }

    public virtual void OnAnimatorStateEnter(AnimatorStateBehaviourBase state) { }
    public virtual void OnAnimatorStateExit(AnimatorStateBehaviourBase state) { }

    public override bool AnimatorReplic(string message)
    {
        if (!enableReplics) return false;
        character.PlayAnimatorReplic(message, useMouth: false);
        return true;
    }
}
