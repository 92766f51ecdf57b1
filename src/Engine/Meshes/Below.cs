namespace Engine.Meshes;

/// <summary>The visuals of one kind on an object and below it. They are searched again only when a visual was added or removed somewhere in the world.</summary>
sealed class Below<T>(SceneObject root) where T : Visual
{
    readonly List<T> _found = [];
    int _version = -1;

    public List<T> Found
    {
        get
        {
            if (_version == Visuals.Version) return _found;
            _version = Visuals.Version;
            _found.Clear();
            root.Collect(_found, false);
            return _found;
        }
    }
}
