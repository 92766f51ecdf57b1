using Game.Effects;

namespace Game.Play.Kit;

public enum ElemState
{
    /// <summary>It has a slot in the panel.</summary>
    Idle,
    /// <summary>The child has taken it out.</summary>
    Moving
}

/// <summary>
/// A column of things at the side of the picture, of which three are visible. Two arrows scroll it round and round. Tell it what leaves and what comes back;
/// it closes the gaps: <c>panel.Init(toys); panel.UpdateGroupElements();</c>
/// It moves and scales the things themselves, so a game that wants to let them breathe or grow does that to the picture below them.
/// </summary>
public sealed partial class EduItemsPanelView : ComponentService, IUpdatableGroup
{
    /// <summary>The number of visible slots.</summary>
    const int viewedElemsCount = 3;
    /// <summary>Things slide in and out of sight at both ends of the column.</summary>
    static readonly Curve Ends = Curve.Smooth((0, 0), (0.1f, 1), (0.9f, 1), (1, 0));

    readonly List<SceneObject> activeElems = [], comingHome = [];
    readonly Dictionary<SceneObject, ElemState> elemStates = [];
    readonly Dictionary<SceneObject, Vector3> originalScales = [];
    readonly Dictionary<SceneObject, Tween> slides = [];
    /// <summary>The number of the topmost visible thing.</summary>
    int posCounter;
    bool interactive = true;

    /// <summary>Height of a slot and the gap to the next one, in the units of <see cref="pivot"/>.</summary>
    public float elemHeight { get; set; } = 2;
    public float spacing { get; set; } = 0.4f;
    /// <summary>Seconds of each move.</summary>
    public float moveTime { get; set; } = 0.5f;
    /// <summary>The order in the column. Scrolling changes it.</summary>
    public List<SceneObject> elems { get; set; } = [];
    /// <summary>The middle of the column's upper end.</summary>
    public SceneObject? pivot { get; set; }
    /// <summary>The upper and lower end of what is visible; without them they are computed from the slots.</summary>
    public SceneObject? upBound { get; set; }
    public SceneObject? downBound { get; set; }
    /// <summary>The size of a thing on its way from the upper (0) to the lower end (1).</summary>
    public Curve? hideCurve { get; set; } = Ends;
    /// <summary>Sizes are shares of the size that a thing had in <see cref="Init"/>, and not of 1.</summary>
    public bool useOriginalScales { get; set; }
    /// <summary>Gaps close at once.</summary>
    public bool placeInstant { get; set; }
    /// <summary>Height and gap come from these curves, from a narrow screen (0) to a wide one (1).</summary>
    public bool useCurve { get; set; }
    public Curve? elemHeightCurve { get; set; }
    public Curve? spacingCurve { get; set; }

    float Step => elemHeight + spacing;

    public override void OnWake()
    {
        base.OnWake();
        if (useCurve)
        {
            var width = Calc.InverseLerp(1.3f, 1.7f, ScreenWidthUtility.GetXPosMultiplier());
            (elemHeight, spacing) = (elemHeightCurve?.At(width) ?? elemHeight, spacingCurve?.At(width) ?? spacing);
        }
        pivot ??= new("Pivot", Object);
        upBound ??= new("UpBound", pivot.Parent) { Position = pivot.Position };
        downBound ??= new("DownBound", pivot.Parent) { Position = pivot.ToWorld(new(0, spacing - Step * viewedElemsCount, 0)) };
    }

    /// <summary>Takes this list, and changes its order when the child scrolls.</summary>
    public void Init(List<SceneObject> elems)
    {
        this.elems = elems;
        foreach (var elem in elems)
        {
            elemStates[elem] = ElemState.Idle;
            if (useOriginalScales) originalScales[elem] = elem.WorldScale;
        }
    }

    /// <summary>Forgets everything that was in the panel.</summary>
    public void Reset()
    {
        EndScroll();
        elems.Clear();
        elemStates.Clear();
        originalScales.Clear();
        slides.Clear();
        activeElems.Clear();
    }

    /// <summary>Puts everything that is active and not taken out into its slot.</summary>
    public void UpdateGroupElements()
    {
        UpdateActiveElems();
        for (var i = 0; i < activeElems.Count; i++)
            if (placeInstant) Stop(activeElems[i]).Position = Slot(i);
            else Slide(activeElems[i], Slot(i));
    }

