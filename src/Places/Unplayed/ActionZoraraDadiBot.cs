using Places.Games.Arcade.ZoraraDadiGame.Climbers;
using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Unplayed;

/// <summary>A second climber who really jumps: he takes off towards the highest platform in reach and keeps near the other one.</summary>
public sealed class ActionZoraraDadiBot : CharacterActionBase
{
    public enum ZoraraDadiState { Prepare, Jumping, Waiting }

    const float baseJumpForce = 8, horizontalSpeed = 5, borderWidth = 0.25f, keepingRangeStart = 2, keepingRangeEnd = 7, jumpingRange = 1.7f, Beside = 0.05f;

    readonly ZoraraDadiGameCharacter gameCharacter;
    readonly FlatBody rigidBody;
    readonly CharacterAnimationController mainCharacter;
    readonly IReadOnlyList<ZoraraDadiGamePlatform> platforms;
    readonly SceneObject leftPoint, rightPoint;
    ZoraraDadiGamePlatform aimPlatform;
    int currentPlatformIndex;
    float horizontalMovement, animationSpeedY;

    public ActionZoraraDadiBot(
        CharacterAnimationController character, CharacterAnimationController mainCharacter, IReadOnlyList<ZoraraDadiGamePlatform> platforms, ZoraraDadiGamePlatform startPlatform,
        SceneObject leftPoint, SceneObject rightPoint, Action onRunFar, Action<ZoraraDadiGamePlatform> onTouchPlatform) : base(character)
    {
        (this.mainCharacter, this.platforms, this.leftPoint, this.rightPoint) = (mainCharacter, platforms, leftPoint, rightPoint);
        (aimPlatform, currentPlatformIndex, OnRunFar, OnTouchPlatform) = (startPlatform, startPlatform.index, onRunFar, onTouchPlatform);
        (gameCharacter, rigidBody) = (character.Object.Get<ZoraraDadiGameCharacter>()!, character.Object.Get<FlatBody>()!);
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public ZoraraDadiState playState { get; private set; }
    public Action? OnRunFar { get; set; }
    public Action<ZoraraDadiGamePlatform>? OnTouchPlatform { get; set; }

    SceneObject Climber => character.Object;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        gameCharacter.OnCollideWithPlatform -= CollideWithPlatform;
        gameCharacter.OnCollideWithPlatform += CollideWithPlatform;
        character.Animator.Fire(AnimatorNames.EnterZoraraDadiGameTrigger);
        rigidBody.Simulated = true;
        Jump();
    }

    public override void Stop()
    {
        IsActive = false;
        gameCharacter.OnCollideWithPlatform -= CollideWithPlatform;
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is ZoraraDadiStartAnimatorStateBehaviour) Jump();
    }

    public void Jump()
    {
        for (var i = currentPlatformIndex; i < platforms.Count && platforms[i].Object.Position.Y - Climber.Position.Y < jumpingRange; i++)
            if (!platforms[i].badPlatform) aimPlatform = platforms[i];
        playState = ZoraraDadiState.Jumping;
        rigidBody.Velocity = rigidBody.Velocity with { Y = baseJumpForce };
    }

    public override void FixedUpdate()
    {
        if (IsActive && playState == ZoraraDadiState.Jumping) rigidBody.Velocity = rigidBody.Velocity with { X = horizontalMovement };
    }

    public override void Update()
    {
        if (!IsActive) return;
        if (playState == ZoraraDadiState.Waiting)
        {
            CheckPosition(continuous: true);
            return;
        }
        if (playState != ZoraraDadiState.Jumping) return;
        var (place, goal) = (Climber.Position, aimPlatform.Object.Position.X);
        if (MathF.Abs(goal - place.X) < Beside)
        {
            horizontalMovement = 0;
            Climber.Position = place with { X = Calc.MoveTowards(place.X, goal, horizontalSpeed * Clock.Delta) };
        }
        else horizontalMovement = goal > place.X ? horizontalSpeed : -horizontalSpeed;
        Climber.Lean(MathF.Sign(horizontalMovement));
        var (left, right) = (leftPoint.Position.X, rightPoint.Position.X);
        if (place.X > right + borderWidth) Climber.Position = place with { X = left + borderWidth };
        else if (place.X < left - borderWidth) Climber.Position = place with { X = right - borderWidth };
        animationSpeedY = Calc.MoveTowards(animationSpeedY, Math.Clamp(rigidBody.Velocity.Y / baseJumpForce, -0.2f, 0.2f) * 5, 5 * Clock.Delta);
        character.Animator.Set(AnimatorNames.ZoraraDadiGameVerticalSpeed, animationSpeedY);
    }

    public void CollideWithPlatform(ZoraraDadiGamePlatform platform)
    {
        currentPlatformIndex = platform.index;
        CheckPosition(continuous: false);
        OnTouchPlatform?.Invoke(platform);
    }

    /// <param name="continuous">He is waiting already, and tells nobody again.</param>
    public void CheckPosition(bool continuous)
    {
        var ahead = Climber.Position.Y - mainCharacter.Object.Position.Y;
        if (ahead > keepingRangeEnd && platforms[currentPlatformIndex].canTeleportTo)
        {
            if (playState != ZoraraDadiState.Waiting) character.Animator.Fire(AnimatorNames.ZoraraDadiGameIdleTrigger);
            playState = ZoraraDadiState.Waiting;
            if (!continuous) OnRunFar?.Invoke();
        }
        else if (playState == ZoraraDadiState.Jumping) Jump();
        else if (ahead < keepingRangeStart)
        {
            character.Animator.Fire(AnimatorNames.EnterZoraraDadiGameInstantTrigger);
            playState = ZoraraDadiState.Jumping;
        }
    }
}
