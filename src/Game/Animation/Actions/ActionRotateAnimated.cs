namespace Game.Animation.Actions;

/// <summary>Turns a standing friend towards a place, in exactly the time that the clip of the turn takes.</summary>
public class ActionRotateAnimated : CharacterActionBase
{
    readonly CharacterPivot pivot;
    readonly Vector3 target;
    float speed, rotateLeft;

    /// <param name="speed">The clip says how fast he turns.</param>
    public ActionRotateAnimated(CharacterAnimationController character, Vector3 target, Action? onComplete = null, Action? onCancel = null, float speed = 1, bool useAnimation = true)
        : base(character)
    {
        (OnComplete, OnCancel, this.target) = (onComplete, onCancel, target);
        pivot = character.Object.Get<CharacterPivot>()!;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        pivot.EnableNavMeshAgent(false);
        IsActive = true;
        rotateLeft = character.Object.AngleTo(target);
        speed = Rotate(rotateLeft);
    }

    /// <summary>Begins the clip; returns the degrees a second that fit it.</summary>
    protected virtual float Rotate(float angle)
    {
        character.ResetTriggers();
        return character.StartTurning(angle);
    }

    public override void Update()
    {
        if (!IsActive) return;
        var most = speed * Clock.Delta;
        var left = MathF.Abs(rotateLeft);
        var step = MathF.CopySign(MathF.Min(most, left), rotateLeft);
        character.Object.Angles += new Vector3(0, step, 0);
        rotateLeft -= step;
        if (most < left) return;
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop() => IsActive = false;
}
