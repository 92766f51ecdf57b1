using Game.Characters.Clips;

namespace Game.Characters.Friends;

/// <summary>
/// The one animator plan of all four friends. Actions fire its triggers and wait for its marks and moments, so every trigger leads somewhere from every
/// state, and every marked state ends. A state plays the clip of its own name from <see cref="Clips"/>; see <see cref="Motions"/>.
/// <list type="bullet">
/// <item>Body: what the whole friend does.</item>
/// <item>HandsLayer: gestures and what he carries, over whatever the legs do.</item>
/// <item>Moods: how he stands as long as he is in that mood.</item>
/// <item>Feelings: what head and face play, over both.</item>
/// <item>Breath: nobody is ever quite still.</item>
/// </list>
/// </summary>
public static partial class FriendPlan
{
    /// <summary>States in which he stands on his feet, free to do something with all of his body.</summary>
    static readonly string[] OnHisFeet =
        ["Idle", "IdleOther", "IdleSpeak", .. Enumerable.Range(1, Breaks).Select(i => $"IdleBreak{i}"), .. Enumerable.Range(1, SpeakBreaks).Select(i => $"SpeakBreak{i}")];

    public static readonly AnimatorPlan Plan = Make();

    /// <summary>States whose own clip is still to be made, and what they play until then: <c>./stage clips</c></summary>
    public static IReadOnlyList<string> StandIns => Plan is null ? [] : Motions.StandIns;

    /// <summary>All clips that somebody has made for the friends, by the class in which they are written.</summary>
    public static IReadOnlyList<(string Name, IReadOnlyList<Clip> Clips)> Families => Motions.Families;

    /// <summary>A clip of the friends by its name, also one that is only a part of others.</summary>
    public static Clip? ClipOf(string name) => Plan is null ? null : Motions.Find(name);

    public static Clip ClipOf(MoveType way) => Plan.Clip(StateOf(way))!;

    static AnimatorPlan Make()
    {
        var plan = new AnimatorPlan("Friend")
            .Triggers(
                "BaseStop", "StartWalk", "JumpOnWall", "StartJumping", "SpecialMove", "SpecialStop", "SpecialLookDown", "Drag", "StartFall", "HitGround", "StartComplexFall",
                "SitDown", "SitDownImmediate", "RotateSitting", "Sleep", "StartTickling", "StartTickling2", "LookOutOfScreen", "LookOutOfScreenFall", "LookOutOfScreenHitGround",
                "Kick", "ActionOnce", "StartEmotion", "StartCry", "FallInsideFloor", "GestureAction", "ComplexGestureAction", "NoteStickAction", "NoteStickBreak",
                "TargetedGestureAction", "HandsActionCancel", "TakeAction", "PutAction", "DropAction", "Rotate", "LookFromBox", "JumpFromBox", "SitInBox")
            .Triggers(
                "EnterSliderGame", "SliderGameJump", "SliderGameFall", "SliderGameFallBack", "EnterFlyHeroGame", "EnterZoraraDadiGame", "EnterZoraraDadiGameInstant",
                "ZoraraDadiGameFall", "ZoraraDadiGameIdle", "EnterRhythmGame", "RhythmGameStartFly", "RhythmGameStartRun", "RhythmGameFallForward", "RhythmGameShortJump",
                "RhythmGameLongJump", "RhythmGameSalto", "RhythmGameFly", "RhythmGameJumpDown", "RhythmGamePrepareFallDown", "RhythmGameIdle")
            .Flags(
                "IsBusy", "IsWalking", "IsJumping", "LandAfterJumping", "IsSpecialMoving", "IsSpecialMoveStaying", "IsFalling", "HardHit", "IsComplexFalling", "ComplexFallDirectionLeft",
                "IsSitting", "IsOrientedLeft", "IsSleeping", "IsTickling", "IsLookingOutOfScreen", "IsActionOnce", "IsEmoting", "IsCrying", "IsInGestureAction",
                "IsInComplexGestureAction", "IsInTargetedGestureAction", "IsCarrying", "IsInSliderGame", "IsSliderGameRunning", "IsSliderGameJumping", "SliderGameShortFall",
                "SliderGameRolls", "IsInFlyHeroGame", "IsRhythmGameFlying", "RhythmGameRightFoot")
            .Counts(
                "WalkIndex", "BaseIdleIndex", "IdleStandIndex", "IdleBreakIndex", "IdleScratchIndex", "JumpIndex", "SpecialMoveIndex", "SpecialLookDownIndex", "FallingIndex",
                "SitDownIndex", "SleepIndex", "TicklingIndex", "LookOutOfScreenIndex1", "LookOutOfScreenIndex2", "LookOutOfScreenIndex3", "KickIndex", "ActionOnceIndex",
                "EmotionIndex", "CryIndex", "FallInsideFloorStateIndex", "FallInsideFloorStateIndex2", "GestureActionIndex", "Whim", "ComplexGestureActionIndex",
                "ComplexGestureActionInnerIndex", "NoteStickIndex", "TargetedGestureActionIndex", "DropActionIndex", "TakeActionIndex", "HoldActionIndex", "SliderGameMoveIndex",
                "SliderGameJumpIndex", "ZoraraDadiGameJumpType", AnimatorNames.MoodIndex)
            .Numbers("DragSpeedX", "DragSpeedY", "FallInsideFloorPullX", "FallInsideFloorPullY", "RotateAngle", "FlyHeroX", "FlyHeroY", "ZoraraDadiGameVerticalSpeed");
        foreach (var speed in new[]
        {
            "WalkMultiplier", "JumpMultiplier", "GestureSpeedMultiplier", "SliderGameRunSpeed", "RhythmGameBaseSpeed", "RhythmGamePrepareFallDownSpeed", "RhythmGameFallForwardSpeed",
            "RhythmGameShortJumpLeftSpeed", "RhythmGameShortJumpRightSpeed", "RhythmGameLongJumpLeftSpeed", "RhythmGameLongJumpRightSpeed", "RhythmGameSaltoStartLeftSpeed",
            "RhythmGameSaltoStartRightSpeed", "RhythmGameSaltoCycleSpeed", "RhythmGameSaltoEndSpeed", "RhythmGameFlyStartLeftSpeed", "RhythmGameFlyStartRightSpeed",
            "RhythmGameFlyCycleSpeed", "RhythmGameFlyEndSpeed"
        }) plan.Number(speed, 1);

        plan.Layer("Body");
        Standing(plan);
        Walking(plan);
        Jumping(plan);
        HandsOfTheChild(plan);
        Resting(plan);
        Peeking(plan);
        Tricks(plan);
        InTheFloor(plan);
        Games(plan);

        // The upper body, and what the hands reach for.
        plan.Layer(AnimatorNames.HandsLayer, 1, false, "Chest", "AimLeft", "AimRight").WholeWhile(OnHisFeet);
        Gestures(plan);
        Carrying(plan);

        plan.Layer("Moods").State("Even");
        foreach (var mood in Moods.All) plan.Keep(mood.Name).Enter($"{AnimatorNames.MoodIndex} = {Moods.IndexOf(mood)}", 0.3f, again: false).To("Even", $"{AnimatorNames.MoodIndex} = 0", 0.3f);

        plan.Layer("Feelings", 1, false, "Chest");
        Feelings(plan);
        return plan.Layer("Breath", adds: true).Keep("Breathe");
    }
}
