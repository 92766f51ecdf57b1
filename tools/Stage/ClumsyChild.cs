using Game.Characters;
using Game.Flow;
using Game.Play;

namespace Stage;

/// <summary>
/// A small child who knows what the game wants, and does it late and badly. A game says it by <see cref="GameBaseController.Wanted"/>; anywhere else he does what
/// the hint hand shows.
/// </summary>
sealed class ClumsyChild : Component
{
    /// <summary>Seconds between two deeds, and those for which he holds what he has touched.</summary>
    const float Pause = 0.3f, Grip = 0.05f, Touch = 0.1f;
    /// <summary>So far off he rests, in pixels, and so many seconds, when he errs.</summary>
    const float WrongWay = 400, WrongTime = 1.5f;
    /// <summary>So many seconds he can't let go of the friends. Some of them he holds up so long.</summary>
    const float ClingsFor = 300, Holds = 12;

    /// <summary>So many seconds he leaves the buttons in the corners alone, unless a hand shows them: the arrow that leads home, and the parents' one.</summary>
    const float StaysFor = 300;

    /// <summary>What the game wanted at a moment.</summary>
    readonly record struct View(double At, Vector3[] Way, SceneObject? Place, bool Rests, double Moment, int Fingers);

    readonly Queue<View> views = new();
    View seen = new(0, [], null, false, 0, 1);
    Vector3 finger = new(960, 300, 0), miss;
    double free, rightAgain, doneFor = double.MinValue;
    bool rests;
    SceneObject? friend;
    double moodEnds, nextFriend, nextThing;

    public SmallHand Hand { get; set; } = null!;
    /// <summary>Does something else every other time, by chance.</summary>
    public bool Errs { get; set; }
    public Chance Chance { get; set; } = new();

    public override void OnFrame()
    {
        Look();
        if (rests) Rest();
        else if (Clock.RealNow < free) return;
        else if (Hand.Clings && Clock.RealNow < ClingsFor && Loved() is { } who) Cling(who);
        else if (Hand.Restless && Clock.RealNow >= nextFriend) TouchFriend();
        else if (Hand.Restless && Clock.RealNow >= nextThing) TapAnything();
        else if (seen.Way.Length > 0) Act();
        else if (Hand.OnlyTaps && Game is null) TapAnything();
    }

    static GameBaseController? Game => Director.GameIsOver ? null : Scenes.All<GameBaseController>().FirstOrDefault();

    void Look()
    {
        var deed = (Hand.Clings ? null : Game?.Wanted) ?? new(Hint.Way, Fingers: Hint.Fingers);
        var way = deed.Way ?? [];
        if (Hand.OnlyTaps && !deed.Rests) way = Hint.Way.Count > 1 ? Hint.Way : [.. way.Take(1)];
        views.Enqueue(new(Clock.RealNow, [.. way.Select(spot => spot.Pixel)], way.Count > 1 ? way[^1].Thing : null, deed.Rests, Clock.RealNow + deed.In, deed.Fingers));
        while (views.TryPeek(out var view) && view.At <= Clock.RealNow - Hand.Late) seen = views.Dequeue();
    }

    /// <summary>Nobody tells what an exercise or a story wants.</summary>
    void TapAnything()
    {
        var things = Monkey.Touchables();
        // Whoever goes home at once tells nothing about the place.
        if (Clock.RealNow < StaysFor) things.RemoveAll(static thing => Pointers.At(Spot.OnScreen(thing))?.Path is { } path && (path.Contains("BackButton") || path.Contains("ParentPanel")));
        if (things.Count > 0) Hands.Script.Tap(Chance.Of(things));
        free = Clock.RealNow + Touch + Pause;
        nextThing = free + Chance.Float(2, 7);
    }

    void TouchFriend()
    {
        List<CharacterPivot> friends = [.. Scenes.All<CharacterPivot>().Where(static one => one.Object.ActiveInTree && Screen.Shows(Spot.OnScreen(one.Object)))];
        if (friends.Count > 0) Hands.Script.Tap(Chance.Of(friends).Object);
        free = Clock.RealNow + Touch + Pause;
        nextFriend = free + Chance.Float(4, 14);
    }

