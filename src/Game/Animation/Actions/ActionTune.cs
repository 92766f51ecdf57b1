namespace Game.Animation.Actions;

/// <summary>
/// Walks the last steps straight onto a place and turns to face something. The friend slides over very short distances and makes small turns
/// without a step. He makes a big turn to the right before he walks, and any other turn while he walks.
/// </summary>
public sealed class ActionTune : CharacterActionBase
{
    const float rotateSpeedDefault = 360, rotateAnimationMinimumAngle = 5, rotateFirstBorder = 90, rotateEndBorder = 30;
    const float moveAnimationMinimumRange = 0.07f, animationStopTimeToEnd = 0.2f;

    readonly CharacterPivot pivot;
    readonly Body? rigidBody;
    readonly Vector3 move;
    readonly float rotate;
    WalkSettings? walkSettings;
    MoveType moveType;
    Vector3 moveLeft;
    float speed, rotateSpeed, rotateLeft;
    bool moveComplete, rotateComplete, stopped, rotateAnimationStarted, moveAnimationStarted, rotateFirst, stopAnimationOnEnd = true;

    /// <summary>Walks onto the place without a turn.</summary>
    /// <param name="speed">Metres a second; 0 takes the speed of his way of walking.</param>
    public ActionTune(
        CharacterAnimationController character, Vector3 standPosition, MoveType moveType, Action? onComplete = null, Action? onCancel = null, float speed = 0, bool invert = false)
        : this(character, standPosition, null, moveType, onComplete, onCancel, speed, true, invert) { }

    /// <param name="stopAnimationOnEnd">False keeps his feet walking, for an action that walks on.</param>
    /// <param name="invert">True when he walks backwards.</param>
    public ActionTune(
        CharacterAnimationController character, Vector3 standPosition, Vector3 lookPosition, MoveType moveType, Action? onComplete = null, Action? onCancel = null,
        float speed = 0, bool stopAnimationOnEnd = true, bool invert = false)
        : this(character, standPosition, (Vector3?)lookPosition, moveType, onComplete, onCancel, speed, stopAnimationOnEnd, invert) { }

    ActionTune(
        CharacterAnimationController character, Vector3 standPosition, Vector3? lookPosition, MoveType moveType, Action? onComplete, Action? onCancel,
        float speed, bool stopAnimationOnEnd, bool invert)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.moveType = moveType;
        this.speed = speed;
        this.stopAnimationOnEnd = stopAnimationOnEnd;
        (pivot, rigidBody) = (character.Object.Get<CharacterPivot>()!, character.Object.Get<Body>());
        var place = character.Object.Position;
        move = standPosition - place;
        if (lookPosition is { } look)
        {
            var way = Calc.Normal(look - (Calc.Near(standPosition, look) ? place : standPosition));
            rotate = Calc.SignedAngle(character.Object.Forward, way, character.GetUpAxis());
            if (invert || moveType == MoveType.WalkBack) rotate = -rotate;
        }
        character.AddActionToChanels(this);
    }

    public void SetStopOnEnd(bool stop) => stopAnimationOnEnd = stop;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        TakeManner();
        (moveLeft, rotateLeft, rotateSpeed) = (move, rotate, rotateSpeedDefault);
        moveComplete = false;
        rotateComplete = false;
        stopped = false;
        rotateAnimationStarted = false;
        moveAnimationStarted = false;
        rotateFirst = rotate > rotateFirstBorder;
        rigidBody.Alive()?.Kind = BodyKind.Kinematic;
        pivot.EnableNavMeshAgent(false);
        character.ResetTriggers();
    }

    void TakeManner()
    {
        walkSettings = pivot.WalkSettings.Find(w => w.MoveType == moveType);
        if (walkSettings is not null && speed == 0) speed = walkSettings.Speed;
    }

    public override void Update()
    {
        if (stopped) return;
        if (!rotateComplete) RotateOnce();
        if (!moveComplete) MoveOnce();
        if (!moveComplete || !rotateComplete) return;
        Stop();
        OnComplete?.Invoke();
    }

    void RotateOnce()
    {
        if (!rotateAnimationStarted && (moveComplete && MathF.Abs(rotateLeft) > rotateAnimationMinimumAngle || rotateFirst))
        {
            rotateAnimationStarted = true;
            // The turn lasts as long as its clip.
            rotateSpeed = character.StartTurning(rotateLeft);
        }
        var step = MathF.CopySign(MathF.Min(rotateSpeed * Clock.Delta, MathF.Abs(rotateLeft)), rotateLeft);
        rotateComplete = MathF.Abs(step) >= MathF.Abs(rotateLeft);
        rotateLeft -= step;
        character.Object.LocalTurn *= Turns.Of(0, step, 0);
    }

    void MoveOnce()
    {
        if (rotateFirst && !rotateComplete && MathF.Abs(rotateLeft) > rotateEndBorder) return;
        if (!moveAnimationStarted && moveLeft.Length() >= moveAnimationMinimumRange)
        {
            moveAnimationStarted = true;
            if (walkSettings is null)
            {
                if (moveType == MoveType.None) moveType = MoveType.Walk;
                TakeManner();
            }
            character.StartWalking(walkSettings ?? new(MoveType.None, 0, 1, 1));
        }
        var longest = speed * Clock.Delta;
        // A friend without a speed can't walk, so he only turns.
        moveComplete = speed <= 0 || moveLeft.Length() <= longest;
        var step = moveLeft.Length() <= longest ? moveLeft : Calc.Normal(moveLeft) * longest;
        moveLeft -= step;
        character.Object.Position += step;
        if (moveLeft.Length() >= speed * animationStopTimeToEnd) return;
        // Stopping the feet takes a moment, so they stop a little before he arrives.
        character.BaseAnimationState = BaseCharacterAnimationState.Idle;
        if (stopAnimationOnEnd) character.Animator.Set(AnimatorNames.IsWalking, false);
    }

    public override void Stop()
    {
        stopped = true;
        IsActive = false;
    }
}
