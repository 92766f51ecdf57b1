using Engine.Content;

namespace Engine.Core;

/// <summary>Opens and closes scenes. Several can be open at once. Each is known by the name under which it was listed.</summary>
public static partial class Scenes
{
    sealed record Coming(string Name, Loading Loading, bool Alone, Scene? Scene, List<Loading> Media);

    static readonly Dictionary<string, Func<Scene>> Known = new(StringComparer.OrdinalIgnoreCase);
    static readonly List<Scene> Open_ = [];
    static readonly List<Coming> Arriving = [];
    static readonly List<(string Name, Loading Loading, Loading? First)> Leaving = [];
    static Scene nowhere = new Scene.Nowhere();
    static Scene? inside;

    public static IReadOnlyList<Scene> Opened => Open_;
    public static IReadOnlyCollection<string> Names => Known.Keys;

    /// <summary>False until a new scene was drawn behind the curtain, which then opens without a jerk. Tests don't draw: there it is always true.</summary>
    public static bool Drawn => Rehearsal.Done;

    /// <summary>A place has begun and may have brought more things, which are also to be drawn before the curtain opens.</summary>
    public static void DrawOnce() => Rehearsal.Expect();

    /// <summary>True while a scene is being opened or closed.</summary>
    public static bool Busy => Arriving.Count + Leaving.Count > 0;

    public static void List(string name, Func<Scene> make) => Known[name] = make;
    /// <summary>Empties the list, as it is when the program starts.</summary>
    public static void Forget() => Known.Clear();

    /// <summary>The media folders of a scene, to load them before it is opened.</summary>
    public static IReadOnlyList<string> MediaOf(string name) => Known.TryGetValue(name, out var make) ? make().MediaFolders : [];

    /// <summary>Lets workers load the scene's media, then builds it and wakes all of it at the beginning of a frame.</summary>
    public static Loading Open(string name) => Come(name, false);

    /// <summary>The same, but closes all other scenes as soon as the new one is built.</summary>
    public static Loading Replace(string name) => Come(name, true);

    /// <summary>
    /// Destroys everything in the scene and unloads its media. A scene that is still loading opens first. Closing a scene that isn't open does nothing.
    /// </summary>
    public static Loading Close(string name)
    {
        var loading = new Loading();
        Leaving.Add((name, loading, Arriving.FindLast(a => Same(a.Name, name))?.Loading));
        return loading;
    }

    static Loading Come(string name, bool alone)
    {
        var loading = new Loading();
        Scene? scene = null;
        var media = new List<Loading>();
        if (Known.TryGetValue(name, out var make))
            try
            {
                scene = make();
                scene.Name = name;
                media.AddRange(scene.MediaFolders.Select(Media.Fetch));
                media.Add(Media.Prepare(scene.MadeAhead));
                loading.Watch(() => media.Count == 0 ? 0.9f : media.Average(m => m.Progress) * 0.9f);
            }
            catch (Exception e) { Log.Failure($"Scene {name}", e); scene = null; }
        else Log.Error($"There is no scene named \"{name}\"; ./stage list tells which there are");
        Arriving.Add(new(name, loading, alone, scene, media));
        return loading;
    }

    /// <summary>The scene for objects without a parent: the one that is being built, or else the one whose code is running, or else the first.</summary>
    internal static Scene Current
    {
        get
        {
            if (inside is not null) return inside;
            if (Calls.Owner?.Object?.Scene is { Closed: false } owners) return owners;
            return Open_.Count > 0 ? Open_[0] : nowhere;
        }
    }

    /// <summary>All objects without a parent, in order.</summary>
    internal static IEnumerable<SceneObject> Roots => Open_.Append(nowhere).SelectMany(s => s.Roots);

    internal static T Inside<T>(Scene scene, Func<T> call)
    {
        var before = inside;
        inside = scene;
        try { return call(); }
        finally { inside = before; }
    }

    /// <summary>Called at the beginning of a frame: closes the scenes that should go and opens those whose media are loaded.</summary>
    internal static void Turn()
    {
        if (Leaving.Count > 0) foreach (var leaving in Leaving.Where(l => l.Loading.Ripe && l.First is not { Done: false }).ToArray())
        {
            Leaving.Remove(leaving);
            if (Open_.Find(s => Same(s.Name, leaving.Name)) is { } scene) End(scene);
            leaving.Loading.Finish();
        }
        while (Arriving.Count > 0 && Arriving[0] is { Loading.Ripe: true } next && next.Media.TrueForAll(m => m.Done))
        {
            Arriving.RemoveAt(0);
            if (next.Scene is null) { next.Loading.Finish($"{next.Name} could not be opened"); continue; }
            next.Loading.Finish(Begin(next.Scene, next.Alone ? Open_.ToArray() : []) ? null : $"{next.Name} could not be built");
            Rehearsal.Expect();
            Machine.TidyUp();
        }
    }

    static bool Same(string name, string other) => string.Equals(name, other, StringComparison.OrdinalIgnoreCase);

    /// <summary>Closes the old scenes after the new one is built and before it wakes. If the new one can't be built, the child still has the old ones.</summary>
    static bool Begin(Scene scene, Scene[] replaced)
    {
        Open_.Add(scene);
        try
        {
            Lives.Build(() => Inside(scene, () => { scene.Build(); return scene; }), made: () => Array.ForEach(replaced, End));
            return true;
        }
        catch (Exception e)
        {
            Log.Failure($"Scene {scene.Name}", e);
            End(scene);
            return false;
        }
    }

    static void End(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        // Code that ran while the scene was closing may have created new objects: they go too.
        scene.Closed = true;
        Open_.Remove(scene);
        foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        foreach (var folder in scene.MediaFolders) Media.Free(folder);
    }

    internal static void Clear()
    {
        foreach (var scene in Open_.ToArray().Reverse()) End(scene);
        foreach (var root in nowhere.Roots.ToArray()) root.DestroyNow();
        Arriving.Clear();
        Leaving.Clear();
        nowhere = new Scene.Nowhere();
    }
}
