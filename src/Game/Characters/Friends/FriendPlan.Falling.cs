namespace Game.Characters.Friends;

public static partial class FriendPlan
{
    /// <summary>Carried by a finger, dropped, tickled.</summary>
    static void HandsOfTheChild(AnimatorPlan plan)
    {
        // He hangs from the finger and swings behind it.
        plan.State("Drag", new Blend("DragSpeedX", "DragSpeedY",
            (0, 0, Motions.Of("Drag", loop: true)), (-0.4f, 0, Motions.Of("DragLeft", "Drag", loop: true)), (0.4f, 0, Motions.Of("DragRight", "Drag", loop: true)),
            (0, -0.4f, Motions.Of("DragDown", "Drag", loop: true)), (0, 0.4f, Motions.Of("DragUp", "Drag", loop: true)))).Enter("Drag", 0.12f);

        plan.Keep("FallSalto", "Fall").Enter("StartFall & FallingIndex = 1", 0.12f).To("Idle", "!IsFalling");
        plan.Keep("Fall").Enter("StartFall", 0.12f).To("Idle", "!IsFalling");
        // Nearly every drop is a hard landing, so it does not always go the same way.
        foreach (var (state, whim) in new[] { ("HardLandingBounce", " & Whim = 1"), ("HardLandingRoll", " & Whim = 2"), ("HardLanding", "") })
            plan.Do(state, "JumpEnd", 1.2f).Enter($"HitGround{whim}", 0.05f).Mark<HitGroundAnimatorStateBehaviour>().To("Idle", blend: 0.25f);

        // Down to an edge of the screen: he slides off, turns in the air, lies there for a moment and gets up.
        foreach (var (side, when) in new[] { ("Left", "StartComplexFall & ComplexFallDirectionLeft"), ("Right", "StartComplexFall") })
        {
            plan.Do($"FallSlide{side}", "", 0.3f).Enter(when, 0.1f).Mark<ComplexFallSlideAnimatorStateBehaviour>().To($"FallStart{side}", blend: 0.1f);
            plan.Do($"FallStart{side}", "Fall", 0.6f).To("FallGetUp", "!IsComplexFalling", 0.08f).To("FallFree", blend: 0.1f);
        }
        plan.Keep("FallFree", "Fall").To("FallGetUp", "!IsComplexFalling", 0.08f);
        plan.Do("FallFromPeek", "Fall", 0.4f).Enter("LookOutOfScreenFall", 0.1f).Mark<ComplexFallStartFallAnimatorStateBehaviour>()
            .To("FallFromPeekFree", blend: 0.1f);
        plan.Keep("FallFromPeekFree", "Fall");
        plan.Do("FallGetUp", "HardLanding", 1.2f).Enter("LookOutOfScreenHitGround", 0.06f).Mark<ComplexFallGetUpAnimatorStateBehaviour>().To("Idle", blend: 0.25f);

        // Each stroke of the finger asks for one more round; after the last one he gets his breath back. A round and what follows it last longer than
        // the two seconds after which the action counts as ending. The finger may be gone before the first round; he laughs all the same.
        plan.Do("TicklingStart", "", 0.25f).Enter("StartTickling", 0.1f).Mark<TicklingStartAnimatorStateBehaviour>()
            .To("TicklingBreath", "TicklingIndex = 2", after: 1)
            .To("TicklingCycle2", "TicklingIndex = 1", after: 1).To("TicklingCycle1");
        foreach (var round in new[] { "TicklingCycle1", "TicklingCycle2" })
            plan.Do(round, "Laugh", 1.1f).Mark<TicklingCycleAnimatorStateBehaviour>().To("TicklingEnd", "TicklingIndex = 3", after: 1)
                .To("TicklingCycle1", "TicklingIndex = 0", after: 1)
                .To("TicklingCycle2", "TicklingIndex = 1", after: 1).To("TicklingBreath");
        plan.Do("TicklingBreath", "", 0.9f).To("TicklingCycle1", "TicklingIndex = 0").To("TicklingCycle2", "TicklingIndex = 1").To("TicklingEnd");
        plan.Do("TicklingEnd", "", 0.6f).Mark<TicklingEndAnimatorStateBehaviour>().To("TicklingCycle1", "TicklingIndex = 0")
            .To("TicklingCycle2", "TicklingIndex = 1").To("Idle", blend: 0.25f);
    }

