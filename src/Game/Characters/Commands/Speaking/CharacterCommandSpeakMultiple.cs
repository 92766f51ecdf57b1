using System.Globalization;
using Game.Audio;

namespace Game.Characters.Commands.Speaking;

/// <summary>
/// Says several lines in a row. Among them may be numbers ("12") and the child's name ("name"), for which the main friend's clips are used. Lines without a clip are left out.
/// </summary>
public sealed class CharacterCommandSpeakMultiple : CharacterCommandBase
{
    readonly Queue<string> replicIdsQueue;
    readonly Queue<Sound> clips = [];

    public CharacterCommandSpeakMultiple(
        CharacterBehaviorController behaviorController, CharacterAnimationController animationController, IReadOnlyList<string>? replicIds, Action? onComplete = null,
        Action? onFail = null, Guid newId = default)
        : base(behaviorController, animationController, onComplete, onFail, newId)
    {
        if (replicIds is null) Log.Warning("CharacterCommandSpeakMultiple: replics list is null");
        replicIdsQueue = new(replicIds ?? []);
        Next();
    }

    void Next()
    {
        while (clips.Count == 0 && replicIdsQueue.TryDequeue(out var id)) foreach (var clip in ClipsOf(id)) clips.Enqueue(clip);
        if (clips.TryDequeue(out var next)) _ = new ActionSpeak(animationController, next, Next, OnActionCancel, highPriority: true);
        else InvokeComplete();
    }

    /// <summary>He doesn't say the rest.</summary>
    public override void OnActionCancel()
    {
        base.OnActionCancel();
        InvokeFail();
    }

    static IEnumerable<Sound> ClipsOf(string id)
    {
        if (int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number))
            return SoundBank.Instance.GetSoundsByNumber(CharacterNamesEnum.Zimble, number)?.OfType<Sound>() ?? [];
        var clip = id == "name"
            ? SoundBank.Instance.CallChild(CharacterNamesEnum.Zimble)
            : ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(id);
        return clip is null ? [] : [clip];
    }
}
