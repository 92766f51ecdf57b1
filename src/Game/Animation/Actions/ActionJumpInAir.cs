namespace Game.Animation.Actions;

/// <summary>Jumps from point to point of a route without landing between.</summary>
public sealed class ActionJumpInAir : ArcJumpAction
{
    readonly List<Vector3> route;
    readonly float maxH, rotateSpeed;
    int nextPointIndex;

    /// <param name="maxH">The greatest height of an arc, in metres.</param>
    /// <param name="rotateSpeed">Degrees a second that he turns about himself.</param>
    public ActionJumpInAir(
        CharacterAnimationController character, List<Vector3>? route, Action? onComplete = null, Action? onCancel = null, JumpTypeEnum jumpType = JumpTypeEnum.Salto, bool landAfterJumping = true, float maxH = 0, float rotateSpeed = 0, bool enableReplics = true)
        : base(character, onComplete, onCancel, jumpType, landAfterJumping, enableReplics)
    {
        (this.route, this.maxH, this.rotateSpeed) = (route ?? [], maxH, rotateSpeed);
        character.AddActionToChanels(this);
    }

    public override void Start()
    {
        base.Start();
        var (length, from) = (0f, character.Object.Position);
        foreach (var point in route) (length, from) = (length + Vector3.Distance(from, point), point);
        PlayFor(length / jumpSettings.Speed);
        GoOn();
    }

    void GoOn()
    {
        jumpState = nextPointIndex < route.Count ? JumpState.Moving : JumpState.Ending;
        if (jumpState == JumpState.Moving) Aim(route[nextPointIndex++], maxH);
        else Land();
    }

    public override void Update()
    {
        if (!IsActive) return;
        jumpTime += Clock.Delta;
        character.Object.LocalTurn *= Turns.Of(0, rotateSpeed * Clock.Delta, 0);
        if (jumpState != JumpState.Moving) return;
        Fly();
        if (jumpState == JumpState.Ending) GoOn();
    }
}
