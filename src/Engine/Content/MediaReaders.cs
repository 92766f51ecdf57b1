using Engine.Drawing;
using Engine.Films;

namespace Engine.Content;

/// <summary>Knows how to read each kind of file: one line for each ending and type. Readers run on several workers at once.</summary>
static class MediaReaders
{
    internal sealed record Reader(Type Type, Func<MediaFile, object?> Read);

    static readonly Dictionary<string, List<Reader>> Known = [];

    static MediaReaders()
    {
        foreach (var ending in (string[])[".svg", ".png", ".jpg"])
        {
            Add(ending, file => PictureSheets.Load([file])[0]);
            Add(ending, file => PictureReader.Read(file).ToTexture());
        }
        Add(".atlas", file => new Atlas(file));
        Add(".font", file => new Font(file));
        Add(".webp", file => new Film(file.Name, file.Bytes()));
        Add(".ogg", file => Sound.Read(file.Name, file.Bytes()));
        Add(".txt", file => file.Text());
        Add(".json", file => file.Text());
        Add(".csv", file => file.Text());
        Add(".xml", file => file.Text());
        Add(".yaml", file => file.Text());
    }

    public static void Add<T>(string ending, Func<MediaFile, T?> read) where T : class
    {
        if (!Known.TryGetValue(ending, out var readers)) Known[ending] = readers = [];
        readers.RemoveAll(r => r.Type == typeof(T));
        readers.Add(new(typeof(T), read));
    }

    /// <summary>The readers for a file. When a whole folder is loaded, only the first one is used.</summary>
    public static IReadOnlyList<Reader> Of(MediaFile file) => Known.TryGetValue(file.Ending, out var readers) ? readers : [];

    public static Reader? Of(MediaFile file, Type type)
    {
        foreach (var reader in Of(file)) if (reader.Type == type) return reader;
        return null;
    }
}
