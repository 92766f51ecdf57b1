using System.Runtime.CompilerServices;
using Engine.Bodies;
using Engine.Drawing;

namespace Engine.Core;

/// <summary>
/// A thing in the world: a place, a turn and a size under a parent, children, and <see cref="Component"/>s that make it do something.
/// Where it stands is in SceneObject.Place.cs.
/// </summary>
public sealed partial class SceneObject : Living
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _parts = [];
    bool _active = true, _condemned, _ended;

    /// <summary>
    /// A new object, active and empty, under the parent with a neutral local place. Without a parent it joins the scene whose code creates it;
    /// under one that is destroyed it is so too.
    /// </summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Parent = parent;
        Gone = _condemned = parent is { Gone: true };
        Scene = parent?.Scene ?? Scenes.Current;
        ActiveInTree = parent?.ActiveInTree ?? true;
        if (parent is not null) parent._children.Add(this);
        else Scene.Roots.Add(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }
    public Scene Scene { get; private set; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;

    /// <summary>The own flag; <see cref="ActiveInTree"/> also asks the parents.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || Gone) return;
            _active = value;
            RefreshActive();
        }
    }

    public bool ActiveInTree { get; private set; }

    /// <summary>The names down to this object, for logs and scripts: "Meadow/Hill/Flower".</summary>
    public string Path => Parent is null ? $"{Scene.Name}/{Name}" : $"{Parent.Path}/{Name}";

    /// <summary>The place among its siblings. Writing it moves the object there; beyond the end means last.</summary>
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

    /// <summary>For walks that may not make garbage.</summary>
    internal List<Component> Parts => _parts;

    List<SceneObject> Siblings => Parent?._children ?? Scene.Roots;

    public void MoveUnder(SceneObject? parent, bool keepWorld = true)
    {
        if (ReferenceEquals(parent, Parent)) return;
        // What is put into a thing that leaves goes with it.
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
        // On the way it is nowhere: nothing that it touches may take that for its place.
        Touches.Patience++;
        PlaceChanged();
        if (keepWorld) (Turn, WorldScale, Position) = (turn, scale, position);
        Touches.Patience--;
        Touches.PartShaken();
        RefreshActive();
    }

    /// <summary>Whether it is this object or stands somewhere under it.</summary>
    public bool IsBelow(SceneObject? above)
    {
        if (above is null) return false;
        for (var up = this; up is not null; up = up.Parent) if (ReferenceEquals(up, above)) return true;
        return false;
    }

    void JoinScene(Scene scene)
    {
        Scene = scene;
        foreach (var child in _children) child.JoinScene(scene);
    }

    // ---- components ----

    /// <summary>The settings come first, then it wakes. One that can't be made is told, and what comes back equals null.</summary>
    public T Add<T>(Action<T>? settings = null) where T : Component, new() =>
        (T)Add(typeof(T), static () => new T(), settings is null ? null : part => settings((T)part));

    /// <summary>For classes that are known by name only.</summary>
    public Component Add(Type type) => Add(type, () => (Component)Activator.CreateInstance(type)!, null);

    Component Add(Type type, Func<Component> make, Action<Component>? settings)
    {
        Component part;
        try { part = make(); }
        catch (Exception e)
        {
            // The creating code goes on with something that is no more.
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
        _parts.Add(part);
        Lives.Born(part);
        return part;
    }

    public void Remove(Component part)
    {
        if (part is null || !ReferenceEquals(part.Object, this) || part.Gone) return;
        Lives.Condemn([part]);
        Lives.AtFrameEnd(() => { Lives.Bury([part]); _parts.Remove(part); });
    }

    public T? Get<T>() where T : class
    {
        foreach (var part in _parts) if (part is T found && !part.Gone) return found;
        return null;
    }

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool sleeping = false) where T : class
    {
        if (!sleeping && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in _children) if (!child.Gone && child.GetBelow<T>(sleeping) is { } found) return found;
        return null;
    }

    /// <summary>The first one on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var up = this; up is not null; up = up.Parent) if (up.Get<T>() is { } found) return found;
        return null;
    }

    public IReadOnlyList<T> All<T>() where T : class => [.. _parts.Where(p => !p.Gone).OfType<T>()];

    public IReadOnlyList<T> AllBelow<T>(bool sleeping = false) where T : class
    {
        var found = new List<T>();
        Collect(found, sleeping);
        return found;
    }

    internal void Collect<T>(List<T> found, bool sleeping) where T : class
    {
        if (Gone || !sleeping && !ActiveInTree) return;
        foreach (var part in _parts) if (part is T match && !part.Gone) found.Add(match);
        foreach (var child in _children) child.Collect(found, sleeping);
    }

    /// <summary>The first object of that name below this one, sleeping ones too, depth first.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var child in _children)
        {
            if (child.Gone) continue;
            if (child.Name == name) return child;
            if (child.Find(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The box in the world around all that is seen of it and of what stands below; without a size when there is nothing.</summary>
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

    /// <summary>Puts it and all below on a layer.</summary>
    public void MoveToLayer(int layer)
    {
        Layer = layer;
        foreach (var child in _children) child.MoveToLayer(layer);
    }

    /// <summary>A deep copy: public fields and properties go along, references inside the copy point into the copy, wired callbacks too.</summary>
    public SceneObject Clone(SceneObject? parent = null) => Cloning.Copy(this, parent);

    // ---- activity and end ----

    void RefreshActive()
    {
        var now = _active && (Parent?.ActiveInTree ?? true);
        if (now == ActiveInTree) return;
        var parts = new List<Component>();
        SetActiveBelow(now, parts);
        if (now) Lives.Rouse(parts);
        else Lives.Rest(parts, objectsToo: true);
    }

    void SetActiveBelow(bool now, List<Component> parts)
    {
        ActiveInTree = now;
        parts.AddRange(_parts);
        foreach (var child in _children) if (child._active) child.SetActiveBelow(now, parts);
    }

    /// <summary>At the end of the frame, or after some seconds. From the moment it is due the object and all below equal null and hear nothing but their end.</summary>
    public void Destroy(float after = 0)
    {
        if (after > 0) { Timetable.Later(this, after, () => Destroy()); return; }
        if (_condemned) return;
        _condemned = true;
        Lives.Condemn(PartsBelow([]));
        MarkGone();
        Lives.AtFrameEnd(End);
    }

    /// <summary>Inside this call.</summary>
    public void DestroyNow()
    {
        if (!_condemned)
        {
            _condemned = true;
            Lives.Condemn(PartsBelow([]));
            MarkGone();
        }
        End();
    }

    void MarkGone()
    {
        Gone = true;
        foreach (var child in _children) child.MarkGone();
    }

    void End()
    {
        if (_ended) return;
        _ended = true;
        Lives.Bury(PartsBelow([]));
        Siblings.Remove(this);
    }

    List<Component> PartsBelow(List<Component> parts)
    {
        parts.AddRange(_parts);
        foreach (var child in _children) child.PartsBelow(parts);
        return parts;
    }

    public override string ToString() => Path;
}
