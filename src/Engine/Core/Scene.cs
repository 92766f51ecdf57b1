namespace Engine.Core;

/// <summary>
/// A place with things in it. <see cref="Build"/> lists them as the child sees them, from back to front. Nothing wakes before it has returned.
/// </summary>
public abstract class Scene
{
    internal readonly List<SceneObject> Roots = [];

    public string Name { get; internal set; }
    public IReadOnlyList<SceneObject> Objects => Roots;
    internal bool Closed;

    protected Scene() => Name = GetType().Name;

    /// <summary>
    /// The folders under media/ that are loaded before the scene is built and unloaded after it. Without an override: the folder with the same path as the class
    /// ("Games/Arcade/Balloons"), what its family shares ("Games/Arcade/Shared"), and what all scenes share.
    /// Scenes that stand side by side in one folder of code, such as "Showrooms", have a folder with their class's name there ("Showrooms/ShowroomSprites").
    /// </summary>
    public virtual IReadOnlyList<string> MediaFolders => FoldersOf(GetType());

    /// <summary>The same for a class that isn't itself a scene.</summary>
    protected static IReadOnlyList<string> FoldersOf(Type type)
    {
        var folders = new List<string> { "Shared", "Sounds", "Fonts" };
        var path = type.Namespace ?? "";
        var dot = path.IndexOf('.');
        if (dot < 0) return folders;
        var own = path[(dot + 1)..].Replace('.', '/');
        folders.Add(own.Contains('/') || own == type.Name ? own : $"{own}/{type.Name}");
        for (var slash = own.LastIndexOf('/'); slash > 0; slash = own.LastIndexOf('/', slash - 1)) folders.Add(own[..slash] + "/Shared");
        return folders;
    }

    /// <summary>
    /// Clay is baked by workers while the scene is built. Things that <see cref="Build"/> has to measure or to put together would make it wait, so let workers make
    /// them while the media are loaded: <c>shoes.Select(shoe => new Action(() => shoe.Bake()))</c>. They need no objects, media or clips. The scene makes them
    /// once more and gets them from memory.
    /// </summary>
    public virtual IEnumerable<Action> MadeAhead => [];

    /// <summary>False for a scene that is only to be looked at, so that nobody complains that there is nothing to touch.</summary>
    public virtual bool Playable => true;

    public abstract void Build();

    /// <summary>A new object in this scene.</summary>
    public SceneObject Put(string name, SceneObject? under = null) => Scenes.Inside(this, () => new SceneObject(name, under));

    /// <summary>A new object at this place.</summary>
    public SceneObject Put(string name, Vector3 place) => Scenes.Inside(this, () => new SceneObject(name) { Position = place });

    public SceneObject? Find(string name)
    {
        foreach (var root in Roots)
        {
            if (root.Gone) continue;
            if (root.Name == name) return root;
            if (root.Find(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>Holds objects that are created without a scene, as in a test.</summary>
    internal sealed class Nowhere : Scene
    {
        public override IReadOnlyList<string> MediaFolders => [];
        public override void Build() { }
    }
}

/// <summary>Something that takes a while. It always takes at least two frames, even when everything is loaded already.</summary>
public sealed class Loading
{
    readonly long begun = Clock.Frame;
    Func<float>? progress;

    public bool Done { get; private set; }
    public float Progress => Done ? 1 : MathF.Min(progress?.Invoke() ?? 0, 0.99f);
    /// <summary>What went wrong, or null.</summary>
    public string? Error { get; private set; }

    internal bool Ripe => Clock.Frame >= begun + 2;
    internal void Watch(Func<float> progress) => this.progress = progress;
    internal void Finish(string? error = null) => (Done, Error) = (true, error);
}
