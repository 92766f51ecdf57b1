namespace Game.Edu.Kit;

/// <summary>A column of things at the side of the picture, three of which are visible.</summary>
public sealed class EduItemsPanelView : ComponentService
{
    public float elemHeight { get; set; } = 2;
    public float spacing { get; set; } = 0.4f;
    public float moveTime { get; set; } = 0.5f;
    public Curve? hideCurve { get; set; }
    public List<SceneObject> elems { get; set; } = [];
    public SceneObject? upBound { get; set; }
    public SceneObject? downBound { get; set; }
    public SceneObject? pivot { get; set; }
    public InteractableObject? upBtn { get; set; }
    public InteractableObject? downBtn { get; set; }
    public SceneObject? upBtnView { get; set; }
    public SceneObject? downBtnView { get; set; }
    public SceneObject? hintPlace { get; set; }
    public bool forceDisableBtns { get; set; }
    public Sound? clickToArrowClip { get; set; }
    public bool useCurve { get; set; }
    public Curve? elemHeightCurve { get; set; }
    public Curve? spacingCurve { get; set; }
    public bool useOriginalScales { get; set; }
    public bool placeInstant { get; set; }

    public void Init(List<SceneObject> elems) => this.elems = elems;
    public void UpdateGroupElements()
    {
        var i = 0;
        foreach (var elem in elems) if (elem.Active && !taken.Contains(elem)) elem.Position = pivot!.ToWorld(new(0, -(elemHeight / 2 + (elemHeight + spacing) * i++), 0));
    }
    readonly HashSet<SceneObject> taken = [];
    public void ResetGroupElements() => taken.Clear();
    public void RemoveElement(SceneObject go) { taken.Add(go); UpdateGroupElements(); }
    public void ReturnElement(SceneObject go) { taken.Remove(go); UpdateGroupElements(); }
    public bool ItemIsVisible(SceneObject element) => !taken.Contains(element);
    public void MoveUp() { }
    public void MoveDown() { }
    public void InteractiveActiveSelf(bool isActive) { }
    public void BtnsActiveSelf(bool activeSelf) { }
    public void ShowScrollHint() { }
    public void HideScrollHint() { }
    public void ShowScrollHintPulsing() { }
    public void HideScrollHintPulsing() { }
    public void Reset() => elems.Clear();
}
