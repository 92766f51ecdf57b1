namespace Game.Audio.Listening;

/// <summary>Whether the family allows the app to listen. Only parents are asked.</summary>
public enum SpeechAuthorization { Authorized, Denied, NotDetermined, Restricted }

/// <summary>
/// Turns speech into text. A real recogniser derives from this class and is set as <see cref="SpeechRecognizerService_Device.listener"/>. If it must be
/// installed or allowed first, it also overrides the members from <see cref="Exists"/> to <see cref="RequestMicrophone"/>.
/// </summary>
public abstract class SpeechListener : Component
{
    public virtual bool Exists => true;
    public virtual SpeechAuthorization Status => SpeechAuthorization.Authorized;

    /// <summary>Shows the family where to get what is missing. False when there is no such place.</summary>
    public virtual bool Install() => false;
    /// <summary>The answer is <see cref="OnAuthorizationStatusFetched"/>.</summary>
    public virtual void RequestAccess() => OnAuthorizationStatusFetched.Send(Status);
    public virtual void RequestMicrophone() { }

    public abstract bool IsRecording { get; }
    /// <summary>Listens until the child has been silent for a while.</summary>
    public abstract void StartRecording();

    public Signal<SpeechAuthorization> OnAuthorizationStatusFetched { get; set; } = new();
    public Signal<bool> OnAvailabilityChange { get; set; } = new();
    public Signal<string> OnError { get; set; } = new();
    /// <summary>Raised repeatedly with the whole text since the recording began.</summary>
    public Signal<string> OnPartialResult { get; set; } = new();
    public Signal<string> OnFinalResult { get; set; } = new();
    public Signal OnEndOfSpeech { get; set; } = new();
}
