namespace Game.Play;

/// <summary>
/// Small copies of what the child has painted, in whichever game, the last one first. They hang in the studio and at home until the program ends. As long as there are
/// few, some that the friends have painted hang beside them.
/// </summary>
public static class OwnPictures
{
    public const string Folder = "Pictures/Art";
    const int Most = 9;
    /// <summary>The height of a copy.</summary>
    const int Pixels = 160;

    static readonly string[] ByFriends = [Pictures.StudioArtVavo, Pictures.StudioArtFlowers, Pictures.StudioArtRed, Pictures.StudioArtSnail, Pictures.StudioArtSun, Pictures.StudioArtMill];
    static readonly List<Texture> Kept = [];

    public static void Keep(Texture photo)
    {
        Kept.Insert(0, photo.Scaled(photo.Width * Pixels / photo.Height, Pixels));
        if (Kept.Count > Most) Kept.RemoveAt(Most);
    }

    /// <param name="least">So many hang there in any case.</param>
    public static IEnumerable<Picture> All(int least) =>
        Kept.Select(static photo => new Picture(photo)).Concat(ByFriends.Take(least - Kept.Count).Select(static name => Media.Find<Picture>(name)!));
}
