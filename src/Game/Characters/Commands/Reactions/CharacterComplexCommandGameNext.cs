namespace Game.Characters.Commands.Reactions;

/// <summary>Cheers, and then calls to the next game.</summary>
public sealed class CharacterComplexCommandGameNext : CharacterComplexCommandBase
{
    public static IReadOnlyList<string> SoundBankIds { get; } = ["InspireUser", "GameNext"];

    public CharacterComplexCommandGameNext(CharacterBehaviorController behaviorController, Action? onComplete) : base(behaviorController) =>
        SayReply(SoundBankIds[0], () => SayReply(SoundBankIds[1], onComplete));
}
