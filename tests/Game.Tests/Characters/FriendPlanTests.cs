using Game.Characters.Friends;

namespace Game.Tests.Characters;

/// <summary>Nobody may ever wait for a motion that does not end.</summary>
public sealed class FriendPlanTests : WorldTest
{
    static readonly AnimatorPlan Plan = FriendPlan.Plan;

    [Fact]
    public void The_plan_is_sound() => Assert.Empty(Plan.Check());

    static string? Ends<T>(string trigger, params (string Name, int Value)[] held) where T : StateMark =>
        Plan.CheckEnd<T>(trigger, a => { foreach (var (name, value) in held) a.Set(name, value != 0); foreach (var (name, value) in held) a.Set(name, value); });

    /// <summary>What actions wait for: from any state the trigger leads into the marked one, and that is left again.</summary>
    [Fact]
    public void Every_motion_that_somebody_waits_for_ends()
    {
        List<string?> troubles =
        [
            Ends<JumpStartAnimatorStateBehaviour>("StartJumping", ("IsJumping", 1)),
            .. Enum.GetValues<JumpTypeEnum>().Select(t => Ends<JumpEndAnimatorStateBehaviour>("StartJumping", ("JumpIndex", (int)t))),
            Ends<JumpEndAnimatorStateBehaviour>("StartJumping", ("JumpIndex", 1), ("LandAfterJumping", 1)),
            Ends<JumpOnWallStartAnimatorStateBehaviour>("JumpOnWall"), Ends<JumpOnWallEndAnimatorStateBehaviour>("JumpOnWall"),
            Ends<SpecialMoveWithBreakAnimatorStateBehaviour>("SpecialMove"), Ends<SpecialMoveWithBreakAnimatorStateBehaviour>("SpecialMove", ("SpecialMoveIndex", 1)),
            Ends<SpecialMovePlugInAnimatorStateBehaviour>("SpecialMove", ("SpecialMoveIndex", 2), ("IsSpecialMoving", 1), ("IsSpecialMoveStaying", 1)),
            Ends<SpecialMoveFluterRunPrepareAnimatorStateBehaviour>("SpecialMove", ("SpecialMoveIndex", 4)), Ends<SpecialMoveWithBreakAnimatorStateBehaviour>("SpecialMove", ("SpecialMoveIndex", 5)),
            .. Enumerable.Range(0, 3).Select(i => Ends<SpecialMoveLookDownAnimatorStateBehaviour>("SpecialLookDown", ("SpecialLookDownIndex", i))),
            Ends<HitGroundAnimatorStateBehaviour>("HitGround", ("HardHit", 1)),
            Ends<ComplexFallSlideAnimatorStateBehaviour>("StartComplexFall", ("ComplexFallDirectionLeft", 1)), Ends<ComplexFallGetUpAnimatorStateBehaviour>("StartComplexFall"),
            Ends<ComplexFallStartFallAnimatorStateBehaviour>("LookOutOfScreenFall"), Ends<ComplexFallGetUpAnimatorStateBehaviour>("LookOutOfScreenHitGround"),
            .. Enum.GetValues<SitDownTypeEnum>().SelectMany(t => new[]
            {
                Ends<SitDownAnimatorStateBehaviour>("SitDown", ("IsSitting", 1), ("SitDownIndex", (int)t)), Ends<SitDownAnimatorStateBehaviour>("SitDownImmediate", ("IsSitting", 1), ("SitDownIndex", (int)t)),
                Ends<StandUpAnimatorStateBehaviour>("SitDown", ("SitDownIndex", (int)t))
            }),
            Ends<WakeUpAnimatorStateBehaviour>("Sleep"), Ends<WakeUpAnimatorStateBehaviour>("Sleep", ("SleepIndex", 2)),
            .. Enumerable.Range(0, 8).SelectMany(i => new[]
            {
                Ends<LookFromBottomEnterStateBehaviour>("LookOutOfScreen", ("IsLookingOutOfScreen", 1), ("LookOutOfScreenIndex1", i), ("LookOutOfScreenIndex3", 1)),
                Ends<LookFromBottomSecondStageEnterStateBehaviour>("LookOutOfScreen", ("IsLookingOutOfScreen", 1), ("LookOutOfScreenIndex1", i), ("LookOutOfScreenIndex3", 2)),
                Ends<LookFromBottomExitStateBehaviour>("LookOutOfScreen", ("LookOutOfScreenIndex1", i))
            }),
            Ends<TicklingEndAnimatorStateBehaviour>("StartTickling", ("TicklingIndex", 2)), Ends<TicklingEndAnimatorStateBehaviour>("StartTickling", ("TicklingIndex", 3)),
            .. Enum.GetValues<ActionOnceTypeEnum>().Select(t => Ends<ActionOnceAnimatorStateBehaviour>("ActionOnce", ("ActionOnceIndex", (int)t))),
            Ends<ActionOnceAnimatorStateBehaviour>("Kick", ("KickIndex", 1)),
            Ends<FallInsideFloorFallStartAnimatorStateBehaviour>("FallInsideFloor"), Ends<FallInsideFloorFlyingStartAnimatorStateBehaviour>("FallInsideFloor", ("FallInsideFloorStateIndex", 2)),
            Ends<FallInsideFloorTryEscapeAnimatorStateBehaviour>("FallInsideFloor", ("FallInsideFloorStateIndex", 1), ("FallInsideFloorStateIndex2", 1)),
            Ends<BoxActionEndAnimatorStateBehaviour>("LookFromBox"), Ends<BoxActionEndAnimatorStateBehaviour>("JumpFromBox"),
            Ends<JumpEndAnimatorStateBehaviour>("SliderGameJump"), Ends<JumpEndAnimatorStateBehaviour>("SliderGameJump", ("SliderGameJumpIndex", 1)),
            Ends<FallAnimatorStateBehaviour>("SliderGameFall"), Ends<FallAnimatorStateBehaviour>("SliderGameFall", ("SliderGameShortFall", 1)), Ends<FallAnimatorStateBehaviour>("SliderGameFallBack"),
            Ends<ZoraraDadiStartAnimatorStateBehaviour>("EnterZoraraDadiGame"), Ends<ZoraraDadiFallAnimatorStateBehaviour>("ZoraraDadiGameFall"),
            .. Enum.GetValues<GestureTypeEnum>().Select(t => Ends<GestureAnimatorStateBehaviour>("GestureAction", ("GestureActionIndex", (int)t))),
            .. Enum.GetValues<TargetedGestureTypeEnum>().Select(t => Ends<TargetedGestureAnimatorStateBehaviour>("TargetedGestureAction", ("TargetedGestureActionIndex", (int)t))),
            Ends<ComplexGestureAnimatorStateBehaviour>("ComplexGestureAction", ("ComplexGestureActionIndex", 1)),
            .. Enum.GetValues<NoteStickGestureTypeEnum>().Select(t => Ends<GestureAnimatorStateBehaviour>("NoteStickAction", ("NoteStickIndex", (int)t))),
            .. Enum.GetValues<TakeTypeEnum>().SelectMany(t => new[]
            {
                Ends<TakeAnimatorStateBehaviour>("TakeAction", ("TakeActionIndex", (int)t), ("IsCarrying", 1), ("HoldActionIndex", 1)), Ends<PutAnimatorStateBehaviour>("PutAction", ("TakeActionIndex", (int)t))
            }),
            Ends<PutAnimatorStateBehaviour>("DropAction"),
            .. Enum.GetValues<AnimatedEmotionTypeEnum>().Select(t => Ends<EmotionAnimatorStateBehaviour>("StartEmotion", ("EmotionIndex", (int)t))),
        ];
        Assert.Empty(troubles.OfType<string>());
    }

