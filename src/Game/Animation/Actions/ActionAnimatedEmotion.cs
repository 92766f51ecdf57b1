/*
 * Plays one feeling on the head by setting animator parameters, and ends it in one of two ways.
 * The constructor claims the Emotion channel, and Start sets the parameters in the next frame. A
 * timed feeling ends when Update has counted its seconds down, an untimed one when the animator
 * leaves an emotion state; both ways lead through Finish.
 */
namespace Game.Animation.Actions;

/// <summary>What the animator calls each of them by number.</summary>
public enum AnimatedEmotionTypeEnum { None, Yes, No, Question, SuspiciousLook, Laugh, Wink, Chew, Scream, EyesBlink, EarsBend, YesEmotional, ScrewUp }

/// <summary>A feeling that the head plays: a nod, a wink, a laugh. Once, or for as long as asked.</summary>
public sealed class ActionAnimatedEmotion : CharacterActionBase
{
    readonly Animator animator;
    readonly AnimatedEmotionTypeEnum emotion;
    readonly bool continuous;
    float time;

    /// <param name="time">Seconds; 0 plays it once.</param>
    public ActionAnimatedEmotion(
        CharacterAnimationController character, AnimatedEmotionTypeEnum emotion, Action? onComplete = null, Action? onCancel = null, float time = 0, bool enableReplics = false)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.emotion = emotion;
        this.time = time;
        // Kept apart from time, because Update counts time down and its sign would soon say
        // nothing about the kind.
        continuous = time > 0;
        this.enableReplics = enableReplics;
        animator = character.Animator;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Emotion;

    public override void Start()
    {
        IsActive = true;
        animator.Fire(AnimatorNames.EmotionTrigger);
        animator.Set(AnimatorNames.EmotionIndex, (int)emotion);
        animator.Set(AnimatorNames.IsEmoting, true);
    }

    public override void Update()
    {
        // With time 1 and frames of 0.4 seconds the rest goes 0.6, 0.2, -0.2, so the third frame
        // finishes.
        if (IsActive && continuous && (time -= Clock.Delta) <= 0) Finish();
    }

    public override void OnAnimatorStateExit(AnimatorStateBehaviourBase state)
    {
        if (IsActive && !continuous && state is EmotionAnimatorStateBehaviour) Finish();
    }

    void Finish()
    {
        // Stopping first means that a new emotion created in the callback finds this one inactive
        // and doesn't cancel it.
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop()
    {
        animator.Set(AnimatorNames.EmotionIndex, 0);
        animator.Set(AnimatorNames.IsEmoting, false);
        IsActive = false;
    }
}
