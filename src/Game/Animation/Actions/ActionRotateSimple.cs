namespace Game.Animation.Actions;

/// <summary>Turns a friend at an even speed, without a step.</summary>
public sealed class ActionRotateSimple : CharacterActionBase
{
    readonly CharacterPivot pivot;
    readonly float speed;
    float rotateLeft;

    /// <param name="speed">Degrees a second.</param>
    public ActionRotateSimple(CharacterAnimationController character, Vector3 target, Action? onComplete, Action? onCancel, float speed)
        : this(character, character.Object.AngleTo(target), onComplete, speed) => OnCancel = onCancel;

    public ActionRotateSimple(CharacterAnimationController character, float angle, Action? onComplete, float speed) : base(character)
    {
        (OnComplete, rotateLeft, this.speed) = (onComplete, angle, speed);
        pivot = character.Object.Get<CharacterPivot>()!;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        IsActive = true;
        pivot.EnableNavMeshAgent(false);
        character.BaseAnimationState = BaseCharacterAnimationState.RotateSimple;
    }

    public override void Update()
    {
        if (!IsActive) return;
        var most = speed * Clock.Delta;
        var left = MathF.Abs(rotateLeft);
        var step = MathF.CopySign(MathF.Min(most, left), rotateLeft);
        character.Object.LocalTurn *= Turns.Of(0, step, 0);
        rotateLeft -= step;
        if (most < left) return;
        Stop();
        OnComplete?.Invoke();
    }

    public override void Stop() => IsActive = false;
}
