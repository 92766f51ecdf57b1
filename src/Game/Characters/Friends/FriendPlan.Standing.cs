using Game.Characters.Clips;

namespace Game.Characters.Friends;

public static partial class FriendPlan
{
    /// <summary>How many idle breaks there are, and the number of the one in which he scratches himself. Each friend has his own clips for them.</summary>
    const int Breaks = 5, SpeakBreaks = 5, ItchBreak = 6;

    static void Standing(AnimatorPlan plan)
    {
        plan.Keep("Idle", "Stand").Mark<CalmDown>().Enter("BaseStop & BaseIdleIndex != 1 & IdleStandIndex != 1", 0.3f).To("IdleOther", "IdleStandIndex = 1", 0.4f);
        PassTheTime(plan);
        plan.Keep("IdleOther", "Stand").Mark<CalmDown>().Enter("BaseStop & BaseIdleIndex != 1 & IdleStandIndex = 1", 0.3f).To("Idle", "IdleStandIndex != 1", 0.4f);
        PassTheTime(plan);
        plan.Keep("IdleSpeak", "Stand").Mark<CalmDown>().Enter("BaseStop & BaseIdleIndex = 1", 0.3f).To("Idle", "BaseIdleIndex != 1", 0.4f);
        for (var i = 1; i <= SpeakBreaks; i++) plan.To($"SpeakBreak{i}", $"IdleBreakIndex = {i}", 0.25f);

        // They are played to their end, because half a yawn looks wrong, unless he has to speak or to show something.
        string[] breaks = ["LookAround", "Hop", "Yawn", "Clap", "LookAround"], itches = ["Scratch", "Scratching", "Itch"];
        for (var i = 0; i < breaks.Length; i++) Pastime($"IdleBreak{i + 1}", breaks[i]);
        for (var i = 0; i < itches.Length; i++) Pastime($"IdleScratch{i}", itches[i]);
        for (var i = 1; i <= SpeakBreaks; i++) plan.Do($"SpeakBreak{i}", $"TalkInterrupt{i}").To("IdleSpeak", blend: 0.25f);

        void Pastime(string name, string clip) => plan.Do(name, clip).To("Idle", "IsBusy", 0.3f).To("Idle", blend: 0.25f);
    }

    static void PassTheTime(AnimatorPlan plan)
    {
        plan.To("IdleSpeak", "BaseIdleIndex = 1", 0.4f);
        for (var i = 1; i <= Breaks; i++) plan.To($"IdleBreak{i}", $"IdleBreakIndex = {i}", 0.25f);
        for (var i = 0; i < 3; i++) plan.To($"IdleScratch{i}", $"IdleBreakIndex = {ItchBreak} & IdleScratchIndex = {i}", 0.25f);
    }

    /// <summary>A state for each way of walking; "WalkIndex" is its number, and may change on the way.</summary>
    static void Walking(AnimatorPlan plan)
    {
        // The plain walk comes last, because it is also used for an unknown way of walking.
        MoveType[] styles = [.. Enum.GetValues<MoveType>()[2..], MoveType.Walk];
        foreach (var style in styles)
        {
            plan.Keep(StateOf(style), style is MoveType.Run or MoveType.FastRun ? "Run" : "Walk")
                .Enter(style == MoveType.Walk ? "StartWalk" : $"StartWalk & WalkIndex = {(int)style}", 0.2f)
                .Speed("WalkMultiplier").Mark<MoveSubstateMachineAnimatorBehaviour>().To("Idle", "!IsWalking", 0.25f);
            foreach (var other in styles) if (other != style) plan.To(StateOf(other), $"WalkIndex = {(int)other}", 0.25f);
        }

        Turn("Rotate90", "RotateAngle > 90", 0.75f);
        Turn("Rotate30", "RotateAngle > 30 & RotateAngle < 90", 0.55f);
        Turn("Rotate-90", "RotateAngle < -90", 0.75f);
        Turn("Rotate-30", "RotateAngle > -90 & RotateAngle < -30", 0.55f);
        Turn("Rotate-X", "RotateAngle > -30 & RotateAngle < 0", 0.4f);
        // Also for exactly 30 or 90 degrees.
        plan.Do("RotateX", "Walk", 0.4f).Enter("Rotate", 0.12f).To("Idle", blend: 0.2f);

        void Turn(string name, string when, float seconds) => plan.Do(name, "Walk", seconds).Enter($"Rotate & {when}", 0.12f).To("Idle", blend: 0.2f);
    }

    /// <summary>"MoveRun" for Run, and not "MoveMovePullLeft".</summary>
    static string StateOf(MoveType way) => $"Move{$"{way}".Replace("Move", "")}";

    static void Jumping(AnimatorPlan plan)
    {
        var ways = Enum.GetValues<JumpTypeEnum>()[1..];
        // The action carries him through the air and says when he comes down.
        plan.Do("JumpStart").Enter("StartJumping", 0.08f).Mark<JumpStartAnimatorStateBehaviour>();
        foreach (var way in ways) plan.To($"Jump{way}", $"JumpIndex = {(int)way}", 0.05f, after: 1);
        plan.To($"Jump{JumpTypeEnum.InPlace}", blend: 0.05f);
        foreach (var way in ways)
        {
            var end = way switch
            {
                JumpTypeEnum.ForwardWithSitDown or JumpTypeEnum.SittingDown => "Sitting",
                JumpTypeEnum.ForwardWithHardFall => "Hard",
                _ => ""
            };
            plan.Do($"Jump{way}", "JumpFly").Speed("JumpMultiplier").To($"JumpEnd{end}", "!IsJumping & LandAfterJumping", 0.06f)
                .To($"JumpEnd{(end.Length > 0 ? end : "Soft")}", "!IsJumping", 0.12f);
        }
        plan.Do("JumpEnd").Mark<JumpEndAnimatorStateBehaviour>().To("Idle");
        plan.Do("JumpEndSoft", "", 0.25f).Mark<JumpEndAnimatorStateBehaviour>().To("Idle");
        plan.Do("JumpEndHard", "HardLanding").Mark<JumpEndAnimatorStateBehaviour>().To("Idle", blend: 0.25f);
        plan.Do("JumpEndSitting", "SitDown").Mark<JumpEndAnimatorStateBehaviour>().To("Sit", "IsSitting", after: 1).To("StandUp");

        plan.Do("JumpOnWallStart", "JumpStart").Enter("JumpOnWall", 0.08f).Mark<JumpOnWallStartAnimatorStateBehaviour>().To("JumpOnWallMiddle", blend: 0.05f);
        plan.Do("JumpOnWallMiddle", "JumpFly", 0.5f).To("JumpOnWallEnd", blend: 0.06f);
        plan.Do("JumpOnWallEnd", "JumpEnd").Mark<JumpOnWallEndAnimatorStateBehaviour>().To("Idle");
    }
}
