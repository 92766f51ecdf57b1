using Game.Characters.Commands.Reactions;

namespace Game.Characters.Commands.Speaking;

/// <summary>Says a line that nobody repeats after an interruption.</summary>
public sealed class CharacterCommandSayReply : CharacterComplexCommandBase
{
    public CharacterCommandSayReply(CharacterBehaviorController behaviorController, Action? onComplete, string replyId) : base(behaviorController) => throw new NotImplementedException();
}
