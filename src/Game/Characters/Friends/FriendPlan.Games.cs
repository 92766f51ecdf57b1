namespace Game.Characters.Friends;

public static partial class FriendPlan
{
    /// <summary>What he does in games that move the world past him.</summary>
    static void Games(AnimatorPlan plan)
    {
        Runner(plan);
        Platforms(plan);
        Rhythm(plan);

        // Over the ground he leans into the wind, in the air he lies on it.
        plan.State("FlyHero", new Blend("FlyHeroX", "FlyHeroY",
            (0, 0, Motions.Of("FlyHeroStand", "Stand", loop: true)), (1, 0, Motions.Of("FlyHeroRun", "Run", loop: true)),
            (0, 1, Motions.Of("FlyHeroHover", "JumpFly", 1, true)), (1, 1, Motions.Of("MoveFlyFast", "JumpFly", 1, true)))).Enter("EnterFlyHeroGame", 0.2f);
    }

    static void Runner(AnimatorPlan plan)
    {
        plan.Keep("RunnerStand", "Stand").Enter("EnterSliderGame", 0.2f);
        RunBy();
        foreach (var (gait, index, like) in new[] { ("Back", -1, "Walk"), ("Spot", 0, "Walk"), ("Slow", 1, "Walk"), ("", 2, "Run"), ("Fast", 3, "Run") })
        {
            plan.Keep($"Runner{(gait == "" ? "Run" : gait)}", like).Speed("SliderGameRunSpeed").To("RunnerStand", "!IsSliderGameRunning", 0.2f);
            RunBy(index);
        }
        plan.Do("RunnerJumpUp", "JumpStart", 0.2f).Enter("SliderGameJump & SliderGameJumpIndex = 1", 0.06f).To("RunnerSalto", blend: 0.06f);
        plan.Do("RunnerSalto", "JumpSalto", 0.5f).To("RunnerLand", "!IsSliderGameJumping", 0.06f);
        plan.Do("RunnerJump", "JumpStart", 0.2f).Enter("SliderGameJump", 0.06f).To("RunnerFly", blend: 0.06f);
        plan.Do("RunnerFly", "JumpFly", 0.5f).To("RunnerLand", "!IsSliderGameJumping", 0.06f);
        // He is still high up when he reaches for the ground, and this is how long the rest of his arc takes.
        plan.Do("RunnerLand", "JumpEnd", 0.6f).Mark<JumpEndAnimatorStateBehaviour>().To("RunnerStand", blend: 0.1f);

        plan.Do("RunnerStumble", "HardLanding", 0.9f, false, (0.4f, "StopMove")).Enter("SliderGameFall & SliderGameShortFall", 0.06f)
            .Mark<FallAnimatorStateBehaviour>().To("RunnerStand", blend: 0.2f);
        plan.Do("RunnerRoll", "HardLanding", 1.5f, false, (0.5f, "StopMove")).Enter("SliderGameFall & SliderGameRolls", 0.06f).Mark<FallAnimatorStateBehaviour>()
            .To("RunnerStand", blend: 0.15f);
        plan.Do("ScrollerFall", "HardLanding", 1.6f, false, (0.5f, "StopMove")).Enter("SliderGameFall", 0.06f).Mark<FallAnimatorStateBehaviour>()
            .To("RunnerStand", blend: 0.2f);
        plan.Do("RunnerFallBack", "HardLanding", 1.4f, false, (0.3f, "StopMove")).Enter("SliderGameFallBack", 0.06f)
            .Mark<FallAnimatorStateBehaviour>().To("RunnerStand", blend: 0.2f);

        void RunBy(int mine = -9)
        {
            foreach (var (state, index) in new[] { ("RunnerBack", -1), ("RunnerSpot", 0), ("RunnerSlow", 1), ("RunnerRun", 2), ("RunnerFast", 3) })
                if (index != mine) plan.To(state, $"IsSliderGameRunning & SliderGameMoveIndex = {index}", 0.2f);
        }
    }

