using Game.Flow.Server.Commands;

namespace Game.Audio.Listening;

/// <summary>
/// Listens to the child: <see cref="StartRecording"/> opens a window of some seconds, and what was said in it comes once by
/// <see cref="OnFinalSpeechResult"/>, empty when nothing was understood.
/// </summary>
public sealed class SpeechRecognizerService : SpeechRecognizerService_Device
{
    /// <summary>Seconds for which it listens, and for which the recogniser may still think about what it heard.</summary>
    const float stopTimeout = 4, delayStopTimeout = 2;

    /// <summary>All that the recogniser has understood since it began, and how much of it belongs to earlier windows.</summary>
    string partialResult = "", earlier = "";
    string speechResult = "";
    float currentStopTimeout, currentDelayStopTimeout;
    bool needSend, currentRecordState;

    /// <summary>For developers; nothing draws it yet.</summary>
    public bool DrawGizmos { get; set; }
    /// <summary>True while it listens.</summary>
    public bool IsRecording { get; private set; }

    public Signal<string> OnFinalSpeechResult { get; set; } = new();
    /// <summary>What was understood so far, again with each further word.</summary>
    public Signal<string> OnPartialSpeechResult { get; set; } = new();
    public Signal<bool> OnRecordChangeState { get; set; } = new();

    public override void OnStart()
    {
        base.OnStart();
        if (listener is null) return;
        listener.OnPartialResult += result =>
        {
            Log.Info($"SRS OnPartialResult, result : {result}");
            Heard(result);
        };
        listener.OnFinalResult += result =>
        {
            Log.Info($"SRS OnFinalResult, result : {result}");
            Heard(result);
        };
        listener.OnEndOfSpeech += () => Log.Info("SRS OnEndOfSpeech");
    }

    public void StartRecording()
    {
        Log.Info("SRS Wrap Start Recording");
        if (IsRecording) StopRecording();
        if (needSend) Send();
        if (listener.Alive()?.IsRecording != true)
        {
            Log.Info($"SRS Start, Exists : {NativeState}");
            partialResult = "";
            if (State == SpeechRecognizerState.Authorized) listener!.StartRecording();
        }
        earlier = partialResult;
        (IsRecording, currentStopTimeout) = (true, 0);
    }

    public void StopRecording()
    {
        Log.Info("SRS Wrap Stop Recording");
        if (IsRecording) (IsRecording, needSend, currentDelayStopTimeout) = (false, true, 0);
    }

    public override void OnFrame()
    {
        if (IsRecording != currentRecordState) OnRecordChangeState.Send(currentRecordState = IsRecording);
        if (IsRecording)
        {
            if ((currentStopTimeout += Clock.Delta) < stopTimeout) return;
            Log.Info("SRS Wrap Stop Recording By Timeout");
            StopRecording();
        }
        else if (needSend && (currentDelayStopTimeout += Clock.Delta) >= delayStopTimeout) Send();
    }

    void Heard(string result)
    {
        // An empty result doesn't delete what was understood before.
        if (result.Length == 0) return;
        var known = result.Equals(partialResult, StringComparison.OrdinalIgnoreCase);
        partialResult = result;
        if (known || !IsRecording && !needSend) return;
        // The recogniser may correct its earlier text, so the phrase is always taken from the whole text.
        speechResult = $"{result} ".StartsWith($"{earlier} ", StringComparison.OrdinalIgnoreCase) ? result[earlier.Length..].Trim() : result;
        Log.Info($"SRS OnPartialResult, Diff : {speechResult}");
        OnPartialSpeechResult.Send(speechResult);
    }

    void Send()
    {
        var phrase = speechResult;
        (needSend, speechResult) = (false, "");
        Log.Info($"SRS Wrap Final Speech Result : {phrase}");
        OnFinalSpeechResult.Send(phrase);
        _ = new ServerCommandLog("speech", new() { ["text"] = phrase });
    }
}
