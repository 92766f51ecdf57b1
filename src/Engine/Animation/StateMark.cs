namespace Engine.Animation;

/// <summary>
/// Belongs to states of a plan and is told when they begin and end. The end is reported when the transition begins, before the begin of the next state.
/// It is not reported when the next state has a mark of the same class: one gesture that follows another doesn't end the gesturing. Each begin is reported.
/// One mark serves all animators of the plan, so it must not store anything about one of them.
/// </summary>
public abstract class StateMark
{
    public virtual void Entered(Animator by) { }
    public virtual void Left(Animator by) { }
}
