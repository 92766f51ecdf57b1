/*
 * Builds the part of the Body layer in which a friend peeks in from an edge of the screen,
 * performs one-off tricks, kicks, rushes, looks down or sits in a box. Make calls Peeking and then
 * Tricks while that layer is open, and both only add rows to the plan they receive. A trigger
 * picks the entry state, an index picks the variant, and flags or further index values lead on
 * until the state returns to Idle. Entries with a bare trigger stand after the ones that also test
 * an index, because they would match those cases too.
 */
namespace Game.Characters.Friends;

public static partial class FriendPlan
{
    /// <summary>Looking in from behind an edge of the screen, a little at first and further when asked.</summary>
    static void Peeking(AnimatorPlan plan)
    {
        // The position is the value of LookOutOfScreenIndex1, so new edges can't be put in
        // between. The short edges repeat the order of the long ones four places later: i = 6 is
        // RightShort, and 6 % 4 = 2 gives Right, whose clips it borrows where it has none.
        string[] edges = ["Bottom", "Left", "Right", "Top", "BottomShort", "LeftShort", "RightShort", "TopShort"];
        // The first one is for everybody who names none, so it comes last.
        for (var i = edges.Length - 1; i >= 0; i--)
        {
            var (edge, side) = (edges[i], edges[i % 4]);
            // The seconds count only for a borrowed clip or a plain pose; a clip with the state's
            // own name keeps its length.
            plan.Do($"PeekIn{edge}", $"PeekIn{side}", 0.8f)
                .Enter(i == 0 ? "LookOutOfScreen" : $"LookOutOfScreen & LookOutOfScreenIndex1 = {i}", 0).Mark<LookFromBottomEnterStateBehaviour>()
                .To($"Peek{edge}", blend: 0.15f);
            plan.Keep($"Peek{edge}", $"Peek{side}", 2.6f).To($"PeekOut{edge}", "!IsLookingOutOfScreen", 0.1f)
                .To($"PeekMore{edge}", "LookOutOfScreenIndex3 = 2", 0.15f).To($"PeekPlay{edge}", "LookOutOfScreenIndex2 = 1", 0.2f);
            plan.Do($"PeekPlay{edge}", $"PeekPlay{side}").To($"PeekOut{edge}", "!IsLookingOutOfScreen", 0.1f)
                .To($"PeekMore{edge}", "LookOutOfScreenIndex3 = 2", 0.15f).To($"Peek{edge}", blend: 0.2f);
            // Doesn't test IsLookingOutOfScreen itself. If the flag falls during this move,
            // PeekFar follows first and then leads to PeekOut.
            plan.Do($"PeekMore{edge}", $"PeekMore{side}").Mark<LookFromBottomSecondStageEnterStateBehaviour>().To($"PeekFar{edge}", blend: 0.15f);
            plan.Keep($"PeekFar{edge}", $"PeekFar{side}", 2.4f).To($"PeekOut{edge}", "!IsLookingOutOfScreen", 0.15f)
                .To($"Peek{edge}", "LookOutOfScreenIndex3 = 1", 0.3f);
            plan.Do($"PeekOut{edge}", $"PeekOut{side}").Mark<LookFromBottomExitStateBehaviour>().To("Idle", blend: 0);
        }
    }

