namespace Engine.Content;

/// <summary>
/// Pictures that belong together, such as digits or the frames of a flip-book. On disk it is a folder under media/ that ends in ".atlas". The names of its
/// pictures need to be unique only within it.
/// </summary>
public sealed class Atlas
{
    internal Atlas(MediaFile folder)
    {
        Name = folder.Name;
        Files = [.. folder.Parts.Where(PictureReader.Knows)];
        Pictures = [.. PictureSheets.Load(Files).OfType<Picture>()];
    }

    public string Name { get; }
    internal IReadOnlyList<MediaFile> Files { get; }
    /// <summary>Sorted by name, "2" before "10".</summary>
    public IReadOnlyList<Picture> Pictures { get; }

    /// <summary>The picture of this name, or null.</summary>
    public Picture? Find(string name)
    {
        foreach (var picture in Pictures) if (picture.Name == name) return picture;
        return null;
    }
}
