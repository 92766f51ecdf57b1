namespace Game.Video;

/// <summary>
/// A film that can be watched on the television. Its id is the name of its scene, in which something is an <see cref="IFilm"/>. The picture by which a child chooses it
/// has that name too: <c>./stage photo FrogChorus media/Television/Films/FrogChorus/FrogChorus.png --at 12 --film</c>
/// </summary>
public sealed class ShelvedFilm
{
    public string id = "";
    /// <summary>In seconds.</summary>
    public float length;
    /// <summary>What a child may say to find it, for each language: <c>"en": "frog frogs choir", "ru": "лягушка лягушки хор"</c></summary>
    public Dictionary<string, string> words = [];
    /// <summary>The seconds at which those who watch it laugh, hold their breath, or hide their eyes.</summary>
    public float[] laugh = [], gasp = [], hide = [];
}

/// <summary>
/// All films, in the order in which they are shown to a new child. It answers like the server, which has this shelf too. A new film is a scene in
/// Places/Television/Films and a line in media/Television/Films.json.
/// </summary>
public sealed class FilmShelf(string json)
{
    /// <summary>So many letters have to be equal, for endings differ: "frog" and "frogs".</summary>
    const int Least = 3;

    static FilmShelf? instance;

    public static FilmShelf Instance => instance ??= new(Media.Find<string>(Texts.Films)!);

    public IReadOnlyList<ShelvedFilm> Films { get; } = Json.Read<ShelvedFilm[]>(json)!;

    public ShelvedFilm? Find(string? id) => Films.FirstOrDefault(film => film.id == id);

    /// <summary>What to watch after this film: first those that stand behind it on the shelf. Without a film it is the whole shelf.</summary>
    public RelatedData Related(string? id, int count)
    {
        var at = Films.ToList().FindIndex(film => film.id == id);
        return Answer(Films.Skip(at + 1).Concat(Films.Take(Math.Max(0, at))).Take(count));
    }

    /// <summary>The films that have to do with these words, those with most of them first.</summary>
    public RelatedData Search(string text, int count)
    {
        var asked = Split(text);
        return Answer(Films.Select(film => (Film: film, Hits: asked.Count(word => film.words.Values.SelectMany(Split).Any(own => Alike(own, word)))))
            .Where(found => found.Hits > 0).OrderByDescending(found => found.Hits).Select(found => found.Film).Take(count));
    }

    static RelatedData Answer(IEnumerable<ShelvedFilm> films) => new() { videos = [.. films.Select(film => new VideoClipModel { id = film.id, duration = film.length })] };

    static string[] Split(string text) => text.ToLowerInvariant().Split([' ', ',', '.', '!', '?', '-'], StringSplitOptions.RemoveEmptyEntries);

    static bool Alike(string a, string b)
    {
        var same = a.AsSpan().CommonPrefixLength(b);
        return same >= Math.Max(Least, Math.Min(a.Length, b.Length) - 2) || a == b;
    }
}
