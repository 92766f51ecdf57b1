namespace Game.Animation.Actions;

/// <summary>Stumbles over something and falls on his nose.</summary>
public sealed class ActionScrollerFall : ScrollerFallAction
{
    /// <summary>Metres a second at which he comes down when it happens in the air.</summary>
    const float Sinking = 1;

    readonly Vector3 initPos;
    readonly bool shortFall;
    readonly SceneObject? fallEffect;

    /// <param name="initPos">Where he runs; only its height matters.</param>
    /// <param name="shortFall">He catches himself and runs on.</param>
    /// <param name="fallEffect">Shown while he falls.</param>
    public ActionScrollerFall(
        CharacterAnimationController character, IScrollerGameController gameController, Vector3 initPos, Action? onComplete = null, Action? onCancel = null, bool shortFall = false, SceneObject? fallEffect = null)
        : base(character, gameController, onComplete, onCancel, runSpeed: 2.3f)
    {
        (this.initPos, this.shortFall, this.fallEffect) = (initPos, shortFall, fallEffect);
        character.AddActionToChanels(this);
    }

    protected override string Trigger => AnimatorNames.ScrollerGameFallTrigger;

    public override void Start()
    {
        character.Animator.Set(AnimatorNames.ScrollerGameShortFall, shortFall);
        base.Start();
        fallEffect.Alive()?.Active = true;
    }

    public override void Update()
    {
        base.Update();
        if (!IsActive) return;
        var place = character.Object.Position;
        if (place.Y != initPos.Y) character.Object.Position = place with { Y = Calc.MoveTowards(place.Y, initPos.Y, Sinking * Clock.Delta) };
    }

    public override void Stop()
    {
        base.Stop();
        fallEffect.Alive()?.Active = false;
    }
}
