/*
 * Moves the character through the rhythm game as a state machine whose moves are timed in beats.
 * The terrain's events start the way down and report the landing, where CompleteJumpDown chooses
 * between the next jump and a fall; Decide goes on when a move has run out. Go sets a move, Update
 * advances it, and Place joins its height and depth with the sideways position that Steer gets
 * from the finger. A miss leads through PrepareFallDown, Falling and FallRestoring back to a jump.
 * The melody must be loaded before Start, and Stop ends the subscriptions made in the constructor.
 */
using Game.Audio.Rhythm;
using static Game.Animation.AnimatorNames;

namespace Places.Games.Music.RhythmGame;

/// <summary>
/// He jumps from island to island, for the whole game. Each jump is stretched to the beats until the next island, so he lands with the music, and the child only steers him to the side.
/// </summary>
public sealed class ActionRhythmGameFly : CharacterActionBase
{
    /// <summary>
    /// The order matters: Steer compares with &lt;= Upping, so the place of a state in this list
    /// decides whether the child can steer in it.
    /// </summary>
    public enum RhythmGameFlyState { Flying, Lowing, JumpDown, JumpUp, Upping, Falling, FallRestoring, FallingOnObstacle, PrepareFallDown }

    const float speed = 10, Deep = 5, Forward = 1.5f, OnIsland = 0.7f;
    /// <summary>How far beside his island, and how high, the fountain that brings him back throws him.</summary>
    const float Beside = 2, Fountain = 1.7f;

    /// <summary>
    /// Each clip with the animator parameter for its speed and the beats it shall last. For short
    /// and long jumps this is only a first value, which MakeNextJump replaces by the distance to
    /// the next row.
    /// </summary>
    static readonly (string Clip, string Speed, int Beats)[] Clips =
    [
        (RhythmGameShortJumpLeftClipName, RhythmGameShortJumpLeftSpeed, 4), (RhythmGameShortJumpRightClipName, RhythmGameShortJumpRightSpeed, 4),
        (RhythmGameLongJumpLeftClipName, RhythmGameLongJumpLeftSpeed, 8), (RhythmGameLongJumpRightClipName, RhythmGameLongJumpRightSpeed, 8),
        (RhythmGameSaltoStartLeftClipName, RhythmGameSaltoStartLeftSpeed, 4), (RhythmGameSaltoStartRightClipName, RhythmGameSaltoStartRightSpeed, 4),
        (RhythmGameSaltoCycleClipName, RhythmGameSaltoCycleSpeed, 2), (RhythmGameSaltoEndClipName, RhythmGameSaltoEndSpeed, 4),
        (RhythmGameFlyStartLeftClipName, RhythmGameFlyStartLeftSpeed, 4), (RhythmGameFlyStartRightClipName, RhythmGameFlyStartRightSpeed, 4),
        (RhythmGameFlyCycleClipName, RhythmGameFlyCycleSpeed, 2), (RhythmGameFlyEndClipName, RhythmGameFlyEndSpeed, 4),
        (RhythmGamePrepareFallDownClipName, RhythmGamePrepareFallDownSpeed, 4)
    ];

    readonly RhythmGameTerrain terrain;
    readonly RhythmGameController controller;
    readonly SliderIndicator sliderIndicator;
    readonly RhythmService rhythmService;
    readonly Vector3 groundPosition, longJumpPosition, saltoPosition, flyPosition;
    readonly Plane plane;
    /// <summary>
    /// The last speed given to each parameter, from which Freeze restores it after a rest.
    /// </summary>
    readonly Dictionary<string, float> speeds = [];
    InputService coordinatesGetter = null!;
    /// <summary>
    /// The planned way. Place mostly takes only Y and Z from currentPosition, since X follows the
    /// finger. secondToPosition ends the second leg of a fall over an obstacle.
    /// </summary>
    Vector3 currentPosition, fromPosition, toPosition, secondToPosition;
    RhythmGameFlyState state;
    RhythmGameJumpType lastJumpType = RhythmGameJumpType.Fly;
    float translateTime, translateTimeMax, desiredX, timeToStart = 0.5f;
    bool rightFoot = true, startEventSent, wasPaused, arrived;
    int multiplier = 1;

