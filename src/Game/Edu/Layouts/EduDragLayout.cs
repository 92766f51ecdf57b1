namespace Game.Edu.Layouts;

/// <summary>A place in which the child drags things to where they belong.</summary>
public sealed class EduDragLayout : EduLayoutBase, IEduDragToCountView
{
    const int StartIndexForItems = 100, StartIndexForContainers = 200;
    const float SizeTime = 0.5f;
    /// <summary>What the child holds covers everything else.</summary>
    const int InHand = 60;

    SceneObject[] itemInstances = [], containerInstances = [];
    Vector3[]? itemStartPoses;
    /// <summary>The child holds one thing at a time.</summary>
    SceneObject? held;
    /// <summary>False when a round is answered. Colliders don't tell that: side panels and mouths switch some of them on again.</summary>
    bool interactive;
    EduDragToCountGameController? controller;

    /// <summary>The slots of things and of their containers.</summary>
    public SceneObject[] items { get; set; } = [];
    public SceneObject[] containers { get; set; } = [];
    public override SceneObject[] Items => items;
    public override SceneObject[] Targets => containers;
    /// <summary>The size of a thing in the child's hand.</summary>
    public Vector3 onDragScale { get; set; } = Vector3.One;
    public Sound? ignoreReactionSound { get; set; }
    public Sound[] startDragSound { get; set; } = [];
    /// <summary>The colours of things that belong together.</summary>
    public Dictionary<EduIndicationColor, Color> PairColors { get; } = new()
    {
        [EduIndicationColor.White] = Color.White, [EduIndicationColor.Yellow] = Color.Of("#FFE27A"), [EduIndicationColor.Red] = Color.Of("#FFA89C"),
        [EduIndicationColor.Purple] = Color.Of("#D9B3F5"), [EduIndicationColor.Turquoise] = Color.Of("#9BE8DD")
    };

    public event Action<EduGameElement>? OnStartDrag;
    public event Action<EduGameElement?>? OnEndDrag;
    public event Action<EduGameElement?>? OnDrag;

    SceneObject[][] Everything => [itemInstances, containerInstances];
    protected override bool HidesByItself => false;

    public void Init(
        string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement?> onEndDrag, Action<EduGameElement?> onDrag,
        IReadOnlyDictionary<string, Template> loadedContent, EduDragToCountGameController? controller, bool replayMode)
    {
        this.controller = controller;
        InitBackground(back, initComplete);
        (OnStartDrag, OnEndDrag, OnDrag) = (OnStartDrag + onStartDrag, OnEndDrag + onEndDrag, OnDrag + onDrag);
        if (replayMode) return;
        foreach (var slot in items) slot.Get<InteractableObject>()!.OnInteractableInput += Interact;
    }

    public void InitRound(List<EduGameElement>? containers, List<EduGameElement>? items, IReadOnlyDictionary<string, Template> loadedContent, bool clearContent, bool showRoundCompleteWindow)
    {
        this.showRoundCompleteWindow = showRoundCompleteWindow;
        if (clearContent)
        {
            Place.NewThings();
            itemStartPoses = null;
        }
        Fit(containers, this.containers, _ => true);
        Fit(items, this.items, item => (containers is { Count: > 0 } ? containers : items!).Exists(other => other != (object)item && other.balance?.pairKey == item.balance?.pairKey));
        itemInstances = InitItems(items, itemInstances, this.items, loadedContent, clearContent);
        containerInstances = InitItems(containers, containerInstances, this.containers, loadedContent, true);
        Log.Info("EduDragLayout: play show anim");
        AddElemsToDictionaries(items, itemInstances, true, StartIndexForItems);
        AddElemsToDictionaries(containers, containerInstances, false, StartIndexForContainers);
        if (clearContent)
        {
            UpdateItemPositionsInGroups();
            PlayShowReactionClip();
            SetItemsActiveSelf(Everything, true);
        }
        else
            foreach (var (thing, element) in GameElements) if (element.view!.forceShow) thing.Get<IEduAnimated>()?.Show(null);
        foreach (var (thing, element) in GameElements)
        {
            Indicate(thing, element.view!.enableIndication);
            if (PairColors.TryGetValue(element.tmpParams.color, out var mark)) thing.GetBelow<EduCardHintBackground>(sleeping: true)?.SetColor(mark);
        }
    }

    static void Indicate(SceneObject thing, bool on)
    {
        if (thing.Get<IEduIndicatable>() is not { } sign) return;
        if (on) sign.StartIndication();
        else sign.StopIndication();
    }

    public void StopIndication()
    {
        foreach (var thing in GameElements.Keys) Indicate(thing, false);
    }

    // ---- the child's hand ----

    void Interact(InputType input, InteractableObject touched)
    {
        InitDynamicHints(false);
        if (itemStartPoses is null) SaveStartPoses();
        var item = touched.Object;
        if (!GameElements.TryGetValue(item, out var element)) return;
        switch (input)
        {
            case InputType.MouseDown:
                item.Get<EduTouchEventAnimation>()?.StartAnim();
                break;
            case InputType.StartDrag when interactive && held is null && item.Get<IEduAnimated>()?.IsBusy() is not true && !IsComplete(element):
                Take(item, element);
                break;
            case InputType.OnDrag when item == held:
                OnDrag?.Invoke(Below(item));
                break;
            case InputType.StopDrag when item == held:
                LetGo(item);
                element.tmpParams.position = new(item.LocalPosition);
                OnEndDrag?.Invoke(Below(item));
                break;
        }
    }

