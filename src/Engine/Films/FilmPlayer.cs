namespace Engine.Films;

/// <summary>
/// Plays a <see cref="Film"/> with its sound. The position of the sound decides which picture is shown, so lips and words stay together.
/// A <see cref="Sprite"/> or an <see cref="Image"/> on the same object shows it.
/// </summary>
public sealed class FilmPlayer : Component
{
    FilmReader? reader;
    Task? work;
    Speaker? voice;
    Texture? texture;
    int shown = -1;
    float position;

    public Film? Film
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            Stop();
            Close();
            field = value;
            if (On) Begin();
        }
    }

    public bool Loop { get; set; }
    /// <summary>Starts to play when its object is switched on.</summary>
    public bool PlaysItself { get; set; }
    [NotCloned] public bool Playing { get; private set; }
    /// <summary>True when the first picture can be seen.</summary>
    public bool Ready => shown >= 0;
    /// <summary>In seconds. After the film has ended by itself it is the film's length.</summary>
    [NotCloned] public float Position { get => position; set { position = value; if (voice is not null) voice.Position = value; } }
    /// <summary>Raised when the film has ended by itself.</summary>
    public Signal Ended { get; set; } = new();

    public void Play()
    {
        if (Film is null || !On) return;
        if (!Playing && Position >= Film.Length - 0.001f) Position = 0;
        Playing = true;
        if (voice?.Sound is null) return;
        var from = Position;
        voice.Play();
        voice.Position = from;
    }

    public void Pause()
    {
        Playing = false;
        voice?.Pause(true);
    }

    public void Stop()
    {
        Playing = false;
        voice?.Stop();
        Position = 0;
    }

    internal override void Attach()
    {
        if (Film is not null) Begin();
        if (PlaysItself) Play();
    }

    internal override void Detach()
    {
        Stop();
        Close();
    }

    void Begin()
    {
        try { reader = new FilmReader(Film!); }
        catch (InvalidDataException e) { Log.Error($"{Object.Path}: {e.Message}"); return; }
        texture = new Texture(Film!.Width, Film.Height) { Mips = false };
        var picture = new Picture(texture) { Name = Film.Name };
        if (Object.Get<Sprite>() is { } sprite) sprite.Picture = picture;
        if (Object.Get<Image>() is { } image) image.Picture = picture;
        voice = Object.Get<Speaker>() ?? Object.Add<Speaker>();
        voice.Sound = Media.TryFind<Sound>(Film.Name, out var sound) ? sound : null;
    }

    void Close()
    {
        // A worker may still be drawing into the memory that is freed next.
        work?.Wait();
        (work, shown) = (null, -1);
        reader?.Dispose();
        reader = null;
        texture?.Dispose();
        texture = null;
    }

    public override void OnLateFrame()
    {
        if (Film is not { } film || reader is null) return;
        if (Playing) Advance(film);
        Show(film.PictureAt(Position));
    }

    void Advance(Film film)
    {
        position = voice is { Playing: true } ? voice.Position : position + Clock.RealDelta;
        if (position < film.Length) return;
        if (Loop)
        {
            Position = position % film.Length;
            return;
        }
        (Playing, position) = (false, film.Length);
        Ended.Send();
    }

    void Show(int wanted)
    {
        if (work is { IsCompleted: false }) return;
        if (work is { Exception: { } trouble })
        {
            Log.Failure(Object.Path, trouble.InnerException!);
            Film = null;
            return;
        }
        if (this.reader!.At >= 0 && this.reader.At != shown)
        {
            this.reader.CopyTo(texture!.Pixels);
            texture.Apply();
            shown = this.reader.At;
        }
        if (wanted == this.reader.At) return;
        var reader = this.reader;
        work = Task.Run(() => reader.GoTo(wanted));
        if (Media.InBackground) return;
        // In tests and on the stage the pictures must not depend on how fast a worker is.
        Task.WaitAny(work);
        Show(wanted);
    }
}
