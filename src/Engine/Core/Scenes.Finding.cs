namespace Engine.Core;

/// <summary>
/// Searches all open scenes from top to bottom. That takes time, so search once, in OnStart, and keep the result.
/// Objects that are inactive, or below an inactive one, are found only with <c>sleeping</c>.
/// </summary>
public static partial class Scenes
{
    /// <summary>The first component of a class or interface.</summary>
    public static T? Find<T>(bool sleeping = false) where T : class
    {
        foreach (var root in Roots) if (!root.Gone && root.GetBelow<T>(sleeping) is { } found) return found;
        return null;
    }

    public static IReadOnlyList<T> All<T>(bool sleeping = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots) root.Collect(found, sleeping);
        return found;
    }

    /// <summary>The first object of this name.</summary>
    public static SceneObject? Find(string name, bool sleeping = false) => First(thing => thing.Name == name, sleeping);

    /// <summary>The first object with this tag.</summary>
    public static SceneObject? Tagged(string tag, bool sleeping = false) => First(thing => thing.Tag == tag, sleeping);

    static SceneObject? First(Predicate<SceneObject> fits, bool sleeping)
    {
        foreach (var root in Roots) if (In(root) is { } found) return found;
        return null;

        SceneObject? In(SceneObject thing)
        {
            if (thing.Gone || !sleeping && !thing.ActiveInTree) return null;
            if (fits(thing)) return thing;
            foreach (var child in thing.Children) if (In(child) is { } found) return found;
            return null;
        }
    }
}
