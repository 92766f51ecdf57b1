namespace Game.Edu.Kit;

/// <summary>Shows what to drag and where: first both are outlined, then a hand drags a copy of the thing to its place.</summary>
public abstract class HintsDragBase : EduHintsBase
{
    const float OutlineTime = 1, DragTime = 3;

    /// <summary>The sound of the dragging hand.</summary>
    public Sound? HandDragSound { get; set; }
    /// <summary>The thing to drag and its place.</summary>
    protected KeyValuePair<SceneObject?, SceneObject?> hintTarget { get; set; }

    protected abstract bool HintTargetKeyIsValid();
    protected abstract bool HintTargetValueIsValid();

    protected override void ClearHintTargets() => hintTarget = default;
}
