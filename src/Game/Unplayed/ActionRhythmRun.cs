using Game.Audio.Rhythm;

namespace Game.Unplayed;

/// <summary>The run of <see cref="ActionRunnerRun"/> in time with a tune: it sets off on the next fourth beat, and four beats are one stride of the clip.</summary>
public sealed class ActionRhythmRun : CharacterActionBase
{
    const float angleMax = 30, rotateSpeed = 180, Near = 0.1f, There = 0.01f;

    readonly Vector3 desiredPosition;
    readonly Action? OnPositionReached;
    readonly RhythmService? rhythmService;
    float speed;
    bool strafeComplete;

    /// <param name="speed">Metres a second to the side, while there is no tune.</param>
    /// <param name="OnPositionReached">Called when he is in his lane; at once if he is there already.</param>
    public ActionRhythmRun(CharacterAnimationController character, Vector3 desiredPosition, float speed, Action? OnPositionReached = null) : base(character)
    {
        (IsActive, this.desiredPosition, this.speed, this.OnPositionReached) = (true, desiredPosition, speed, OnPositionReached);
        rhythmService = ServiceLocator.Resolve<RhythmService>();
        strafeComplete = Vector3.Distance(character.Object.Position, desiredPosition) <= Near;
        character.AddActionToChanels(this);
        if (strafeComplete) OnPositionReached?.Invoke();
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        if (rhythmService?.melody is { tact: > 0 } melody && character.GetClip(AnimatorNames.MoveRunClipName) is { } clip) speed = clip.Length / (4 * melody.tact);
        character.Animator.Set(AnimatorNames.ScrollerGameRunSpeed, speed);
        rhythmService?.MusicTact += OnMusicTact;
    }

    void OnMusicTact((int Divisor, float Phase) beat)
    {
        if (beat.Divisor != 4) return;
        rhythmService!.MusicTact -= OnMusicTact;
        character.Animator.Set(AnimatorNames.IsScrollerGameRunning, true);
    }

    public override void Update()
    {
        if (!IsActive) return;
        var body = character.Object;
        var lean = strafeComplete ? 0 : desiredPosition.X > body.Position.X ? angleMax : -angleMax;
        body.Angles = body.Angles with { Y = Calc.MoveTowardsAngle(body.Angles.Y, lean, rotateSpeed * Clock.Delta) };
        if (strafeComplete) return;
        body.Position = Calc.MoveTowards(body.Position, desiredPosition, speed * Clock.Delta);
        strafeComplete = Vector3.Distance(body.Position, desiredPosition) < There;
        if (strafeComplete) OnPositionReached?.Invoke();
    }

    public override void Stop()
    {
        IsActive = false;
        rhythmService?.MusicTact -= OnMusicTact;
    }
}
