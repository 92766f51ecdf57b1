namespace Game.Characters.Faces;

/// <summary>The feelings that scripts ask for, by name or by number.</summary>
public enum EmotionTypeEnum { None, Bored, Contempt, Disgust, Excitation, Grief, Interest, Joy, Rage, Sad, Shame, Shock, Surprise }
