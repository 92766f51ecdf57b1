using Game.Characters.Faces;

namespace Game.Animation.Actions;

/// <summary>
/// Shows a feeling on the face until another one comes. The feeling "None" clears the face after a second. <see cref="ActionBase.OnComplete"/> is called at once.
/// </summary>
public class ActionEmotion : ActionBase
{
    readonly Emoter emoter;
    readonly float weight, time;
    float timeToTurnOff;

    protected EmotionTypeEnum emotion { get; }
    bool turningOff;

    /// <param name="weight">How strong the feeling is, from 0 to 1.</param>
    /// <param name="time">Seconds until the feeling is gone again; 0 keeps it.</param>
    public ActionEmotion(CharacterAnimationController character, EmotionTypeEnum emotion, Action? onComplete = null, Action? onCancel = null, float weight = 1, float time = 0)
        : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.emotion = emotion;
        this.weight = weight;
        this.time = time;
        emoter = character.Object.Get<CharacterPivot>()!.Emoter!;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.FaceEmotion;

    public override void Start()
    {
        IsActive = true;
        turningOff = emotion == EmotionTypeEnum.None;
        if (turningOff) timeToTurnOff = 1;
        else
        {
            emoter.Enabled = true;
            if (time != 0) emoter.ShowAndBack(emotion, weight, time);
            else emoter.Show(emotion, weight);
        }
        OnComplete?.Invoke();
    }

    public override void Update()
    {
        if (!IsActive || !turningOff || (timeToTurnOff -= Clock.Delta) > 0) return;
        emoter.Clear();
        emoter.Enabled = false;
        Stop();
    }

    public override void Stop()
    {
        if (emotion != EmotionTypeEnum.None) emoter.TakeAway(emotion, 1);
        IsActive = false;
    }
}
