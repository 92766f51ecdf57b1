namespace Places.Games.Arcade.FlyHeroGame.Flight;

/// <summary>Flies to a place, slows down there and hovers until another action takes over.</summary>
public sealed class ActionFlyHeroGameDragToPoint : CharacterActionBase
{
    const float maximumDragSpeedXLanded = 3;

    readonly Body? rigidbody;
    readonly SceneObject targetPoint;
    float maximumDragSpeedX = 9, maximumDragSpeedY = 9, startY;
    bool reachedPosition;
    Vector3 velocity;

    public ActionFlyHeroGameDragToPoint(CharacterAnimationController character, SceneObject targetPoint, Action? onComplete = null) : base(character)
    {
        (this.targetPoint, OnComplete, rigidbody) = (targetPoint, onComplete, character.Object.Get<Body>());
        IsActive = true;
        if (rigidbody is not null) (rigidbody.Kind, rigidbody.Gravity) = (BodyKind.Kinematic, false);
        character.Object.Get<CharacterPivot>()?.EnableNavMeshAgent(false);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public void SetSpeedParam(float xSpeed, float ySpeed)
    {
        if (xSpeed >= 0 && ySpeed >= 0) (maximumDragSpeedX, maximumDragSpeedY) = (xSpeed, ySpeed);
    }

    public override void Start() => character.TakeOff();

    public override void FixedUpdate()
    {
        if (!IsActive) return;
        var grounded = character.IsGrounded();
        character.ShowFlight(MathF.Abs(velocity.X) / (grounded ? maximumDragSpeedXLanded : maximumDragSpeedX), grounded);
        var friend = character.Object;
        if (reachedPosition)
        {
            velocity = default;
            var height = startY + Calc.PingPong((float)Clock.Now * 0.0625f, 0.1f);
            friend.Position = friend.Position with { Y = Calc.MoveTowards(friend.Position.Y, height, maximumDragSpeedY * Clock.StepTime) };
            return;
        }
        var way = targetPoint.Alive() is { } target ? target.Position - friend.Position : default;
        velocity = new(Math.Clamp(way.X, -maximumDragSpeedX, maximumDragSpeedX), Math.Clamp(way.Y, -maximumDragSpeedY, maximumDragSpeedY), 0);
        friend.Position += velocity * Clock.StepTime;
        if (velocity.Length() >= maximumDragSpeedX * Clock.StepTime * 2) return;
        (reachedPosition, startY) = (true, friend.Position.Y);
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        character.Animator.Set(AnimatorNames.IsInFlyHeroGame, false);
        if (rigidbody.Alive() is { } body) (body.Kind, body.Gravity) = (BodyKind.Dynamic, true);
    }
}
