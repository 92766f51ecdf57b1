using Game.Effects;

namespace Game.Input.Pads;

/// <summary>Leads a number softly from here to there.</summary>
public sealed class PadAnimator
{
    float delay, currentTime, fromValue, toValue;
    int callBackId;
    Action<int>? onComplete;

    public bool active { get; private set; }

    /// <param name="delay">Seconds from one end to the other.</param>
    public void Start(float from, float to, float delay, Action<int>? onComplete, int callBackId)
    {
        fromValue = from;
        toValue = to;
        this.delay = delay;
        this.onComplete = onComplete;
        this.callBackId = callBackId;
        currentTime = 0;
        active = true;
    }

    public void Stop() => active = false;

    /// <summary>The value of this moment. The end is reported before the last value is returned.</summary>
    public float Update(float deltaTime)
    {
        if (!active) return 0;
        currentTime += deltaTime;
        active = currentTime < delay;
        var value = fromValue + EasingFunctions.Sinusoidal.InOut(active ? currentTime / delay : 1) * (toValue - fromValue);
        if (!active) onComplete?.Invoke(callBackId);
        return value;
    }
}
