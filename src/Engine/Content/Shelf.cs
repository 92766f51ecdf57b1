namespace Engine.Content;

/// <summary>
/// Holds what was made of media files. A thing that was unloaded is still remembered while somebody shows it, so that the same name
/// always gives the same thing.
/// </summary>
sealed class Shelf
{
    readonly Dictionary<(MediaFile File, Type Type), Lazy<object?>> things = [];
    readonly Dictionary<(MediaFile, Type), WeakReference<object>> left = [];

    public bool TryGet(MediaFile file, Type type, out Lazy<object?> thing)
    {
        if (things.TryGetValue((file, type), out thing!)) return true;
        if (!left.Remove((file, type), out var weak) || !weak.TryGetTarget(out var alive)) return false;
        things[(file, type)] = thing = new Lazy<object?>(alive);
        return true;
    }

    public Lazy<object?> Put(MediaFile file, Type type, Func<object?> make) => things[(file, type)] = new(make);

    /// <summary>Everything of this type that is loaded.</summary>
    public IEnumerable<(MediaFile File, T Thing)> All<T>() where T : class
    {
        foreach (var (key, thing) in things) if (key.Type == typeof(T) && thing is { IsValueCreated: true, Value: T value }) yield return (key.File, value);
    }

    /// <summary>Unloads the things of these files. True when there were any.</summary>
    public bool Drop(Func<MediaFile, bool> unwanted)
    {
        var dropped = false;
        foreach (var (key, thing) in things)
        {
            // Fonts stay loaded: they are small, and every text in the game needs them.
            if (key.Type == typeof(Font) || !thing.IsValueCreated || !unwanted(key.File)) continue;
            if (thing.Value is { } value) left[key] = new(value);
            dropped |= things.Remove(key);
        }
        return dropped;
    }
}
