namespace Game.Unplayed;

/// <summary>A board whose things are dragged to each other.</summary>
public class EduDragToMatchLayout : EduLayoutBase, IEduDragToMatchGameView
{
    SceneObject[] pareItemInstances = [];
    Vector3[] startPoses = [];
    Action<EduGameElement>? onStartDrag;
    Action<EduGameElement?>? onEndDrag;

    public SceneObject[] pareItems { get; set; } = [];
    public override SceneObject[] Items => pareItems;
    public override SceneObject[] Targets => [];

    public void Init(string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement?> onEndDrag, IReadOnlyDictionary<string, Template> loadedContent)
    {
        (this.onStartDrag, this.onEndDrag) = (onStartDrag, onEndDrag);
        InitBackground(back, initComplete);
        foreach (var place in pareItems) place.Get<InteractableObject>()!.OnInteractableInput += Interact;
        startPoses = Array.ConvertAll(pareItems, place => place.Position);
    }

    public virtual void InitRound(List<EduGameElement> itemIds, IReadOnlyDictionary<string, Template> loadedContent)
    {
        onHideItemsComplete = () =>
        {
            ResetItems(pareItemInstances, pareItems, startPoses);
            pareItemInstances = InitItems(itemIds, pareItemInstances, pareItems, loadedContent, true);
            AddElemsToDictionaries(itemIds, pareItemInstances, true, 0);
            SetItemsActiveSelf([pareItemInstances], true);
        };
        SetItemsActiveSelf([pareItemInstances], false);
    }

    void Interact(InputType input, InteractableObject touched)
    {
        var thing = touched.Object;
        if (input == InputType.StartDrag && GameElements.TryGetValue(thing, out var element))
        {
            onStartDrag?.Invoke(element);
            thing.Get<EduDraggableMover>()?.StartMove();
        }
        if (input != InputType.StopDrag) return;
        thing.Get<EduDraggableMover>()?.StopMove();
        if (thing.Get<ICollisionDetector>() is { } detector) onEndDrag?.Invoke(detector.GetCollision() is { } other ? GameElements.GetValueOrDefault(other) : null);
        else Log.Error($"EdiDragToMatchlayout: object {thing.Name} haven't component EduCollisionDetector");
    }

    public virtual void RightReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete)
    {
        foreach (var element in new[] { firstElement, secondElement }) GameElementsInverted[element].Get<IEduAnimated>()?.RightReaction(onComplete);
    }

    public void WrongReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete)
    {
        foreach (var element in new[] { firstElement, secondElement }) GameElementsInverted[element].Get<IEduAnimated>()?.WrongReaction(onComplete);
    }

    public void InteractionActiveSelf(bool activeSelf) => ItemsInteractiveActiveSelf([pareItemInstances], activeSelf);

    public override void OnDestroyed()
    {
        foreach (var place in pareItems) place.Get<InteractableObject>()?.OnInteractableInput -= Interact;
    }
}

/// <summary>Animals that belong together walk into the paddock of the round.</summary>
public sealed class EduAnimalPaddocksLayout : EduDragToMatchLayout
{
    int lastRoundIndex;

    /// <summary>One for each round.</summary>
    public List<EduAnimalsPaddock> paddocks { get; set; } = [];
    public EduAnimalsPaddock? currentPaddock { get; private set; }

    public override void InitRound(List<EduGameElement> itemIds, IReadOnlyDictionary<string, Template> loadedContent)
    {
        base.InitRound(itemIds, loadedContent);
        currentPaddock = paddocks.ElementAtOrDefault(lastRoundIndex++);
    }

    public override void RightReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete)
    {
        base.RightReaction(firstElement, secondElement, onComplete);
        if (currentPaddock is { } paddock) foreach (var element in new[] { firstElement, secondElement }) paddock.MatchElements(GameElementsInverted[element], paddock.Object, null);
    }

    public void EndGame() => Object.Get<EduFsmController>()?.SendCommand(Script.CharacterGameCommand.FinishGame, null);
}