    bool IsComplete(EduGameElement element) => element.tmpParams.isComplete || controller?.ElementIsComplete(element) is true;

    EduGameElement? Below(SceneObject item) => (item.Get<ICollisionDetector>()?.GetCollision() ?? Place.GoesOnTo(item)) is { } slot ? GameElements.GetValueOrDefault(slot) : null;

    void SaveStartPoses()
    {
        Log.Info("EduDragLayout: save start poses");
        itemStartPoses = Array.ConvertAll(items, slot => slot.Position);
        foreach (var slot in items) slot.Get<IEduAnimated>()?.SetStartPosition(slot.Position);
    }

    void Take(SceneObject item, EduGameElement element)
    {
        held = item;
        element.tmpParams.position = new(item.LocalPosition);
        OnStartDrag?.Invoke(element);
        PlayClips(startDragSound);
        item.StopMotion();
        item.Get<EduDraggableMover>()!.StartMove();
        item.ScaleTo(onDragScale, SizeTime);
        ShiftOrder(item, InHand);
    }

    /// <summary>The finger has left it, or it has been taken out of the child's hand.</summary>
    void LetGo(SceneObject item)
    {
        if (held != item) return;
        held = null;
        item.Get<EduDraggableMover>()!.StopMove();
        ShiftOrder(item, -InHand);
    }

    static void ShiftOrder(SceneObject item, int by)
    {
        foreach (var picture in item.AllBelow<Visual>(sleeping: true)) picture.Order += by;
    }

    // ---- answers ----

    public void RightReaction(EduGameElement container, EduGameElement? element, Action? onComplete)
    {
        Log.Info("EduDragLayout: play match anim");
        var (item, place) = (GameElementsInverted[element!], GameElementsInverted[container]);
        LetGo(item);
        item.Get<Collider>()?.Enabled = false;
        var open = 1;
        Answer(place.Get<IEduAnimated>() is { } there ? there.RightReaction : null);
        Answer(item.Get<IEduAnimated>() is { } here ? here.RightReaction : null);
        Answer(place.Get<IEduMatchable>() is { } match ? done => match.MatchElements(item, place, done) : null);
        // Whoever is counted in a row says his own number; things that come together show all of theirs.
        if (container.balance?.capacity > 1) item.GetBelow<EduCounted>()?.Show(container.tmpParams.ElemsInside.Count);
        else ShowCount(place.GetBelow<EduCounted>() is null ? item : place);
        Place.Right(item, place);
        if (Place.Moment(item) is > 0 and var moment) Answer(done => After(moment, done!));
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.Confetti);
        PlayRightReactionClip(item, place);
        Done();

        void Answer(Action<Action?>? reaction)
        {
            if (reaction is null) return;
            open++;
            reaction(Done);
        }

        void Done()
        {
            if (--open > 0) return;
            Log.Info("EduDragLayout: right reaction anim complete");
            onComplete?.Invoke();
        }
    }

    public void WrongReaction(EduGameElement? container, EduGameElement? element, Action? onComplete)
    {
        var (item, place) = (ThingOf(element), ThingOf(container));
        PlayWrongReactionClip([.. new[] { item, place }.OfType<SceneObject>()]);
        void Return() => PutBack(item, item?.Get<IEduAnimated>() is { } card ? card.WrongReaction : null, onComplete);
        if (item is not null && place?.Get<EduMatchableElement_mouth>() is { } mouth) mouth.SpitOut(item, Return);
        else Return();
        if (place is null) return;
        place.Get<IEduAnimated>()?.WrongReaction(null);
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.RedLight);
    }

    public void IgnoreReaction(EduGameElement? container, EduGameElement? element, Action? onComplete)
    {
        PlayClips(ignoreReactionSound is { } sound ? [sound] : []);
        var item = ThingOf(element);
        PutBack(item, item?.Get<IEduIgnore>() is { } card ? card.IgnoreReaction : null, onComplete);
        if (ThingOf(container) is not { } place) return;
        place.Get<IEduIgnore>()?.IgnoreReaction(null);
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.RedLight);
    }

    SceneObject? ThingOf(EduGameElement? element) => element is null ? null : GameElementsInverted.GetValueOrDefault(element);

    void PutBack(SceneObject? item, Action<Action?>? reaction, Action? onComplete)
    {
        if (item is not null)
        {
            item.ScaleTo(1, SizeTime);
            // It covers the others until it is home. Otherwise its card would pass behind them, and its picture before them.
            ShiftOrder(item, InHand);
            After(SizeTime, () => ShiftOrder(item, -InHand));
        }
        if (reaction is null) onComplete?.Invoke();
        else reaction(onComplete);
    }

    public IEnumerator<Wait> HideItems(Action? onComplete, bool clearContent)
    {
        StopIndication();
        if (clearContent)
        {
            PlayHideReactionClip();
            SetItemsActiveSelf(Everything, false);
            yield return Wait.Seconds(hideAnimTime);
            ResetItems(itemInstances, items, itemStartPoses);
        }
        ResetItems(containerInstances, []);
        onComplete?.Invoke();
    }

    public void InteractionActiveSelf(bool activeSelf)
    {
        interactive = activeSelf;
        ItemsInteractiveActiveSelf(Everything, activeSelf);
    }

    public override void OnDestroyed()
    {
        foreach (var slot in items) slot.Get<InteractableObject>()?.OnInteractableInput -= Interact;
        (OnStartDrag, OnEndDrag, OnDrag) = (null, null, null);
    }
}
