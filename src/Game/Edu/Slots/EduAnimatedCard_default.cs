namespace Game.Edu.Slots;

/// <summary>Answers for a slot whose look is built by another component. A right answer is never swallowed, also while the slot is still busy.</summary>
public sealed class EduAnimatedCard_default : EduCard, IHasHandle
{
    public AnimType hideAnimType { get; set; } = AnimType.ScaleToZero;
    public AnimType showAnimType { get; set; } = AnimType.ScaleToOne;
    public AnimType rightReactionAnimType { get; set; } = AnimType.ScaleToZero;
    public AnimType wrongReactionAnimType { get; set; } = AnimType.Shake;
    // These play instead of the motions above.
    public EduSingleAnimation? showAnim { get; set; }
    public EduSingleAnimation? hideAnim { get; set; }
    public EduSingleAnimation? rightReactionAnim { get; set; }
    public EduSingleAnimation? wrongReactionAnim { get; set; }
    /// <summary>How long those take.</summary>
    public float showAnimTime { get; set; } = UsualTime;
    public float hideAnimTime { get; set; } = UsualTime;
    public float rightReactionAnimTime { get; set; } = UsualTime;
    public float wrongReactionAnimTime { get; set; } = UsualTime;
    /// <summary>On its way back it stays before the others until the end.</summary>
    public bool moveByZAtTheEnd { get; set; }
    /// <summary>Where the hint hand takes it, if not in its middle.</summary>
    public SceneObject? DragPoint { get; set; }

    public override void Show(Action? onComplete) => React("EduUniversalCard: item anim show", showAnim, showAnimTime, showAnimType, false, onComplete);
    public override void Hide(Action? onComplete) => React("EduUniversalCard: item anim hide", hideAnim, hideAnimTime, hideAnimType, disableAfterHide, onComplete);
    public override void WrongReaction(Action? onComplete) => React("EduUniversalCard: item anim wrong", wrongReactionAnim, wrongReactionAnimTime, wrongReactionAnimType, false, onComplete);

    public override void RightReaction(Action? onComplete)
    {
        if (isBusy) onComplete?.Invoke();
        else React("EduAnimatedCard: item anim right", rightReactionAnim, rightReactionAnimTime, rightReactionAnimType, disableAfterRightReaction, onComplete);
    }

    void React(string what, EduSingleAnimation? own, float seconds, AnimType kind, bool vanishes, Action? onComplete)
    {
        if (isBusy) return;
        isBusy = true;
        Log.Info(what);
        if (own.Alive() is { } animation) animation.StartAnim();
        else
        {
            seconds = UsualTime;
            Report(kind);
            Play(kind, 1, Ease.SineOut, 0.05f, 0.5f);
        }
        After(seconds, () =>
        {
            EndMotion(own is null ? kind : AnimType.Empty);
            if (vanishes) Object.Active = false;
            Log.Info("EduTapToCount: item anim complete");
            onComplete?.Invoke();
            isBusy = false;
        });
    }

    void Report(AnimType kind)
    {
        switch (kind)
        {
            case AnimType.ScaleToZero: Log.Info($"EduAnimated: scale to zero {Object.Name}"); break;
            // A busy card takes no orders, so the motion before this one is always over.
            case AnimType.ScaleToOne: Log.Info($"EduAnimated: scale to one {Object.Name}, prev anim completed {true}"); break;
            case AnimType.ReturnToStartPos: Log.Info($"EduAnimatedCard_default: return to pos {startPosition}"); break;
            case AnimType.PlayRightAnimation: Log.Info("right animation!!!"); break;
        }
    }

    protected override void Return() => StartRoutine(Back());

    IEnumerator<Wait> Back()
    {
        Object.MoveTo(startPosition with { Z = moveByZAtTheEnd ? Object.Position.Z : startPosition.Z }, 0.5f).Ease(Ease.SineBoth);
        if (!moveByZAtTheEnd) yield break;
        yield return Wait.Seconds(0.5f);
        Object.MoveTo(startPosition, 0.1f).Ease(Ease.SineBoth);
    }

    public override void SetStartPosition(Vector3 startPos)
    {
        Log.Info($"EduAnimatedCard_default: object {Object.Name} set start position {startPos}");
        base.SetStartPosition(startPos);
        foreach (var back in Object.All<EduSingleAnimation_returnToStartPos>()) back.SetStartPos(startPos);
    }
}
