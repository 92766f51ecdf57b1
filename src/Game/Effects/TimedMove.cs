namespace Game.Effects;

/// <summary>
/// Changes a value of its object from start to end in 1 / speed seconds and reports the end. Normally it swings at the end; the calls that are given a
/// goal move softly instead.
/// </summary>
public abstract class TimedMove : Component, IEffectComplete
{
    Routine? coroutineCallback;
    bool customEaseFunc;

    /// <summary>Where the next <see cref="MoveTo()"/> ends and the next <see cref="MoveFrom"/> begins.</summary>
    public Vector3 targetPoint { get; set; }
    public float speed { get; set; } = 2;
    protected Vector3 moveFromPosition { get; private set; }
    protected Vector3 moveToPosition { get; private set; }

    public Signal<IEffectComplete> OnEffectComplete { get; set; } = new();

    protected abstract Vector3 Value { get; set; }

    public void MoveTo()
    {
        (moveFromPosition, moveToPosition) = (Value, targetPoint);
        Move();
    }

    /// <summary>Jumps to the target point and moves back to where it is now.</summary>
    public void MoveFrom()
    {
        (moveFromPosition, moveToPosition) = (targetPoint, Value);
        Move();
    }

    protected void GoTo(Vector3 moveTo, float speed)
    {
        Cancel();
        (targetPoint, this.speed, customEaseFunc) = (moveTo, speed, true);
        MoveTo();
    }

    public virtual void Move()
    {
        var running = EffectsUtility.EffectCallback(speed, (share, complete) =>
        {
            if (this.Alive() is null) return;
            Show(Eased(share));
            if (!complete) return;
            Value = moveToPosition;
            OnEffectComplete.Send(this);
        });
        if (running is { Running: true }) coroutineCallback = running;
    }

    /// <summary>Stops it. It stays where it is and doesn't report an end.</summary>
    public void Cancel()
    {
        coroutineCallback?.Stop();
        coroutineCallback = null;
    }

    public static float CustomEase(float val) => EasingFunctions.Sinusoidal.InOut(val);

    /// <summary>How much of the way is done after this share of the time.</summary>
    protected virtual float Eased(float share) => customEaseFunc ? CustomEase(share) : EasingFunctions.Elastic.Out(share);

    protected virtual void Show(float share) => Value = moveFromPosition + (moveToPosition - moveFromPosition) * share;
}
