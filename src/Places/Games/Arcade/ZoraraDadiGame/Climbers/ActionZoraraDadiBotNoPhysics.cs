using Places.Games.Arcade.ZoraraDadiGame.Column;

namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>Hops up the platforms by itself and stays near the other climber, or goes straight to a given platform.</summary>
public sealed class ActionZoraraDadiBotNoPhysics : CharacterActionBase
{
    public enum ZoraraDadiState { Prepare, Jumping, WaitingNextJump, Waiting }

    const float keepingRangeEnd = 10, minJumpRange = 0.7f, speed = 5, heightIncrease = 0.25f, jumpPauseMax = 0.2f;

    readonly FlatBody? rigidBody;
    readonly CharacterAnimationController mainCharacter;
    readonly IReadOnlyList<ZoraraDadiGamePlatform> platforms;
    /// <summary>The platform to which it goes; null when it only keeps near the other climber.</summary>
    readonly ZoraraDadiGamePlatform? endPlatform;

    int currentPlatformIndex;
    ZoraraDadiGamePlatform? aimPlatform;
    Vector3 startPoint, endPoint;
    float jumpTime, jumpTimeLeft, jumpPauseLeft;
    bool stands;

    /// <summary>The game's second climber.</summary>
    /// <param name="onRunFar">It is far above the other one.</param>
    public ActionZoraraDadiBotNoPhysics(
        CharacterAnimationController character, CharacterAnimationController mainCharacter, IReadOnlyList<ZoraraDadiGamePlatform> platforms, ZoraraDadiGamePlatform startPlatform,
        Action onRunFar, Action<ZoraraDadiGamePlatform> onTouchPlatform, Action onJump) : base(character)
    {
        (this.mainCharacter, this.platforms, currentPlatformIndex, rigidBody) = (mainCharacter, platforms, startPlatform.index, character.Object.Get<FlatBody>());
        (OnRunFar, OnTouchPlatform, OnJump) = (onRunFar, onTouchPlatform, onJump);
        IsActive = true;
        character.AddActionToChanels(this);
    }

    /// <summary>The way to a given platform.</summary>
    public ActionZoraraDadiBotNoPhysics(
        CharacterAnimationController character, CharacterAnimationController mainCharacter, IReadOnlyList<ZoraraDadiGamePlatform> platforms, ZoraraDadiGamePlatform endPlatform, Action? onComplete) : base(character)
    {
        this.mainCharacter = mainCharacter;
        this.platforms = platforms;
        this.endPlatform = endPlatform;
        aimPlatform = endPlatform;
        rigidBody = character.Object.Get<FlatBody>();
        currentPlatformIndex = character.Object.Get<ZoraraDadiGameCharacter>()?.GetLastTouchPlatform()?.index ?? 0;
        OnComplete = onComplete;
        IsActive = true;
        character.AddActionToChanels(this);
    }

    public ZoraraDadiState playState { get; private set; }
    public Action? OnRunFar { get; set; }
    public Action<ZoraraDadiGamePlatform>? OnTouchPlatform { get; set; }
    public Action? OnJump { get; set; }

    SceneObject Climber => character.Object;

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        character.Animator.Fire(AnimatorNames.EnterZoraraDadiGameInstantTrigger);
        rigidBody?.Simulated = false;
        Jump();
    }

    public override void Stop() => IsActive = false;

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && state is ZoraraDadiStartAnimatorStateBehaviour) Jump();
    }

    public void Jump()
    {
        if (endPlatform is null)
        {
            aimPlatform = FindAim();
            if (aimPlatform is null || aimPlatform.index == currentPlatformIndex)
            {
                Stand();
                return;
            }
        }
        (playState, startPoint) = (ZoraraDadiState.Jumping, Climber.Position);
        rigidBody?.Simulated = false;
        endPoint = aimPlatform!.finish || endPlatform is not null ? aimPlatform.EndPlace2!.Position : aimPlatform.SpawnPlace.Position + new Vector3(0, 0.25f, 0);
        jumpTime = jumpTimeLeft = Vector3.Distance(startPoint, endPoint) / speed;
        if (Calc.Near(jumpTime, 0))
        {
            playState = ZoraraDadiState.Waiting;
            Arrive();
            return;
        }
        if (stands) character.Animator.Fire(AnimatorNames.EnterZoraraDadiGameInstantTrigger);
        stands = false;
        OnJump?.Invoke();
    }

    /// <summary>The next platform that is a good step higher, or else the highest one.</summary>
    ZoraraDadiGamePlatform? FindAim()
    {
        var (aim, best, here) = (platforms.ElementAtOrDefault(currentPlatformIndex).Alive(), 0f, Climber.Position.Y);
        for (var i = currentPlatformIndex; i < platforms.Count && best < minJumpRange; i++)
        {
            if (platforms[i].Alive() is not { badPlatform: false, canTeleportTo: true } platform || platform.Object.Position.Y - here is var height && height <= best) continue;
            (aim, best) = (platform, height);
        }
        return aim;
    }

    public override void Update()
    {
        if (!IsActive) return;
        var way = 0f;
        if (playState == ZoraraDadiState.WaitingNextJump && (jumpPauseLeft = MathF.Max(0, jumpPauseLeft - Clock.Delta)) == 0 && aimPlatform.Alive() is { } landed) CollideWithPlatform(landed);
        else if (playState == ZoraraDadiState.Jumping) way = Fly();
        if (!IsActive) return;
        Climber.Lean(way);
        character.Animator.Set(AnimatorNames.ZoraraDadiGameVerticalSpeed, playState == ZoraraDadiState.Jumping ? 1 : -1);
    }

    float Fly()
    {
        jumpTimeLeft = MathF.Max(0, jumpTimeLeft - Clock.Delta);
        var (before, share) = (Climber.Position.X, 1 - jumpTimeLeft / jumpTime);
        var arc = endPlatform is null ? 0 : heightIncrease * (share <= 0.75f ? share / 0.75f * (share / 0.75f) : 16 * (1 - share) * (1 - share));
        Climber.Position = Calc.Lerp(startPoint, endPoint, share) + new Vector3(0, arc, 0);
        if (jumpTimeLeft <= 0)
        {
            (playState, jumpPauseLeft) = (ZoraraDadiState.WaitingNextJump, jumpPauseMax);
            if (rigidBody is not null) (rigidBody.Velocity, rigidBody.Simulated) = (default, true);
        }
        return Climber.Position.X > before ? 1 : -1;
    }

    public void CollideWithPlatform(ZoraraDadiGamePlatform platform)
    {
        if (endPlatform is not null)
        {
            Arrive();
            return;
        }
        currentPlatformIndex = platform.index;
        CheckPosition();
        OnTouchPlatform?.Invoke(platform);
    }

    /// <summary>It is where it was sent, and tells so once.</summary>
    void Arrive()
    {
        if (endPlatform is null) return;
        Stop();
        Stand();
        OnComplete?.Invoke();
    }

    void CheckPosition()
    {
        if (Climber.Position.Y - mainCharacter.Object.Position.Y <= keepingRangeEnd)
        {
            Jump();
            return;
        }
        playState = ZoraraDadiState.Waiting;
        character.Animator.Fire(AnimatorNames.ZoraraDadiGameIdleTrigger);
        OnRunFar?.Invoke();
    }

    void Stand()
    {
        if (stands) return;
        stands = true;
        character.Animator.Fire(AnimatorNames.ZoraraDadiGameIdleTrigger);
    }
}
