namespace Game.Ui;

/// <summary>The base of all hands that drag: an open hand appears, closes, moves along its way, and opens again.</summary>
public abstract class DraggingHint : UIHint
{
    protected const float Moment = 0.5f, Pause = 2;

    public Image image { get; set; } = null!;
    /// <summary>The open hand and the closed one.</summary>
    public List<Picture> frames { get; set; } = [];
    /// <summary>How often the hand moves along its way in a second.</summary>
    public float speed { get; set; } = 1;

    /// <summary>How far the hand has come on its way, or on this piece of it.</summary>
    [Inspected] protected float value;

    protected virtual void Look(int frame, bool seen) => Look(image, frame, seen);

    protected void Look(Image hand, int frame, bool seen)
    {
        Show(hand, frames[frame]);
        hand.Enabled = seen;
    }

    protected IEnumerator<Wait> Take()
    {
        Look(0, true);
        // The thing may still be on its way back to where it lies.
        for (var left = 2 * Moment; left > 0; left -= Clock.Delta)
        {
            if (left <= Moment) Look(1, true);
            Object.Position = Pixel(targets[0]);
            yield return Wait.Frame;
        }
    }

    protected IEnumerator<Wait> LetGo()
    {
        yield return Wait.Seconds(Moment);
        Look(0, true);
        yield return Wait.Seconds(Moment);
        Look(0, false);
    }
}

/// <summary>A hand that drags something from one place to another, again and again.</summary>
public sealed class UIHintDrag : DraggingHint
{
    Action<float>? move;
    Action? complete;

    /// <summary>A second hand that does the same at the same time.</summary>
    public Image? image2 { get; set; }
    /// <summary>Afterwards the open hand rests where it began.</summary>
    public bool showOnce { get; set; }

    public override void Show(
        HintPlace[] targets, float visibleDelay, float invisibleDelay, bool convertCoordinates, float initialDelay, Action<float>? move, Action? complete, Camera? lookCamera)
    {
        Demand(targets.Length == 2 && frames.Count == 2, "two targets and two pictures");
        (this.move, this.complete) = (move, complete);
        base.Show(targets, visibleDelay, invisibleDelay, convertCoordinates, initialDelay, move, complete, lookCamera);
        Hint.Fingers = image2 is null ? 1 : 2;
        StartRoutine(Drag());
    }

    protected override void Look(int frame, bool seen)
    {
        base.Look(frame, seen);
        if (image2 is not null) Look(image2, frame, seen);
    }

    IEnumerator<Wait> Drag()
    {
        do
        {
            yield return Wait.For(Take());
            for (value = Clock.Delta * speed; value < 1; value += Clock.Delta * speed)
            {
                Move(value);
                yield return Wait.Frame;
            }
            Move(1);
            yield return Wait.For(LetGo());
            complete?.Invoke();
            yield return Wait.Seconds(Pause);
        }
        while (!showOnce);
        Object.Position = Pixel(targets[0]);
        Look(0, true);
    }

    void Move(float value)
    {
        Object.Position = Pixel(targets[0], targets[1], value);
        move?.Invoke(value);
    }
}

/// <summary>A hand that follows a path of several points.</summary>
public sealed class UIHintDragMultiplePoints : DraggingHint
{
    /// <summary>Seconds that the whole way takes at most, however many points it has. A short one takes <see cref="DraggingHint.speed"/>.</summary>
    public float longest { get; set; } = float.PositiveInfinity;

    public override void Show(
        HintPlace[] targets, float visibleDelay, float invisibleDelay, bool convertCoordinates, float initialDelay, Action<float>? move, Action? complete, Camera? lookCamera)
    {
        Demand(targets.Length >= 2 && frames.Count == 2, "two targets or more, and two pictures");
        base.Show(targets, visibleDelay, invisibleDelay, convertCoordinates, initialDelay, move, complete, lookCamera);
        StartRoutine(Drag());
    }

    IEnumerator<Wait> Drag()
    {
        var pace = MathF.Max(speed, (targets.Length - 1) / longest);
        while (true)
        {
            yield return Wait.For(Take());
            for (var i = 1; i < targets.Length; i++)
                for (value = Clock.Delta * pace; ; value += Clock.Delta * pace)
                {
                    Object.Position = Pixel(targets[i - 1], targets[i], value);
                    // When one piece of the way ends, the next one begins in the same frame.
                    if (value >= 1) break;
                    yield return Wait.Frame;
                }
            yield return Wait.For(LetGo());
            yield return Wait.Seconds(Pause);
        }
    }
}
