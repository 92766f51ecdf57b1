namespace Game.Audio.Listening;

/// <summary>What the app may do.</summary>
public enum SpeechRecognizerState { None, Denied, Authorized }

/// <summary>The recogniser of the device, and the requests for the parents' permission to use it.</summary>
public abstract class SpeechRecognizerService_Device : ComponentService
{
    /// <summary>The step of a running request.</summary>
    enum RequestState { None, SystemServices, Access, Microphone }

    RequestState requestState;
    Action<bool>? requestResult;

    /// <summary>Null on a device that can't listen.</summary>
    public SpeechListener? listener { get; set; }

    bool Exists => listener.Alive() is { Exists: true };
    SpeechAuthorization Status => listener.Alive()?.Status ?? SpeechAuthorization.NotDetermined;
    bool Allowed => Status == SpeechAuthorization.Authorized;

    public SpeechRecognizerState State => !Exists ? SpeechRecognizerState.None : Status switch
    {
        SpeechAuthorization.Authorized => SpeechRecognizerState.Authorized,
        SpeechAuthorization.Denied => SpeechRecognizerState.Denied,
        _ => SpeechRecognizerState.None
    };

    public override void OnWake()
    {
        base.OnWake();
        // No free recogniser knows Russian, and those for English mishear small children: families play without one.
        if (DeveloperMode.On) listener ??= Object.Add<TypedSpeech>();
    }

    public override void OnStart()
    {
        Log.Info("SRS ComputeListeners");
        if (listener is null) return;
        listener.OnAuthorizationStatusFetched += OnAuthorizationStatusFetched;
        listener.OnAvailabilityChange += available => Log.Info($"SRS OnAvailabilityChange : {available}");
        listener.OnError += error => Log.Info($"SRS OnError : {error}");
    }

    /// <summary>For a parent's page: installs or asks for whatever is missing, and calls back with whether the app may listen now.</summary>
    public void RequestAuthorization(Action<bool>? requestResult)
    {
        Log.Info("SRS RequestAuthorization");
        if (this.requestResult is not null)
        {
            Log.Error("SRS RequestAuthorization Exist");
            requestResult?.Invoke(false);
            return;
        }
        this.requestResult = requestResult;
        if (!Exists)
        {
            Begin(RequestState.SystemServices);
            // When no page was opened, the parent will not come back from one, so the answer is given now.
            if (listener.Alive()?.Install() != true) Answer(false);
        }
        else if (Allowed)
        {
            Log.Info("SRS already Authorized");
            Answer(true);
        }
        else
        {
            Begin(RequestState.Access);
            listener!.RequestAccess();
        }
    }

    void OnAuthorizationStatusFetched(SpeechAuthorization status)
    {
        Log.Info($"SRS OnAuthorizationStatusFetched {status}");
        // Without a request from the parents' page nobody must be asked, because a child may be playing.
        if (requestResult is null) return;
        if (status == SpeechAuthorization.Authorized)
        {
            Log.Info("SRS RequestState Access Complete");
            Answer(true);
            return;
        }
        Log.Info($"SRS RequestState Access Wrong : {status}");
        Begin(RequestState.Microphone);
        listener!.RequestMicrophone();
    }

    /// <summary>Called when the parent comes back from a question of the system or from the installation.</summary>
    public override void OnAppFocus(bool focused)
    {
        Log.Info($"SRS OnApplicationFocus, hasFocus : {focused},  requestState: {requestState}, authState: {Status}");
        if (!focused || requestState == RequestState.None) return;
        var allowed = Exists && Allowed;
        Log.Info("SRS OnApplicationFocus RequestState " + requestState switch
        {
            RequestState.SystemServices => $"SystemServices {(Exists ? "Complete" : "Wrong")}",
            RequestState.Access => $"Access Complete, accessResult {allowed}",
            _ => $"Microphone {(allowed ? "Complete" : "Wrong")}"
        });
        if (requestState != RequestState.SystemServices || !Exists || allowed) Answer(allowed);
        else
        {
            Begin(RequestState.Access, "OnApplicationFocus ");
            listener!.RequestAccess();
        }
    }

    void Begin(RequestState state, string when = "")
    {
        requestState = state;
        Log.Info($"SRS {when}RequestState {state} Begin");
    }

    void Answer(bool result)
    {
        requestState = RequestState.None;
        var asked = requestResult;
        requestResult = null;
        asked?.Invoke(result);
        Log.Info($"SRS RequestAuthorization, result : {result}");
    }

    /// <summary>Writes the present state into the log, for developers.</summary>
    public void DumpNativeState() => Log.Info($"SRS Exists : {NativeState}");

    protected string NativeState => $"{Exists} , Auth : {Status} , Rec : {listener.Alive()?.IsRecording == true} , State : {State} , Request : {requestState}";
}
