namespace Game.Play;

/// <summary>
/// Small copies of what the child has painted, in whichever game, the last one first. They hang in the studio and at home, also tomorrow. As long as there are few,
/// some that the friends have painted hang beside them.
/// </summary>
public static class OwnPictures
{
    public const string Folder = "Pictures/Art";
    const int Most = 9;
    /// <summary>The height of a copy.</summary>
    const int Pixels = 160;

    static readonly string[] ByFriends = [Pictures.StudioArtVavo, Pictures.StudioArtFlowers, Pictures.StudioArtRed, Pictures.StudioArtSnail, Pictures.StudioArtSun, Pictures.StudioArtMill];
    static List<Texture>? kept;

    static List<Texture> Kept => kept ??= [.. Enumerable.Range(0, Most).Select(Read).OfType<Texture>()];

    static string FileOf(int place) => Path.Combine(App.DataFolder, "pictures", $"{place}.png");

    static Texture? Read(int place)
    {
        try { return File.Exists(FileOf(place)) ? Texture.OfFile(File.ReadAllBytes(FileOf(place))) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    public static void Keep(Texture photo)
    {
        Kept.Insert(0, photo.Scaled(photo.Width * Pixels / photo.Height, Pixels));
        if (Kept.Count > Most) Kept.RemoveAt(Most);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(FileOf(0))!);
            for (var i = 0; i < Kept.Count; i++) File.WriteAllBytes(FileOf(i), Kept[i].ToPng());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"the child's pictures can't be kept: {e.Message}"); }
    }

    /// <param name="least">So many hang there in any case.</param>
    public static IEnumerable<Picture> All(int least) =>
        Kept.Select(static photo => new Picture(photo)).Concat(ByFriends.Take(least - Kept.Count).Select(static name => Media.Find<Picture>(name)!));
}
