namespace Places.Games.Learning.TableGame;

/// <summary>
/// Whoever lives behind a window that the child has found leans out in his pyjamas and practises, until the night watchman says hush. In the end all of them play together.
/// </summary>
sealed class Sleepless
{
    const float Stays = 2.6f;
    /// <summary>A beat of their tune.</summary>
    const float Beat = 0.5f;

    readonly record struct Musician(string Picture, string Practises, string Part);

    readonly Musician[] musicians =
    [
        new(Pictures.PlayerTuba, Sounds.TubaPractice, Sounds.ConcertTuba), new(Pictures.PlayerDrum, Sounds.Drum_1, Sounds.ConcertDrum), new(Pictures.PlayerSinger, Sounds.ConcertSinger, Sounds.ConcertSinger)
    ];

    readonly SceneObject street;
    /// <summary>How much larger the windows are than drawn.</summary>
    readonly float near;
    readonly Dictionary<SceneObject, Musician> awake = [];
    readonly List<Speaker> concert = [];
    SceneObject? now;

    public Sleepless(SceneObject street, float near)
    {
        (this.street, this.near) = (street, near);
        World.Looks.Shuffle(musicians);
    }

    public bool ArePlaying => concert.Exists(static part => part.Alive() is { Silent: false });

    public void Wake(SceneObject window)
    {
        now.Alive()?.Destroy();
        if (!awake.TryGetValue(window, out var who)) awake[window] = who = musicians[awake.Count % musicians.Length];
        // He leans out above the number, so that it can be read.
        var player = now = LeanOut(window, who, above: 38, size: 0.5f);
        player.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0.05f, 0.42f));
        var voice = player.Add<Speaker>();
        voice.PlayOnce(Media.Find<Sound>(who.Practises));
        voice.After(Stays, () => player.ScaleTo(0.05f, 0.25f).Then(() => player.Destroy()));
    }

    /// <summary>Each instrument is heard once, however many play it.</summary>
    public void BeginConcert()
    {
        now.Alive()?.Destroy();
        foreach (var (window, who) in awake)
        {
            var player = LeanOut(window, who, above: -46, size: 0.4f);
            player.MoveBy(new(0, 7 * near, 0), Beat / 2).Ease(Ease.SineBoth).Loop(back: true);
            player.LocalAngles = new(0, 0, -5);
            player.TurnBy(new(0, 0, 10), Beat).Ease(Ease.SineBoth).Loop(back: true);
        }
        foreach (var part in awake.Values.Select(static who => who.Part).Distinct())
        {
            concert.Add(street.Add<Speaker>());
            concert[^1].PlayOnce(Media.Find<Sound>(part));
        }
    }

    SceneObject LeanOut(SceneObject window, Musician who, float above, float size)
    {
        var player = street.AddPivoted(who.Picture).Object;
        player.Position = window.Position;
        player.LocalPosition += new Vector3(0, above * near, 0);
        player.LocalScale = new(0.1f);
        player.ScaleTo(size * near, 0.35f).Ease(Ease.BackOut);
        return player;
    }
}
