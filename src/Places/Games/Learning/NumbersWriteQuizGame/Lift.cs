using Places.Games.Learning.Shared;

namespace Places.Games.Learning.NumbersWriteQuizGame;

/// <summary>Rides to a floor, rings as it passes each one, and opens its doors: <c>lift.Ride(7)</c></summary>
public sealed class Lift : Component
{
    /// <summary>Seconds from one floor to the next, and for the longest way.</summary>
    const float Pace = 0.42f, Longest = 3.4f;
    const float Leaf = 1.2f, Slide = 2.42f, FloorHeight = 2.4f;
    /// <summary>Of all that is painted on and behind the wall: shadows must fall on it.</summary>
    public const int Order = -1000;
    static readonly Vector3 Porthole = new(0, 1.75f, 0);

    readonly List<LiftGuest> guests = [.. LiftGuest.All];
    SceneObject left = null!, right = null!, passing = null!;
    Sprite hall = null!;
    SceneObject? guest;
    Speaker bell = null!, motor = null!;
    Routine? ride;
    int now = -1, floor = 1;

    /// <summary>Above the doors.</summary>
    public MathTableNumberImage Sign { get; set; } = null!;
    /// <summary>The doors are open, and somebody stands behind them.</summary>
    public bool Open { get; private set; }
    public string Greeting => guests[now].Line;

    public override void OnWake()
    {
        World.Looks.Shuffle(guests);
        hall = Object.AddSprite(Pictures.LiftHall, 0, 0, Order);
        passing = Object.AddSprite(Pictures.LiftShaft, 0, FloorHeight / 2, Order + 4).Object;
        (left, right) = (Object.AddSprite(Pictures.LiftDoor, -Leaf, 0, Order + 5).Object, Object.AddSprite(Pictures.LiftDoor, Leaf, 0, Order + 5).Object);
        bell = Object.Add<Speaker>();
        motor = passing.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.TrolleyRoll), true, 0.35f));
        hall.Tint = Shaft;
        Sign.SetNumber(floor, true);
    }

    /// <summary>What is seen through the portholes between two floors.</summary>
    static readonly Color Shaft = Color.Of("#2A2140");

    public void Ride(int to)
    {
        // Red was carried about, and nobody has said good night to the last one.
        if (guest is not null) Close();
        Open = false;
        now = (now + 1) % guests.Count;
        // Who carries Red about and types meanwhile doesn't wait for its end.
        ride?.Stop();
        ride = StartRoutine(Riding(to));
    }

    IEnumerator<Wait> Riding(int to)
    {
        yield return Wait.Seconds(0.5f);
        var pace = MathF.Min(Pace, Longest / MathF.Max(1, Math.Abs(to - floor)));
        var up = to > floor;
        motor.Play();
        while (floor != to)
        {
            var way = new Vector3(0, (up ? FloorHeight : -FloorHeight) / 2, 0);
            passing.LocalPosition = Porthole + way;
            passing.MoveTo(Porthole - way, pace, local: true);
            yield return Wait.Seconds(pace);
            floor += up ? 1 : -1;
            Sign.SetNumber(floor, true);
            Sign.Object.Punch(0.2f, 0.3f);
            bell.Pitch = 0.8f + 0.02f * floor;
            if (floor != to) bell.PlayOnce(Media.Find<Sound>(Sounds.BellRing), 0.35f);
        }
        motor.Stop();
        bell.PlayOnce(Media.Find<Sound>(Sounds.BellRing));
        yield return Wait.Seconds(0.3f);
        Welcome(guests[now]);
        MoveDoors(Slide);
        yield return Wait.Seconds(0.7f);
        Open = true;
    }

    void Welcome(LiftGuest who)
    {
        (hall.Tint, passing.Active) = (Color.Of(who.Wallpaper), false);
        guest = who.Put(Object, Order + 1);
        bell.Pitch = 1;
        bell.PlayOnce(Media.Find<Sound>(who.Sound), 0.8f);
    }

    /// <summary>Whoever stands there is wished a good night.</summary>
    public void Close()
    {
        MoveDoors(0);
        After(0.7f, () =>
        {
            guest?.Destroy();
            (guest, hall.Tint, passing.Active) = (null, Shaft, true);
        });
    }

    void MoveDoors(float aside)
    {
        bell.PlayOnce(Media.Find<Sound>(aside > 0 ? Sounds.Whoosh_1 : Sounds.Whoosh_2), 0.6f);
        left.MoveTo(new(-Leaf - aside, 0, 0), 0.6f, local: true).Ease(Ease.SineBoth);
        right.MoveTo(new(Leaf + aside, 0, 0), 0.6f, local: true).Ease(Ease.SineBoth);
    }
}
