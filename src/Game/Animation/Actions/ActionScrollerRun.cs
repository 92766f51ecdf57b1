namespace Game.Animation.Actions;

/// <summary>Runs on the spot, as fast as the world moves past him, until another action displaces this one.</summary>
public sealed class ActionScrollerRun : CharacterActionBase
{
    readonly IScrollerGameController? gameController;

    /// <param name="gameController">Without a game he keeps an even pace.</param>
    public ActionScrollerRun(CharacterAnimationController character, IScrollerGameController? gameController = null) : base(character)
    {
        (IsActive, this.gameController) = (true, gameController);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.ReturnToTheRun();
        character.Animator.Set(AnimatorNames.IsScrollerGameRunning, true);
        SetGait();
    }

    public override void Update()
    {
        if (IsActive && gameController is not null) SetGait();
    }

    void SetGait()
    {
        var (gait, pace) = gameController?.GetCurrentSpeed() switch
        {
            null => (2, 1),
            < 0 => (-1, 1),
            { } speed when Calc.Near(speed, 0) => (0, 1),
            { } speed and <= 1 => (1, speed),
            { } speed and <= 2 => (2, Calc.Lerp(0.6f, 1, speed - 1)),
            { } speed => (3, Calc.Lerp(0.7f, 1, speed - 2))
        };
        character.Animator.Set(AnimatorNames.ScrollerGameMoveIndex, gait);
        character.Animator.Set(AnimatorNames.ScrollerGameRunSpeed, pace);
    }

    public override void Stop() => IsActive = false;
}