    /// <summary>Clips whose lengths or moments actions ask for, also when somebody makes new ones.</summary>
    [Theory]
    [InlineData("JumpStart", "Jump"), InlineData("BoxJump", "Jump"), InlineData("Kick", "ActionOnceTargetReached"), InlineData("CastSpell", "Cast"), InlineData("RunnerLand", "Landed")]
    [InlineData("ScrollerFall", "StopMove"), InlineData("RunnerStumble", "StopMove"), InlineData("RunnerFallBack", "StopMove"), InlineData("TakeRightTop", "TakeItem"), InlineData("TakeRightHidden", "TakeItemHidden")]
    [InlineData("PutRightTop", "PutItem"), InlineData("PutLeftHidden", "PutItemHidden"), InlineData("Drop", "DropItem"), InlineData("AimedPushButtonLeft", "TargetedGestureActionTargetReached")]
    [InlineData("AimedIndexFingerRight", "TargetedGestureActionEnableIK"), InlineData("FallStartLeft", null), InlineData("JumpOnWallMiddle", null), InlineData("MoveRun", null), InlineData("MoveFlyFast", null)]
    [InlineData("Rotate-X", null), InlineData("Rotate90", null), InlineData("SitDownRightRotate-90", null), InlineData("RhythmSaltoCycle", null), InlineData("RhythmGamePrepareFallDown", null)]
    public void Clips_have_the_moments_that_actions_wait_for(string name, string? moment)
    {
        var clip = Plan.Clip(name);
        Assert.NotNull(clip);
        if (moment is not null) Assert.Contains(clip.Events, e => e.Event.Name == moment);
    }

    [Fact]
    public void Each_trigger_is_taken_up_at_once()
    {
        var friend = new SceneObject("Friend").Add<Animator>(a => a.Plan = Plan);
        Steps(2);
        // This one means something only in the middle of certain motions, and waits for them.
        foreach (var trigger in Plan.TriggerNames.Except(["SpecialStop"]))
        {
            friend.Fire(trigger);
            Steps(2);
            Assert.Equal((trigger, 0f), (trigger, friend.Number(trigger)));
        }
    }
}
