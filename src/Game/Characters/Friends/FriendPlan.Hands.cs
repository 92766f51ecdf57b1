using Game.Characters.Clips;

namespace Game.Characters.Friends;

public static partial class FriendPlan
{
    const int Holds = 7;

    static void Gestures(AnimatorPlan plan)
    {
        plan.State("HandsIdle").Enter("HandsActionCancel", 0.25f).Enter("StartTickling2", 0.2f).Mark(new HandsIdleAnimatorStateBehaviour(), new CalmDown());
        for (var i = 1; i <= Holds; i++) plan.To($"Hold{i}", $"IsCarrying & HoldActionIndex = {i}", 0.2f);

        // Children poke a friend again and again, so he reacts in several ways.
        foreach (var (whim, state) in new[] { (1, "TapReactionAgain"), (2, "TapReactionSpin") })
        {
            plan.State(state, Motions.Gesture(state));
            Gesture<GestureAnimatorStateBehaviour>(state, $"GestureAction & GestureActionIndex = {(int)GestureTypeEnum.TapReaction} & Whim = {whim}",
                "IsInGestureAction").Speed("GestureSpeedMultiplier");
        }
        foreach (var gesture in Enum.GetValues<GestureTypeEnum>()[1..])
        {
            plan.State($"{gesture}", Motions.Gesture($"{gesture}"));
            Gesture<GestureAnimatorStateBehaviour>($"{gesture}", $"GestureAction & GestureActionIndex = {(int)gesture}", "IsInGestureAction")
                .Speed("GestureSpeedMultiplier");
        }
        plan.State("AnyGesture", Motions.Gesture("AnyGesture", "TalkInterrupt1"));
        Gesture<GestureAnimatorStateBehaviour>("AnyGesture", "GestureAction", "IsInGestureAction");

        foreach (var gesture in Enum.GetValues<TargetedGestureTypeEnum>()[1..])
        {
            // The first event starts the reaching arm, the second one tells half a second later that the hand has arrived.
            if (gesture == TargetedGestureTypeEnum.HideAndShowItem)
                plan.Do("AimedHideAndShowItem", "", 1.6f, false, (0.22f, "HideItem"), (0.55f, "TargetedGestureActionTargetReached"), (0.58f, "UnhideItem"));
            else plan.Do($"Aimed{gesture}", "", 1.2f, false, (0.15f, "TargetedGestureActionEnableIK"), (0.58f, "TargetedGestureActionTargetReached"));
            Gesture<TargetedGestureAnimatorStateBehaviour>($"Aimed{gesture}", $"TargetedGestureAction & TargetedGestureActionIndex = {(int)gesture}",
                "IsInTargetedGestureAction");
        }
        plan.Do("AnyAimed", "AimedIndexFingerRight");
        Gesture<TargetedGestureAnimatorStateBehaviour>("AnyAimed", "TargetedGestureAction", "IsInTargetedGestureAction");

        plan.State("DizzyWithYawnEnding", Motions.Gesture("DizzyWithYawnEnding", "Yawn", 2.4f));
        Gesture<ComplexGestureAnimatorStateBehaviour>("DizzyWithYawnEnding", "ComplexGestureAction", "IsInComplexGestureAction");

        // He plays one note with the stick. Until the next one comes, he takes a deep breath now and then; when the tune is over, only a calm one.
        foreach (var note in Enum.GetValues<NoteStickGestureTypeEnum>()[1..])
        {
            plan.Do($"Stick{note}", "", 0.6f);
            Gesture<GestureAnimatorStateBehaviour>($"Stick{note}", $"NoteStickAction & NoteStickIndex = {(int)note}", "IsInGestureAction");
        }
        plan.Do("StickRest", "", 0.8f);
        Gesture<GestureAnimatorStateBehaviour>("StickRest", "NoteStickAction", "IsInGestureAction").Enter("NoteStickBreak & NoteStickIndex = 0");
        plan.Do("StickBreak", "", 0.8f);
        Gesture<GestureAnimatorStateBehaviour>("StickBreak", "NoteStickBreak", "IsInGestureAction");

        // A gesture plays once, or repeats as long as its flag is set.
        AnimatorPlan Gesture<T>(string state, string when, string again) where T : StateMark, new() =>
            plan.Enter(when, 0.15f).Mark<T>().To(state, again, 0.2f, after: 1).To("HandsIdle", blend: 0.3f);
    }

