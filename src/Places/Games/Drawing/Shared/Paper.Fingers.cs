namespace Places.Games.Drawing.Shared;

// Every finger paints, unless it began on a button or on a friend.
public sealed partial class Paper
{
    /// <summary>Longer touches, in seconds, are strokes, and so are those that move further than this share of the sheet.</summary>
    const float TapTime = 0.35f, TapWay = 0.02f;

    /// <param name="Last">Where it was in the frame before, 0 to 1.</param>
    /// <param name="Paints">It has been on the sheet.</param>
    readonly record struct Hand(double Since, Vector2 Began, Vector2 Last, bool Taps = true, bool Paints = false);

    readonly Dictionary<int, Hand> hands = [];

    void FollowFingers()
    {
        foreach (var finger in Hands.Fingers)
        {
            var place = SpotOf(finger.Position);
            if (finger.Phase == FingerPhase.Began && FreeFingers.MayPaint(finger, Object)) hands[finger.Id] = new(Clock.Now, place, place);
            if (!hands.TryGetValue(finger.Id, out var hand)) continue;
            if (!TakesFingers) strokes.Remove(finger.Id);
            else if (OnSheet(place) || OnSheet(hand.Last)) Stroke(finger.Id, hand.Last, place);
            else strokes.Remove(finger.Id);
            hands[finger.Id] = hand = hand with { Last = place, Paints = hand.Paints || OnSheet(place), Taps = hand.Taps && TakesFingers && Vector2.Distance(place, hand.Began) < TapWay };
            if (finger.Down) continue;
            if (hand.Taps && Page is not null && finger.Phase == FingerPhase.Ended && Clock.Now - hand.Since < TapTime) Pour(place);
            hands.Remove(finger.Id);
            strokes.Remove(finger.Id);
        }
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
