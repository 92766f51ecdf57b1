namespace Game.Animation.Actions;

/// <summary>Runs into the picture on the spot, and to the side until he is in his lane. Meanwhile he leans the way he goes.</summary>
public abstract class LaneRunAction : CharacterActionBase
{
    const float angleMax = 30, rotateSpeed = 180, Near = 0.1f, There = 0.01f;

    readonly Vector3 desiredPosition;
    readonly Action? onPositionReached;
    bool strafeComplete;

    /// <param name="speed">Metres a second to the side.</param>
    /// <param name="onPositionReached">Called when he is in his lane; at once if he is there already.</param>
    protected LaneRunAction(CharacterAnimationController character, Vector3 desiredPosition, float speed, Action? onPositionReached) : base(character)
    {
        (IsActive, this.desiredPosition, this.speed, this.onPositionReached) = (true, desiredPosition, speed, onPositionReached);
        strafeComplete = Vector3.Distance(character.Object.Position, desiredPosition) <= Near;
        character.AddActionToChanels(this);
        if (strafeComplete) onPositionReached?.Invoke();
    }

    protected float speed { get; set; }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Update()
    {
        if (!IsActive) return;
        var body = character.Object;
        var lean = strafeComplete ? 0 : desiredPosition.X > body.Position.X ? angleMax : -angleMax;
        body.Angles = body.Angles with { Y = Calc.MoveTowardsAngle(body.Angles.Y, lean, rotateSpeed * Clock.Delta) };
        if (strafeComplete) return;
        body.Position = Calc.MoveTowards(body.Position, desiredPosition, speed * Clock.Delta);
        strafeComplete = Vector3.Distance(body.Position, desiredPosition) < There;
        if (strafeComplete) onPositionReached?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
