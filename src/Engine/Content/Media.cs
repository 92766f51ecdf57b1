using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace Engine.Content;

/// <summary>
/// Everything under media/, found by name: <c>Media.Find&lt;Picture&gt;(Pictures.Cloud)</c>. Workers load a scene's folder before the scene opens;
/// what is asked for earlier is loaded at once, inside the call. Only the world's own thread may call.
/// </summary>
public static class Media
{
    static readonly Shelf Shelf = new();
    static readonly Dictionary<string, Picture> Placeholders = [];
    static readonly HashSet<(Type, string)> Missed = [];
    static readonly Dictionary<string, int> Wanted = [];
    static readonly List<MediaLoad> Underway = [];
    static Catalogue? files;
    static bool freed;

    /// <summary>While a curtain hides the picture, it needn't move smoothly, and new textures reach the graphics card sooner.</summary>
    public static bool Unseen { get; set; }

    static Catalogue Files => files?.Root == App.MediaFolder ? files : files = new Catalogue(App.MediaFolder);

    /// <summary>
    /// False for tests and the stage: a frame waits for the workers, so a load takes the same number of frames on every machine.
    /// True for the window: frames go on while the workers load.
    /// </summary>
    public static bool InBackground { get; set; }

    /// <summary>
    /// The thing of this type and name; upper and lower case count. When it is missing, that is logged as an error once, and the result is a bright pink picture,
    /// or null for any other type.
    /// </summary>
    public static T? Find<T>(string name) where T : class
    {
        if (TryFind<T>(name, out var found)) return found;
        // When the file exists but is broken, its reader has already logged that.
        if (Missed.Add((typeof(T), name)) && Files.Named(name, typeof(T)) is null) Log.Error($"There is no {typeof(T).Name} named \"{name}\" under media/");
        if (typeof(T) == typeof(Picture) && Placeholders.TryGetValue(name, out var known)) return known as T;
        return typeof(T) == typeof(Picture) ? (Placeholders[name] = PictureReader.Missing(name)) as T : null;
    }

    /// <summary>For names that may be missing: logs nothing. A picture in an atlas is found by both their names, "Digits/3".</summary>
    public static bool TryFind<T>(string name, [NotNullWhen(true)] out T? found) where T : class
    {
        found = null;
        if (typeof(T) == typeof(Template)) found = Template.Named(name) as T;
        else if (Files.Named(name, typeof(T)) is { } file) found = Load(file, typeof(T)).Value as T;
        else if (typeof(T) == typeof(Picture) && name.IndexOf('/') is > 0 and var slash && TryFind<Atlas>(name[..slash], out var atlas)) found = atlas.Find(name[(slash + 1)..]) as T;
        return found is not null;
    }

    /// <summary>The names of all things of this type below a folder, sorted.</summary>
    public static IEnumerable<string> Names<T>(string folder = "") where T : class =>
        Files.Below(folder).Where(f => MediaReaders.Of(f, typeof(T)) is not null).Select(f => f.Name);

    /// <summary>The text of another file in the same folder as this thing: a table lies beside the things that it describes. Null when there is none.</summary>
    public static string? Beside<T>(string name, string file) where T : class =>
        Files.Named(name, typeof(T)) is { } thing && Path.Combine(App.MediaFolder, thing.Folder, file) is var path && File.Exists(path) ? File.ReadAllText(path).ReplaceLineEndings("\n") : null;

    /// <summary>Loads everything below a folder ("Games/Arcade/Balloons"). It stays loaded until <see cref="Free"/> was called as often as this.</summary>
    public static Loading Fetch(string folder)
    {
        Wanted[folder] = Wanted.GetValueOrDefault(folder) + 1;
        var load = new MediaLoad();
        var pictures = new List<MediaFile>();
        foreach (var file in Files.Below(folder))
        {
            if (MediaReaders.Of(file) is not [var reader, ..]) continue;
            if (Shelf.TryGet(file, reader.Type, out var known)) { if (!known.IsValueCreated) load.Await(known); }
            else if (reader.Type == typeof(Picture)) pictures.Add(file);
            else load.Add(Load(file, reader.Type));
        }
        // Each folder has textures of its own, so that a scene which needs one folder doesn't keep the pictures of the others in memory.
        foreach (var sheet in pictures.GroupBy(file => file.Folder).Select(files => files.ToArray()))
        {
            var together = new Lazy<Picture?[]>(() => PictureSheets.Load(sheet, load.Step));
            var each = sheet.Select((file, i) => Shelf.Put(file, typeof(Picture), () => together.Value[i])).ToArray();
            load.Add(sheet.Length, () => { foreach (var picture in each) _ = picture.Value; });
        }
        Underway.Add(load);
        return load.Loading;
    }

