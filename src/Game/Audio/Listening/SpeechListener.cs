namespace Game.Audio.Listening;

/// <summary>What the family allows. A child never sees the question.</summary>
public enum SpeechAuthorization { Authorized, Denied, NotDetermined, Restricted }

/// <summary>
/// Turns speech into text. A real recogniser derives from this and is given to <see cref="SpeechRecognizerService_Device.listener"/>; one that must be
/// installed or allowed first overrides the upper half too.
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
    /// <summary>All that was understood since the recording began, again and again while it grows.</summary>
    public Signal<string> OnPartialResult { get; set; } = new();
    public Signal<string> OnFinalResult { get; set; } = new();
    public Signal OnEndOfSpeech { get; set; } = new();
}
