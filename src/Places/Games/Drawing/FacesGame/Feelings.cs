using Game.Characters.Clips;
using Game.Characters.Faces;

namespace Places.Games.Drawing.FacesGame;

/// <summary>Shows a feeling with all there is: face, posture, and a little picture over the head.</summary>
static class Feelings
{
    /// <param name="yawns">He is weary, not bored.</param>
    public static void Show(CharacterBehaviorController friend, EmotionTypeEnum feeling, bool yawns = false)
    {
        var body = friend.Object.Get<CharacterAnimationController>()!;
        // The yawn brings its own face.
        _ = new ActionEmotionWithImage(body, yawns ? EmotionTypeEnum.None : feeling);
        body.Animator.Set(AnimatorNames.MoodIndex, yawns ? Moods.IndexOf(Moods.MoodWeary) : (int)feeling);
    }
}
