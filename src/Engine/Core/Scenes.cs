using Engine.Content;

namespace Engine.Core;

/// <summary>The door to all scenes. They open side by side; a scene is known by the name it was listed under.</summary>
public static partial class Scenes
{
    sealed record Coming(string Name, Loading Loading, bool Alone, Scene? Scene, List<Loading> Media);

    static readonly Dictionary<string, Func<Scene>> Known = new(StringComparer.OrdinalIgnoreCase);
    static readonly List<Scene> Open_ = [];
    static readonly List<Coming> Arriving = [];
    static readonly List<(string Name, Loading Loading, Loading? First)> Leaving = [];
    static Scene _nowhere = new Scene.Nowhere();
    static Scene? _inside;

    public static IReadOnlyList<Scene> Opened => Open_;
    public static IReadOnlyCollection<string> Names => Known.Keys;

    /// <summary>A scene is on its way in or out.</summary>
    public static bool Busy => Arriving.Count + Leaving.Count > 0;

    public static void List(string name, Func<Scene> make) => Known[name] = make;

    /// <summary>Loads the scene's media on workers, then builds and wakes it whole at the beginning of a frame.</summary>
    public static Loading Open(string name) => Come(name, false);

    /// <summary>The same, and closes all others when it comes.</summary>
    public static Loading Replace(string name) => Come(name, true);

    /// <summary>Destroys all that is in the scene and frees its media; one that is still on its way comes first. Closing what is not open does no harm.</summary>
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
                loading.Watch(() => media.Count == 0 ? 0.9f : media.Average(m => m.Progress) * 0.9f);
            }
            catch (Exception e) { Log.Failure($"Scene {name}", e); scene = null; }
        else Log.Error($"There is no scene named \"{name}\"");
        Arriving.Add(new(name, loading, alone, scene, media));
        return loading;
    }

    /// <summary>The scene that takes what is made without a parent: the one being built, else the one whose code runs, else the first.</summary>
    internal static Scene Current
    {
        get
        {
            if (_inside is not null) return _inside;
            if (Calls.Owner?.Object?.Scene is { Closed: false } owners) return owners;
            return Open_.Count > 0 ? Open_[0] : _nowhere;
        }
    }

    /// <summary>All objects without a parent, in the order of the tree.</summary>
    internal static IEnumerable<SceneObject> Roots => Open_.Append(_nowhere).SelectMany(s => s.Roots);

    internal static T Inside<T>(Scene scene, Func<T> call)
    {
        var before = _inside;
        _inside = scene;
        try { return call(); }
        finally { _inside = before; }
    }

    /// <summary>The beginning of a frame: who was asked to leave goes, whose media are here comes.</summary>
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
            if (Media.InBackground) Machine.TidyUp();
        }
    }

    static bool Same(string name, string other) => string.Equals(name, other, StringComparison.OrdinalIgnoreCase);

    /// <summary>The old ones go between the building and the waking: when the new scene can't be built, the child still has where it was.</summary>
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
        // What a goodbye left behind goes too.
        scene.Closed = true;
        Open_.Remove(scene);
        foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        foreach (var folder in scene.MediaFolders) Media.Free(folder);
    }

    internal static void Clear()
    {
        foreach (var scene in Open_.ToArray().Reverse()) End(scene);
        foreach (var root in _nowhere.Roots.ToArray()) root.DestroyNow();
        Arriving.Clear();
        Leaving.Clear();
        _nowhere = new Scene.Nowhere();
    }
}
