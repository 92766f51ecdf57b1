using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Video;

/// <summary>
/// A film that can be watched on the television. Its id is the name of its scene, in which something is an <see cref="IFilm"/>. The picture by which a child chooses it
/// has that name too: <c>./stage photo FrogChorus media/Television/Films/FrogChorus/FrogChorus.png --at 12 --film</c>
/// </summary>
sealed class ShelvedFilm
{
    public string Id { get; init; } = "";
    /// <summary>In seconds.</summary>
    public float Length { get; init; }
    /// <summary>What a child may say to find it, for each language: <c>"en": "frog frogs choir", "ru": "лягушка лягушки хор"</c></summary>
    public Dictionary<string, string> Words { get; init; } = [];
    /// <summary>The seconds at which those who watch it laugh, hold their breath, hide their eyes, or have to yawn.</summary>
    public float[] Laugh { get; init; } = [];
    public float[] Gasp { get; init; } = [];
    public float[] Hide { get; init; } = [];
    public float[] Yawn { get; init; } = [];
}

/// <summary>
/// All films, in the order in which they are shown to a new child. A new film is a scene in Places/Television/Films and a line in media/Television/Films.json.
/// The local server answers from this shelf too.
/// </summary>
sealed partial class FilmShelf(string json)
{
    /// <summary>So many letters have to be equal, for endings differ: "frog" and "frogs".</summary>
    const int Least = 3;

    static readonly JsonSerializerOptions Plain = new() { PropertyNameCaseInsensitive = true };

    public IReadOnlyList<ShelvedFilm> Films { get; } = JsonSerializer.Deserialize<ShelvedFilm[]>(json, Plain)!;

    public ShelvedFilm? Find(string? id) => Films.FirstOrDefault(film => film.Id == id);

    /// <summary>What to watch after this film: those behind it on the shelf, then those before it, and in the end the same one again.</summary>
    public IEnumerable<ShelvedFilm> Related(string? id, int count)
    {
        var at = Films.ToList().FindIndex(film => film.Id == id);
        return Films.Skip(at + 1).Concat(Films.Take(at + 1)).Take(count);
    }

    /// <summary>The films that have to do with these words, those with most of them first.</summary>
    public IEnumerable<ShelvedFilm> Search(string text, int count)
    {
        var asked = Split(text);
        return Films.Select(film => (Film: film, Hits: asked.Count(word => film.Words.Values.SelectMany(Split).Any(own => Alike(own, word)))))
            .Where(found => found.Hits > 0).OrderByDescending(found => found.Hits).Select(found => found.Film).Take(count);
    }

    /// <summary>A list of films as a server sends it.</summary>
    public static JsonObject Answer(IEnumerable<ShelvedFilm> films) => new()
    {
        ["videos"] = new JsonArray([.. films.Select(film => new JsonObject { ["id"] = film.Id, ["duration"] = film.Length })]), ["nextVideoIndex"] = 0,
    };

    static string[] Split(string text) => text.ToLowerInvariant().Split([' ', ',', '.', '!', '?', '-'], StringSplitOptions.RemoveEmptyEntries);

    static bool Alike(string a, string b) => a == b || a.AsSpan().CommonPrefixLength(b) >= Math.Max(Least, Math.Min(a.Length, b.Length) - 2);
}
