namespace Game.Animation;

/// <summary>
/// The words in which code and the friends' animator talk: parameters, moments of clips, clips and layers. Every action uses them, and
/// the friends' animator plan is written against them.
/// </summary>
public static class AnimatorNames
{
    /// <summary>Walking.</summary>
    public const string
        StartWalkTrigger = "StartWalk",
        IsWalking = nameof(IsWalking),
        WalkIndex = nameof(WalkIndex),
        WalkMultiplier = nameof(WalkMultiplier);

    /// <summary>Idle.</summary>
    public const string
        BaseStopTrigger = "BaseStop",
        BaseIdleIndex = nameof(BaseIdleIndex),
        IdleStandIndex = nameof(IdleStandIndex),
        IdleBreakIndex = nameof(IdleBreakIndex),
        IsBusy = nameof(IsBusy),
        IdleScratchIndex = nameof(IdleScratchIndex);

    /// <summary>A mood that lasts, by its place in the list of moods; 0 is none.</summary>
    public const string MoodIndex = nameof(MoodIndex);

    /// <summary>Jumps.</summary>
    public const string
        JumpOnWallTrigger = "JumpOnWall",
        JumpTrigger = "StartJumping",
        JumpIndex = nameof(JumpIndex),
        JumpMultiplier = nameof(JumpMultiplier),
        IsJumping = nameof(IsJumping),
        LandAfterJumping = nameof(LandAfterJumping);

    /// <summary>Special moves.</summary>
    public const string
        SpecialMoveTrigger = "SpecialMove",
        IsSpecialMoving = nameof(IsSpecialMoving),
        SpecialMoveIndex = nameof(SpecialMoveIndex),
        IsSpecialMoveStaying = nameof(IsSpecialMoveStaying),
        SpecialStopTrigger = "SpecialStop",
        SpecialLookDownTrigger = "SpecialLookDown",
        SpecialLookDownIndex = nameof(SpecialLookDownIndex);

    /// <summary>Drag.</summary>
    public const string
        DragTrigger = "Drag",
        DragSpeedX = nameof(DragSpeedX),
        DragSpeedY = nameof(DragSpeedY);

    /// <summary>Falls.</summary>
    public const string
        FallTrigger = "StartFall",
        IsFalling = nameof(IsFalling),
        FallingIndex = nameof(FallingIndex),
        HitGroundTrigger = "HitGround",
        HardHit = nameof(HardHit),
        ComplexFallTrigger = "StartComplexFall",
        IsComplexFalling = nameof(IsComplexFalling),
        ComplexFallDirectionLeft = nameof(ComplexFallDirectionLeft),
        ComplexFallStartClipName = "FallStartLeft";

    /// <summary>Sitting and sleeping.</summary>
    public const string
        SitDownTrigger = "SitDown",
        SitDownImmediateTrigger = "SitDownImmediate",
        IsSitting = nameof(IsSitting),
        IsOrientedLeft = nameof(IsOrientedLeft),
        SitDownIndex = nameof(SitDownIndex),
        RotateSittingTrigger = "RotateSitting",
        SleepTrigger = "Sleep",
        IsSleeping = nameof(IsSleeping),
        SleepIndex = nameof(SleepIndex);

    /// <summary>Tickling.</summary>
    public const string
        TicklingTrigger = "StartTickling",
        TicklingTrigger2 = "StartTickling2",
        IsTickling = nameof(IsTickling),
        TicklingIndex = nameof(TicklingIndex);

    /// <summary>Peeking in from a screen side.</summary>
    public const string
        LookOutOfScreenTrigger = "LookOutOfScreen",
        IsLookingOutOfScreen = nameof(IsLookingOutOfScreen),
        LookOutOfScreenAnimationIndex = "LookOutOfScreenIndex1",
        LookOutOfScreenInnerAnimationIndex = "LookOutOfScreenIndex2",
        LookOutOfScreenStageIndex = "LookOutOfScreenIndex3",
        LookOutOfScreenFallTrigger = "LookOutOfScreenFall",
        LookOutOfScreenHitGroundTrigger = "LookOutOfScreenHitGround";

    /// <summary>Kick and one-shot actions.</summary>
    public const string
        ActionKickTrigger = "Kick",
        ActionKickIndex = "KickIndex",
        ActionKickTargetReachedMessage = "ActionOnceTargetReached",
        ActionOnceTrigger = "ActionOnce",
        IsActionOnce = nameof(IsActionOnce),
        ActionOnceIndex = nameof(ActionOnceIndex),
        ActionOnceTargetReachedMessage = "ActionOnceTargetReached";

    /// <summary>Emotions and crying.</summary>
    public const string
        EmotionTrigger = "StartEmotion",
        EmotionIndex = nameof(EmotionIndex),
        IsEmoting = nameof(IsEmoting),
        CryTrigger = "StartCry",
        CryIndex = nameof(CryIndex),
        IsCrying = nameof(IsCrying);

