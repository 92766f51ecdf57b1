using System.Runtime.CompilerServices;
using Engine.Bodies;
using Engine.Drawing;

namespace Engine.Core;

/// <summary>
/// A thing in the world. It has a place, a turn and a size relative to its parent, children, and <see cref="Component"/>s that make it do something.
/// The code for its place is in SceneObject.Place.cs.
/// </summary>
public sealed partial class SceneObject : Living
{
    readonly List<SceneObject> children = [];
    readonly List<Component> parts = [];
    bool active = true, condemned, ended;

    /// <summary>
    /// Creates an active, empty object at its parent's place. Without a parent it belongs to the scene whose code creates it.
    /// Under a parent that is destroyed it is destroyed too.
    /// </summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        Gone = condemned = parent is { Gone: true };
        Scene = parent?.Scene ?? Scenes.Current;
        ActiveInTree = parent?.ActiveInTree ?? true;
        if (parent is not null) parent.children.Add(this);
        else Scene.Roots.Add(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public Scene Scene { get; private set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>The object's own flag. <see cref="ActiveInTree"/> is true only when all its parents are active too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Gone) return;
            active = value;
            RefreshActive();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>The names from the scene down to this object, for logs and scripts: "Meadow/Hill/Flower".</summary>
    public string Path => Parent is null ? $"{Scene.Name}/{Name}" : $"{Parent.Path}/{Name}";

    /// <summary>Its number among its siblings. Setting it moves the object there; a number that is too high means last.</summary>
    public int Place
    {
        get => Siblings.IndexOf(this);
        set
        {
            var row = Siblings;
            row.Remove(this);
            row.Insert(Math.Clamp(value, 0, row.Count), this);
            Visuals.Rearranged();
        }
    }

    /// <summary>The list itself, for loops that must not allocate memory.</summary>
    internal List<Component> Parts => parts;

    List<SceneObject> Siblings => Parent?.children ?? Scene.Roots;

    public void MoveUnder(SceneObject? parent, bool keepWorld = true)
    {
        if (ReferenceEquals(parent, Parent)) return;
        // What is put under an object that is being destroyed is destroyed with it.
        if (parent is { Gone: true }) { Destroy(); return; }
        for (var up = parent; up is not null; up = up.Parent)
            if (ReferenceEquals(up, this)) throw new InvalidOperationException($"{Path} can't move under its own child {parent!.Name}");
        var (position, turn, scale) = keepWorld ? (Position, Turn, WorldScale) : default;
        Siblings.Remove(this);
        Parent = parent;
        if (parent is not null && !ReferenceEquals(parent.Scene, Scene)) JoinScene(parent.Scene);
        Siblings.Add(this);
        Visuals.Rearranged();
        BodyWorld.Regroup();
        // While it changes its parent its place is wrong for a moment, and that must not end any touch.
        Touches.Patience++;
        PlaceChanged();
        if (keepWorld) (Turn, WorldScale, Position) = (turn, scale, position);
        Touches.Patience--;
        Touches.PartShaken();
        RefreshActive();
    }

    /// <summary>True for this object itself and for all objects below it.</summary>
    public bool IsBelow(SceneObject? above)
    {
        if (above is null) return false;
        for (var up = this; up is not null; up = up.Parent) if (ReferenceEquals(up, above)) return true;
        return false;
    }

    void JoinScene(Scene scene)
    {
        Scene = scene;
        foreach (var child in children) child.JoinScene(scene);
    }

    // ---- components ----

    /// <summary>Applies the settings, then wakes the component. When it can't be created, that is logged, and the result equals null.</summary>
    public T Add<T>(Action<T>? settings = null) where T : Component, new() =>
        (T)Add(typeof(T), static () => new T(), settings is null ? null : part => settings((T)part));

    /// <summary>For classes that are known only by name.</summary>
    public Component Add(Type type) => Add(type, () => (Component)Activator.CreateInstance(type)!, null);

    Component Add(Type type, Func<Component> make, Action<Component>? settings)
    {
        Component part;
        try { part = make(); }
        catch (Exception e)
        {
            // The caller gets an object that counts as destroyed, so its code can go on.
            part = (Component)RuntimeHelpers.GetUninitializedObject(type);
            (part.Object, part.Gone) = (this, true);
            Calls.Failed(part, e.InnerException ?? e);
            return part;
        }
        part.Object = this;
        try
        {
            part.Join();
            settings?.Invoke(part);
        }
        catch (Exception e) { Calls.Failed(part, e); }
        parts.Add(part);
        Lives.Born(part);
        return part;
    }

    public void Remove(Component part)
    {
        if (part is null || !ReferenceEquals(part.Object, this) || part.Gone) return;
        Lives.Condemn([part]);
        Lives.AtFrameEnd(() => { Lives.Bury([part]); parts.Remove(part); });
    }

    public T? Get<T>() where T : class
    {
        foreach (var part in parts) if (part is T found && !part.Gone) return found;
        return null;
    }

    /// <summary>The first one on this object or below it; each child is searched completely before the next one.</summary>
    public T? GetBelow<T>(bool sleeping = false) where T : class
    {
        if (!sleeping && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children) if (!child.Gone && child.GetBelow<T>(sleeping) is { } found) return found;
        return null;
    }

    /// <summary>The first one on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var up = this; up is not null; up = up.Parent) if (up.Get<T>() is { } found) return found;
        return null;
    }

    public IReadOnlyList<T> All<T>() where T : class => [.. parts.Where(p => !p.Gone).OfType<T>()];

    public IReadOnlyList<T> AllBelow<T>(bool sleeping = false) where T : class
    {
        var found = new List<T>();
        Collect(found, sleeping);
        return found;
    }

    internal void Collect<T>(List<T> found, bool sleeping) where T : class
    {
        if (Gone || !sleeping && !ActiveInTree) return;
        foreach (var part in parts) if (part is T match && !part.Gone) found.Add(match);
        foreach (var child in children) child.Collect(found, sleeping);
    }

    /// <summary>The first object of that name below this one, also when it is inactive. Each child is searched completely before the next one.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in children)
        {
            if (child.Gone) continue;
            if (child.Name == name) return child;
            if (child.Find(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The box in the world around everything that this object and those below it show; empty when there is nothing.</summary>
    public Bounds Bounds
    {
        get
        {
            Bounds? all = null;
            foreach (var visual in AllBelow<Visual>())
                if (visual.LocalBounds.Size != Vector3.Zero) all = all?.With(visual.Bounds) ?? visual.Bounds;
            return all ?? new(Position, Position);
        }
    }

    /// <summary>Puts this object and all below it on a layer.</summary>
    public void MoveToLayer(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.MoveToLayer(layer);
    }

    /// <summary>Makes a deep copy with all public fields and properties. References and callbacks that point into the original point into the copy.</summary>
    /// <param name="which">Only these components are copied: <c>part => part is Visual</c> makes a thing that is only seen.</param>
    public SceneObject Clone(SceneObject? parent = null, Func<Component, bool>? which = null) => Cloning.Copy(this, parent, which);

    // ---- activity and end ----

    void RefreshActive()
    {
        var now = active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree) return;
        var parts = new List<Component>();
        SetActiveBelow(now, parts);
        if (now) Lives.Rouse(parts);
        else Lives.Rest(parts, objectsToo: true);
    }

    void SetActiveBelow(bool now, List<Component> parts)
    {
        ActiveInTree = now;
        parts.AddRange(this.parts);
        foreach (var child in children) if (child.active) child.SetActiveBelow(now, parts);
    }

    /// <summary>
    /// Destroys it at the end of the frame, or after some seconds. From that moment the object and all
    /// below it equal null, and only the hooks for their end are called.
    /// </summary>
    public void Destroy(float after = 0)
    {
        if (after > 0) { Timetable.Later(this, after, () => Destroy()); return; }
        if (condemned) return;
        condemned = true;
        Lives.Condemn(PartsBelow([]));
        MarkGone();
        Lives.AtFrameEnd(End);
    }

    /// <summary>Destroys it inside this call.</summary>
    public void DestroyNow()
    {
        if (!condemned)
        {
            condemned = true;
            Lives.Condemn(PartsBelow([]));
            MarkGone();
        }
        End();
    }

    void MarkGone()
    {
        Gone = true;
        foreach (var child in children) child.MarkGone();
    }

    void End()
    {
        if (ended) return;
        ended = true;
        Lives.Bury(PartsBelow([]));
        Siblings.Remove(this);
    }

    List<Component> PartsBelow(List<Component> parts)
    {
        parts.AddRange(this.parts);
        foreach (var child in children) child.PartsBelow(parts);
        return parts;
    }

    public override string ToString() => Path;
}
