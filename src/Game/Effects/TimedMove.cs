namespace Game.Effects;

/// <summary>
/// Takes a value of its object from here to there in 1 / speed seconds and tells the end. By itself it swings into its place; the calls that name a
/// goal go softly instead.
/// </summary>
public abstract class TimedMove : Component, IEffectComplete
{
    Routine? coroutineCallback;
    bool customEaseFunc;

    /// <summary>Where the next <see cref="MoveTo()"/> goes and <see cref="MoveFrom"/> comes from.</summary>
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

    /// <summary>It jumps to the target point and comes back to where it stands now.</summary>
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

    public void Move()
    {
        var running = EffectsUtility.EffectCallback(speed, (share, complete) =>
        {
            if (this.Alive() is null) return;
            Show(customEaseFunc ? CustomEase(share) : EasingFunctions.Elastic.Out(share));
            if (!complete) return;
            Value = moveToPosition;
            OnEffectComplete.Send(this);
        });
        if (running is { Running: true }) coroutineCallback = running;
    }

    /// <summary>It stays where it is, and nobody hears an end.</summary>
    public void Cancel()
    {
        coroutineCallback?.Stop();
        coroutineCallback = null;
    }

    public static float CustomEase(float val) => EasingFunctions.Sinusoidal.InOut(val);

    protected virtual void Show(float share) => Value = moveFromPosition + (moveToPosition - moveFromPosition) * share;
}
