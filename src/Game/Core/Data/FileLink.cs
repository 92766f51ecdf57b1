namespace Game.Core.Data;

/// <summary>A file to download, named by what it is and by its hash: ".../pack_a1b2.zip".</summary>
public readonly record struct FileLink
{
    public readonly string url;
    public readonly string? baseName, hash;

    public FileLink(string url)
    {
        this.url = url;
        var name = Path.GetFileNameWithoutExtension(url[(url.LastIndexOf('/') + 1)..]);
        if (name.Length == 0)
        {
            Log.Error("FileLink wrong format, baseName is null");
            return;
        }
        if (name.Split('_') is [var first, var second]) (baseName, hash) = (first, second);
        else Log.Error($"FileLink wrong format, {name}");
    }

    public bool IsNull() => string.IsNullOrEmpty(hash);
}
