using Game.Audio.Listening;
using Game.Flow.Server.Commands;
using Game.Graph;
using Game.Ui;

namespace Game.Audio.Tasks;

/// <summary>Listens to the child once and tells the server what was heard. Where nobody can listen, the child may still answer: the scene waits a while.</summary>
public abstract class ListeningTask(string parameter) : WaitableTask
{
    /// <summary>The server may be far away; the child must not wait for it.</summary>
    const float Patience = 3;

    SpeechRecognizerService? speechRecognizerService;
    WaitSecondsCommand? wait;

    /// <summary>How long to wait for an answer that can't be heard.</summary>
    public float seconds { get; init; }
    public HintTypeEnum hintType { get; init; } = HintTypeEnum.Recording;

    static UIHintWindow? Hints => ServiceLocator.Resolve<UIService>()?.GetWindow<UIHintWindow>();

    protected override void OnExecuteCommand(Action? onComplete)
    {
        Hints?.Show(hintType, false, null, null, null);
        speechRecognizerService = ServiceLocator.Resolve<SpeechRecognizerService>();
        if (speechRecognizerService?.State != SpeechRecognizerState.Authorized)
        {
            EndAfter(seconds);
            return;
        }
        // The phrase of an earlier window may come out now, and is not for us.
        speechRecognizerService.StartRecording();
        speechRecognizerService.OnFinalSpeechResult += OnFinalSpeechResult;
    }

    void OnFinalSpeechResult(string result)
    {
        StopListening();
        Heard(result);
        var done = onComplete;
        _ = new ServerCommandUser(_ => done?.Invoke(), _ => done?.Invoke(), new Dictionary<string, object?> { [parameter] = result });
        EndAfter(Patience);
    }

    protected virtual void Heard(string result) { }

    void EndAfter(float time)
    {
        wait = new(time) { OnComplete = onComplete };
        wait.Start();
    }

    void StopListening()
    {
        speechRecognizerService.Alive()?.OnFinalSpeechResult -= OnFinalSpeechResult;
        Hints?.Hide(hintType);
    }

    public override void OnStop(bool interrupted)
    {
        StopListening();
        wait?.Cancel();
        base.OnStop(interrupted);
    }
}

/// <summary>An answer, for the graph to go on with.</summary>
public sealed class SpeechRecognitionTask() : ListeningTask("recognized")
{
    public Param<string> output { get; init; } = "";

    protected override void Heard(string result) => output.Value = result;
}

/// <summary>The child's own name.</summary>
public sealed class SpeechRecognitionUserNameTask() : ListeningTask("nameRecognized");
