using Game.Audio;
using Game.Characters.Commands.Reactions;

namespace Game.Characters.Commands.Speaking;

/// <summary>Says a line that is not said again after an interruption.</summary>
public sealed class CharacterCommandSayReply : CharacterComplexCommandBase
{
    public CharacterCommandSayReply(CharacterBehaviorController behaviorController, Action? onComplete, string replyId) : base(behaviorController) =>
        action = new ActionSpeak(animationController, ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(replyId), onComplete);
}
