using Game.Characters.Faces;

namespace Places.Games.Drawing.FacesGame;

/// <summary>The feelings as they are named. Weariness has no face of its own: who is weary looks bored, and yawns.</summary>
public enum FacesGameEmotionSoundEnum { None, Bored, Contempt, Disgust, Excitation, Grief, Interest, Joy, Rage, Sad, Shame, Shock, Surprise, Weariness }

/// <summary>Something that a situation may be about.</summary>
/// <param name="replics">What it is called, said in this order.</param>
public sealed record FacesGameUnitObjectInfo(Template sceneObject, params IReadOnlyList<string> replics);

/// <summary>A situation: "Who has lost" a ball, a toy or a book.</summary>
public sealed class FacesGameUnit
{
    public required string id { get; init; }
    /// <summary>The question begins with one of these and ends with one of the others.</summary>
    public required IReadOnlyList<string> startReplicIds { get; init; }
    public IReadOnlyList<string> endReplicIds { get; init; } = [];
    public IReadOnlyList<FacesGameUnitObjectInfo> objects { get; init; } = [];
    public required IReadOnlyList<EmotionTypeEnum> emotionsRight { get; init; }
    public required IReadOnlyList<EmotionTypeEnum> emotionsWrong { get; init; }
    public FacesGameEmotionSoundEnum RightEmotionSound { get; init; }
}

/// <summary>What somebody says about a feeling: its name, and what he cries when he has it.</summary>
public sealed record CharacterEmotionReplic(FacesGameEmotionSoundEnum emotion, string replicId, string emotionReplicId);
