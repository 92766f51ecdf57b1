namespace Engine.Meshes;

/// <summary>The visuals of a kind on an object and below it. Looked up anew only when somebody in the world came or left.</summary>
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