    /// <summary>Inside the floor.</summary>
    public const string
        FallInsideFloorTrigger = "FallInsideFloor",
        FallInsideFloorStateIndex = nameof(FallInsideFloorStateIndex),
        FallInsideFloorStateIndex2 = nameof(FallInsideFloorStateIndex2),
        FallInsideFloorPullX = nameof(FallInsideFloorPullX),
        FallInsideFloorPullY = nameof(FallInsideFloorPullY);

    /// <summary>Gestures.</summary>
    public const string
        GestureActionTrigger = "GestureAction",
        IsInGestureAction = nameof(IsInGestureAction),
        GestureActionIndex = nameof(GestureActionIndex),
        GestureCompleteMessage = "GestureComplete",
        GestureSpeed = "GestureSpeedMultiplier",
        ComplexGestureActionTrigger = "ComplexGestureAction",
        IsInComplexGestureAction = nameof(IsInComplexGestureAction),
        ComplexGestureActionIndex = nameof(ComplexGestureActionIndex),
        ComplexGestureActionInnerIndex = nameof(ComplexGestureActionInnerIndex),
        ComplexGestureCompleteMessage = "ComplexGestureComplete",
        NoteStickActionTrigger = "NoteStickAction",
        NoteStickIndex = nameof(NoteStickIndex),
        NoteStickBreakTrigger = "NoteStickBreak",
        TargetedGestureActionTrigger = "TargetedGestureAction",
        IsInTargetedGestureAction = nameof(IsInTargetedGestureAction),
        TargetedGestureActionIndex = nameof(TargetedGestureActionIndex),
        TargetedGestureActionTargetReachedMessage = "TargetedGestureActionTargetReached",
        TargetedGestureActionEnableIK = nameof(TargetedGestureActionEnableIK),
        HandsActionCancel = nameof(HandsActionCancel);

    /// <summary>Items.</summary>
    public const string
        TakeActionTrigger = "TakeAction",
        PutActionTrigger = "PutAction",
        DropActionTrigger = "DropAction",
        DropActionIndex = nameof(DropActionIndex),
        TakeActionIndex = nameof(TakeActionIndex),
        HoldActionIndex = nameof(HoldActionIndex),
        IsCarrying = nameof(IsCarrying),
        TakeItemMessage = "TakeItem",
        PutItemMessage = "PutItem",
        DropItemMessage = "DropItem",
        TakeItemHiddenMessage = "TakeItemHidden",
        PutItemHiddenMessage = "PutItemHidden";

    /// <summary>Turning.</summary>
    public const string
        RotateXRightClipName = "RotateX",
        Rotate30RightClipName = "Rotate30",
        Rotate90RightClipName = "Rotate90",
        RotateXLeftClipName = "Rotate-X",
        Rotate30LeftClipName = "Rotate-30",
        Rotate90LeftClipName = "Rotate-90",
        RotateSittingRight90RightClipName = "SitDownRightRotate90",
        RotateSittingRight90LeftClipName = "SitDownRightRotate-90",
        RotateSittingLeft90RightClipName = "SitDownLeftRotate90",
        RotateSittingLeft90LeftClipName = "SitDownLeftRotate-90",
        RotateTrigger = "Rotate",
        RotateAngle = nameof(RotateAngle);

    /// <summary>Scroller game.</summary>
    public const string
        EnterScrollerGameTrigger = "EnterSliderGame",
        IsInScrollerGame = "IsInSliderGame",
        IsScrollerGameRunning = "IsSliderGameRunning",
        ScrollerGameJumpTrigger = "SliderGameJump",
        IsScrollerGameJumping = "IsSliderGameJumping",
        ScrollerGameFallTrigger = "SliderGameFall",
        ScrollerGameShortFall = "SliderGameShortFall",
        ScrollerGameRolls = "SliderGameRolls",
        ScrollerGameFallBackTrigger = "SliderGameFallBack",
        ScrollerGameRunSpeed = "SliderGameRunSpeed",
        ScrollerGameMoveIndex = "SliderGameMoveIndex",
        ScrollerGameJumpIndex = "SliderGameJumpIndex";

    /// <summary>Flying-hero game.</summary>
    public const string
        EnterFlyHeroGameTrigger = "EnterFlyHeroGame",
        IsInFlyHeroGame = nameof(IsInFlyHeroGame),
        FlyHeroX = nameof(FlyHeroX),
        FlyHeroY = nameof(FlyHeroY);

