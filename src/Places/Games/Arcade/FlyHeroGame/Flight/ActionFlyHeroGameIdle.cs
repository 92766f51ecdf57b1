using Game.Effects;

namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>Hovers, turns to the child and bobs, until another action takes over.</summary>
public sealed class ActionFlyHeroGameIdle : CharacterActionBase
{
    const float TurnSpeed = 360;

    readonly Body? rigidBody;
    bool rotateComplete;
    float startY;

    public ActionFlyHeroGameIdle(CharacterAnimationController character) : base(character)
    {
        rigidBody = character.Object.Get<Body>();
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        character.Animator.Fire(AnimatorNames.DragTrigger);
        character.TakeOff();
        if (rigidBody.Alive() is { } body) (body.Gravity, body.Velocity) = (false, default);
        startY = character.Object.Position.Y;
    }

    public override void FixedUpdate()
    {
        if (!IsActive) return;
        var friend = character.Object;
        character.ShowFlight(0, character.IsGrounded());
        if (!rotateComplete && CameraTransformService.MainCameraTransform.Alive() is { } eye)
            rotateComplete = friend.TurnTowards(eye.Position - friend.Position, TurnSpeed * Clock.StepTime) <= 3 * TurnSpeed * Clock.StepTime;
        var height = startY + Calc.PingPong((float)Clock.Now * 0.25f, 0.5f);
        friend.Position = friend.Position with { Y = Calc.MoveTowards(friend.Position.Y, height, Clock.StepTime) };
    }

    public override void Stop() => IsActive = false;
}
