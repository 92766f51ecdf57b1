namespace Engine.Meshes;

/// <summary>The visuals of one kind on an object and below it. They are searched again only when a visual was added or removed somewhere in the world.</summary>
sealed class Below<T>(SceneObject root) where T : Visual
{
    readonly List<T> found = [];
    int version = -1;

    public List<T> Found
    {
        get
        {
            if (version == Visuals.Version) return found;
            version = Visuals.Version;
            found.Clear();
            root.Collect(found, false);
            return found;
        }
    }
}