    static void Platforms(AnimatorPlan plan)
    {
        plan.Do("PlatformStart", "JumpStart", 0.4f).Enter("EnterZoraraDadiGame").Mark<ZoraraDadiStartAnimatorStateBehaviour>().To("PlatformJump", blend: 0.1f);
        plan.State("PlatformJump", new Blend("ZoraraDadiGameVerticalSpeed",
            (-1, Motions.Of("PlatformDown", "Fall", 0.6f, true)), (0, Motions.Of("PlatformTop", "JumpFly", 0.6f, true)), (1, Motions.Of("PlatformUp", "JumpFly", 0.6f, true))))
            .Enter("EnterZoraraDadiGameInstant").To("PlatformSalto1", "ZoraraDadiGameJumpType = 1", 0.1f).To("PlatformSalto2", "ZoraraDadiGameJumpType = 2", 0.1f);
        plan.Do("PlatformSalto1", "JumpSalto", 0.5f).To("PlatformJump", "ZoraraDadiGameJumpType = 0", 0.1f);
        plan.Do("PlatformSalto2", "JumpSalto", 0.5f).To("PlatformJump", "ZoraraDadiGameJumpType = 0", 0.1f);
        plan.Keep("PlatformIdle", "Stand").Enter("ZoraraDadiGameIdle");
        plan.Do("PlatformMiss", "Surprised", 0.8f).Enter("ZoraraDadiGameFall").Mark<ZoraraDadiFallAnimatorStateBehaviour>().To("PlatformFall", blend: 0.1f);
        plan.Keep("PlatformFall", "Fall");
    }

    /// <summary>The game stretches each clip to whole beats of its tune.</summary>
    static void Rhythm(AnimatorPlan plan)
    {
        plan.Keep("RhythmIdle", "Stand").Enter("EnterRhythmGame", 0.2f).Enter("RhythmGameIdle", 0.2f).Speed("RhythmGameBaseSpeed");
        plan.Keep("RhythmRun", "Run").Enter("RhythmGameStartRun", 0.2f).Speed("RhythmGameBaseSpeed");
        foreach (var side in new[] { "Right", "Left" })
        {
            var foot = side == "Right" ? " & RhythmGameRightFoot" : "";
            plan.Do($"RhythmShortJump{side}", "Hop", 1).Enter($"RhythmGameShortJump{foot}", 0.08f).Speed($"RhythmGameShortJump{side}Speed");
            plan.Do($"RhythmLongJump{side}", "Hop", 2).Enter($"RhythmGameLongJump{foot}", 0.08f).Speed($"RhythmGameLongJump{side}Speed");
            plan.Do($"RhythmSaltoStart{side}", "JumpStart", 1).Enter($"RhythmGameSalto{foot}", 0.08f).Speed($"RhythmGameSaltoStart{side}Speed")
                .To("RhythmSaltoCycle", blend: 0.1f);
            plan.Do($"RhythmFlyStart{side}", "JumpStart", 1).Enter($"RhythmGameFly{foot}", 0.08f).Speed($"RhythmGameFlyStart{side}Speed")
                .To("RhythmFlyCycle", blend: 0.1f);
        }
        plan.Keep("RhythmSaltoCycle", "JumpSalto", 0.5f).Speed("RhythmGameSaltoCycleSpeed").To("RhythmSaltoEnd", "RhythmGameJumpDown", 0.1f);
        plan.Do("RhythmSaltoEnd", "JumpEnd", 1).Speed("RhythmGameSaltoEndSpeed");
        plan.Keep("RhythmFlyCycle", "JumpFly", 0.5f).Enter("RhythmGameStartFly", 0.1f).Speed("RhythmGameFlyCycleSpeed");
        plan.Do("RhythmFlyEnd", "JumpEnd", 1).Enter("RhythmGameJumpDown", 0.1f).Speed("RhythmGameFlyEndSpeed");
        plan.Do("RhythmGamePrepareFallDown", "Surprised", 1).Enter("RhythmGamePrepareFallDown", 0.1f).Speed("RhythmGamePrepareFallDownSpeed")
            .To("RhythmFall", blend: 0.1f);
        plan.Do("RhythmFallForward", "Fall", 1).Enter("RhythmGameFallForward", 0.1f).Speed("RhythmGameFallForwardSpeed").To("RhythmFall", blend: 0.1f);
        plan.Keep("RhythmFall", "Fall");
    }
}
