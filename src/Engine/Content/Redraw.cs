namespace Engine.Content;

/// <summary>
/// Drawings are turned into as many pixels as the window needs. When it grows, those that are loaded are drawn anew on a worker; whoever shows them doesn't notice.
/// </summary>
static class Redraw
{
    static float drawnFor;
    static Task<List<(Picture Old, Picture New)>>? work;

    /// <param name="loaded">The files of all pictures that are loaded now; those of one folder share textures.</param>
    public static void Turn(Func<IEnumerable<(IReadOnlyList<MediaFile> Files, IReadOnlyList<Picture?> Pictures)>> loaded, bool wait)
    {
        if (drawnFor == 0) drawnFor = PictureReader.Sharpness;
        if (work is null && PictureReader.Sharpness > drawnFor)
        {
            drawnFor = PictureReader.Sharpness;
            var sheets = loaded().ToList();
            work = Task.Run(() => sheets.SelectMany(sheet => sheet.Pictures.Zip(PictureSheets.Load(sheet.Files))).Where(p => p is { First: not null, Second: not null }).Select(p => (p.First!, p.Second!)).ToList());
        }
        if (wait) work?.Wait();
        if (work is not { IsCompleted: true }) return;
        if (work.IsCompletedSuccessfully) foreach (var (old, sharper) in work.Result) old.Become(sharper);
        work = null;
    }

    public static void Clear() => (drawnFor, work) = (0, null);
}
