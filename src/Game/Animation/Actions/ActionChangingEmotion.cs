using Game.Characters.Faces;

namespace Game.Animation.Actions;

/// <summary>Shows a feeling and a calm face by turns, until another feeling takes its place.</summary>
public sealed class ActionChangingEmotion : ActionBase
{
    readonly Emoter emoter;
    readonly EmotionTypeEnum[] emotions;
    readonly float weight, time, periodMax;
    int nextEmotionIndex;
    float period;

    /// <param name="time">Seconds until the feeling is fully there.</param>
    /// <param name="period">Seconds between the changes.</param>
    public ActionChangingEmotion(
        CharacterAnimationController character, EmotionTypeEnum emotion, Action? onComplete = null, Action? onCancel = null, float weight = 1, float time = 0, float period = 2)
        : base(character)
    {
        (OnComplete, OnCancel, this.weight, this.time) = (onComplete, onCancel, weight, time);
        (emotions, this.period, periodMax) = ([emotion, EmotionTypeEnum.None], period, period);
        emoter = character.Object.Get<CharacterPivot>()!.Emoter!;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.FaceEmotion;

    public override void Start()
    {
        IsActive = true;
        ApplyNext();
        OnComplete?.Invoke();
    }

    void ApplyNext()
    {
        var emotion = emotions[nextEmotionIndex];
        nextEmotionIndex = (nextEmotionIndex + 1) % emotions.Length;
        Log.Info(emotion.ToString());
        emoter.Enabled = emotion != EmotionTypeEnum.None;
        if (emoter.Enabled) emoter.Show(emotion, weight, time);
    }

    public override void Update()
    {
        if (!IsActive || (period -= Clock.Delta) > 0) return;
        ApplyNext();
        period = periodMax;
    }

    public override void Stop()
    {
        emoter.TakeAway(emotions[0], 1);
        IsActive = false;
    }
}
