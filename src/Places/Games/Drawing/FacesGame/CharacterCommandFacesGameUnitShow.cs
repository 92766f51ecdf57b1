using Game.Audio;
using Game.Characters.Faces;

namespace Places.Games.Drawing.FacesGame;

/// <summary>The host tells a situation, piece by piece. Then both friends show a face: one who feels like that, and one who doesn't.</summary>
public sealed class CharacterCommandFacesGameUnitShow : CharacterCommandBase, ICancellableCommand
{
    readonly Queue<Sound> clips;
    readonly FacesGameUnit unit;
    readonly CharacterBehaviorController other;
    readonly bool useFirstCharacter;
    ActionSpeak? speech;

    public CharacterCommandFacesGameUnitShow(
        CharacterBehaviorController host, FacesGameUnit unit, FacesGameUnitObjectInfo? objectInfo, CharacterBehaviorController other, bool useFirstCharacter, Action? onComplete)
        : base(host, onComplete)
    {
        (this.unit, this.other, this.useFirstCharacter) = (unit, other, useFirstCharacter);
        foreach (var friend in new[] { host, other }) Feelings.Show(friend, EmotionTypeEnum.None);
        var audio = ServiceLocator.Resolve<AudioService>()!;
        string[] lines = [.. OneOf(unit.startReplicIds), .. objectInfo?.replics ?? [], .. OneOf(unit.endReplicIds)];
        clips = new(lines.Select(line => audio.GetVoiceAudioClip(line)).OfType<Sound>());
        Next();
    }

    static IEnumerable<string> OneOf(IReadOnlyList<string> lines) => lines.Count > 0 ? [World.Luck.Of(lines)] : [];

    void Next()
    {
        if (clips.TryDequeue(out var clip)) speech = new ActionSpeak(animationController, clip, Next, CutOff, highPriority: true);
        else ShowFaces();
    }

    void ShowFaces()
    {
        var (right, wrong) = useFirstCharacter ? (behaviorController, other) : (other, behaviorController);
        if (unit.emotionsRight.Count > 0) Feelings.Show(right, World.Luck.Of(unit.emotionsRight), unit.RightEmotionSound == FacesGameEmotionSoundEnum.Weariness);
        if (unit.emotionsWrong.Count > 0) Feelings.Show(wrong, World.Luck.Of(unit.emotionsWrong));
        InvokeComplete();
    }

    void CutOff()
    {
        clips.Clear();
        ShowFaces();
    }

    /// <summary>The child has answered, and needs no more of it. The faces are shown at once.</summary>
    public void Cancel()
    {
        OnComplete = null;
        speech?.Cancel();
    }
}
