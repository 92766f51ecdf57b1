namespace Engine.Content;

/// <summary>All files under media/, read once. Names are letter-exact on every system, since nobody asks the disk for a name.</summary>
sealed class Catalogue
{
    readonly Dictionary<string, List<MediaFile>> _named = new(StringComparer.Ordinal);
    readonly List<MediaFile> _all = [];

    public Catalogue(string root)
    {
        if (!Directory.Exists(root)) return;
        foreach (var path in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories))
            _all.Add(new MediaFile(root, Path.GetRelativePath(root, path).Replace('\\', '/')));
        _all.Sort((a, b) => string.CompareOrdinal(a.Path, b.Path));
        foreach (var file in _all)
        {
            if (!_named.TryGetValue(file.Name, out var same)) _named[file.Name] = same = [];
            if (MediaReaders.Of(file) is [var reader, ..] && same.Find(f => MediaReaders.Of(f, reader.Type) is not null) is { } twin)
                Log.Error($"Two files of one name: media/{twin} and media/{file}");
            same.Add(file);
        }
    }

    public MediaFile? Named(string name, Type type)
    {
        if (_named.TryGetValue(name, out var files))
            foreach (var file in files) if (MediaReaders.Of(file, type) is not null) return file;
        return null;
    }

    public IEnumerable<MediaFile> Below(string folder) => _all.Where(f => f.IsBelow(folder));
}