    /// <summary>Rhythm game.</summary>
    public const string
        EnterRhythmGameTrigger = "EnterRhythmGame",
        RhythmGamePrepareFallDownSpeed = nameof(RhythmGamePrepareFallDownSpeed),
        IsRhythmGameFlying = nameof(IsRhythmGameFlying),
        RhythmGameStartFlyTrigger = "RhythmGameStartFly",
        RhythmGameStartRunTrigger = "RhythmGameStartRun",
        RhythmGameFallForwardTrigger = "RhythmGameFallForward",
        RhythmGameFallForwardSpeed = nameof(RhythmGameFallForwardSpeed),
        RhythmGameRightFoot = nameof(RhythmGameRightFoot),
        RhythmGameShortJumpTrigger = "RhythmGameShortJump",
        RhythmGameShortJumpLeftSpeed = nameof(RhythmGameShortJumpLeftSpeed),
        RhythmGameShortJumpRightSpeed = nameof(RhythmGameShortJumpRightSpeed),
        RhythmGameLongJumpTrigger = "RhythmGameLongJump",
        RhythmGameLongJumpLeftSpeed = nameof(RhythmGameLongJumpLeftSpeed),
        RhythmGameLongJumpRightSpeed = nameof(RhythmGameLongJumpRightSpeed),
        RhythmGameSaltoTrigger = "RhythmGameSalto",
        RhythmGameSaltoStartLeftSpeed = nameof(RhythmGameSaltoStartLeftSpeed),
        RhythmGameSaltoStartRightSpeed = nameof(RhythmGameSaltoStartRightSpeed),
        RhythmGameSaltoCycleSpeed = nameof(RhythmGameSaltoCycleSpeed),
        RhythmGameSaltoEndSpeed = nameof(RhythmGameSaltoEndSpeed),
        RhythmGameBaseSpeed = nameof(RhythmGameBaseSpeed),
        RhythmGameFlyTrigger = "RhythmGameFly",
        RhythmGameFlyStartLeftSpeed = nameof(RhythmGameFlyStartLeftSpeed),
        RhythmGameFlyStartRightSpeed = nameof(RhythmGameFlyStartRightSpeed),
        RhythmGameFlyCycleSpeed = nameof(RhythmGameFlyCycleSpeed),
        RhythmGameFlyEndSpeed = nameof(RhythmGameFlyEndSpeed),
        RhythmGameJumpDownTrigger = "RhythmGameJumpDown",
        RhythmGamePrepareFallDownTrigger = "RhythmGamePrepareFallDown",
        RhythmGameIdleTrigger = "RhythmGameIdle";

    /// <summary>Box.</summary>
    public const string
        LookFromBoxTrigger = "LookFromBox",
        JumpFromBoxTrigger = "JumpFromBox",
        SitInBoxTrigger = "SitInBox";

    /// <summary>Clip names and layer.</summary>
    public const string
        JumpOnWallClipName = "JumpOnWallMiddle",
        HandsLayer = nameof(HandsLayer),
        MoveRunClipName = "MoveRun",
        MoveFlyFastClipName = "MoveFlyFast",
        ScrollerFallClipName = "ScrollerFall",
        RhythmGamePrepareFallDownClipName = "RhythmGamePrepareFallDown",
        RhythmGameShortJumpLeftClipName = "RhythmShortJumpLeft",
        RhythmGameShortJumpRightClipName = "RhythmShortJumpRight",
        RhythmGameLongJumpLeftClipName = "RhythmLongJumpLeft",
        RhythmGameLongJumpRightClipName = "RhythmLongJumpRight",
        RhythmGameSaltoStartLeftClipName = "RhythmSaltoStartLeft",
        RhythmGameSaltoStartRightClipName = "RhythmSaltoStartRight",
        RhythmGameSaltoCycleClipName = "RhythmSaltoCycle",
        RhythmGameSaltoEndClipName = "RhythmSaltoEnd",
        RhythmGameFlyStartLeftClipName = "RhythmFlyStartLeft",
        RhythmGameFlyStartRightClipName = "RhythmFlyStartRight",
        RhythmGameFlyCycleClipName = "RhythmFlyCycle",
        RhythmGameFlyEndClipName = "RhythmFlyEnd";

    /// <summary>Jumping-platform game.</summary>
    public const string
        EnterZoraraDadiGameTrigger = "EnterZoraraDadiGame",
        EnterZoraraDadiGameInstantTrigger = "EnterZoraraDadiGameInstant",
        ZoraraDadiGameFallTrigger = "ZoraraDadiGameFall",
        ZoraraDadiGameVerticalSpeed = nameof(ZoraraDadiGameVerticalSpeed),
        ZoraraDadiGameJumpType = nameof(ZoraraDadiGameJumpType),
        ZoraraDadiGameIdleTrigger = "ZoraraDadiGameIdle";

    /// <summary>Spell casting.</summary>
    public const string
        CastSpellActionCastMessage = "Cast";

    /// <summary>The clip that turns by so many degrees, positive to the right. Exactly 30 or 90 degrees play the smallest turn.</summary>
    public static string GetRotateAnimationClipNameByAngle(float angle) => angle switch
    {
        > 30 and < 90 => Rotate30RightClipName,
        > 90 => Rotate90RightClipName,
        > -30 and < 0 => RotateXLeftClipName,
        > -90 and < -30 => Rotate30LeftClipName,
        < -90 => Rotate90LeftClipName,
        _ => RotateXRightClipName
    };

    /// <param name="right">He sits turned to the right.</param>
    public static string GetRotateSittingClipNameByAngle(float angle, bool right) => (right, angle >= 0) switch
    {
        (true, true) => RotateSittingRight90RightClipName,
        (true, false) => RotateSittingRight90LeftClipName,
        (false, true) => RotateSittingLeft90RightClipName,
        (false, false) => RotateSittingLeft90LeftClipName
    };
}
