namespace Game.Animation.Actions;

/// <summary>
/// Walks to a place by a way that there is, in one of the friend's manners: <c>new ActionMove(zuri, flower, MoveType.Walk, () => Log.Info("there"), null);</c>
/// A place that can't be reached means the nearest one that can.
/// </summary>
public sealed class ActionMove : CharacterActionBase
{
    enum MoveStateEnum { None, Standing, Walking }

    /// <summary>Who hasn't got this far within this time is boxed in, and it is as near as he can come.</summary>
    const float LeastWay = 0.05f, LongestTry = 1;

    readonly CharacterPivot pivot;
    readonly Walker? navMeshAgent;
    readonly Body? rigidBody;
    readonly WalkSettings? walkSettings;
    readonly Vector3 target;
    float stoppingDistance;
    MoveStateEnum moveState;
    bool justStarted;
    Vector3 placeBefore;
    float stuckFor;

    /// <param name="stoppingDistance">How near is near enough; 0 asks his <see cref="Walker"/>.</param>
    /// <param name="invert">For those who go backwards; the way is the same.</param>
    public ActionMove(
        CharacterAnimationController character, Vector3 target, MoveType moveType, Action? onComplete = null, Action? onCancel = null, float stoppingDistance = 0, bool invert = false)
        : this(character, target, walk => walk.pivot.WalkSettings.Find(w => w.MoveType == moveType), onComplete, onCancel, stoppingDistance) { }

    /// <summary>In the manner whose speed is nearest.</summary>
    public ActionMove(CharacterAnimationController character, Vector3 target, float speed, Action? onComplete = null, Action? onCancel = null, float stoppingDistance = 0)
        : this(character, target, walk => walk.GetWalkSettingsBySpeed(speed), onComplete, onCancel, stoppingDistance) { }

    /// <summary>In that manner, but as fast as you like.</summary>
    public ActionMove(
        CharacterAnimationController character, Vector3 target, MoveType moveType, float speed, Action? onComplete = null, Action? onCancel = null, float stoppingDistance = 0)
        : this(character, target, walk => (walk.pivot.WalkSettings.Find(w => w.MoveType == moveType) ?? new(MoveType.None, 0, speed, 1)) with { MoveType = MoveType.None, Speed = speed },
            onComplete, onCancel, stoppingDistance) { }

    ActionMove(CharacterAnimationController character, Vector3 target, Func<ActionMove, WalkSettings?> manner, Action? onComplete, Action? onCancel, float stoppingDistance)
        : base(character)
    {
        (OnComplete, OnCancel, this.target, this.stoppingDistance) = (onComplete, onCancel, target, stoppingDistance);
        pivot = character.Object.Get<CharacterPivot>()!;
        (navMeshAgent, rigidBody) = (character.Object.Get<Walker>(), character.Object.Get<Body>());
        walkSettings = manner(this);
        character.AddActionToChanels(this);
    }

    /// <summary>The manner whose speed is nearest.</summary>
    public WalkSettings? GetWalkSettingsBySpeed(float speed) => pivot.WalkSettings.MinBy(w => MathF.Abs(w.Speed - speed));

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        justStarted = IsActive = true;
        rigidBody.Alive()?.Kind = BodyKind.Kinematic;
        pivot.EnableNavMeshAgent(true);
        var manner = walkSettings ?? new(MoveType.None, 0, 1, 1);
        if (navMeshAgent.Alive() is { } agent)
        {
            (agent.Speed, agent.Stopped, agent.Destination) = (manner.Speed, false, target);
            if (stoppingDistance == 0) stoppingDistance = 1.5f * agent.StopDistance;
        }
        character.ResetTriggers();
        character.StartWalking(manner);
        moveState = MoveStateEnum.Walking;
    }

    public override void Update()
    {
        // Whoever goes on from here has taken his place by now, with the feet still walking.
        if (moveState == MoveStateEnum.Standing) ComeToRest();
        if (navMeshAgent.Alive() is not { Enabled: true, OnFloor: true } agent) return;
        // The way is found after this frame.
        if (justStarted) justStarted = false;
        else if (moveState == MoveStateEnum.Walking && (agent.Remaining <= stoppingDistance || IsStuck()))
        {
            Stop();
            OnComplete?.Invoke();
        }
    }

    bool IsStuck()
    {
        if (Vector3.Distance(character.Object.Position, placeBefore) > LeastWay) (placeBefore, stuckFor) = (character.Object.Position, 0);
        return (stuckFor += Clock.Delta) > LongestTry;
    }

    void ComeToRest()
    {
        moveState = MoveStateEnum.None;
        character.Animator.Set(AnimatorNames.IsWalking, false);
    }

    /// <summary>His feet follow the way, not the way his feet.</summary>
    public override void AnimatorMoved(float deltaTime)
    {
        if (moveState == MoveStateEnum.Walking && navMeshAgent.Alive() is { Enabled: true } agent) character.Object.Position = agent.NextPosition;
    }

    public override void Stop()
    {
        moveState = MoveStateEnum.Standing;
        navMeshAgent.Alive()?.Stopped = true;
        pivot.EnableNavMeshAgent(false);
        IsActive = false;
    }
}
