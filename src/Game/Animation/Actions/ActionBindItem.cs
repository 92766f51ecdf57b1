namespace Game.Animation.Actions;

/// <summary>Puts a thing into a friend's hand, whatever his arms do. The constructor does it all: this action never runs.</summary>
public sealed class ActionBindItem : CharacterActionBase
{
    public ActionBindItem(CharacterAnimationController character, ActiveObjectBehaviorController? target) : base(character) => new Grip(character, target).Bind(instant: true);
}
