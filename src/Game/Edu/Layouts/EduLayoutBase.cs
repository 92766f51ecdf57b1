using Game.Ui;

namespace Game.Edu.Layouts;

/// <summary>
/// A place to play in: slots on which the things of a round are put. It shows and hides them, lets them answer, and knows which thing lies where.
/// </summary>
public abstract class EduLayoutBase : Component
{
    EduHintsBase? hintsSystem;
    EduSoundController? soundController;
    Routine? counting;

    /// <summary>The landscape goes below this.</summary>
    public SceneObject? backgroundPlace { get; set; }
    /// <summary>Rows and panels, which are put in order when new things have come.</summary>
    public List<IUpdatableGroup> updatableGroups { get; } = [];
    /// <summary>Seconds until things that appear or disappear are done.</summary>
    public float showAnimTime { get; set; } = 1.1f;
    public float hideAnimTime { get; set; } = 1.1f;
    // One of these is heard each time.
    public Sound[] ItemsShowSound { get; set; } = [];
    public Sound[] ItemsHideSound { get; set; } = [];
    public Sound[] RightReactionSound { get; set; } = [];
    public Sound[] WrongReactionSound { get; set; } = [];

    /// <summary>All slots for answers, and those to which things are dragged or which only show something.</summary>
    public abstract SceneObject[] Items { get; }
    public abstract SceneObject[] Targets { get; }
    public Dictionary<SceneObject, EduGameElement> GameElements { get; private set; } = [];
    /// <summary>Two things that look alike are equal, so this asks whether they are the same.</summary>
    public Dictionary<EduGameElement, SceneObject> GameElementsInverted { get; private set; } = New();

    public EduHintsBase? HintsSystem => hintsSystem ??= Object.Get<EduHintsBase>();
    protected EduSoundController? SoundController => soundController ??= Object.Parent?.Get<EduSoundController>();
    protected EduFXEffectsControl? fxEffectsControl { get; private set; }
    /// <summary>The world around the board.</summary>
    protected EduPlace Place { get; private set; } = new();
    protected bool showRoundCompleteWindow { get; set; }
    protected Action? onHideItemsComplete { get; set; }

    static Dictionary<EduGameElement, SceneObject> New() => new(ReferenceEqualityComparer.Instance);

    public override void OnStart() => fxEffectsControl = Object.Parent?.Get<EduFXEffectsControl>();

    protected void InitBackground(string? back, Action? initComplete) => EduResourceLoader.LoadResources([back ?? ""], content =>
    {
        if (Object.Alive() is null) return;
        if (content.GetValueOrDefault(back ?? "") is not { } template)
        {
            Fail();
            return;
        }
        var shared = ServiceLocator.Resolve<EduInjectionService>();
        SceneObject land;
        if (shared?.Place.Scenery is { } put) put(land = new("Scenery", backgroundPlace ?? shared.Land));
        else land = template.Create(backgroundPlace ?? shared?.Land);
        if (shared is not null) Dress(shared.Place, land);
        LoadingScreenService.HideLoadingWindow();
        initComplete?.Invoke();
    }, _ => Fail());

    void Dress(EduPlace place, SceneObject land)
    {
        Place = place;
        place.Put(land);
        for (var i = 0; i < Items.Length; i++) place.DressItem(Items[i], i);
        for (var i = 0; i < Targets.Length; i++) place.DressTarget(Targets[i], i);
        if (Object.GetAbove<EduBaseGameController>() is { } rules) place.Begin(rules, this);
    }

    /// <summary>The child doesn't wait for a place that never comes.</summary>
    static void Fail()
    {
        Log.Error("EduBaseGameController: error loading background");
        EduBaseGameController.LeaveBlock(Director.CurrentBlock);
    }

    // ---- things and slots ----

    /// <summary>When there are more things than slots, the last ones leave the round, and first of all those that nobody asks for.</summary>
    protected static void Fit(List<EduGameElement>? things, SceneObject[] slots, Predicate<EduGameElement> asked)
    {
        if (things is null || things.Count <= slots.Length) return;
        Log.Warning($"A round has {things.Count} things for {slots.Length} slots");
        while (things.Count > slots.Length) things.RemoveAt(things.FindLastIndex(thing => !asked(thing)) is >= 0 and var needless ? needless : things.Count - 1);
    }

    /// <returns>The slots that are used now.</returns>
    protected static SceneObject[] InitItems(List<EduGameElement>? itemsData, SceneObject[] instances, SceneObject[] points, IReadOnlyDictionary<string, Template> contentBank, bool clearContent)
    {
        if (itemsData is not { Count: > 0 }) return instances;
        for (var i = 0; i < points.Length; i++)
        {
            if (i >= itemsData.Count) points[i].Active = false;
            else
            {
                itemsData[i].tmpParams.index = i;
                if (!clearContent) continue;
                points[i].Active = true;
                SetupGameElementView(itemsData[i], points[i], contentBank);
            }
        }
        return points[..itemsData.Count];
    }

