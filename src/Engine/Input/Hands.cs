using System.Runtime.InteropServices;

namespace Engine.Input;

/// <summary>
/// The child's input, read once a frame: fingers, mouse and keys. Places are screen pixels, (0, 0) bottom left. The mouse is finger 0.
/// However fast things happen, nothing is lost: a finger that comes and goes between two frames begins in one frame and ends in the next.
/// </summary>
public static class Hands
{
    static readonly List<Finger> All = new(16);
    static readonly List<Sign> Queue = [];
    static readonly Edges OfFrame = new(), OfSteps = new();
    static readonly HashSet<Key> HeldKeys = [];
    static readonly List<Sign> Written = [];
    static bool inStep;

    static Hands() => SystemHands.Listen();

    /// <summary>All fingers of this frame, also those that have just ended.</summary>
    public static ReadOnlySpan<Finger> Fingers => CollectionsMarshal.AsSpan(All);

    /// <summary>The place of the first finger or the mouse. After a touch it stays where the finger was.</summary>
    public static Vector3 Pointer { get; private set; }
    /// <summary>
    /// True in the frame in which the first finger touches. Like everything that is true for one frame, it is also true in exactly one physics step.
    /// </summary>
    public static bool Down => Now.Down;
    public static bool Held { get; private set; }
    public static bool Up => Now.Up;

    public static bool KeyDown(Key key) => Reaches(key) && Now.Keys.Contains(key);
    /// <summary>The same, and nobody who asks later in this frame sees the key: the Escape that closes a panel must not end the game.</summary>
    public static bool TookKey(Key key) => Reaches(key) && Now.Keys.Remove(key);
    public static bool KeyHeld(Key key) => Reaches(key) && HeldKeys.Contains(key);

    /// <summary>Whether somebody types in a <see cref="TextField"/> or a panel. Then keys write there: the game hears only function keys and the like.</summary>
    public static bool Typing { get; private set; }

    /// <summary>"Horizontal" and "Vertical" from the arrow keys, -1 to 1.</summary>
    public static float Axis(string name) => name switch
    {
        "Horizontal" => Side(Key.Left, Key.Right),
        "Vertical" => Side(Key.Down, Key.Up),
        _ => 0
    };

    /// <summary>How far the wheel was turned in this frame; y is positive when it turns away from the hand.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>The force on the device, in g. At rest it has length 1 and points straight down. Holding <see cref="ShakeKey"/> shakes the device.</summary>
    public static Vector3 Acceleration => !KeyHeld(ShakeKey) ? -Vector3.UnitY
        : new(3 * MathF.Sin((float)(Clock.RealNow % 1) * 16 * MathF.PI), -1 + 2 * MathF.Cos((float)(Clock.RealNow % 1) * 12 * MathF.PI), 0);

    public static Key ShakeKey { get; set; } = Key.Space;

    /// <summary>How the device is held. On a desktop it is the shape of the picture.</summary>
    public static ScreenTurn Turn => Screen.Turn;

    /// <summary>A new scripted hand. It moves at the same time as those that are moving already: <c>Hands.Script.Tap(button).Wait(1).Drag(from, to);</c></summary>
    public static HandScript Script => new();

    /// <summary>True for a pointer that has a place without touching, as a mouse has.</summary>
    public static bool Hovers { get; private set; }

    /// <summary>The letters and keys that were typed in this frame, in order, with repeated ones.</summary>
    internal static IReadOnlyList<Sign> Typed => Written;

    internal static bool Has(int finger) => Place(finger) >= 0;

    /// <summary>Also while somebody types.</summary>
    internal static bool Holds(Key key) => HeldKeys.Contains(key);

    static Edges Now => inStep ? OfSteps : OfFrame;
    static bool Reaches(Key key) => !Typing || key is >= Key.F1 and <= Key.F12 or >= Key.LeftControl;
    static float Side(Key less, Key more) => (KeyHeld(more) ? 1 : 0) - (KeyHeld(less) ? 1 : 0);

    internal static void Tell(in Sign sign) => Queue.Add(sign);

    internal static void StepBegins() => inStep = true;
    internal static void StepEnds()
    {
        inStep = false;
        OfSteps.Clear();
    }

