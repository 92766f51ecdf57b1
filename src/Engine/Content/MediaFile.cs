namespace Engine.Content;

/// <summary>A file below media/. It is found by its name alone, without folder and ending.</summary>
public sealed class MediaFile
{
    readonly string place;

    internal MediaFile(string root, string path)
    {
        place = root;
        Path = path;
        var slash = path.LastIndexOf('/');
        var dot = path.LastIndexOf('.');
        if (dot <= slash) dot = path.Length;
        Folder = slash < 0 ? "" : path[..slash];
        Name = path[(slash + 1)..dot];
        Ending = path[dot..].ToLowerInvariant();
    }

    public string Name { get; }
    /// <summary>The path below media/, with forward slashes on every system.</summary>
    public string Path { get; }
    public string Folder { get; }
    /// <summary>The ending with its dot, in lower case.</summary>
    public string Ending { get; }
    /// <summary>A folder whose name has an ending ("Digits.atlas") counts as one file, and these are the files in it.</summary>
    public IReadOnlyList<MediaFile> Parts { get; internal set; } = [];

    public byte[] Bytes() => File.ReadAllBytes(System.IO.Path.Combine(place, Path));
    /// <summary>Its lines end with "\n", whichever program has written it.</summary>
    public string Text() => File.ReadAllText(System.IO.Path.Combine(place, Path)).ReplaceLineEndings("\n");

    /// <summary>The content of the file beside it that has one more ending, such as Tree.png.json, or null.</summary>
    internal byte[]? Beside(string ending)
    {
        var place = System.IO.Path.Combine(this.place, Path + ending);
        return File.Exists(place) ? File.ReadAllBytes(place) : null;
    }

    internal bool IsBelow(string folder) =>
        folder.Length == 0 || Folder.StartsWith(folder, StringComparison.Ordinal) && (Folder.Length == folder.Length || Folder[folder.Length] == '/');

    public override string ToString() => Path;
}
