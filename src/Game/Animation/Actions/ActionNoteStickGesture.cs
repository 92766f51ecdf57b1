namespace Game.Animation.Actions;

/// <summary>Plays one note with the stick in the hand.</summary>
public sealed class ActionNoteStickGesture : GestureActionBase
{
    const float breakTimeoutMin = 1, breakTimeoutMax = 3;

    readonly NoteStickGestureTypeEnum gesture;
    float breakTimeout;

    public ActionNoteStickGesture(
        CharacterAnimationController character, NoteStickGestureTypeEnum gesture, Action? onComplete = null, Action? onCancel = null, bool needDropItem = true, bool enableReplics = true)
        : base(character, onComplete, onCancel, 0, needDropItem, enableReplics)
    {
        this.gesture = gesture;
        character.AddActionToChanels(this);
    }

    protected override bool PlaysIn(AnimatorStateBehaviourBase state) => state is GestureAnimatorStateBehaviour;

    public override void Start()
    {
        IsActive = true;
        animator.Fire(AnimatorNames.NoteStickActionTrigger);
        animator.Set(AnimatorNames.NoteStickIndex, (int)gesture);
        breakTimeout = NextBreak();
    }

    /// <summary>Also when the note is over, until his hands do something else.</summary>
    public override void Update()
    {
        if ((breakTimeout -= Clock.Delta) > 0) return;
        breakTimeout = NextBreak();
        animator.Fire(AnimatorNames.NoteStickBreakTrigger);
    }

    static float NextBreak() => World.Looks.Float(breakTimeoutMin, breakTimeoutMax);

    public override void Stop() => IsActive = false;
}
