namespace Game.Animation;

/// <summary>What of a body an action claims. Two actions that share nothing run side by side: a friend walks, talks and smiles at once.</summary>
[Flags]
public enum BodyChanelEnum
{
    None = 0,
    /// <summary>The whole body: standing, walking, turning, sitting, falling.</summary>
    Base = 1,
    /// <summary>Arms and what they hold.</summary>
    Body = 2,
    /// <summary>Speech.</summary>
    Head = 4,
    /// <summary>Where head and eyes look.</summary>
    LookAt = 8,
    /// <summary>Feelings that the body shows.</summary>
    Emotion = 16,
    BlendShape = 32,
    Tears = 64,
    /// <summary>Feelings that the face shows.</summary>
    FaceEmotion = 128
}