    /// <summary>Starts to load one thing that will soon be needed, such as the next line of a talk. True when it is there already.</summary>
    public static bool Prepare<T>(string name) where T : class
    {
        if (Files.Named(name, typeof(T)) is not { } file) return false;
        var thing = Load(file, typeof(T));
        if (thing.IsValueCreated) return true;
        Task.Run(() => thing.Value);
        return false;
    }

    /// <summary>Lets workers do these jobs. A load like any other: tests wait for it, the window's frames go on.</summary>
    internal static Loading Prepare(IEnumerable<Action> jobs)
    {
        var load = new MediaLoad();
        foreach (var job in jobs) load.Add(1, () =>
        {
            // What fails here fails again in the scene's own code, which tells where.
            try { job(); } catch (Exception e) when (e is not OutOfMemoryException) { Log.Info($"Not made ahead: {e.Message}"); }
            load.Step();
        });
        Underway.Add(load);
        return load.Loading;
    }

    /// <summary>Gives a folder back. Things that no other folder in use contains are unloaded; those that are still shown somewhere stay until then.</summary>
    public static void Free(string folder)
    {
        if (!Wanted.TryGetValue(folder, out var times)) return;
        if (times > 1) { Wanted[folder] = times - 1; return; }
        Wanted.Remove(folder);
        freed |= Shelf.Drop(file => !Wanted.Keys.Any(file.IsBelow));
    }

    static Lazy<object?> Load(MediaFile file, Type type)
    {
        if (Shelf.TryGet(file, type, out var thing)) return thing;
        var read = MediaReaders.Of(file, type)!.Read;
        return Shelf.Put(file, type, () =>
        {
            try { return read(file); }
            catch (Exception e)
            {
                Log.Error($"media/{file} can't be read: {e.Message}");
                return null;
            }
        });
    }

    /// <summary>Called at the beginning of each frame: uploads new textures to the graphics card and reports the loads that have ended.</summary>
    internal static void Turn()
    {
        GlyphSheets.Turn();
        Gpu.Sweep();
        if (!InBackground) foreach (var load in Underway) if (load.Loading.Ripe) load.Wait();
        var begun = Stopwatch.GetTimestamp();
        while (PictureSheets.Waiting.TryDequeue(out var texture))
        {
            if (!Gpu.Ready) continue;
            texture.Bind(0);
            // Uploads only for a short time in each frame, so that the wipe between scenes moves smoothly.
            if (InBackground && Scenes.Opened.Count > 0 && Stopwatch.GetElapsedTime(begun).TotalMilliseconds > (Unseen ? 12 : 3)) break;
        }
        if (PictureSheets.Waiting.IsEmpty)
            for (var i = Underway.Count - 1; i >= 0; i--)
                if (Underway[i].End())
                {
                    Underway.RemoveAt(i);
                    if (InBackground && Underway.Count == 0) Machine.Trim();
                }
        if (Underway.Count == 0) Redraw.Turn(Loaded, wait: !InBackground);
        if (!freed || Underway.Count > 0) return;
        freed = false;
        // Textures take much memory on the card but little in the program, so the garbage collector sees no reason to free them.
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }

    static IEnumerable<(IReadOnlyList<MediaFile>, IReadOnlyList<Picture?>)> Loaded()
    {
        foreach (var folder in Shelf.All<Picture>().Where(p => Files.Named(p.File.Name, typeof(Picture)) == p.File).GroupBy(p => p.File.Folder)) yield return ([.. folder.Select(p => p.File)], [.. folder.Select(p => p.Thing)]);
        foreach (var (_, atlas) in Shelf.All<Atlas>()) if (atlas.Files.Count == atlas.Pictures.Count && Files.Named(atlas.Name, typeof(Atlas)) is not null) yield return (atlas.Files, atlas.Pictures);
    }

    internal static void Clear()
    {
        Redraw.Clear();
        Unseen = false;
        Underway.Clear();
        Wanted.Clear();
        Placeholders.Clear();
        Missed.Clear();
    }
}
