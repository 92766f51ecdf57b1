namespace Engine.Films;

/// <summary>
/// Plays a <see cref="Film"/> with its sound. The position of the sound decides which picture is shown, so lips and words stay together.
/// A <see cref="Sprite"/> or an <see cref="Image"/> on the same object shows it.
/// </summary>
public sealed class FilmPlayer : Component
{
    FilmReader? _reader;
    Task? _work;
    Speaker? _voice;
    Texture? _texture;
    int _shown = -1;
    float _position;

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
    public bool Ready => _shown >= 0;
    /// <summary>In seconds. After the film has ended by itself it is the film's length.</summary>
    [NotCloned] public float Position { get => _position; set { _position = value; if (_voice is not null) _voice.Position = value; } }
    /// <summary>Raised when the film has ended by itself.</summary>
    public Signal Ended { get; set; } = new();

    public void Play()
    {
        if (Film is null || !On) return;
        if (!Playing && Position >= Film.Length - 0.001f) Position = 0;
        Playing = true;
        if (_voice?.Sound is null) return;
        var from = Position;
        _voice.Play();
        _voice.Position = from;
    }

    public void Pause()
    {
        Playing = false;
        _voice?.Pause(true);
    }

    public void Stop()
    {
        Playing = false;
        _voice?.Stop();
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
        try { _reader = new FilmReader(Film!); }
        catch (InvalidDataException e) { Log.Error($"{Object.Path}: {e.Message}"); return; }
        _texture = new Texture(Film!.Width, Film.Height) { Mips = false };
        var picture = new Picture(_texture) { Name = Film.Name };
        if (Object.Get<Sprite>() is { } sprite) sprite.Picture = picture;
        if (Object.Get<Image>() is { } image) image.Picture = picture;
        _voice = Object.Get<Speaker>() ?? Object.Add<Speaker>();
        _voice.Sound = Media.TryFind<Sound>(Film.Name, out var sound) ? sound : null;
    }

    void Close()
    {
        // A worker may still be drawing into the memory that is freed next.
        _work?.Wait();
        (_work, _shown) = (null, -1);
        _reader?.Dispose();
        _reader = null;
        _texture?.Dispose();
        _texture = null;
    }

    public override void OnLateFrame()
    {
        if (Film is not { } film || _reader is null) return;
        if (Playing) Advance(film);
        Show(film.PictureAt(Position));
    }

    void Advance(Film film)
    {
        _position = _voice is { Playing: true } ? _voice.Position : _position + Clock.RealDelta;
        if (_position < film.Length) return;
        if (Loop)
        {
            Position = _position % film.Length;
            return;
        }
        (Playing, _position) = (false, film.Length);
        Ended.Send();
    }

    void Show(int wanted)
    {
        if (_work is { IsCompleted: false }) return;
        if (_work is { Exception: { } trouble })
        {
            Log.Failure(Object.Path, trouble.InnerException!);
            Film = null;
            return;
        }
        if (_reader!.At >= 0 && _reader.At != _shown)
        {
            _reader.CopyTo(_texture!.Pixels);
            _texture.Apply();
            _shown = _reader.At;
        }
        if (wanted == _reader.At) return;
        var reader = _reader;
        _work = Task.Run(() => reader.GoTo(wanted));
        if (Media.InBackground) return;
        // In tests and on the stage the pictures must not depend on how fast a worker is.
        Task.WaitAny(_work);
        Show(wanted);
    }
}
