namespace Places.Games.Drawing.Shared;

// Every finger paints, unless it began on a button or on a friend.
public sealed partial class Paper
{
    /// <summary>Longer touches, in seconds, are strokes, and so are those that move further than this share of the sheet.</summary>
    const float TapTime = 0.35f, TapWay = 0.02f;
    /// <summary>So many fingers within these seconds are a hand that is laid down. It paints as soon as it moves.</summary>
    const int WholeHand = 3;
    const float HandTime = 0.12f;

    /// <param name="Last">Where it was in the frame before, 0 to 1.</param>
    /// <param name="Paints">It has been on the sheet.</param>
    /// <param name="Waits">Until then it paints only if it moves.</param>
    readonly record struct Hand(double Since, Vector2 Began, Vector2 Last, double Waits = 0, bool Taps = true, bool Paints = false)
    {
        /// <summary>It paints from where it began.</summary>
        public Hand Awake => Waits == 0 ? this : this with { Waits = 0, Last = Began };
    }

    readonly Dictionary<int, Hand> hands = [];

    void FollowFingers()
    {
        foreach (var finger in Hands.Fingers)
        {
            var place = SpotOf(finger.Position);
            if (finger.Phase == FingerPhase.Began && FreeFingers.MayPaint(finger, Object)) Begin(finger.Id, place);
            if (!hands.TryGetValue(finger.Id, out var hand)) continue;
            var near = Vector2.Distance(place, hand.Began) < TapWay;
            if (!near || hand.Waits < double.MaxValue && (Clock.Now >= hand.Waits || !finger.Down)) hand = hand.Awake;
            if (TakesFingers && hand.Waits == 0 && (OnSheet(place) || OnSheet(hand.Last))) Stroke(finger.Id, hand.Last, place);
            else strokes.Remove(finger.Id);
            hands[finger.Id] = hand = hand with { Last = place, Paints = hand.Paints || OnSheet(place), Taps = hand.Taps && TakesFingers && near };
            if (finger.Down) continue;
            if (hand is { Taps: true, Waits: 0 } && Page is not null && finger.Phase == FingerPhase.Ended && Clock.Now - hand.Since < TapTime) Pour(place);
            hands.Remove(finger.Id);
            strokes.Remove(finger.Id);
        }
    }

    /// <summary>The second of two fingers waits a moment: if a third one comes, it is a palm, and the first one's dot is taken back.</summary>
    void Begin(int finger, Vector2 place)
    {
        int[] others = [.. hands.Where(static h => h.Value.Taps && Clock.Now - h.Value.Since < HandTime).Select(static h => h.Key)];
        var isHand = others.Length + 1 >= WholeHand;
        hands[finger] = new(Clock.Now, place, place, isHand ? double.MaxValue : others.Length > 0 ? Clock.Now + HandTime : 0);
        if (!isHand) return;
        foreach (var other in others)
        {
            hands[other] = hands[other] with { Waits = double.MaxValue };
            TakeBackDot(other);
        }
    }

    void TakeBackDot(int finger)
    {
        if (strokes.Remove(finger, out var dot)) Wet.TakeBack(dot.Number, dot.End, dot.Half * 2);
    }

    /// <summary>True while a finger is down that has been on the sheet.</summary>
    public bool Touched
    {
        get
        {
            foreach (var hand in hands.Values) if (hand.Paints) return true;
            return false;
        }
    }

    public bool Paints(int finger) => hands.TryGetValue(finger, out var hand) && hand.Paints;

    static bool OnSheet(Vector2 place) => place is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    /// <summary>The place on the sheet under a pixel of the screen. It may lie beside the sheet.</summary>
    Vector2 SpotOf(Vector3 pixel)
    {
        if (Camera.Main is not { } eye) return new(-1);
        var ray = eye.RayAt(pixel);
        var (start, next) = (Object.ToLocal(ray.Start), Object.ToLocal(ray.At(1)));
        var way = next - start;
        return (start - way * (start.Z / way.Z)).Flat() / Size + new Vector2(0.5f);
    }

    /// <summary>A point on the sheet, as fingers find it.</summary>
    public Spot SpotAt(Vector2 spot) => Spot.Of(() => Camera.Main!.ToScreen(PlaceOf(spot)));

    /// <summary>The place in the world of a point on the sheet, for hint hands and for friends who look at it.</summary>
    public Vector3 PlaceOf(Vector2 spot) => Object.ToWorld(((spot - new Vector2(0.5f)) * Size).Deep());
}
