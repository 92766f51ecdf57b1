namespace Game.Games.Vehicles.RescuoMenu;

/// <summary>Spanners on a rail, from long to short. Each has its note, and a finger that wipes over them plays them all.</summary>
public sealed class SpannerChime : Component
{
    const float Gap = 46;
    static readonly string[] Pictures_ = [Pictures.Spanner_1, Pictures.Spanner_2, Pictures.Spanner_3, Pictures.Spanner_4, Pictures.Spanner_5];
    static readonly string[] Notes = [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3, Sounds.Flower_4, Sounds.Flower_5];

    readonly SceneObject?[] _under = new SceneObject?[10];

    /// <summary>Where the notes are heard.</summary>
    public MainMenu Menu { get; set; } = null!;

    public override void OnWake()
    {
        for (var i = 0; i < Notes.Length; i++)
        {
            var spanner = Object.AddPivoted(Pictures_[i], (i - 2) * Gap, 0);
            spanner.TakesTouches = true;
            spanner.Object.Add<SingingSpanner>(s => (s.Menu, s.Note) = (Menu, Media.Find<Sound>(Notes[i])));
        }
        Object.AddImage(Pictures.SpannerRail);
    }

    public override void OnFrame()
    {
        foreach (var finger in Hands.Fingers)
        {
            if (finger.Id >= _under.Length) continue;
            var now = finger.Down ? Pointers.At(finger.Position) : null;
            if (now != _under[finger.Id] && now?.Get<SingingSpanner>() is { } spanner) spanner.Ring();
            _under[finger.Id] = now;
        }
    }
}

/// <summary>A spanner that hangs and rings.</summary>
public sealed class SingingSpanner : Component, IPress
{
    Spring _swing;

    public MainMenu Menu { get; set; } = null!;
    public Sound? Note { get; set; }

    public void Ring()
    {
        Menu.PlaySound(Note);
        _swing.Speed += 260;
    }

    // The chime rings it. It listens for fingers only so that it counts as something to touch.
    public void OnPress(Touch touch) { }
    public void OnRelease(Touch touch) { }

    public override void OnFrame() => Object.LocalAngles = new(0, 0, _swing.Next(0, Clock.Delta, swings: 1.6f, calm: 0.08f));
}
