namespace Game.Core.Data;

/// <summary>Small text files, read and written at once.</summary>
public static class FilesUtility
{
    /// <summary>Where editors and other tools keep what they make: beside the media. Tests put it somewhere else, so that the project stays as it is.</summary>
    [field: System.Diagnostics.CodeAnalysis.MaybeNull]
    public static string PackagedFolder { get => field ?? App.MediaFolder; set; }

    /// <summary>Replaces the file. A write error is the caller's.</summary>
    public static void SaveTextToPath(string text, string path)
    {
        SafeFile.Write(path, text + Environment.NewLine);
        Log.Info($"FilesUtility, SaveTextFile saved to {path}");
    }

    /// <summary>Among the project's text resources; for level editors.</summary>
    public static void SaveTextFile(string text, string name, string extension) =>
        SaveTextToPath(text, Path.Combine(App.MediaFolder, "Resources", name + extension));

    /// <summary>For level editors, as an installed game can't write there.</summary>
    public static void SaveTextFileToPackagedAssets(string text, string name, string extension) => SaveTextToPath(text, Packaged(name + extension));

    public static void SaveTextFileToPersistentPath(string text, string name, string extension) =>
        SaveTextToPath(text, Path.Combine(App.DataFolder, name + extension));

    /// <summary>A text resource by its name alone; null and a warning when it is missing or empty.</summary>
    public static string? LoadTextFile(string nameWithoutExtension)
    {
        if (Media.TryFind<string>(nameWithoutExtension, out var text) && text.Length > 0) return text;
        Log.Warning($"FilesUtility, LoadTextFile, no data: {nameWithoutExtension}");
        return null;
    }

    public static string LoadTextFileFromPackagedAssets(string name, string extension) => LoadTextFileFromFullPath(Packaged(name + extension));

    /// <summary>An absent file reads as an empty text, and so does one that can't be read.</summary>
    public static string LoadTextFileFromFullPath(string path)
    {
        if (!File.Exists(path)) return "";
        try { return File.ReadAllText(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} can't be read: {e.Message}");
            return "";
        }
    }

    /// <summary>The present moment as a part of a file name.</summary>
    public static string TimeString() => App.WallClock().UtcDateTime.ToString("yyMMdd-HHmmss-FFF", System.Globalization.CultureInfo.InvariantCulture);

    static string Packaged(string file) => Path.Combine(PackagedFolder, file);
}