    /// <summary>Everything belongs to the panel again, and can be touched.</summary>
    public void ResetGroupElements()
    {
        foreach (var elem in elems) elemStates[elem] = ElemState.Idle;
        InteractiveActiveSelf(true);
    }

    /// <summary>The child takes it out, and the others close the gap.</summary>
    public void RemoveElement(SceneObject go)
    {
        if (!elems.Contains(go) || StateOf(go) == ElemState.Moving) return;
        EndScroll();
        elemStates[go] = ElemState.Moving;
        // At the lower end of the column the first thing comes round, so that three stay visible.
        if (activeElems.Count > viewedElemsCount && activeElems.Count - posCounter == viewedElemsCount)
        {
            ItemToBottom();
            posCounter--;
        }
        Stop(go).LocalScale = FullSize(go);
        UpdateGroupElements();
    }

    /// <summary>It flies back to its slot.</summary>
    public void ReturnElement(SceneObject go)
    {
        if (!elems.Contains(go)) return;
        elemStates[go] = ElemState.Idle;
        comingHome.Add(go);
        UpdateGroupElements();
    }

    public bool ItemIsVisible(SceneObject element)
    {
        var at = activeElems.IndexOf(element);
        return at >= posCounter && at < posCounter + viewedElemsCount;
    }

    /// <summary>True for a thing that lies in the panel where the child can't see it.</summary>
    public bool Hides(SceneObject element) => activeElems.Contains(element) && !ItemIsVisible(element);

    /// <summary>Lets fingers reach the things in the panel, or not.</summary>
    public void InteractiveActiveSelf(bool isActive)
    {
        interactive = isActive;
        ShareTouches();
    }

    void ShareTouches()
    {
        foreach (var elem in activeElems) if (elem.Get<Collider>() is { } collider) collider.Enabled = interactive && !isBusy;
    }

    ElemState StateOf(SceneObject elem) => elemStates.GetValueOrDefault(elem);

    void UpdateActiveElems()
    {
        EndScroll();
        activeElems.Clear();
        foreach (var elem in elems) if (elem.Alive() is { Active: true } && StateOf(elem) == ElemState.Idle) activeElems.Add(elem);
        // Fewer things than before: the column moves down until three are visible again.
        for (; posCounter > 0 && posCounter + viewedElemsCount > activeElems.Count; posCounter--) MovePivot(-1);
        if (!forceDisableBtns) BtnsActiveSelf(activeElems.Count > viewedElemsCount);
    }

    Vector3 Slot(int i) => pivot!.ToWorld(new(0, -(elemHeight / 2 + Step * i), 0));
    void MovePivot(int slots) => pivot!.Position = pivot.ToWorld(new(0, Step * slots, 0));

    /// <summary>The panel itself may slide meanwhile, so the way is one inside of it.</summary>
    Tween Slide(SceneObject thing, Vector3 to)
    {
        Stop(thing);
        return slides[thing] = thing.MoveTo(thing.Parent?.ToLocal(to) ?? to, moveTime, local: true).Ease(Ease.SineBoth);
    }

    SceneObject Stop(SceneObject thing)
    {
        if (slides.Remove(thing, out var slide)) slide.Stop();
        return thing;
    }

    Vector3 FullSize(SceneObject elem) => useOriginalScales && originalScales.TryGetValue(elem, out var scale) ? scale : Vector3.One;

    public override void OnStep()
    {
        if (hideCurve is null || upBound.Alive() is not { } top || downBound.Alive() is not { } bottom) return;
        // What flies home from the floor must not shrink there.
        for (var i = comingHome.Count - 1; i >= 0; i--) if (!slides.TryGetValue(comingHome[i], out var slide) || !slide.Running) comingHome.RemoveAt(i);
        var (from, to) = (top.Position.Y, bottom.Position.Y);
        foreach (var elem in activeElems)
        {
            if (elem.Alive() is null) continue;
            var size = FullSize(elem) * (comingHome.Contains(elem) ? 1 : hideCurve.At(Calc.InverseLerp(from, to, elem.Position.Y)));
            if (elem.LocalScale != size) elem.LocalScale = size;
        }
    }
}
