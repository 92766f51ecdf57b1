namespace Stage;

/// <summary>Files that the user has asked for. Their folder is made if it isn't there.</summary>
static class Output
{
    public static void Write(string file, byte[] bytes)
    {
        using var to = Create(file);
        to.Write(bytes);
    }

    public static FileStream Create(string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        return File.Create(file);
    }
}
