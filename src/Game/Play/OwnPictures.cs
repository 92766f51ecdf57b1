namespace Game.Play;

/// <summary>
/// Small copies of what the child has painted, in whichever game, the last one first. They hang in the studio and at home, also the next day. As long as there are few,
/// some that the friends have painted hang beside them.
/// </summary>
public static class OwnPictures
{
    public const string Folder = "Pictures/Art";
    const int Most = 9;
    /// <summary>Its number follows.</summary>
    const string FileName = "painting";
    /// <summary>The height of a copy.</summary>
    const int Pixels = 160;

    static readonly string[] ByFriends = [Pictures.StudioArtVavo, Pictures.StudioArtFlowers, Pictures.StudioArtRed, Pictures.StudioArtSnail, Pictures.StudioArtSun, Pictures.StudioArtMill];
    static readonly List<Texture> Kept = Read();

    public static void Keep(Texture photo)
    {
        Kept.Insert(0, photo.Scaled(photo.Width * Pixels / photo.Height, Pixels));
        if (Kept.Count > Most) Kept.RemoveAt(Most);
        Write(Kept[0]);
    }

    /// <param name="least">So many hang there in any case.</param>
    public static IEnumerable<Picture> All(int least) =>
        Kept.Select(static photo => new Picture(photo)).Concat(ByFriends.Take(least - Kept.Count).Select(static name => Media.Find<Picture>(name)!));

    // ---- on the disk ----

    /// <summary>The last one has the highest number. If it can't be written, it hangs there until the program ends.</summary>
    static void Write(Texture picture)
    {
        try
        {
            var before = Files();
            SafeFile.Write(Path.Combine(Home, $"{FileName}{before.FirstOrDefault().Number + 1}.png"), picture.ToPng());
            foreach (var (_, old) in before.Skip(Most - 1)) File.Delete(old);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"A picture can't be written: {e.Message}"); }
    }

    /// <summary>What hangs there when the program begins.</summary>
    internal static List<Texture> Read()
    {
        try { return [.. Files().Take(Most).Select(static file => Texture.OfFile(File.ReadAllBytes(file.Path))).OfType<Texture>()]; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The pictures can't be read: {e.Message}");
            return [];
        }
    }

    static string Home => Path.Combine(App.DataFolder, "pictures");

    /// <summary>Without those to which parents have given another name: they are theirs.</summary>
    static List<(int Number, string Path)> Files() => !Directory.Exists(Home) ? [] :
    [
        .. Directory.GetFiles(Home, $"{FileName}*.png").Select(static path => (Number: int.TryParse(Path.GetFileNameWithoutExtension(path)[FileName.Length..], out var number) ? number : 0, path))
            .Where(static file => file.Number > 0).OrderDescending()
    ];
}