    /// <summary>Sitting, lying and sleeping.</summary>
    static void Resting(AnimatorPlan plan)
    {
        foreach (var way in Enum.GetValues<SitDownTypeEnum>().Reverse())
        {
            var (name, plain) = (way == SitDownTypeEnum.None ? "" : $"{way}", way == SitDownTypeEnum.None);
            var index = plain ? "" : $" & SitDownIndex = {(int)way}";
            plan.Do($"SitDown{name}", plain ? "" : "SitDown").Enter($"SitDown{index}", 0.12f).Mark<SitDownAnimatorStateBehaviour>().To($"Sit{name}", blend: 0.12f);
            plan.State($"SitAtOnce{name}", Motions.Of("SitAtOnce", "", 0.05f)).Enter($"SitDownImmediate{index}", 0)
                .Mark<SitDownAnimatorStateBehaviour>().To($"Sit{name}", blend: 0);
            plan.Keep($"Sit{name}", plain ? "" : "Sit").To("StandUp", "!IsSitting", 0.12f);
            foreach (var other in Enum.GetValues<SitDownTypeEnum>()[1..]) if (other != way) plan.To($"Sit{other}", $"SitDownIndex = {(int)other}", 0.3f);
        }
        plan.Do("StandUp").Mark<StandUpAnimatorStateBehaviour>().To("Idle", blend: 0.2f);

        foreach (var (side, oriented) in new[] { ("Left", " & IsOrientedLeft"), ("Right", "") })
        {
            plan.Do($"SitDown{side}Rotate-90", "", 0.6f).Enter($"RotateSitting & RotateAngle < 0{oriented}").To("Sit", blend: 0.2f);
            plan.Do($"SitDown{side}Rotate90", "", 0.6f).Enter($"RotateSitting{oriented}").To("Sit", blend: 0.2f);
        }

        plan.Do("FallAsleep", "SlumpDown").Enter("Sleep", 0.2f).To("NodOff", blend: 0.1f);
        plan.Do("NodOff").To("Sleep", blend: 0.2f);
        plan.Keep("Sleep").To("WakeUp", "!IsSleeping", 0.2f).To("SleepNearTree", "SleepIndex = 2", 0.4f);
        plan.Keep("SleepNearTree", "Sleep").To("WakeUp", "!IsSleeping", 0.2f);
        plan.Do("WakeUp").Mark<WakeUpAnimatorStateBehaviour>().To("Idle", blend: 0.25f);
    }

    /// <summary>Stuck in the ground up to the belly. "FallInsideFloorStateIndex" is how far things have come, "...2" his mood there.</summary>
    static void InTheFloor(AnimatorPlan plan)
    {
        plan.Keep("FloorStuck", "", 2).Enter("FallInsideFloor & FallInsideFloorStateIndex = 1", 0.2f);
        Moods("FloorStuck");
        plan.Do("FloorSink", "", 0.4f).Enter("FallInsideFloor", 0.1f).Mark<FallInsideFloorFallStartAnimatorStateBehaviour>().To("FloorFall", blend: 0.1f);
        plan.Keep("FloorFall", "Fall").To("FloorLand", "FallInsideFloorStateIndex = 1", 0.06f).To("FloorPop", "FallInsideFloorStateIndex = 2", 0.06f);
        plan.Do("FloorLand", "", 0.6f).Mark<FallInsideFloorFallLandAnimatorStateBehaviour>().To("FloorStuck", blend: 0.2f);

        plan.Do("FloorTryEscape", "", 1.8f).Mark<FallInsideFloorTryEscapeAnimatorStateBehaviour>().To("FloorStuck", blend: 0.2f);
        Moods("FloorTryEscape");
        plan.Keep("FloorLookBehind", "", 2);
        Moods("FloorLookBehind");
        plan.State("FloorPulled", new Blend("FallInsideFloorPullX", "FallInsideFloorPullY",
            (0, 0, Motions.Of("FloorPulled", loop: true)), (-1, 0, Motions.Of("FloorPulledLeft", "FloorPulled", loop: true)), (1, 0, Motions.Of("FloorPulledRight", "FloorPulled", loop: true)),
            (0, 1, Motions.Of("FloorPulledUp", "FloorPulled", loop: true)), (0, -1, Motions.Of("FloorPulledDown", "FloorPulled", loop: true))));
        Moods("FloorPulled");

        plan.Do("FloorPop", "JumpStart", 0.35f).Mark<FallInsideFloorFlyingStartAnimatorStateBehaviour>().To("FloorFlyUp", blend: 0.1f);
        plan.Keep("FloorFlyUp", "JumpFly").To("FloorFlyTurn", "FallInsideFloorStateIndex = 3", 0.1f).To("FloorLandBack", "FallInsideFloorStateIndex = 4", 0.1f);
        plan.Do("FloorFlyTurn", "JumpFly", 0.2f).Mark<FallInsideFloorChangedFlyingDirectionAnimatorStateBehaviour>().To("FloorFlyDown", blend: 0.1f);
        plan.Keep("FloorFlyDown", "Fall").To("FloorLandBack", "FallInsideFloorStateIndex = 4", 0.06f);
        plan.Do("FloorLandBack", "JumpEnd").Mark<FallInsideFloorLandBackAnimatorStateBehaviour>().To("Idle", blend: 0.2f);

        void Moods(string from)
        {
            plan.To("FloorPop", "FallInsideFloorStateIndex = 2", 0.06f);
            foreach (var (mood, index) in new[] { ("FloorStuck", 0), ("FloorTryEscape", 1), ("FloorPulled", 2), ("FloorLookBehind", 3) })
                // Trying to get out is played to its end, however soon the mood changes.
                if (mood != from && from != "FloorTryEscape") plan.To(mood, $"FallInsideFloorStateIndex2 = {index}", 0.25f);
        }
    }
}
