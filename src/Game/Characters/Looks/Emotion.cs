/*
 * Maps a feeling to the numbers that shape a face. The faces are worked out once, by running Make
 * over the values of the enum, and are only read from then on. While a feeling has weight,
 * Face.Mix fetches its face through Of and blends it over Expression.Calm by that weight. Value 0
 * is skipped there, so None has no pull of its own: feeling it only lets the others fade back to
 * the resting face. The numeric values serve as indexes here and in the weights of Face, so they
 * must run from 0 without gaps.
 */
namespace Game.Characters.Looks;

/// <summary>
/// The values are array indexes, from None at 0 to Wink at 20. A gap would push later ones past the
/// end of the arrays, and two names for one value would shift the faces behind them. Order counts
/// as well, because Face.Mix lays the feelings on from low to high: with Joy and Sadness both at
/// 0.5, Sadness comes second and covers half of what is there, which leaves 0.25 Joy, 0.5 Sadness
/// and 0.25 Calm.
/// </summary>
public enum Emotion { None, Joy, Laughter, Sadness, Surprise, Fear, Anger, Disgust, Tiredness, Shyness, Interest, Pride, Sleep, Boredom, Suspicion, Excitement, Disappointment, Shame, Shock, Yawn, Wink }

/// <summary>What each feeling does to a face.</summary>
static class Emotions
{
    /// <summary>
    /// GetValues returns the values in ascending order, so the face at position i belongs to the
    /// emotion with value i. Of relies on that and does not search.
    /// </summary>
    static readonly Expression[] Faces = [.. Enum.GetValues<Emotion>().Select(Make)];

    /// <summary>
    /// Hands out a read-only reference into the table, so a blend reads the face in place and can't
    /// alter it for other characters. A number outside the enum throws an IndexOutOfRangeException.
    /// </summary>
    public static ref readonly Expression Of(Emotion emotion) => ref Faces[(int)emotion];