    static void Carrying(AnimatorPlan plan)
    {
        foreach (var take in Enum.GetValues<TakeTypeEnum>()[1..])
        {
            var hidden = take is TakeTypeEnum.RightHidden or TakeTypeEnum.LeftHidden or TakeTypeEnum.NoteStick
                or TakeTypeEnum.RightHiddenSecond or TakeTypeEnum.LeftHiddenSecond;
            plan.Do($"Take{take}", hidden ? "" : "Take", 0.8f, false, (0.5f, hidden ? "TakeItemHidden" : "TakeItem"))
                .Enter($"TakeAction & TakeActionIndex = {(int)take}").Mark<TakeAnimatorStateBehaviour>().To("HandsIdle", blend: 0.2f);
            plan.Do($"Put{take}", hidden ? "" : "Put", 0.8f, false, (0.5f, hidden ? "PutItemHidden" : "PutItem"))
                .Enter($"PutAction & TakeActionIndex = {(int)take}").Mark<PutAnimatorStateBehaviour>().To("HandsIdle", blend: 0.25f);
        }
        plan.Do("Take", "", 0.8f, false, (0.5f, "TakeItem")).Enter("TakeAction").Mark<TakeAnimatorStateBehaviour>().To("HandsIdle", blend: 0.2f);
        plan.Do("Put", "", 0.8f, false, (0.5f, "PutItem")).Enter("PutAction").Mark<PutAnimatorStateBehaviour>().To("HandsIdle", blend: 0.25f);
        plan.Do("Drop", "", 0.6f, false, (0.4f, "DropItem")).Enter("DropAction").Mark<PutAnimatorStateBehaviour>().To("HandsIdle", blend: 0.25f);
        for (var i = 1; i <= Holds; i++)
        {
            plan.Keep($"Hold{i}").To("HandsIdle", "!IsCarrying", 0.25f);
            for (var other = 1; other <= Holds; other++) if (other != i) plan.To($"Hold{other}", $"HoldActionIndex = {other}", 0.25f);
        }
    }

    /// <summary>
    /// A feeling plays once, and then its marked state ends. If its flag is still set, the feeling goes on until the flag is cleared.
    /// </summary>
    static void Feelings(AnimatorPlan plan)
    {
        plan.State("Calm");
        foreach (var emotion in Enum.GetValues<AnimatedEmotionTypeEnum>()[1..])
        {
            plan.Do($"{emotion}", "", 1.2f).Enter($"StartEmotion & EmotionIndex = {(int)emotion}", 0.12f).Mark<EmotionAnimatorStateBehaviour>()
                .To($"{emotion}On", blend: 0.2f);
            plan.State($"{emotion}On", Motions.Of($"{emotion}")).To("Calm", "!IsEmoting", 0.25f).To($"{emotion}On", blend: 0.1f);
        }
        plan.Do("AnyFeeling", "Yes").Enter("StartEmotion").Mark<EmotionAnimatorStateBehaviour>().To("Calm");
        foreach (var cry in Enum.GetValues<CryStateEnum>().Reverse())
        {
            var plain = cry == CryStateEnum.None;
            plan.Keep(plain ? "Cry" : $"Cry{cry}", "", 1.6f).Enter(plain ? "StartCry" : $"StartCry & CryIndex = {(int)cry}", 0.3f).To("Calm", "!IsCrying", 0.4f);
            foreach (var other in Enum.GetValues<CryStateEnum>()[1..]) if (other != cry) plan.To($"Cry{other}", $"CryIndex = {(int)other}", 0.3f);
        }
    }
}
