/*
 * Runs a short talk in which Ask speaks the question, the graph in talk listens, and Answer takes
 * the recognised words from the graph's board to choose the reply.
 */
using Game.Audio;
using Game.Characters.Faces;
using Game.Script.Tasks;

namespace Places.Showrooms.Listening;

/// <summary>A friend asks for the child's name. He repeats a name that he knows and is happy with any other answer.</summary>
public sealed class NameQuestion : Component
{
    GraphOwner talk = null!;

    public CharacterAnimationController Friend { get; set; } = null!;

    public override void OnStart()
    {
        _ = new CharacterActionIdle(Friend, BaseIdleTypeEnum.IdleWithBreaks, null, null, setKinematicImmediately: true);
        // The graph waits for Ask to begin it. The key under which the task leaves its result has
        // to be the one that Answer reads.
        talk = Object.Add<GraphOwner>(o => (o.BeginsItself, o.Plan) = (false, new(() => new InTurn(
            new SpeechRecognitionTask { seconds = 4, output = Param.Named<string>("name") },
            Act.Call(Answer)))));
    }

    public void Ask()
    {
        // A further press is ignored while he is speaking or the graph is still at work.
        if (talk.Running || Friend.HasActiveAction<ActionSpeak>()) return;
        _ = new ActionSpeak(Friend, ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip("Common.SpeechRecognition.Zimble.slushayu.2"), talk.Begin);
    }

    void Answer()
    {
        var (bank, name) = (SoundBank.Instance, talk.Board.Get<string>("name") ?? "");
        _ = new ActionEmotion(Friend, EmotionTypeEnum.Joy);
        // If the bank gives null for the trimmed name, he pays a compliment instead.
        _ = new ActionSpeak(Friend, bank.GetNameById(CharacterNamesEnum.Zimble, Case.Im, name.Trim()) ?? bank.GetSoundById(CharacterNamesEnum.Zimble, "EmotionCompliment"));
    }
}