    /// <summary>
    /// An arm names only what differs from Calm; the rest stays as it is there. Joy therefore keeps
    /// Eyes at 1, while Surprise must write Smile = 0 to lose the resting 0.3. With Eyes at 0,
    /// Squint decides where the lids meet: Face.WriteEye takes -0.5 + 1.05 * Squint, so they close
    /// low at -0.5 in Sleep and high at 0.55 in Laughter. EyeAlone below 0 opens the right eye
    /// further, as in Suspicion: 0.66 * 1.35 is about 0.89. None takes the last arm, and so would a
    /// new emotion without an arm, without any error.
    /// </summary>
    static Expression Make(Emotion emotion) => emotion switch
    {
        Emotion.Joy => Expression.Calm with { Squint = 0.35f, BrowRaise = 0.12f, MouthWidth = 1.05f, MouthOpen = 0.62f, Smile = 0.42f, UpperLip = 0.06f, Teeth = 0.16f, Tongue = 1, Blush = 0.8f, Ears = -6 },
        Emotion.Laughter => Expression.Calm with { Eyes = 0, Squint = 1, BrowRaise = 0.2f, MouthWidth = 1.15f, MouthOpen = 1.05f, Smile = 0.45f, UpperLip = 0.05f, Teeth = 0.2f, Tongue = 1, Blush = 1, HeadNod = -8, Ears = -10 },
        Emotion.Sadness => Expression.Calm with { Eyes = 0.78f, LidTilt = 0.28f, BrowTilt = 0.5f, BrowRaise = 0.05f, BrowBend = -0.1f, MouthWidth = 0.6f, Smile = -0.32f, Pupil = 0.68f, Blush = 0.3f, HeadNod = 9, Ears = 24 },
        Emotion.Surprise => Expression.Calm with { Eyes = 1.25f, Pupil = 0.45f, BrowRaise = 0.42f, BrowBend = 0.6f, MouthWidth = 0.42f, MouthOpen = 0.85f, Smile = 0, Round = 1, UpperLip = 0.45f, Tongue = 0.7f, HeadNod = -5, Ears = -14 },
        Emotion.Fear => Expression.Calm with { Eyes = 1.25f, Pupil = 0.36f, BrowTilt = 0.45f, BrowRaise = 0.3f, BrowBend = 0, MouthWidth = 0.8f, MouthOpen = 0.3f, Smile = -0.22f, Teeth = 0.3f, UpperLip = 0.5f, Blush = 0, HeadNod = 4, Ears = 28 },
        Emotion.Anger => Expression.Calm with { Eyes = 0.82f, LidTilt = -0.42f, Squint = 0.2f, BrowTilt = -0.5f, BrowRaise = -0.22f, BrowBend = 0, MouthWidth = 0.66f, Smile = -0.3f, Blush = 0.9f, HeadNod = 6, Ears = 16 },
        Emotion.Disgust => Expression.Calm with { Eyes = 0.6f, Squint = 0.7f, LidTilt = -0.1f, BrowTilt = -0.3f, BrowRaise = -0.1f, BrowAlone = 0.25f, MouthWidth = 0.8f, MouthOpen = 0.62f, Smile = -0.3f, Crooked = 0.1f, Tongue = 1.9f, UpperLip = 0.25f, HeadNod = -4, HeadTip = 6, Ears = 12 },
        Emotion.Tiredness => Expression.Calm with { Eyes = 0.42f, LidTilt = 0.08f, BrowTilt = 0.25f, BrowRaise = -0.02f, MouthWidth = 0.6f, Smile = -0.04f, Blush = 0.3f, HeadNod = 10, HeadTip = 4, Ears = 20 },
        Emotion.Shyness => Expression.Calm with { Eyes = 0.75f, Squint = 0.25f, LidTilt = 0.15f, BrowTilt = 0.35f, MouthWidth = 0.55f, Smile = 0.24f, Crooked = 0.06f, Blush = 1.5f, HeadNod = 10, HeadTip = 8, Ears = 14 },
        Emotion.Interest => Expression.Calm with { Eyes = 1.1f, Pupil = 0.7f, BrowRaise = 0.18f, BrowAlone = 0.2f, MouthWidth = 0.55f, MouthOpen = 0.2f, Smile = 0.16f, Round = 0.6f, UpperLip = 0.35f, HeadNod = 3, HeadTip = 6, Ears = -12 },
        Emotion.Pride => Expression.Calm with { Eyes = 0.6f, Squint = 0.3f, BrowRaise = 0.2f, BrowAlone = 0.1f, MouthWidth = 0.95f, Smile = 0.42f, Crooked = 0.05f, Blush = 0.7f, HeadNod = -9, Ears = -8 },
        Emotion.Sleep => Expression.Calm with { Eyes = 0, BrowRaise = 0.1f, BrowTilt = 0.15f, MouthWidth = 0.5f, MouthOpen = 0.12f, Smile = 0.16f, Round = 0.5f, Blush = 0.8f },
        Emotion.Boredom => Expression.Calm with { Eyes = 0.5f, BrowTilt = 0.02f, BrowRaise = -0.04f, BrowBend = 0, LookRight = 0.3f, LookUp = 0.22f, MouthWidth = 0.75f, Smile = -0.05f, Crooked = 0.16f, Blush = 0.2f, HeadTip = 8, Ears = 14 },
        Emotion.Suspicion => Expression.Calm with { Eyes = 0.66f, Squint = 0.6f, EyeAlone = -0.35f, LidTilt = -0.14f, BrowTilt = -0.28f, BrowRaise = -0.16f, BrowAlone = 0.62f, BrowBend = 0.3f, LookRight = -0.34f, MouthWidth = 0.7f, Smile = -0.12f, Crooked = -0.2f, Blush = 0.2f, HeadTip = -6, Ears = 6 },
        Emotion.Excitement => Expression.Calm with { Eyes = 1.2f, Pupil = 0.78f, BrowRaise = 0.42f, BrowBend = 0.5f, MouthWidth = 1.2f, MouthOpen = 1.15f, Smile = 0.42f, UpperLip = 0.05f, Teeth = 0.2f, Tongue = 1, Blush = 1.1f, HeadNod = -8, Ears = -14 },
        Emotion.Disappointment => Expression.Calm with { Eyes = 0.55f, LidTilt = 0.2f, BrowTilt = 0.36f, BrowRaise = -0.02f, BrowBend = 0, LookUp = -0.3f, MouthWidth = 0.85f, Smile = -0.42f, Blush = 0.1f, HeadNod = 12, Ears = 30 },
        Emotion.Shame => Expression.Calm with { Eyes = 0.7f, LidTilt = 0.22f, BrowTilt = 0.55f, BrowRaise = 0.12f, LookRight = -0.3f, LookUp = -0.3f, MouthWidth = 0.5f, Smile = -0.16f, Crooked = 0.1f, Blush = 2.1f, HeadNod = 10, HeadTip = 6, Ears = 26 },
        Emotion.Shock => Expression.Calm with { Eyes = 1.35f, Pupil = 0.26f, BrowTilt = 0.5f, BrowRaise = 0.45f, MouthWidth = 0.95f, MouthOpen = 1.2f, Smile = -0.2f, Teeth = 0.2f, UpperLip = 0.4f, Tongue = 0.8f, Blush = 0, HeadNod = -4, Ears = 28 },
        Emotion.Yawn => Expression.Calm with { Eyes = 0, Squint = 0.5f, BrowRaise = 0.3f, BrowTilt = 0.35f, BrowBend = 0.4f, MouthWidth = 0.75f, MouthOpen = 1.5f, Smile = 0, Round = 1, UpperLip = 0.4f, Tongue = 0.8f, Blush = 0.6f, HeadNod = -10, Ears = 16 },
        Emotion.Wink => Expression.Calm with { EyeAlone = 1, Squint = 0.4f, BrowRaise = 0.16f, BrowAlone = -0.2f, MouthWidth = 0.95f, Smile = 0.42f, Crooked = 0.12f, Blush = 0.8f, Ears = -8 },
        _ => Expression.Calm,
    };
}