    static void SetupGameElementView(EduGameElement itemData, SceneObject point, IReadOnlyDictionary<string, Template> contentBank)
    {
        point.Get<IGameElement>()?.Init(contentBank, itemData);
        point.Get<IEduBackgroundCustomizable>()?.SetBackgroundType(itemData.view!.backgroundType);
    }

    protected void AddElemsToDictionaries(List<EduGameElement>? items, SceneObject[] instances, bool cleanFirst, int startIndex)
    {
        if (items is not { Count: > 0 }) return;
        if (cleanFirst) (GameElements, GameElementsInverted) = ([], New());
        for (var i = 0; i < items.Count; i++)
        {
            items[i].tmpParams.index = startIndex + i;
            GameElements.Add(instances[i], items[i]);
            GameElementsInverted.Add(items[i], instances[i]);
        }
    }

    public SceneObject? GetObjectByElementId(int index) => GameElements.FirstOrDefault(pair => pair.Value.tmpParams.index == index).Key;
    public EduGameElement? GetGameElementByElementId(int index) => GameElements.Values.FirstOrDefault(element => element.tmpParams.index == index);

    protected void ResetItems(SceneObject[] instances, SceneObject[] points, Vector3[]? startPoses = null)
    {
        foreach (var thing in instances) thing.Get<IGameElement>()?.Reset();
        ItemsInteractiveActiveSelf([instances], true);
        for (var i = 0; i < Math.Min(points.Length, startPoses?.Length ?? 0); i++) points[i].Position = startPoses![i];
    }

    protected void UpdateItemPositionsInGroups()
    {
        foreach (var group in updatableGroups)
        {
            group.ResetGroupElements();
            group.UpdateGroupElements();
        }
    }

    // ---- coming and going ----

    /// <summary>While things come or go, fingers don't feel them.</summary>
    protected void SetItemsActiveSelf(SceneObject[][] itemsList, bool isActive)
    {
        ItemsInteractiveActiveSelf(itemsList, false);
        foreach (var thing in itemsList.SelectMany(items => items).Where(thing => thing.Active))
        {
            if (isActive) thing.Get<IEduAnimated>()?.Show(null);
            else thing.Get<IEduAnimated>()?.Hide(null);
        }
        if (isActive) StartRoutine(ShowItemsCompleteHandler(itemsList));
        else if (HidesByItself) StartRoutine(HideItemsCompleteHandler());
    }

    /// <summary>False when the layout waits for its things itself.</summary>
    protected virtual bool HidesByItself => true;

    IEnumerator<Wait> ShowItemsCompleteHandler(SceneObject[][] itemsList)
    {
        yield return Wait.Frame;
        yield return Wait.Seconds(showAnimTime);
        ItemsInteractiveActiveSelf(itemsList, true);
    }

    IEnumerator<Wait> HideItemsCompleteHandler()
    {
        yield return Wait.Frame;
        yield return Wait.Seconds(hideAnimTime);
        onHideItemsComplete?.Invoke();
    }

    protected static void ItemsInteractiveActiveSelf(SceneObject[][] itemsList, bool isActive)
    {
        foreach (var items in itemsList)
            foreach (var thing in items) thing.Get<Collider>()?.Enabled = isActive;
    }

    // ---- answers ----

    /// <summary>The things of a slot show one after the other that there are so many.</summary>
    protected void ShowCount(SceneObject slot)
    {
        counting?.Stop();
        counting = StartRoutine(Count(slot.AllBelow<EduCounted>()));
    }

    static IEnumerator<Wait> Count(IReadOnlyList<EduCounted> things)
    {
        for (var i = 0; i < things.Count; i++)
        {
            things[i].Alive()?.Show(i + 1);
            yield return Wait.Seconds(EduCounted.Beat);
        }
    }

    protected void PlayRightReactionClip(params SceneObject[] target) => PlayClips(RightReactionSound, target, EduSoundType.RightReaction);
    protected void PlayWrongReactionClip(params SceneObject[] target) => PlayClips(WrongReactionSound, target, EduSoundType.WrongReaction);
    protected void PlayShowReactionClip() => PlayClips(ItemsShowSound);
    protected void PlayHideReactionClip() => PlayClips(ItemsHideSound);

    protected void PlayClips(Sound[] clips, SceneObject[]? target = null, EduSoundType type = EduSoundType.None)
    {
        if (clips.Length > 0) SoundController?.PlaySound(World.Looks.Of(clips));
        SoundController?.PlaySound(target, type);
    }

    public void TryToShowRoundCompleteWindow(Action? onComplete)
    {
        var window = showRoundCompleteWindow ? ServiceLocator.Resolve<EduInjectionService>()?.RoundCompleteWindow.Alive() : null;
        showRoundCompleteWindow = false;
        if (window is null) onComplete?.Invoke();
        else window.Show(onComplete);
    }

    // ---- hints ----

    public void InitStaticHints(bool enable, Action? onIntroWaitComplete) => HintsSystem?.InitStaticHints(enable, onIntroWaitComplete);
    public void InitDynamicHints(bool enable) => HintsSystem?.InitDynamicHints(enable);
    public void StopHints() => HintsSystem?.StopHints();
    public void PauseHints(bool pause) => HintsSystem?.PauseHints(pause);
}