    /// <summary>The friend whom he can't let go of now; none when he plays.</summary>
    SceneObject? Loved()
    {
        if (Clock.RealNow >= moodEnds)
        {
            friend = friend is null && Scenes.All<CharacterPivot>() is { Count: > 0 } friends ? Chance.Of(friends).Object : null;
            moodEnds = Clock.RealNow + Chance.Float(10, 40);
        }
        return friend.Alive() is { ActiveInTree: true } ? friend : null;
    }

    /// <summary>Taps him again and again, and now and then he holds him up.</summary>
    void Cling(SceneObject who)
    {
        free = Clock.RealNow + Touch + Pause;
        if (!Chance.Likely(0.03f))
        {
            Hands.Script.Tap(who);
            return;
        }
        Hands.Script.Press(who).Wait(Grip).Move(Spot.Of(Chance.Float(400, 1500), 800), Pause).Wait(Holds).Release();
        free += Holds;
    }

    void Act()
    {
        var reach = Vector3.Distance(finger, seen.Way[0]) / Hand.Speed;
        var left = (float)(seen.Moment - Clock.RealNow);
        // What he has seen coming he waits for. Afterwards he still sees it for a while, but he has done it.
        if (left > reach + Hand.Off || Math.Abs(seen.Moment - doneFor) < Pause + Hand.Off) return;
        var foreseen = seen.Moment > seen.At;
        doneFor = seen.Moment;
        var errs = Errs && Chance.Likely(0.5f);
        if (foreseen && errs) return;
        var way = errs && !seen.Rests ? Mistakes.InsteadOf(seen.Way, seen.Place, Chance) : seen.Way;
        if (Hand.Restless && way.Length > 1 && Chance.Likely(0.33f)) way = [way[0], Vector3.Lerp(way[0], way[1], 0.5f)];
        miss = Miss();
        reach = MathF.Max(reach, foreseen ? left + Chance.Float(-Hand.Off, Hand.Off) : 0);
        finger = way[0] + miss;
        var hand = Hands.Script.Wait(reach).Press(finger);
        if (seen.Rests)
        {
            rests = true;
            free = Clock.RealNow + reach;
            rightAgain = errs ? free + WrongTime : 0;
            return;
        }
        // More fingers do the same beside the first one.
        for (var i = 1; i < seen.Fingers; i++) Follow(Hands.Script.With(i).Wait(reach).Press(finger + i * PatientChild.Apart), way, i * PatientChild.Apart);
        var lasts = reach + Touch + Follow(hand, way, default);
        finger = way[^1] + miss;
        free = Clock.RealNow + lasts + Pause + Dream();
    }

    /// <summary>Moves a finger that is down along the way, and lifts it. Returns the seconds of the way.</summary>
    float Follow(HandScript hand, Vector3[] way, Vector3 beside)
    {
        var lasts = 0f;
        if (way.Length > 1) hand.Wait(lasts = Grip);
        for (var i = 1; i < way.Length; i++)
        {
            var seconds = Vector3.Distance(way[i - 1], way[i]) / Hand.Speed;
            hand.Move(way[i] + miss + beside, seconds);
            lasts += seconds;
        }
        hand.Wait(Touch).Release();
        return lasts;
    }

    /// <summary>The finger stays on the glass and follows the place, until the game wants something else.</summary>
    void Rest()
    {
        if (Clock.RealNow < free) return;
        if (!seen.Rests || seen.Way.Length == 0)
        {
            rests = false;
            Hands.Script.Release();
            free = Clock.RealNow + Dream();
            return;
        }
        var errs = Clock.RealNow < rightAgain;
        var to = seen.Way[0] + miss;
        if (errs) to.X += to.X < Screen.Width / 2f ? WrongWay : -WrongWay;
        finger = Calc.MoveTowards(finger, to, Hand.Speed * Clock.RealDelta);
        Hands.Script.Move(finger);
    }

    Vector3 Miss()
    {
        var angle = Chance.Float(0, MathF.Tau);
        return new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * Hand.Beside * Chance.Float(0, 2);
    }

    float Dream() => Hand.Dreams > 0 && Chance.Int(0, Hand.Dreams) == 0 ? Chance.Float(1.5f, 4) : 0;
}
