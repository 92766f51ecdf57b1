namespace Game.Characters.Commands.Reactions;

// The occasions on which one reply is enough.

/// <summary>Come on, touch it!</summary>
public sealed class CharacterComplexCommandCallToTap : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["CallToTapGood"];

    public CharacterComplexCommandCallToTap(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

/// <summary>Praise after a right answer.</summary>
public sealed class CharacterComplexCommandCorrectAction : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["CorrectAction"];

    public CharacterComplexCommandCorrectAction(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

public sealed class CharacterComplexCommandCorrectActionShort : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["CorrectActionShort"];

    public CharacterComplexCommandCorrectActionShort(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

/// <summary>Comfort after a wrong one.</summary>
public sealed class CharacterComplexCommandWrongAction : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["WrongAction"];

    public CharacterComplexCommandWrongAction(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

public sealed class CharacterComplexCommandWrongActionShort : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["WrongActionShort"];

    public CharacterComplexCommandWrongActionShort(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

/// <summary>For a child who has done nothing for a while.</summary>
public sealed class CharacterComplexCommandNoAction : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["NoAction"];

    public CharacterComplexCommandNoAction(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

public sealed class CharacterComplexCommandInspireUser : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["InspireUser"];

    public CharacterComplexCommandInspireUser(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

/// <summary>The game stops in the middle.</summary>
public sealed class CharacterComplexCommandGameInterrupt : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["GameInterrupt"];

    public CharacterComplexCommandGameInterrupt(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

/// <summary>The game has come to its end.</summary>
public sealed class CharacterComplexCommandGameOver : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["GameOver"];

    public CharacterComplexCommandGameOver(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

/// <summary>The game was won.</summary>
public sealed class CharacterComplexCommandGamePass : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["GamePassNoVideo"];

    public CharacterComplexCommandGamePass(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

public sealed class CharacterComplexCommandMainMenu : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["MenuMain"];

    public CharacterComplexCommandMainMenu(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

public sealed class CharacterComplexCommandCallToTapPiano : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["CallToTapPiano"];

    public CharacterComplexCommandCallToTapPiano(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}

public sealed class CharacterComplexCommandPianoFreePlay : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["PianoFreePlay"];

    public CharacterComplexCommandPianoFreePlay(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) => SayReply(SoundBankIds[0], onComplete);
}
