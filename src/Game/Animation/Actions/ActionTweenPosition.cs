namespace Game.Animation.Actions;

/// <summary>Carries a friend from here to there in a given time.</summary>
public sealed class ActionTweenPosition : CharacterActionBase
{
    readonly CharacterPivot pivot;
    readonly Body? rigidBody;
    readonly Vector3 from, to;
    readonly float time;
    float timeLeft;
    bool stopped;

    public ActionTweenPosition(CharacterAnimationController character, Vector3 from, Vector3 to, float time, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        OnComplete = onComplete;
        OnCancel = onCancel;
        this.from = from;
        this.to = to;
        this.time = time;
        timeLeft = time;
        (pivot, rigidBody) = (character.Object.Get<CharacterPivot>()!, character.Object.Get<Body>());
        character.Object.Position = from;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        stopped = false;
        rigidBody.Alive()?.Kind = BodyKind.Kinematic;
        pivot.EnableNavMeshAgent(false);
        character.ResetTriggers();
    }

    public override void Update()
    {
        if (stopped) return;
        timeLeft -= Clock.Delta;
        character.Object.Position = Calc.Lerp(from, to, timeLeft > 0 ? 1 - timeLeft / time : 1);
        if (timeLeft > 0) return;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => stopped = true;
}
