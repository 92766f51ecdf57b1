namespace Game.Animation.Actions;

/// <summary>Stands where he ran on the spot, until another action displaces this one.</summary>
public sealed class ActionScrollerIdle : CharacterActionBase
{
    public ActionScrollerIdle(CharacterAnimationController character) : base(character)
    {
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;
    public override void Start()
    {
        character.ReturnToTheRun();
        character.Animator.Set(AnimatorNames.IsScrollerGameRunning, false);
    }
    public override void Stop() => IsActive = false;
}
