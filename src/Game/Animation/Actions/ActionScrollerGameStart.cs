namespace Game.Animation.Actions;

/// <summary>Gets ready to run on the spot: from now on he stands, runs, jumps and falls as in games that move the world past him.</summary>
public sealed class ActionScrollerGameStart : CharacterActionBase
{
    public ActionScrollerGameStart(CharacterAnimationController character, Action? onComplete = null) : base(character)
    {
        (IsActive, OnComplete) = (true, onComplete);
        character.Animator.Fire(AnimatorNames.EnterScrollerGameTrigger);
        character.Animator.Set(AnimatorNames.IsInScrollerGame, true);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Update()
    {
        if (!IsActive) return;
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop() => IsActive = false;
}
