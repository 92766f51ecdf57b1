using Game.Effects;

namespace Game.Edu.Layouts;

/// <summary>A board on which the child joins things by a line. The right ones lie in a row of neighbours, so one line can reach them all.</summary>
public sealed class EduLineAllCorrectTargetsLayout : EduLayoutBase, IEduLineCorrectGameView
{
    const int Draws = 400;
    const float Celebration = 2;

    readonly List<EduGamesLine> createdObjects = [];
    SceneObject[] instances = [];
    /// <summary>The piece that follows the finger, and the thing from which it comes.</summary>
    EduGamesLine? currentLineRenderer;
    SceneObject? held;
    /// <summary>The thing on which the finger was put down.</summary>
    SceneObject? pressed;
    Action<EduGameElement>? onStartDrag, onDrawLine;
    Action? onDrawStop;

    /// <summary>Places for up to five things, and those for more. Each has a graph point and is a neighbour of the next one.</summary>
    public SceneObject[] Places5 { get; set; } = [];
    public SceneObject[] Places10 { get; set; } = [];
    public override SceneObject[] Items => field ??= [.. Places5, .. Places10];
    public override SceneObject[] Targets => [];

    public void Init(
        string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement> onDrawLine, Action onStopDraw, IReadOnlyDictionary<string, Template> loadedContent)
    {
        (this.onStartDrag, this.onDrawLine, onDrawStop) = (onStartDrag, onDrawLine, onStopDraw);
        InitBackground(back, initComplete);
        foreach (var place in Items) place.Get<InteractableObject>()!.OnInteractableInput += OnInteract;
    }

    public void InitRound(List<EduGameElement> items, IReadOnlyDictionary<string, Template> itemObjects)
    {
        RemoveLines();
        // The finger may still lie on a thing that is gone now.
        pressed = null;
        ResetItems(instances, []);
        foreach (var place in Items) place.Active = false;
        var places = items.Count > Places5.Length ? Places10 : Places5;
        Fit(items, places, EduLineCorrectGameController.IsCorrect);
        items = [.. items.OrderByDescending(EduLineCorrectGameController.IsCorrect)];
        var row = Row(places, items.Count(EduLineCorrectGameController.IsCorrect));
        instances = InitItems(items, [], [.. row, .. places.Except(row)], itemObjects, true);
        // A larger thing feels fingers and lines as far as it reaches.
        foreach (var (place, item) in instances.Zip(items)) place.Get<BoxShape>()!.Size = place.Get<IEduSizable>()!.Size * item.view!.scale;
        AddElemsToDictionaries(items, instances, true, 0);
        Place.NewThings();
        PlayShowReactionClip();
        SetItemsActiveSelf([instances], true);
    }

    /// <summary>Draws lots until all are next to each other. Best is a row without short cuts, since a child would take them.</summary>
    static SceneObject[] Row(SceneObject[] places, int count)
    {
        for (var draw = 0; draw < Draws; draw++)
        {
            var row = World.Luck.Of(places).Get<EduGamesGraphPoint>()!.GetNeightborsList(count, 1);
            if (row.Count == count && row.Distinct().Count() == count && (draw > Draws / 2 || !HasShortCut(row))) return [.. row.Select(point => point.Object)];
        }
        return places[..count];
    }

    static bool HasShortCut(List<EduGamesGraphPoint> row) => row.Where((point, i) => row.Skip(i + 2).Any(point.neightbors.Contains)).Any();

    // ---- the child's hand ----

    void OnInteract(InputType input, InteractableObject target)
    {
        if (input == InputType.MouseDown && pressed is null && GameElements.TryGetValue(target.Object, out var element))
        {
            pressed = target.Object;
            element.tmpParams.position = new(pressed.LocalPosition);
            onStartDrag?.Invoke(element);
        }
        else if (input == InputType.MouseUp && target.Object == pressed)
        {
            pressed = null;
            onDrawStop?.Invoke();
            LetGo();
        }
    }

