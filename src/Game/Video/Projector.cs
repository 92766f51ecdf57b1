namespace Game.Video;

/// <summary>Opens films beside everything else and plays them. Only one is open at a time, however quickly others are asked for.</summary>
public sealed class Projector : Component
{
    static readonly SoundGroup Sound = SoundGroup.Named("Films");

    string? open, wanted;
    IFilm? film;
    Routine? changing;
    float begin, volume = 1;
    bool muted;

    /// <summary>It is open, and its picture can be shown.</summary>
    public Signal<IFilm> Opened { get; set; } = new();
    /// <summary>There is no such film.</summary>
    public Signal Missing { get; set; } = new();
    /// <summary>It has come to its end.</summary>
    public Signal Ended { get; set; } = new();

    /// <summary>Null while one is being opened.</summary>
    public IFilm? Film => film.Alive();
    public bool Playing => Film?.Film.Playing == true;
    public float Length => Film?.Film.Length ?? 0;

    public float Position
    {
        get => Film?.Film.Position ?? begin;
        set
        {
            if (Film is not { } shown)
            {
                begin = value;
                return;
            }
            shown.Film.Position = value;
            if (!Playing) StartRoutine(DrawStill(shown));
        }
    }

    /// <summary>0 to 1.</summary>
    public float Volume { get => volume; set { volume = value; Mix(); } }
    public bool Muted { get => muted; set { muted = value; Mix(); } }

    /// <summary>Shows a moment of a film; it doesn't play yet.</summary>
    public void Load(string id, float from)
    {
        (wanted, begin) = (id, from);
        if (changing is { Running: true }) return;
        if (open == id && Film is not null) Begin();
        else changing = StartRoutine(Change());
    }

    public void Unload()
    {
        wanted = null;
        if (changing is not { Running: true }) changing = StartRoutine(Change());
    }

    IEnumerator<Wait> Change()
    {
        string? next;
        do
        {
            (next, film) = (wanted, null);
            Mix();
            if (open is { } old)
            {
                open = null;
                yield return Wait.For(Scenes.Close(old));
            }
            if (next is null || next != wanted || !Scenes.Names.Contains(next, StringComparer.OrdinalIgnoreCase)) continue;
            open = next;
            yield return Wait.For(Scenes.Open(next));
            film = Find(next);
        }
        // Meanwhile the child may have chosen another one.
        while (next != wanted);
        if (Film is { } shown)
        {
            shown.Film.Stopped += End;
            Begin();
        }
        else if (next is not null)
        {
            Log.Info($"There is no film {next}");
            Missing.Send();
        }
    }

    void Begin()
    {
        film!.Film.Position = begin;
        Opened.Send(film);
    }

    static IFilm? Find(string scene)
    {
        var things = Scenes.Opened.FirstOrDefault(s => s.Name == scene)?.Objects ?? [];
        foreach (var speaker in things.SelectMany(thing => thing.AllBelow<Speaker>(sleeping: true))) speaker.Group = Sound;
        return things.Select(thing => thing.GetBelow<IFilm>()).FirstOrDefault(found => found is not null);
    }

    void End(Timeline timeline)
    {
        if (timeline == Film?.Film && timeline.Position >= timeline.Length) Ended.Send();
    }

    /// <summary>Goes on in the middle of a word. Whoever has pulled it to its end has seen it.</summary>
    public void Play()
    {
        if (Film is not { } shown || shown.Film.Playing) return;
        if (shown.Film.Position >= shown.Film.Length)
        {
            Ended.Send();
            return;
        }
        shown.Eye.Enabled = true;
        shown.Film.Play();
        shown.Film.Position = shown.Film.Position;
        Mix();
    }

    /// <summary>The friends in the film can't hold their breath, but nobody sees or hears them meanwhile.</summary>
    public void Pause()
    {
        if (Film is not { } shown) return;
        shown.Film.Pause();
        Mix();
        StartRoutine(DrawStill(shown));
    }

    /// <summary>The picture must be drawn once, then it stands.</summary>
    static IEnumerator<Wait> DrawStill(IFilm shown)
    {
        shown.Eye.Enabled = true;
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (shown.Alive() is not null && !shown.Film.Playing) shown.Eye.Enabled = false;
    }

    void Mix() => Sound.Volume = Muted || !Playing ? 0 : Volume;

    public override void OnDestroyed()
    {
        if (open is not null) Scenes.Close(open);
        Sound.Volume = 1;
    }
}
