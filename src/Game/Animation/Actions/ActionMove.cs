using Game.Characters.Walls;

namespace Game.Animation.Actions;

/// <summary>
/// Finds a way to a place and walks there, in one of the friend's ways of walking: <c>new ActionMove(zuri, flower, MoveType.Walk, () => Log.Info("there"), null);</c>
/// If the place can't be reached, he walks to the nearest one that can.
/// </summary>
public sealed class ActionMove : CharacterActionBase
{
    enum MoveStateEnum { None, Standing, Walking }

    /// <summary>A friend who doesn't get this far (metres) in this time (seconds) is stuck. His walk then ends where he is.</summary>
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
    /// <param name="invert">For friends who walk backwards; it changes nothing about the way.</param>
    public ActionMove(
        CharacterAnimationController character, Vector3 target, MoveType moveType, Action? onComplete = null, Action? onCancel = null, float stoppingDistance = 0, bool invert = false)
        : this(character, target, walk => walk.pivot.WalkSettings.Find(w => w.MoveType == moveType), onComplete, onCancel, stoppingDistance) { }

    /// <summary>Takes the way of walking whose speed is nearest.</summary>
    public ActionMove(CharacterAnimationController character, Vector3 target, float speed, Action? onComplete = null, Action? onCancel = null, float stoppingDistance = 0)
        : this(character, target, walk => walk.GetWalkSettingsBySpeed(speed), onComplete, onCancel, stoppingDistance) { }

    /// <summary>Walks in that way, but with a speed of your own.</summary>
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

    /// <summary>The way of walking whose speed is nearest.</summary>
    public WalkSettings? GetWalkSettingsBySpeed(float speed) => pivot.WalkSettings.MinBy(w => MathF.Abs(w.Speed - speed));

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        justStarted = IsActive = true;
        rigidBody.Alive()?.Kind = BodyKind.Kinematic;
        pivot.EnableNavMeshAgent(true);
        // He may come from another edge of the screen.
        character.ScreenSide = FrustumSide.Bottom;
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
        // The feet stop one frame late. An action that walks on from here has taken over by then, and the feet never stop.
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

    /// <summary>The walker decides where he is; the clip only moves his feet.</summary>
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
