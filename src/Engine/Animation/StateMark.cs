namespace Engine.Animation;

/// <summary>
/// Hangs on states of a plan and hears when they begin and end. Leaving is told when the transition begins, before the entering of
/// the next state, and not at all when that state carries a mark of the same class: whoever waits for the end of a gesture is not
/// told so by the next gesture. Entering is told each time. One mark serves all animators of the plan, so it keeps nothing about one.
/// </summary>
public abstract class StateMark
{
    public virtual void Entered(Animator by) { }
    public virtual void Left(Animator by) { }
}
