namespace Game.Audio;

public enum SpeechRecognizerState { None, Denied, Authorized }

/// <summary>Listens to the child where the device can.</summary>
public sealed class SpeechRecognizerService : ComponentService
{
    public SpeechRecognizerState State => SpeechRecognizerState.None;
}