    public ActionRhythmGameFly(
        CharacterAnimationController character, RhythmGameTerrain terrain, RhythmGameController controller, SliderIndicator sliderIndicator, Vector3 groundPosition,
        float jumpHeight, float saltoHeight, float flyHeight, Action? onCancel) : base(character)
    {
        this.terrain = terrain;
        this.controller = controller;
        this.sliderIndicator = sliderIndicator;
        this.groundPosition = groundPosition;
        OnCancel = onCancel;
        (longJumpPosition, saltoPosition, flyPosition) = (groundPosition + new Vector3(0, jumpHeight, 0), groundPosition + new Vector3(0, saltoHeight, 0), groundPosition + new Vector3(0, flyHeight, 0));
        rhythmService = ServiceLocator.Resolve<RhythmService>()!;
        // An upright plane through the ground position, along the camera's right, on which Steer
        // finds the X of the finger.
        plane = Plane.CreateFromVertices(groundPosition, groundPosition + Vector3.UnitY, groundPosition + Camera.Main!.Object.Turn.Apply(Vector3.UnitX));
        // Whatever has displaced him while he fell, he comes back out of the water.
        state = controller.IsFalling ? RhythmGameFlyState.Falling : RhythmGameFlyState.Flying;
        IsActive = true;
        terrain.OnJumpDownPrepare += PrepareJumpDown;
        terrain.OnJumpDownComplete += CompleteJumpDown;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    float Beats(float count) => count * rhythmService.melody!.tact;

    public override void Start()
    {
        coordinatesGetter = ServiceLocator.Resolve<InputService>()!;
        character.Object.Get<CharacterPivot>()!.EnableNavMeshAgent(false);
        SetAnimatorParameters();
        (desiredX, currentPosition) = (character.Object.Position.X, character.Object.Position);
        character.Animator.Fire(EnterRhythmGameTrigger);
    }

    public override void Stop()
    {
        IsActive = false;
        terrain.OnJumpDownPrepare -= PrepareJumpDown;
        terrain.OnJumpDownComplete -= CompleteJumpDown;
    }

    // ---- how fast each clip plays ----

    void SetAnimatorParameters()
    {
        foreach (var (clip, parameter, beats) in Clips) SetClipSpeed(clip, parameter, beats);
        character.Animator.Set(RhythmGameBaseSpeed, (float)multiplier);
    }

    void SetClipSpeed(string clipName, string parameterName, int tactsCount)
    {
        if (character.GetClip(clipName) is not { } clip)
        {
            Log.Error($"no clip: {clipName}");
            return;
        }
        // A clip of 3 seconds over 4 beats of 0.5 seconds plays at 1.5. At least one beat is
        // counted, so a distance of 0 can't divide by zero.
        speeds[parameterName] = clip.Length / Beats(MathF.Max(1, tactsCount));
        character.Animator.Set(parameterName, speeds[parameterName]);
    }

    /// <summary>While the game rests he hangs in the air, and then goes on as fast as before.</summary>
    void Freeze(bool on)
    {
        wasPaused = on;
        foreach (var (parameter, value) in speeds) character.Animator.Set(parameter, on ? 0 : value);
    }

    // ---- from island to island ----

    void Go(Vector3 to, float beats)
    {
        (fromPosition, toPosition) = (currentPosition, to);
        // Replaces a move that is still under way; the new one begins at the point reached so far.
        translateTime = translateTimeMax = Beats(beats);
    }

    void PrepareJumpDown(RhythmGameJumpType jumpType)
    {
        // While he sinks or is brought back, the rows go by without him.
        if (jumpType == RhythmGameJumpType.None || state is RhythmGameFlyState.Falling or RhythmGameFlyState.FallRestoring) return;
        var high = jumpType is RhythmGameJumpType.Salto or RhythmGameJumpType.Fly;
        state = RhythmGameFlyState.JumpDown;
        if (high) character.Animator.Fire(RhythmGameJumpDownTrigger);
        // From a salto or flight he comes down in 4 beats. Short and long jumps get the whole
        // distance to the next row and no trigger, because their clip is already stretched over
        // it.
        Go(groundPosition, high ? 4 : terrain.GetRangeToNextRow());
    }

    void CompleteJumpDown((RhythmGameJumpType Jump, int Marker) row)
    {
        if (terrain.HitsPlatform(row.Marker, out var goodHit, out var alternativePlatform))
        {
            state = RhythmGameFlyState.JumpUp;
            MakeNextJump();
            controller.JumpSuccessfull(goodHit, alternativePlatform);
            // Comes after MakeNextJump, because an obstacle replaces the state and the move that
            // were just set there.
            TryCollectPrize();
            return;
        }
        state = RhythmGameFlyState.PrepareFallDown;
        terrain.ClearPrize();
        controller.Fall();
        // A move to the same spot: he hangs there for 4 beats until Decide lets him sink.
        Go(currentPosition, 4);
        character.Animator.Fire(RhythmGamePrepareFallDownTrigger);
        SetMultiplier(1);
    }

    void SetMultiplier(int value) => controller.superMultiplier = multiplier = value;

    void MakeNextJump()
    {
        // Once arrived he gets no further move, and Update stops calling Decide.
        if (controller.Arrive())
        {
            (arrived, translateTime) = (true, 0);
            character.Animator.Fire(RhythmGameIdleTrigger);
            return;
        }
        var (type, beats) = (terrain.GetNextRowJumpType(), terrain.GetRangeToNextRow());
        controller.ResetSpeed();
        // A trigger that no transition has used up would stay set and could start an old jump
        // later.
        foreach (var trigger in new[] { RhythmGameJumpDownTrigger, RhythmGameShortJumpTrigger, RhythmGameLongJumpTrigger, RhythmGameSaltoTrigger, RhythmGameFlyTrigger }) character.Animator.Unfire(trigger);
        // After a salto or flight the right foot begins, after a short or long jump the other one.
        // Three short jumps after a flight go right, left, right.
        rightFoot = lastJumpType is not (RhythmGameJumpType.Short or RhythmGameJumpType.Long) || !rightFoot;
        character.Animator.Set(RhythmGameRightFoot, rightFoot);
        lastJumpType = type;
        switch (type)
        {
            case RhythmGameJumpType.Salto:
                character.Animator.Fire(RhythmGameSaltoTrigger);
                Go(saltoPosition, 2);
                break;
            case RhythmGameJumpType.Long:
                SetClipSpeed(RhythmGameLongJumpLeftClipName, RhythmGameLongJumpLeftSpeed, beats);
                SetClipSpeed(RhythmGameLongJumpRightClipName, RhythmGameLongJumpRightSpeed, beats);
                character.Animator.Fire(RhythmGameLongJumpTrigger);
                Go(longJumpPosition, 2);
                break;
            case RhythmGameJumpType.Short:
                SetClipSpeed(RhythmGameShortJumpLeftClipName, RhythmGameShortJumpLeftSpeed, beats);
                SetClipSpeed(RhythmGameShortJumpRightClipName, RhythmGameShortJumpRightSpeed, beats);
                character.Animator.Fire(RhythmGameShortJumpTrigger);
                Go(groundPosition, 1);
                break;
            default:
                character.Animator.Fire(RhythmGameFlyTrigger);
                Go(flyPosition, 4);
                // None lands here too and counts as a flight when the next foot is chosen.
                lastJumpType = RhythmGameJumpType.Fly;
                break;
        }
    }

    void TryCollectPrize()
    {
        if (controller.GetCurrentGroundContact() is not { } contact) return;
        // A push that returns false takes the doubling away. Ground that can't be pushed leaves
        // the multiplier as it is.
        if (contact.Get<RhythmGamePushableObject>() is { } island) SetMultiplier(island.Push(Beats(2), character.Object) ? 2 : 1);
        if (contact.Get<RhythmGamePrizeContainer>() is not { } container) return;
        if (container.ContainsPrize())
        {
            if (container.prize.Alive() is { } prize) controller.CollectPrize(prize);
            return;
        }
        if (container.prizeType != RhythmGameIslandPrizeTypeEnum.Obstacle) return;
        state = RhythmGameFlyState.FallingOnObstacle;
        character.Animator.Fire(RhythmGameFallForwardTrigger);
        controller.FallForward();
        Go(groundPosition + new Vector3(0, 0, Forward), 4);
        secondToPosition = groundPosition + new Vector3(0, -Deep, Forward);
    }

    // ---- each frame ----

    public override void Update()
    {
        if (controller.Paused != wasPaused) Freeze(controller.Paused);
        if (wasPaused) return;
        if (translateTime > 0)
        {
            translateTime = MathF.Max(0, translateTime - Clock.Delta);
            // Runs from 0 to 1. On an obstacle each half is a leg of its own: 0.25 is the middle
            // of the way forward, 0.75 the middle of the way down.
            var way = 1 - translateTime / translateTimeMax;
            currentPosition = state != RhythmGameFlyState.FallingOnObstacle ? Vector3.Lerp(fromPosition, toPosition, way)
                : way < 0.5f ? Vector3.Lerp(fromPosition, toPosition, way * 2) : Vector3.Lerp(toPosition, secondToPosition, way * 2 - 1);
        }
        // Also runs in each frame without a move. Flying has no case in Decide, so he stays up
        // until PrepareJumpDown.
        if (translateTime <= 0 && !arrived) Decide();
        Steer();
        Place();
        // Paused frames don't count towards the half second, as Update has returned before.
        if (!startEventSent && (timeToStart -= Clock.Delta) <= 0)
        {
            startEventSent = true;
            controller.PrepareComplete();
        }
        sliderIndicator.SetProgress(Calc.Clamp01((character.Object.Position.X - terrain.borderLeft) / (terrain.borderRight - terrain.borderLeft)));
    }

    /// <summary>What follows when a part of the way is done. While he flies he waits for the next island.</summary>
    void Decide()
    {
        switch (state)
        {
            case RhythmGameFlyState.JumpUp:
                state = RhythmGameFlyState.Upping;
                Go(currentPosition, 3);
                break;
            case RhythmGameFlyState.Upping:
                state = RhythmGameFlyState.Flying;
                break;
            case RhythmGameFlyState.Falling:
                state = RhythmGameFlyState.FallRestoring;
                character.Animator.Fire(RhythmGameIdleTrigger);
                var home = terrain.GetCurrentCubeSpawnpoint();
                // He rises on the side where he fell: with home at X 3 he starts at 1 if he was
                // left of it, otherwise at 5.
                currentPosition = character.Object.Position = home with { X = home.X + (character.Object.Position.X < home.X ? -Beside : Beside) };
                Go(home, 4);
                controller.FallRestoreStart();
                break;
            case RhythmGameFlyState.FallRestoring:
                state = RhythmGameFlyState.JumpUp;
                MakeNextJump();
                controller.FallRestoreComplete();
                break;
            case RhythmGameFlyState.FallingOnObstacle or RhythmGameFlyState.PrepareFallDown:
                // Must be read before the state changes. After an obstacle he is already at full
                // depth, so 1 beat is enough; after a miss he sinks for 4.
                var beats = state == RhythmGameFlyState.PrepareFallDown ? 4 : 1;
                state = RhythmGameFlyState.Falling;
                controller.Sink();
                Go(groundPosition - new Vector3(0, Deep, 0), beats);
                break;
        }
    }

    void Steer()
    {
        // Keeps the target at home, so he doesn't slide off when Place follows desiredX again.
        if (state == RhythmGameFlyState.FallRestoring) desiredX = terrain.GetCurrentCubeSpawnpoint().X;
        else if (state <= RhythmGameFlyState.Upping && !arrived && RhythmGameController.IsHeld)
        {
            // While the game waits he can only shift 0.7 to either side of the ground position.
            var (left, right) = controller.IsWaiting ? (groundPosition.X - OnIsland, groundPosition.X + OnIsland) : (terrain.borderLeft, terrain.borderRight);
            desiredX = Math.Clamp(coordinatesGetter.GetCoordinatesImmediate(plane, new(0, 0, 1, 1)).X, left, right);
        }
    }

    void Place()
    {
        if (Clock.Scale <= 0) return;
        var x = character.Object.Position.X;
        if (state == RhythmGameFlyState.FallRestoring)
        {
            // He is there after half of the time, and then stands until the music goes on.
            var way = MathF.Min(1, 2 * (1 - translateTime / translateTimeMax));
            // The sine adds nothing at both ends and 1.7 in the middle, which bends the straight
            // way into an arc. X comes from the move here, not from desiredX.
            character.Object.Position = Vector3.Lerp(fromPosition, toPosition, way) + new Vector3(0, Fountain * MathF.Sin(way * MathF.PI), 0);
            return;
        }
        // He follows the finger at 10 units a second, so a distance of 2 takes 0.2 seconds. While
        // he sinks, X stays as it is.
        if (state != RhythmGameFlyState.Falling) x = Calc.MoveTowards(x, desiredX, speed * Clock.Delta);
        character.Object.Position = new(x, currentPosition.Y, currentPosition.Z);
    }
}