    public void StartDrag(EduGameElement element)
    {
        var place = GameElementsInverted[element];
        NewPiece(place, element);
        Praise(place);
    }

    void NewPiece(SceneObject place, EduGameElement element)
    {
        held = place;
        currentLineRenderer = EduGamesLine.Put(Object, ThingColour.Read(element.view?.color, out var colour) ? colour : Color.White);
        createdObjects.Add(currentLineRenderer);
        currentLineRenderer.OnCollision += OnLineCollision;
        currentLineRenderer.AddTarget(place);
    }

    void OnLineCollision(SceneObject target)
    {
        if (held is null || !GameElements.TryGetValue(target, out var element) || !AreNeighbours(held, target)) return;
        element.tmpParams.position = new(target.LocalPosition);
        onDrawLine?.Invoke(element);
    }

    /// <summary>Two right things that don't follow each other in the row are none: joined, they would cut off those between them.</summary>
    bool AreNeighbours(SceneObject from, SceneObject to)
    {
        var (one, other) = (GameElements[from], GameElements[to]);
        return from.Get<EduGamesGraphPoint>()!.neightbors.Contains(to.Get<EduGamesGraphPoint>()!)
            && (!EduLineCorrectGameController.IsCorrect(other) || Math.Abs(one.tmpParams.index - other.tmpParams.index) == 1);
    }

    public void Connect(EduGameElement element, bool goesOn)
    {
        Log.Info("connect!");
        var place = GameElementsInverted[element];
        currentLineRenderer?.AddTarget(place);
        (currentLineRenderer, held) = (null, null);
        if (goesOn) NewPiece(place, element);
    }

    void LetGo()
    {
        if (currentLineRenderer is { } open)
        {
            createdObjects.Remove(open);
            open.Object.Destroy();
        }
        (currentLineRenderer, held) = (null, null);
    }

    void RemoveLines()
    {
        LetGo();
        foreach (var piece in createdObjects) piece.Object.Destroy();
        createdObjects.Clear();
    }

    // ---- answers ----

    void Praise(SceneObject place)
    {
        place.Get<IEduAnimated>()?.RightReaction(null);
        place.Get<ShowOutlineEffect>()?.ShowOutilneByCurve(Color.White, 1, false, null, 0);
        fxEffectsControl?.PlayLocalEffect(EduFXEffectType.RightAction, place.Position);
    }

    public void RightReaction(EduGameElement from, EduGameElement to, int number)
    {
        var (place, last) = (GameElementsInverted[to], GameElementsInverted[from]);
        Praise(place);
        // The first two are counted together.
        if (number == 2) last.GetBelow<EduCounted>()?.Show(1);
        place.GetBelow<EduCounted>()?.Show(number);
        Place.Right(place, last);
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.Confetti);
        PlayRightReactionClip(place);
    }

    public void WrongReaction(EduGameElement element)
    {
        var place = GameElementsInverted[element];
        if (place.Get<IEduAnimated>() is { } card && !card.IsBusy()) card.WrongReaction(null);
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.RedLight);
        PlayWrongReactionClip(place);
    }

    public void FinishLevel(Action? onComplete)
    {
        fxEffectsControl?.PlayGlobalEffect(EduFXEffectType.LevelComplete);
        After(Celebration, () => onComplete?.Invoke());
    }

    public void HideItems(Action? onComplete)
    {
        RemoveLines();
        PlayHideReactionClip();
        onHideItemsComplete = onComplete;
        SetItemsActiveSelf([instances], false);
    }

    public void InteractionActiveSelf(bool activeSelf) => ItemsInteractiveActiveSelf([instances], activeSelf);

    public override void OnDestroyed()
    {
        foreach (var place in Items) place.Get<InteractableObject>()?.OnInteractableInput -= OnInteract;
    }
}
