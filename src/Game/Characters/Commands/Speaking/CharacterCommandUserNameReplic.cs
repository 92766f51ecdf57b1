using Game.Audio;

namespace Game.Characters.Commands.Speaking;

/// <summary>Says the child's name, or "friend" if the name is unknown.</summary>
public sealed class CharacterCommandUserNameReplic : CharacterCommandBase
{
    /// <param name="ignoreIfNoName">True: he says nothing if the name is unknown.</param>
    public CharacterCommandUserNameReplic(
        CharacterBehaviorController behaviorController, Case userNameCase, Action? onComplete = null, int priority = 0, Guid id = default, bool ignoreIfNoName = false)
        : base(behaviorController, onComplete, newId: id)
    {
        var name = UserSettings.Instance.Name.Value;
        Tell($"try to speak name {name}");
        if (string.IsNullOrEmpty(name))
        {
            Tell("name is null");
            if (ignoreIfNoName)
            {
                Tell("ignore flag is true");
                InvokeComplete();
                return;
            }
            name = SoundBank.AnyChild;
        }
        if (Director.CurrentBlock?.commonModel is { avoidName: true })
        {
            Tell("avoid flag is true");
            name = SoundBank.AnyChild;
        }
        if ((Clip(name) ?? (ignoreIfNoName ? null : Clip(SoundBank.AnyChild))) is { } clip)
            _ = new ActionSpeak(animationController, clip, InvokeComplete, priority: priority);
        else
        {
            Tell("not find name in bank");
            InvokeComplete();
        }

        Sound? Clip(string name) => SoundBank.Instance.GetNameById(behaviorController.CharacterName, userNameCase, name);
    }

    static void Tell(string what) => Log.Info($"CharacterCommandUserNameReplic: {what}");
}
