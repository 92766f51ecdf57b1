using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

public enum ZoraraDadiControlType { Drag, Angle }

/// <summary>
/// The child's friend for the whole climb: he bounces from platform to platform, a finger moves him sideways, and when he has missed them all he falls out of the
/// picture. On the top platform he jumps to his place and stands.
/// </summary>
public sealed class ActionZoraraDadiPlay : CharacterActionBase
{
    public enum ZoraraDadiState { Prepare, Play, StartFall, Fall, Stand, LastJump, Finished }

    const string JumpSound = "FXUnique_ZoraraDadi_Jump_";
    /// <summary>The upward speed of a jump, and that of a fall after a miss.</summary>
    const float baseJumpForce = 5.5f;
    const float horizontalSpeed = 5, borderWidth = 0.25f, saltoTimeMax = 0.5f, timeToFigureJumpMax = 0.1f, FinalJumpTime = 0.7f;
    /// <summary>So far the picture must have risen before anybody can fall out of it.</summary>
    const float SafeHeight = 1;

    readonly ZoraraDadiGameCharacter gameCharacter;
    readonly FlatBody rigidBody;
    readonly ZoraraDadiControlType controlType;
    readonly ZoraraDadiGamePlatform zeroPlatform;
    readonly SceneObject leftPoint, rightPoint, bottomPoint;
    readonly IReadOnlyList<string> fallReplics;
    readonly InputService? inputService = ServiceLocator.Resolve<InputService>();

    float horizontalMovement, animationSpeedY, saltoTime, timeToFigureJump, xDiff, desiredX, finalSpeed = 2;
    int? finger;
    /// <summary>The top platform, once he is on his last jump.</summary>
    ZoraraDadiGamePlatform? goal;

    public ActionZoraraDadiPlay(
        CharacterAnimationController character, ZoraraDadiControlType controlType, ZoraraDadiGamePlatform zeroPlatform, SceneObject leftPoint, SceneObject rightPoint, SceneObject bottomPoint,
        Action onFallDown, Action<ZoraraDadiGamePlatform, bool> onTouchPlatform, IReadOnlyList<string> fallReplics) : base(character)
    {
        this.controlType = controlType;
        this.zeroPlatform = zeroPlatform;
        this.leftPoint = leftPoint;
        this.rightPoint = rightPoint;
        this.bottomPoint = bottomPoint;
        this.fallReplics = fallReplics;
        (OnFallDown, OnTouchPlatform) = (onFallDown, onTouchPlatform);
        (gameCharacter, rigidBody) = (character.Object.Get<ZoraraDadiGameCharacter>()!, character.Object.Get<FlatBody>()!);
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public ZoraraDadiState playState { get; private set; }
    /// <summary>He has fallen out of the picture.</summary>
    public Action? OnFallDown { get; set; }
    /// <summary>He has landed; true when he stands on the top platform.</summary>
    public Action<ZoraraDadiGamePlatform, bool>? OnTouchPlatform { get; set; }

    /// <summary>A finger moves him.</summary>
    public bool IsHeld => finger is not null;
    /// <summary>How far he is to the right of it.</summary>
    public float FromFinger => xDiff;
    bool controlBlocked => goal is not null;
    SceneObject Climber => character.Object;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        gameCharacter.OnCollideWithPlatform -= CollideWithPlatform;
        gameCharacter.OnCollideWithPlatform += CollideWithPlatform;
        gameCharacter.Activated = true;
        character.Animator.Fire(AnimatorNames.EnterZoraraDadiGameTrigger);
        playState = ZoraraDadiState.Prepare;
        desiredX = Climber.Position.X;
    }

    public override void Stop()
    {
        IsActive = false;
        gameCharacter.OnCollideWithPlatform -= CollideWithPlatform;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (!IsActive) return;
        if (state is ZoraraDadiStartAnimatorStateBehaviour)
        {
            playState = ZoraraDadiState.Play;
            rigidBody.Simulated = true;
            Jump(false, 1);
        }
        else if (state is ZoraraDadiFallAnimatorStateBehaviour)
        {
            gameCharacter.Activated = false;
            playState = ZoraraDadiState.Fall;
            OnFallDown?.Invoke();
        }
    }

    public void Jump(bool saltoEnabled, float multiplier)
    {
        rigidBody.Velocity = rigidBody.Velocity with { Y = baseJumpForce * multiplier };
        if (saltoEnabled) timeToFigureJump = timeToFigureJumpMax;
        character.AnimatorFx($"{JumpSound}{World.Looks.Int(1, 5)}");
    }

    public void CollideWithPlatform(ZoraraDadiGamePlatform platform)
    {
        if (playState != ZoraraDadiState.Play) return;
        character.Animator.Set(AnimatorNames.ZoraraDadiGameJumpType, 0);
        if (platform.finish && controlBlocked)
        {
            playState = ZoraraDadiState.Finished;
            character.Animator.Fire(AnimatorNames.ZoraraDadiGameIdleTrigger);
            OnTouchPlatform?.Invoke(platform, true);
            return;
        }
        // When something has thrown him back on his way to the top, he jumps again.
        if (platform.finish || controlBlocked) JumpTo(goal ?? platform);
        else Jump(true, platform.force);
        OnTouchPlatform?.Invoke(platform, false);
    }

