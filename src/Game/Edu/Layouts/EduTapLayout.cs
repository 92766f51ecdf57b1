namespace Game.Edu.Layouts;

/// <summary>A place in which the child taps what is right. Other things may stand there to be looked at.</summary>
public class EduTapLayout : EduLayoutBase, IEduTapCorrectGameView
{
    Action<EduGameElement>? onClick;

    /// <summary>The slots of what can be tapped, and of what is only shown.</summary>
    public SceneObject[] responseItems { get; set; } = [];
    public SceneObject[] targetItems { get; set; } = [];
    public override SceneObject[] Items => responseItems;
    public override SceneObject[] Targets => targetItems;
    protected EduTapCorrectGameController? controller { get; private set; }
    protected SceneObject[] responseInstances { get; set; } = [];
    SceneObject[] targetInstances = [];

    SceneObject[][] Everything => [responseInstances, targetInstances];

    public virtual void Init(
        string? back, Action? initComplete, Action<EduGameElement> onClick, IReadOnlyDictionary<string, Template> loadedContent, EduTapCorrectGameController controller)
    {
        (this.controller, this.onClick) = (controller, onClick);
        InitBackground(back, initComplete);
        foreach (var slot in responseItems) slot.Get<InteractableObject>()!.OnInteractableInput += Interact;
    }

    public virtual void InitRound(
        List<EduGameElement> items, IReadOnlyDictionary<string, Template> loadedContent, List<EduGameElement>? targets, bool clearContent, bool showRoundCompleteWindow)
    {
        this.showRoundCompleteWindow = showRoundCompleteWindow;
        Fit(items, responseItems, item => item.balance is { isCorrectAnswer: true });
        Fit(targets, targetItems, _ => true);
        onHideItemsComplete = () => Set(items, loadedContent, targets, clearContent);
        if (clearContent && responseInstances.Length + targetInstances.Length > 0)
        {
            PlayHideReactionClip();
            SetItemsActiveSelf(Everything, false);
        }
        else onHideItemsComplete();
    }

    void Set(List<EduGameElement> items, IReadOnlyDictionary<string, Template> content, List<EduGameElement>? targets, bool clearContent)
    {
        if (clearContent)
        {
            ResetItems(responseInstances, []);
            Place.NewThings();
        }
        ResetItems(targetInstances, []);
        responseInstances = InitItems(items, responseInstances, responseItems, content, clearContent);
        targetInstances = InitItems(targets, targetInstances, targetItems, content, true);
        AddElemsToDictionaries(items, responseInstances, true, 0);
        AddElemsToDictionaries(targets, targetInstances, false, 0);
        if (!clearContent)
        {
            InteractionActiveSelf(true);
            return;
        }
        PlayShowReactionClip();
        UpdateItemPositionsInGroups();
        SetItemsActiveSelf(Everything, true);
    }

    protected virtual void Interact(InputType input, InteractableObject target)
    {
        InitDynamicHints(false);
        if (input == InputType.MouseDown) Tapped(target.Object, target.Object);
    }

    protected void Tapped(SceneObject thing, SceneObject place)
    {
        if (!GameElements.TryGetValue(thing, out var element)) return;
        element.tmpParams.position = new(place.LocalPosition);
        onClick?.Invoke(element);
    }

    public virtual void RightReaction(EduGameElement element, Action? onComplete, bool clearAfter)
    {
        var thing = GameElementsInverted[element];
        var moment = Place.Moment(thing);
        thing.Get<IEduAnimated>()?.RightReaction(moment > 0 ? null : onComplete);
        if (moment > 0) After(moment, () => onComplete?.Invoke());
        ShowCount(thing);
        Place.Right(thing, null);
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.Confetti);
        PlayRightReactionClip([thing, .. targetInstances]);
    }

    public virtual void WrongReaction(EduGameElement element, Action? onComplete)
    {
        var thing = GameElementsInverted[element];
        // A card that is still shaking swallows the second tap.
        if (thing.Get<IEduAnimated>() is { } card && !card.IsBusy()) card.WrongReaction(onComplete);
        else onComplete?.Invoke();
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.RedLight);
        PlayWrongReactionClip([thing, .. targetInstances]);
    }

    public void InteractionActiveSelf(bool activeSelf) => ItemsInteractiveActiveSelf(Everything, activeSelf);
    public void Stop() { }

    public override void OnDestroyed()
    {
        foreach (var slot in responseItems) slot.Get<InteractableObject>()?.OnInteractableInput -= Interact;
    }
}
