namespace Engine.Motions;

/// <summary>One kind of motion: how it begins, how it shows a moment (0 to 1, and a little beyond), and what it cleans up at its end.</summary>
sealed record MotionKind(Action<Tween> Begin, Action<Tween, float> Show, Action<Tween>? End = null);

/// <summary>
/// A motion that is running: <c>ball.MoveTo(goal, 0.5f).Ease(Ease.BounceOut).Then(Cheer);</c> It belongs to the object that moves and ends with it, without
/// a callback. It starts in the frame in which it was created; set its options in that frame.
/// </summary>
public sealed class Tween
{
    readonly MotionKind kind;
    readonly Component? starter = Calls.Owner;
    readonly long bornIn = Clock.Frame;
    double start = Clock.Now;
    Ease ease = Motions.Ease.ExpoOut;
    Curve? curve;
    Action? then;
    float seconds, delay, speed;
    int times = 1;
    bool back, real, began;

    internal Tween(SceneObject target, float seconds, MotionKind kind)
    {
        Target = target;
        this.seconds = seconds;
        this.kind = kind;
        Running = target != null;
        if (Running) Tweens.Add(this);
    }

    internal readonly SceneObject Target;
    internal Vector4 From, To;
    /// <summary>True when "To" is a change and not a goal.</summary>
    internal bool Relative;
    /// <summary>What its kind needs besides the numbers: a callback, a rail.</summary>
    internal object? Tool;
    /// <summary>The length of the way for <see cref="Speed"/>, when it isn't the distance between the numbers.</summary>
    internal float? Way;

    /// <summary>False once it has ended or was stopped.</summary>
    public bool Running { get; private set; }

    public Tween Ease(Ease ease) { (this.ease, curve) = (ease, null); return this; }

    /// <summary>Uses a curve from time 0 to 1.</summary>
    public Tween Ease(Curve curve) { this.curve = curve; return this; }

    /// <summary>Waits first. The start value is read only after that.</summary>
    public Tween Delay(float seconds) { delay = seconds; return this; }

    /// <summary>Repeats it for ever or so many times. With <paramref name="back"/> each time goes there and back.</summary>
    public Tween Loop(bool back = false, int times = -1) { (this.back, this.times) = (back, times); return this; }

    /// <summary>Keeps running while the clock's scale is 0.</summary>
    public Tween RealTime() { (real, start) = (true, Clock.RealNow); return this; }

    /// <summary>Sets the speed instead of a duration, in units (or degrees) per second.</summary>
    public Tween Speed(float perSecond) { speed = perSecond; return this; }

    /// <summary>Called once when the motion has ended, but not when it was stopped.</summary>
    public Tween Then(Action done) { then += done; return this; }

    /// <summary>Stops it. Everything stays as it is now; only jolts are taken back.</summary>
    public void Stop()
    {
        if (!Running) return;
        Running = false;
        if (began) kind.End?.Invoke(this);
    }

    const double Tiny = 1e-6;  // rounding errors in the sum of many frames must not delay the end by one frame

    double Elapsed => (real ? Clock.RealNow : Clock.Now) - start - delay;

    /// <summary>True when its delay is just over. It then runs after those that began before it.</summary>
    internal bool BeginsLate
    {
        get
        {
            if (began || delay <= 0 || Elapsed < -Tiny) return false;
            start += delay;
            delay = 0;
            return true;
        }
    }

    /// <summary>False when it has ended.</summary>
    internal bool Step()
    {
        if (Target.Gone) Stop();
        if (!Running) return false;
        var elapsed = Elapsed;
        if (elapsed < -Tiny) return true;
        var before = Calls.Owner;
        Calls.Owner = starter;
        try
        {
            if (!began) Begin();
            var length = seconds * (back ? 2 : 1);
            var round = length > 0 ? Math.Max(0, elapsed) / length : 1;
            var last = times >= 0 && elapsed >= length * times - Tiny;
            if (last && Clock.Frame > bornIn)
            {
                Show(back ? 0 : 1);
                if (!Running || Target.Gone) return false;
                Stop();
                if (then?.Target is not Living { Gone: true }) then?.Invoke();
            }
            else
            {
                var share = last ? 1 : (float)(round % 1);
                Show(!back ? share : 1 - MathF.Abs(share * 2 - 1));
            }
        }
        catch (Exception e)
        {
            Stop();
            Calls.Failed(Target, e);
        }
        finally { Calls.Owner = before; }
        return Running;
    }

    void Begin()
    {
        began = true;
        kind.Begin(this);
        if (Relative) To += From;
        if (speed <= 0) return;
        var way = To - From;
        for (var i = 0; i < 4; i++) if (float.IsNaN(way[i])) way[i] = 0;
        seconds = (Way ?? way.Length()) / speed;
    }

    void Show(float time) => kind.Show(this, curve?.At(time) ?? ease.At(time));

    /// <summary>The numbers at a moment. An axis whose goal is NaN keeps its present value.</summary>
    internal Vector4 At(float share, Vector4 now = default)
    {
        var value = share == 1 ? To : From + (To - From) * share;
        for (var i = 0; i < 4; i++) if (float.IsNaN(value[i])) value[i] = now[i];
        return value;
    }
}
