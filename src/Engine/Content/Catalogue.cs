namespace Engine.Content;

/// <summary>All files under media/, read once. Upper and lower case count on every system, because names are looked up here and never on the disk.</summary>
sealed class Catalogue
{
    readonly Dictionary<string, List<MediaFile>> named = new(StringComparer.Ordinal);
    readonly List<MediaFile> all = [];

    public string Root { get; }

    public Catalogue(string root)
    {
        Root = root;
        if (!Directory.Exists(root)) return;
        var parts = new List<MediaFile>();
        foreach (var path in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
        {
            var file = new MediaFile(root, Path.GetRelativePath(root, path).Replace('\\', '/'));
            (file.Folder.Contains('.') ? parts : all).Add(file);
        }
        foreach (var folder in parts.GroupBy(p => p.Folder))
            all.Add(new MediaFile(root, folder.Key) { Parts = [.. folder.Order(Comparer<MediaFile>.Create(ByNumber))] });
        all.Sort((a, b) => string.CompareOrdinal(a.Path, b.Path));
        // Beside the folders lie records that tools have written. One of an exercise has the name of its block, and must not be found instead of it.
        foreach (var file in all.OrderBy(static file => file.Folder.Length == 0)) List(file);
    }

    void List(MediaFile file)
    {
        if (!named.TryGetValue(file.Name, out var same)) named[file.Name] = same = [];
        if (file.Folder.Length > 0 && MediaReaders.Of(file) is [var reader, ..] && same.Find(f => MediaReaders.Of(f, reader.Type) is not null) is { } twin)
            Log.Error($"Two files of one name: media/{twin} and media/{file}");
        same.Add(file);
    }

    public MediaFile? Named(string name, Type type)
    {
        if (named.TryGetValue(name, out var files))
            foreach (var file in files) if (MediaReaders.Of(file, type) is not null) return file;
        return null;
    }

    public IEnumerable<MediaFile> Below(string folder) => all.Where(f => f.IsBelow(folder));

    /// <summary>"2" comes before "10".</summary>
    static int ByNumber(MediaFile a, MediaFile b) =>
        int.TryParse(a.Name, out var x) && int.TryParse(b.Name, out var y) ? x.CompareTo(y) : string.CompareOrdinal(a.Name, b.Name);
}