    static void Tricks(AnimatorPlan plan)
    {
        // The first enum value is skipped and gets no state here. A new trick gets both its states
        // from this loop, with the hop until it has a clip.
        foreach (var trick in Enum.GetValues<ActionOnceTypeEnum>()[1..])
        {
            var clip = Motions.Of($"{trick}", trick == ActionOnceTypeEnum.VavoCatchingTale ? "TailChase" : "Hop");
            // Only this first run carries the mark. Repeats happen in the second state, so they
            // don't enter a marked state again.
            plan.State($"Once{trick}", clip).Enter($"ActionOnce & ActionOnceIndex = {(int)trick}").Mark<ActionOnceAnimatorStateBehaviour>()
                .To($"{trick}On", blend: 0.1f);
            // The flag is still set when the motion was asked for a certain time.
            plan.State($"{trick}On", clip).To("Idle", "!IsActionOnce", 0.2f).To($"{trick}On", blend: 0.1f);
        }
        // Catches an ActionOnceIndex for which the loop made no state.
        plan.Do("AnyTrick", "Hop").Enter("ActionOnce").Mark<ActionOnceAnimatorStateBehaviour>().To("Idle");

        // He takes aim until the game says go.
        plan.Keep("KickAim", "", 1).Enter("Kick").To("KickBall", "KickIndex = 1", 0.08f);
        // The mark is here and not on KickAim, so it belongs to the kick and not to the time spent
        // aiming. The clip is called Kick, unlike the state, hence State instead of Do.
        plan.State("KickBall", Motions.Of("Kick")).Mark<ActionOnceAnimatorStateBehaviour>().To("Idle", blend: 0.2f);

        // Runs with a temperament: with smoking heels, into a wall, or on the spot first.
        plan.Keep("RushFluterPrepareLeft", "Run").Mark<SpecialMoveFluterRunPrepareAnimatorStateBehaviour>()
            .Enter("SpecialMove & SpecialMoveIndex = 4").To("RushFluter", after: 1);
        plan.Keep("RushFluterPrepare", "Run").Mark<SpecialMoveFluterRunPrepareAnimatorStateBehaviour>().Enter("SpecialMove & SpecialMoveIndex = 5")
            .To("RushFluter", after: 1);
        // Has no trigger of its own; both preparations end here. Clearing IsSpecialMoving brakes
        // first, while SpecialStop goes straight to Idle.
        plan.Keep("RushFluter", "Run").To("RushBrake", "!IsSpecialMoving", 0.1f).To("Idle", "SpecialStop");
        plan.Keep("RushIntoWallLeft", "Run").Enter("SpecialMove & SpecialMoveIndex = 3").To("RushPlugIn", "IsSpecialMoveStaying", 0.06f)
            .To("RushBrake", "!IsSpecialMoving", 0.1f).To("Idle", "SpecialStop");
        plan.Keep("RushIntoWall", "Run").Enter("SpecialMove & SpecialMoveIndex = 2").To("RushPlugIn", "IsSpecialMoveStaying", 0.06f)
            .To("RushBrake", "!IsSpecialMoving", 0.1f).To("Idle", "SpecialStop");
        // Takes each SpecialMoveIndex other than 2 to 5, for example 1.
        plan.Keep("Rush", "Run").Enter("SpecialMove").To("RushBrake", "!IsSpecialMoving", 0.1f).To("Idle", "SpecialStop");
        plan.Do("RushBrake", "", 0.7f).Mark<SpecialMoveWithBreakAnimatorStateBehaviour>().To("Idle", blend: 0.2f);
        plan.Do("RushPlugIn", "", 0.5f).Mark<SpecialMovePlugInAnimatorStateBehaviour>().To("RushPlugged", blend: 0.1f);
        // Holds him in the wall until IsSpecialMoveStaying is cleared; neither IsSpecialMoving nor
        // SpecialStop is asked here.
        plan.Keep("RushPlugged", "", 2).To("RushPlugOut", "!IsSpecialMoveStaying", 0.1f);
        plan.Do("RushPlugOut", "", 0.8f).Mark<SpecialMovePlugOutAnimatorStateBehaviour>().To("Idle", blend: 0.2f);

        plan.Do("LookDownWaving", "Wave").Enter("SpecialLookDown & SpecialLookDownIndex = 1").Mark<SpecialMoveLookDownAnimatorStateBehaviour>()
            .To("LookDownInvite", "SpecialLookDownIndex = 2", 0.2f).To("Idle");
        plan.Do("LookDownInvite", "Wave").Enter("SpecialLookDown & SpecialLookDownIndex = 2").Mark<SpecialMoveLookDownAnimatorStateBehaviour>()
            .To("LookDownWaving", "SpecialLookDownIndex = 1", 0.2f).To("Idle");
        // An index that turns to 1 or 2 while he looks down still leads to the waving or the
        // invitation.
        plan.Do("LookDown", "", 1.6f).Enter("SpecialLookDown").Mark<SpecialMoveLookDownAnimatorStateBehaviour>()
            .To("LookDownWaving", "SpecialLookDownIndex = 1", 0.2f).To("LookDownInvite", "SpecialLookDownIndex = 2", 0.2f).To("Idle");

        plan.Do("BoxLook", "PeekPlayBottom", 2).Enter("LookFromBox", 0).Mark<BoxActionEndAnimatorStateBehaviour>().To("BoxSit");
        // No transition leads out, so he sits until another trigger, such as JumpFromBox, takes
        // him away.
        plan.Keep("BoxSit", "Sit").Enter("SitInBox", 0);
        // The Jump event comes at 0.3 of the length, which is 0.27 seconds in a borrowed clip of
        // 0.9. A clip of its own that already has the event keeps its own moment.
        plan.Do("BoxJump", "JumpStart", 0.9f, false, (0.3f, "Jump")).Enter("JumpFromBox", 0.08f).Mark<BoxActionEndAnimatorStateBehaviour>().To("Idle");
    }
}
