/*
 * Lists spoken lines with the seconds until each reports its end, for the theories of
 * EndingsTests; what can't be said must end at once.
 */
using Game.Audio;

namespace Game.Tests.Characters.Commands;

public sealed partial class EndingsTests
{
    /// <summary>
    /// The clip has 4000 samples at 8000 a second, hence 0.5. It is put into the service's
    /// dictionary before the command looks for it.
    /// </summary>
    static readonly Dictionary<string, Row> Speaking = new()
    {
        ["a line"] = new((f, done) => new CharacterCommandSpeak(f, "half a second", false, done), 0.5f, _ => ServiceLocator.Resolve<AudioService>()!.clipsDictionary["half a second"] = new("half", 1, 8000, new short[4000])),
        ["a line without a clip"] = new((f, done) => new CharacterCommandSpeak(f, "nobody has said this", false, done), AtOnce),
        ["no lines"] = new((f, done) => new CharacterCommandSpeakMultiple(f, f.Object.Get<CharacterAnimationController>()!, null, done), AtOnce),
        ["a number that nobody can say"] = new((f, done) => new CharacterCommandNumberReplic(f, 120, done), AtOnce),
        ["no name"] = new((f, done) => new CharacterCommandUserNameReplic(f, Case.Im, done, ignoreIfNoName: true), AtOnce),
        ["a feeling without a line"] = new((f, done) => new CharacterCommandEmotionReplic(f, EmotionReplicEnum.None, done), AtOnce),
    };
}
