using Game.Audio;
using Game.Characters.Commands.Reactions;

namespace Places.Playground;

/// <summary>Lets the friends speak by turns. The others are silent and look at the speaker.</summary>
sealed class Conversation(List<CharacterAnimationController> friends)
{
    int turn, number;

    /// <summary>One of them says something of this kind: "CorrectAction", "GoodMorning".</summary>
    /// <param name="with">The gesture that goes with it; None picks any.</param>
    public void Say(string group, GestureTypeEnum with = GestureTypeEnum.None)
    {
        if (Next(name => SoundBank.Instance.GetSoundById(name, group) is { } line ? [line] : null) is { } turn) Talk(turn.Friend, turn.Lines, with);
        // If nobody has such a line, one of them still makes the gesture.
        else Gesture(friends[this.turn = (this.turn + 1) % friends.Count], HandsFor(with));
    }

    static GestureTypeEnum HandsFor(GestureTypeEnum wish) => wish == GestureTypeEnum.None ? GestureTypeEnum.TalkInterrupt1 + World.Looks.Int(0, 5) : wish;

    /// <summary>They count by turns.</summary>
    public void Count()
    {
        if (Next(name => SoundBank.Instance.GetSoundsByNumber(name, number)) is not { } turn) return;
        number = (number + 1) % 100;
        Talk(turn.Friend, turn.Lines);
    }

    public void CallChild()
    {
        if (Next(name => SoundBank.Instance.CallChild(name) is { } line ? [line] : null) is { } turn) Talk(turn.Friend, turn.Lines);
    }

    /// <summary>The main friend asks to be washed, in several steps, with the child's name among them.</summary>
    public void AskForBath(bool urgently)
    {
        var friend = friends.Find(f => f.Object.Get<CharacterPivot>()!.CharacterName == CharacterNamesEnum.Zimble)!;
        var who = friend.Object.Get<CharacterBehaviorController>()!;
        TakeWord(friend);
        _ = urgently
            ? new CharacterComplexCommandDirtHardWarning(who, () => GiveWord(friend), () => GiveWord(friend)) as CharacterComplexCommandBase
            : new CharacterComplexCommandDirtWarning(who, () => GiveWord(friend), () => GiveWord(friend));
    }

    /// <summary>The next one who knows what to say.</summary>
    (CharacterAnimationController Friend, List<Sound?> Lines)? Next(Func<CharacterNamesEnum, List<Sound?>?> words)
    {
        foreach (var _ in friends)
        {
            var friend = friends[turn = (turn + 1) % friends.Count];
            if (words(friend.Object.Get<CharacterPivot>()!.CharacterName) is { } lines) return (friend, lines);
        }
        return null;
    }

    void Talk(CharacterAnimationController friend, List<Sound?> lines, GestureTypeEnum with = GestureTypeEnum.None)
    {
        TakeWord(friend);
        Gesture(friend, HandsFor(with));
        Say(0);

        void Say(int line)
        {
            if (line < lines.Count) _ = new ActionSpeak(friend, lines[line], () => Say(line + 1), () => GiveWord(friend));
            else GiveWord(friend);
        }
    }

    void TakeWord(CharacterAnimationController friend)
    {
        foreach (var other in friends)
        {
            if (other == friend) continue;
            if (other.HasActiveAction<ActionSpeak>()) _ = new ActionSpeak(other, null);
            other.Object.Get<Curiosity>()!.Attend(friend.Object.Get<CharacterPivot>()!.Head!);
        }
        friend.Object.Get<Curiosity>()!.Attend(friend.Object.Get<CharacterPivot>()!.HeadLookAtPoint!);
        if (Stands(friend)) Stand(friend, BaseIdleTypeEnum.Speak);
    }

    /// <summary>Called when he has finished speaking.</summary>
    static void GiveWord(CharacterAnimationController friend)
    {
        if (Stands(friend)) Stand(friend, BaseIdleTypeEnum.IdleWithBreaks);
    }

    static void Gesture(CharacterAnimationController friend, GestureTypeEnum gesture)
    {
        // A friend who drives the toy car keeps his hands on the wheel.
        if (friend.Object.Parent is null) _ = new ActionGesture(friend, gesture);
    }

    /// <summary>False while he walks or turns; he can speak meanwhile.</summary>
    static bool Stands(CharacterAnimationController friend) => friend.GetActionInChannel(BodyChanelEnum.Base) is CharacterActionIdle;

    static void Stand(CharacterAnimationController friend, BaseIdleTypeEnum how) => _ = new CharacterActionIdle(friend, how, null, null, setKinematicImmediately: false);
}
