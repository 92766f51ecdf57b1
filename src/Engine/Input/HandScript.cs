namespace Engine.Input;

/// <summary>
/// A hand that follows a script, for tests, the stage and demonstrations. It begins with the next frame, and each call continues where the last one
/// has ended: <c>Hands.Script.Press(duck).Move(pond, 0.5f).Release();</c> To move a second hand at the same time, begin another script with <c>With(1)</c>.
/// </summary>
public sealed class HandScript
{
    sealed record Plan(double Due, double Length, SignKind Kind, int Finger, Spot Spot, Key Key, string? Text, bool Mouse)
    {
        public Vector3? From;
    }

    static readonly List<HandScript> Live = [];
    static readonly Dictionary<int, Vector3> Places = [];

    readonly List<Plan> plans = [];
    double? begun;
    double length;
    int finger;
    bool mouse;

    internal HandScript() { }

    /// <summary>Whether any scripted hand still has something to do.</summary>
    public static bool Busy => Live.Count > 0;

    /// <summary>The finger for the calls that follow; 0 is the first finger and the mouse.</summary>
    public HandScript With(int finger) { this.finger = finger; return this; }

    /// <summary>From here on it is a mouse, not a finger.</summary>
    public HandScript WithMouse() { mouse = true; return this; }

    public HandScript Wait(float seconds) { length += seconds; return this; }

    public HandScript Press(Spot at) => Add(SignKind.Press, at);

    /// <summary>Moves there at an even speed. When the finger isn't down, this moves the mouse.</summary>
    public HandScript Move(Spot to, float seconds = 0) => Add(SignKind.Move, to, seconds);

    /// <summary>Lifts the finger where it is.</summary>
    public HandScript Release() => Add(SignKind.Release);

    /// <summary>Ends the touch as the system does when another window opens.</summary>
    public HandScript Cancel() => Add(SignKind.Cancel);

    public HandScript Tap(Spot at, float hold = 0.1f) => Press(at).Wait(hold).Release();
    public HandScript Drag(Spot from, Spot to, float seconds = 0.5f) => Press(from).Wait(0.05f).Move(to, seconds).Wait(0.05f).Release();

    public HandScript KeyDown(Key key) => Add(SignKind.KeyDown, key: key);
    public HandScript KeyUp(Key key) => Add(SignKind.KeyUp, key: key);
    public HandScript Type(Key key, float hold = 0.1f) => KeyDown(key).Wait(hold).KeyUp(key);
    public HandScript Type(string text) => Add(SignKind.Text, text: text);

    /// <summary>Turns the mouse wheel; positive numbers turn it away from the hand.</summary>
    public HandScript Wheel(float notches) => Add(SignKind.Wheel, Spot.Of(0, notches));

    HandScript Add(SignKind kind, Spot spot = default, float seconds = 0, Key key = Key.None, string? text = null)
    {
        if (plans.Count == 0 && begun is not null) (begun, length) = (null, 0);
        if (!Live.Contains(this)) Live.Add(this);
        plans.Add(new(length, seconds, kind, finger, spot, key, text, mouse));
        length += seconds;
        return this;
    }

    internal static void Play()
    {
        for (var i = 0; i < Live.Count; i++) Live[i].Act();
        Live.RemoveAll(static s => s.plans.Count == 0);
    }

    void Act()
    {
        const double tiny = 1e-5;
        var now = Clock.RealNow - (begun ??= Clock.RealNow) + tiny;
        while (plans.Count > 0 && plans[0] is var plan && plan.Due <= now)
        {
            var last = Places.GetValueOrDefault(plan.Finger);
            var place = plan.Kind switch
            {
                SignKind.Release or SignKind.Cancel => last,
                SignKind.Move when plan.Length > 0 => Calc.Lerp(plan.From ??= last, plan.Spot.Pixel, (float)((now - plan.Due) / plan.Length)),
                _ => plan.Spot.Pixel
            };
            if (plan.Kind <= SignKind.Cancel) Places[plan.Finger] = place;
            Hands.Tell(new(plan.Kind, plan.Finger, place, plan.Key, plan.Text) { Mouse = plan.Mouse });
            if (now < plan.Due + plan.Length) return;
            plans.RemoveAt(0);
        }
    }

    internal static void Clear()
    {
        Live.Clear();
        Places.Clear();
    }
}
