using Game.Audio;

namespace Game.Characters.Commands.Reactions;

/// <summary>Says the steps of a sequence one after the other; some of them are the child's name.</summary>
public abstract class CharacterComplexCommandSequence : CharacterComplexCommandBase
{
    readonly ReplicsListUnitElement? currentReplicsListUnit;
    readonly Action? onCancel;
    int index;

    protected CharacterComplexCommandSequence(CharacterBehaviorController behaviorController, string unit, Action? onComplete, Action? onCancel) : base(behaviorController, onComplete)
    {
        this.onCancel = onCancel;
        currentReplicsListUnit = SoundBank.Instance.GetReplicsListUnitById(behaviorController.CharacterName, unit);
        SayNext();
    }

    void SayNext()
    {
        if (currentReplicsListUnit is not { } unit || index >= unit.SingleElements.Count) InvokeComplete();
        else action = new ActionSpeak(animationController, Clip(unit.SingleElements[index++]), SayNext, onCancel);
    }

    Sound? Clip(ReplicsListUnitSingleElement step) =>
        step.IsName ? SoundBank.Instance.CallChild(behaviorController.CharacterName) : SoundBank.Instance.GetSound(step.replie);
}

/// <summary>He is getting dirty.</summary>
public sealed class CharacterComplexCommandDirtWarning(CharacterBehaviorController behaviorController, Action? onComplete, Action? onCancel = null)
    : CharacterComplexCommandSequence(behaviorController, "DirtWarning", onComplete, onCancel);

/// <summary>He really must be washed.</summary>
public sealed class CharacterComplexCommandDirtHardWarning(CharacterBehaviorController behaviorController, Action? onComplete, Action? onCancel = null)
    : CharacterComplexCommandSequence(behaviorController, "DirtHardWarning", onComplete, onCancel);
