using Game.Audio.Listening;
using Game.Flow.Server.Commands;
using Game.Ui;

namespace Game.Script.Tasks;

/// <summary>Listens to the child once and tells the server what was heard. On a device that can't listen, the scene only waits a while for the child's answer.</summary>
public abstract class ListeningTask(string parameter) : WaitableTask
{
    /// <summary>Seconds to wait for the server at most.</summary>
    const float Patience = 3;

    SpeechRecognizerService? speechRecognizerService;
    WaitSecondsCommand? wait;

    /// <summary>Seconds to wait on a device that can't listen.</summary>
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
        // StartRecording may still report an older phrase, so we subscribe after it.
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

/// <summary>Puts the child's answer on the blackboard.</summary>
public sealed class SpeechRecognitionTask() : ListeningTask("recognized")
{
    public Param<string> output { get; init; } = "";

    protected override void Heard(string result) => output.Value = result;
}

/// <summary>Asks for the child's name.</summary>
public sealed class SpeechRecognitionUserNameTask() : ListeningTask("nameRecognized");