    internal static void Read()
    {
        HandScript.Play();
        // It holds for the whole frame: the Escape that ends the typing must not end the game, too.
        Typing = TextField.InUse || Panels.TakesLetters;
        OfFrame.Clear();
        // While the world stands still there are no steps. An old press must not surprise the next one.
        if (Clock.Delta == 0) OfSteps.Clear();
        Written.Clear();
        Wheel = default;
        All.RemoveAll(static f => !f.Down);
        for (var i = 0; i < All.Count; i++) All[i] = All[i] with { Phase = FingerPhase.Stationary };

        var (kept, waiting) = (0, 0);
        for (var i = 0; i < Queue.Count; i++)
        {
            var sign = Queue[i];
            var late = sign.Kind <= SignKind.Cancel ? (waiting & 1 << sign.Finger) != 0 || !Take(sign) : !TakeKey(sign);
            if (!late) continue;
            if (sign.Kind <= SignKind.Cancel) waiting |= 1 << sign.Finger;
            Queue[kept++] = sign;
        }
        Queue.RemoveRange(kept, Queue.Count - kept);
    }

    /// <summary>False when the finger has already begun or ended in this frame. Then the rest waits for the next frame.</summary>
    static bool Take(in Sign sign)
    {
        var (id, place) = (sign.Finger, sign.Position);
        var at = Place(id);
        if (at < 0)
        {
            if (sign.Kind == SignKind.Press) Put(-1, new(id, place, FingerPhase.Began), sign.Mouse);
            else if (id == 0 && sign.Kind == SignKind.Move) (Pointer, Hovers) = (place, true);
            return true;
        }
        if (All[at].Phase is not (FingerPhase.Stationary or FingerPhase.Moved)) return false;
        switch (sign.Kind)
        {
            case SignKind.Move when place != All[at].Position: Put(at, new(id, place, FingerPhase.Moved), Hovers); break;
            case SignKind.Release: Put(at, new(id, place, FingerPhase.Ended), Hovers); break;
            case SignKind.Cancel: Put(at, All[at] with { Phase = FingerPhase.Canceled }, Hovers); break;
        }
        return true;
    }

    static int Place(int id)
    {
        for (var i = 0; i < All.Count; i++) if (All[i].Id == id) return i;
        return -1;
    }

    static void Put(int at, Finger finger, bool hovers)
    {
        if (at < 0) All.Add(finger);
        else All[at] = finger;
        if (finger.Id != 0) return;
        (Pointer, Hovers, Held) = (finger.Position, hovers, finger.Down);
        if (finger.Phase == FingerPhase.Began) OfFrame.Down = OfSteps.Down = true;
        if (!finger.Down) OfFrame.Up = OfSteps.Up = true;
    }

    static bool TakeKey(in Sign sign)
    {
        switch (sign.Kind)
        {
            case SignKind.KeyDown:
                Written.Add(sign);
                if (!HeldKeys.Add(sign.Key)) break;
                OfFrame.Keys.Add(sign.Key);
                OfSteps.Keys.Add(sign.Key);
                break;
            // A key that was only tapped is still held for one frame.
            case SignKind.KeyUp when OfFrame.Keys.Contains(sign.Key): return false;
            case SignKind.KeyUp: HeldKeys.Remove(sign.Key); break;
            case SignKind.Text: Written.Add(sign); break;
            case SignKind.Wheel: Wheel += sign.Position.Flat(); break;
        }
        return true;
    }

    internal static void Clear()
    {
        All.Clear();
        Queue.Clear();
        OfFrame.Clear();
        OfSteps.Clear();
        HeldKeys.Clear();
        Written.Clear();
        HandScript.Clear();
        Hint.Hide();
        Pointer = default;
        Wheel = default;
        Held = false;
        Hovers = false;
        Typing = false;
        inStep = false;
    }

    /// <summary>Everything that is true only for one frame or step.</summary>
    sealed class Edges
    {
        public readonly HashSet<Key> Keys = [];
        public bool Down, Up;

        public void Clear()
        {
            Keys.Clear();
            (Down, Up) = (false, false);
        }
    }
}
