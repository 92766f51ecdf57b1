namespace Game.Characters.Commands.Speaking;

// Scripts keep these by number, so the order stays.

/// <summary>Which enumeration an element's subtype belongs to, and so which action it starts.</summary>
public enum SpeakCommandElementType { Gesture, TargetedGesture, Emotion, AnimatedEmotion, ActionOnce }

/// <summary>A gesture or a feeling at one moment of a line.</summary>
/// <param name="time">When, as a share of the line.</param>
/// <param name="duration">How long, as a share of the line; 0 plays the whole clip.</param>
public sealed record SpeakCommandSingleElement(SpeakCommandElementType type, int subtype, float time = 0, float duration = 0);

/// <summary>What a friend does while he says a line.</summary>
public sealed class SpeakCommandParameters
{
    public List<SpeakCommandSingleElement>? elements { get; set; } = [];

    public static SpeakCommandParameters Deserialize(string? data) => string.IsNullOrEmpty(data) ? new() : Json.Read<SpeakCommandParameters>(data) ?? new();
    public static string Serialize(SpeakCommandParameters parameters) => Json.Write(parameters);
}
