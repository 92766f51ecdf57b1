namespace Game.Edu.Slots;

/// <summary>A thing of the side panel. It leaves the panel when the child takes it, and returns when nobody wants it.</summary>
public abstract class EduPanelCard : Component, IEduAnimated, IEduIgnore
{
    EduDraggableMover? mover;

    public EduItemsPanelView panel { get; set; } = null!;

    public override void OnWake()
    {
        mover = Object.Get<EduDraggableMover>();
        mover?.StartMoveAction += Leave;
    }

    public override void OnDestroyed() => mover?.StartMoveAction -= Leave;

    void Leave() => panel.RemoveElement(Object);

    public abstract void RightReaction(Action? onComplete);
    public abstract void Show(Action? onComplete);

    public virtual void WrongReaction(Action? onComplete) => IgnoreReaction(onComplete);

    public void Hide(Action? onComplete)
    {
        Object.Active = false;
        onComplete?.Invoke();
    }

    public void IgnoreReaction(Action? onComplete)
    {
        panel.ReturnElement(Object);
        onComplete?.Invoke();
    }

    /// <summary>The panel knows where it belongs.</summary>
    public void SetStartPosition(Vector3 startPos) { }
    public bool IsBusy() => false;
}

/// <summary>It disappears where it is wanted: food in a mouth.</summary>
public sealed class EduAnimatedCardOnPanel : EduPanelCard
{
    public override void Show(Action? onComplete)
    {
        Object.Active = true;
        onComplete?.Invoke();
    }

    public override void RightReaction(Action? onComplete) => Hide(onComplete);
}

/// <summary>It stays where it is wanted.</summary>
public sealed class EduAnimatedCardOnPanel_onlyWrong : EduPanelCard
{
    public EduSingleAnimation_bumpOutline? rightOutlineAnim { get; set; }
    public EduSingleAnimation_bumpOutline? wrongOutlineAnim { get; set; }

    public override void Show(Action? onComplete) => onComplete?.Invoke();

    public override void RightReaction(Action? onComplete)
    {
        rightOutlineAnim.Alive()?.StartAnim();
        onComplete?.Invoke();
    }

    public override void WrongReaction(Action? onComplete)
    {
        wrongOutlineAnim.Alive()?.StartAnim();
        base.WrongReaction(onComplete);
    }
}
