namespace Game.Animation.Actions;

/// <summary>Lets tears run, more or fewer of them bit by bit.</summary>
public sealed class ActionTears : CharacterActionBase
{
    const float MaxParticles = 50;

    readonly float value, changeTime;
    readonly List<ParticleSource> emitters;
    float changeSpeed;
    bool nothingToDo;

    /// <summary>How strongly they run now; 1 is a river.</summary>
    public float CurrentValue { get; private set; }

    /// <param name="changeTime">Seconds until they run so strongly; 0 is at once.</param>
    public ActionTears(CharacterAnimationController character, Action? onComplete, Action? onCancel, float value, float changeTime = 1) : base(character)
    {
        (OnComplete, OnCancel, this.value, this.changeTime) = (onComplete, onCancel, value, changeTime);
        emitters = [.. character.Object.Get<CharacterPivot>()!.CryEmitters.SelectMany(e => e.AllBelow<ParticleSource>(sleeping: true))];
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Tears;

    public override void Start()
    {
        IsActive = true;
        nothingToDo = changeTime <= 0 && CurrentValue == value;
        changeSpeed = changeTime > 0 ? MathF.Abs(CurrentValue - value) / changeTime : float.PositiveInfinity;
        foreach (var emitter in emitters) if (emitter is { Emitting: false }) emitter.Play();
        OnComplete?.Invoke();
    }

    public override void Update()
    {
        if (!IsActive) return;
        CurrentValue = changeSpeed < float.PositiveInfinity ? Calc.MoveTowards(CurrentValue, value, changeSpeed * Clock.Delta) : value;
        foreach (var emitter in emitters) emitter.Most = (int)(CurrentValue * MaxParticles);
        if (nothingToDo || value == 0 && CurrentValue == 0) Stop();
    }

    public override void Stop() => IsActive = false;

    public override void HandlePreviousAction(ActionBase previousAction)
    {
        if (previousAction is ActionTears tears) CurrentValue = tears.CurrentValue;
        base.HandlePreviousAction(previousAction);
    }
}
