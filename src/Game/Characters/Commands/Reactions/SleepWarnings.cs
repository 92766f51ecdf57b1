namespace Game.Characters.Commands.Reactions;

// Warnings may be called off when the game goes on.

/// <summary>The friends will soon be tired: today's play time is nearly over.</summary>
public sealed class CharacterComplexCommandSleepWarning : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["SleepWarning"];

    public CharacterComplexCommandSleepWarning(CharacterBehaviorController behaviorController, Action? onComplete, Action? onCancel = null) : base(behaviorController) =>
        SayReply(SoundBankIds[0], onComplete, onCancel);
}

/// <summary>It is even closer.</summary>
public sealed class CharacterComplexCommandSleepWarningSoon : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["SleepWarningSoon"];

    public CharacterComplexCommandSleepWarningSoon(CharacterBehaviorController behaviorController, Action? onComplete, Action? onCancel = null) : base(behaviorController) =>
        SayReply(SoundBankIds[0], onComplete, onCancel);
}

/// <summary>Now they go to bed.</summary>
public sealed class CharacterComplexCommandSleepWarningInstant : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["SleepWarningInstant"];

    public CharacterComplexCommandSleepWarningInstant(CharacterBehaviorController behaviorController, Action? onComplete, Action? onCancel = null) : base(behaviorController) =>
        SayReply(SoundBankIds[0], () =>
        {
            ServiceLocator.Resolve<Director>()?.SaidGoodNight = true;
            onComplete?.Invoke();
        }, onCancel);
}

/// <summary>They have watched long enough: now comes a game.</summary>
public sealed class CharacterComplexCommandGameWarningInstant : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["GameWarningInstant1", "GameWarningInstant2"];

    public CharacterComplexCommandGameWarningInstant(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController, onComplete) =>
        SayReply(SoundBankIds[0], () => SayReply(SoundBankIds[1], OnComplete));
}
