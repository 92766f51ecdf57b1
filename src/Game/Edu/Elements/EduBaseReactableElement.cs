/*
 * Ties a component to the events of the exercise's controller. On start it looks the controller up
 * and hooks in the handlers that its flags ask for; when destroyed it takes them out again. The
 * crocodile builds on this and turns taking, letting go and matching into an open or closed mouth.
 */
namespace Game.Edu.Elements;

/// <summary>Something in the scene that takes part in what the child does: it hears when things are taken, let go, touched or joined.</summary>
public abstract class EduBaseReactableElement : Component
{
    /// <summary>
    /// Read only in OnStart, so a flag that is changed later has no effect.
    /// </summary>
    public bool subscribeToStartDrag { get; set; }
    public bool subscribeToEndDrag { get; set; }
    public bool subscribeToTap { get; set; }
    public bool subscribeToMatch { get; set; }

    protected EduBaseGameController? controller { get; private set; }

    public override void OnStart()
    {
        controller = ServiceLocator.Resolve<EduInjectionService>()?.EduBaseGameController;
        if (controller is null)
        {
            Log.Error("EduBaseReactableElement: controller not found");
            return;
        }
        if (subscribeToStartDrag) controller.OnStartDragReaction += OnStartDragHandler;
        if (subscribeToEndDrag) controller.OnEndDragReaction += OnEndDragHandler;
        if (subscribeToTap) controller.OnTapReaction += OnTapHandler;
        if (subscribeToMatch) controller.OnElemsMatched += Matched;
    }

    public override void OnDestroyed()
    {
        // Nothing is left to unhook if no controller was found or if it is gone already.
        if (controller.Alive() is not { } known) return;
        // All four go without a look at the flags, since removing a handler that was never added
        // does nothing.
        known.OnStartDragReaction -= OnStartDragHandler;
        known.OnEndDragReaction -= OnEndDragHandler;
        known.OnTapReaction -= OnTapHandler;
        known.OnElemsMatched -= Matched;
    }

    /// <summary>
    /// A named method, not a lambda, so that the same handler can be removed again.
    /// </summary>
    void Matched((EduGameElement Item, EduGameElement Container) pair) => OnElemsMatched(pair.Item, pair.Container);

    protected abstract void OnStartDragHandler();
    protected abstract void OnEndDragHandler();
    protected abstract void OnTapHandler();
    protected abstract void OnElemsMatched(EduGameElement elem1, EduGameElement elem2);
}

/// <summary>Opens its mouth while the child holds something.</summary>
public sealed class EduReactableCrocodile : EduBaseReactableElement
{
    public Animator? anim { get; set; }

    protected override void OnStartDragHandler() => Wait(true);
    protected override void OnEndDragHandler() => Wait(false);
    protected override void OnTapHandler() { }
    protected override void OnElemsMatched(EduGameElement elem1, EduGameElement elem2) => Wait(false);

    void Wait(bool forFood)
    {
        // While this is true, the countdown to its next idle movement stands still.
        Object.Get<EduGamesAnimalController>()?.IsBusy = forFood;
        // What it was asked before and hasn't done yet is over.
        anim.Alive()?.Unfire(forFood ? "CloseMouth" : "OpenMouth");
        anim.Alive()?.Fire(forFood ? "OpenMouth" : "CloseMouth");
    }
}
