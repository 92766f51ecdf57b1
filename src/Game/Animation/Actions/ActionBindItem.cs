namespace Game.Animation.Actions;

/// <summary>Puts a thing into a friend's hand, whatever he does with his arms. It is done at once and never runs.</summary>
public sealed class ActionBindItem : CharacterActionBase
{
    public ActionBindItem(CharacterAnimationController character, ActiveObjectBehaviorController? target) : base(character) => new Grip(character, target).Bind(instant: true);
}
