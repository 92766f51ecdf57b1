namespace Game.Animation.Actions;

/// <summary>Comes up in a box and looks out of it. He stays there until another action takes over, such as <see cref="ActionJumpFromBox"/>.</summary>
public sealed class ActionLookFromBox : CharacterActionBase
{
    readonly SceneObject box;
    SceneObject? parent;
    bool inside;

    public ActionLookFromBox(
        CharacterAnimationController character, SceneObject box, Action? onComplete = null, Action? onCancel = null, bool enableReplics = true)
        : base(character)
    {
        (OnComplete, OnCancel, this.box, this.enableReplics) = (onComplete, onCancel, box, enableReplics);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base | BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        if (box.Alive() is null)
        {
            Stop();
            OnComplete?.Invoke();
            return;
        }
        character.BeTouchable(false);
        character.Object.Get<CharacterPivot>()?.Eyes.Alive()?.Enabled = false;
        character.Object.Position = box.Position;
        (inside, parent) = (true, character.Object.Parent);
        character.Object.MoveUnder(box);
        character.BaseAnimationState = BaseCharacterAnimationState.ActionWithBox;
        character.Animator.Fire(AnimatorNames.LookFromBoxTrigger);
        box.GetBelow<Animator>()?.Fire(AnimatorNames.LookFromBoxTrigger);
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive || state is not BoxActionEndAnimatorStateBehaviour) return;
        LeaveBox();
        OnComplete?.Invoke();
    }

    /// <summary>Back to his own parent, so that the box no longer moves him.</summary>
    void LeaveBox()
    {
        if (inside) character.Object.MoveUnder(parent.Alive());
        inside = false;
    }

    public override void Stop()
    {
        IsActive = false;
        LeaveBox();
        character.BeTouchable(true);
        character.Object.Get<CharacterPivot>()?.Eyes.Alive()?.Enabled = true;
    }
}