    /// <summary>He jumps up to his place on the top platform, from wherever he is.</summary>
    public void Finish(ZoraraDadiGamePlatform platform)
    {
        JumpTo(platform);
        OnTouchPlatform?.Invoke(platform, false);
    }

    void JumpTo(ZoraraDadiGamePlatform platform)
    {
        goal = platform;
        desiredX = platform.EndPlace1!.Position.X;
        finalSpeed = MathF.Abs(desiredX - Climber.Position.X) / FinalJumpTime;
        // From far below an ordinary jump wouldn't take him there.
        var way = platform.Object.Position.Y + 0.5f - Climber.Position.Y;
        Jump(true, MathF.Max(platform.force, MathF.Sqrt(MathF.Max(0, -2 * FlatWorld.Gravity.Y * way)) / baseJumpForce));
    }

    public override void FixedUpdate()
    {
        if (IsActive && controlType == ZoraraDadiControlType.Angle && playState == ZoraraDadiState.Play && !controlBlocked) rigidBody.Velocity = rigidBody.Velocity with { X = horizontalMovement };
    }

    public override void Update()
    {
        if (!IsActive || playState == ZoraraDadiState.Finished) return;
        TurnOver();
        if (playState == ZoraraDadiState.Fall) Climber.Position -= new Vector3(0, baseJumpForce * Clock.Delta, 0);
        if (playState != ZoraraDadiState.Play) return;
        if (Climber.Position.Y <= bottomPoint.Position.Y && bottomPoint.Position.Y > zeroPlatform.Object.Position.Y + SafeHeight)
        {
            Miss();
            return;
        }
        Climber.Lean(controlBlocked ? GoToEndPlace() : controlType == ZoraraDadiControlType.Drag ? FollowFinger() : FollowTilt());
        var speed = Math.Clamp(rigidBody.Velocity.Y / baseJumpForce, -0.2f, 0.2f) * 5;
        animationSpeedY = Calc.MoveTowards(animationSpeedY, speed, 5 * Clock.Delta);
        character.Animator.Set(AnimatorNames.ZoraraDadiGameVerticalSpeed, animationSpeedY);
    }

    /// <summary>Some jumps become a somersault.</summary>
    void TurnOver()
    {
        if (timeToFigureJump > 0 && (timeToFigureJump -= Clock.Delta) <= 0)
        {
            timeToFigureJump = 0;
            if (World.Looks.Likely(0.3f))
            {
                saltoTime = saltoTimeMax;
                character.Animator.Set(AnimatorNames.ZoraraDadiGameJumpType, World.Looks.Int(1, 3));
            }
        }
        if (saltoTime <= 0 || (saltoTime -= Clock.Delta) > 0) return;
        saltoTime = 0;
        character.Animator.Set(AnimatorNames.ZoraraDadiGameJumpType, 0);
    }

    void Miss()
    {
        playState = ZoraraDadiState.StartFall;
        character.Animator.Fire(AnimatorNames.ZoraraDadiGameFallTrigger);
        rigidBody.Simulated = false;
        // While the other one calls him he falls without a word.
        if (fallReplics.Count > 0 && !CharactersService.SomebodySpeaksBut(Climber)) character.AnimatorReplic(World.Looks.Of(fallReplics));
    }

    void MoveTo(float x) => Climber.Position = Climber.Position with { X = x };

    float GoToEndPlace()
    {
        MoveTo(Calc.MoveTowards(Climber.Position.X, desiredX, finalSpeed * Clock.Delta));
        return 0;
    }

    /// <summary>He goes as far as the finger does, wherever it was put down.</summary>
    float FollowFinger()
    {
        var place = Climber.Position;
        if (Leading() is { } lead && inputService is not null)
        {
            var right = CameraTransformService.MainCameraTransform.Alive()?.Right ?? Vector3.UnitX;
            var at = inputService.GetCoordinates(Planes.Through(place, place + Vector3.UnitY, place + right), new(0, 0, 1, 1), lead.Position).X;
            if (finger != lead.Id) (finger, xDiff) = (lead.Id, place.X - at);
            desiredX = at + xDiff;
        }
        else (finger, xDiff) = (null, 0);
        var way = Calc.Near(desiredX, place.X) ? 0 : MathF.Sign(desiredX - place.X);
        MoveTo(Math.Clamp(desiredX, leftPoint.Position.X, rightPoint.Position.X));
        return way;
    }

    /// <summary>Of several fingers the one that moves: small children rest their other hand on the glass. One that began on a button steers nobody.</summary>
    Finger? Leading()
    {
        if (inputService?.MouseIsDown() != true) return null;
        Finger? lead = null;
        foreach (var touch in Hands.Fingers)
            if (touch.Down && !Pointers.BeganOnInterface(touch.Id) && (lead is not { } other || Claim(touch) > Claim(other))) lead = touch;
        return lead;

        int Claim(Finger touch) => (touch.Phase == FingerPhase.Moved ? 2 : 0) + (touch.Id == finger ? 1 : 0);
    }

    /// <summary>Who leaves the way on one side comes back on the other.</summary>
    float FollowTilt()
    {
        var (way, x, left, right) = (Hands.Axis("Horizontal"), Climber.Position.X, leftPoint.Position.X, rightPoint.Position.X);
        horizontalMovement = way * horizontalSpeed;
        if (x > right + borderWidth) MoveTo(left + borderWidth);
        else if (x < left - borderWidth) MoveTo(right - borderWidth);
        return way;
    }
}
