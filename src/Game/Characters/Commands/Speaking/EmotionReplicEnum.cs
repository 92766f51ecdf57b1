namespace Game.Characters.Commands.Speaking;

/// <summary>Feelings that have lines of their own. The sound bank knows them by "Emotion" and these names, letter for letter.</summary>
public enum EmotionReplicEnum
{
    None, Fear, Anger, Contempt, Boredom, Excitement, Shame, Sadness, Interest, Joy, Disgust, Disapointment, Compliment, Reward, Thankfullness, Agreement,
    Disagreement, Sleep, Fatigue, Amaze
}
