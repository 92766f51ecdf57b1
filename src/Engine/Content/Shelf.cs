namespace Engine.Content;

/// <summary>
/// Holds what was made of media files. A thing that was unloaded is still remembered while somebody shows it, so that the same name
/// always gives the same thing.
/// </summary>
sealed class Shelf
{
    readonly Dictionary<(MediaFile File, Type Type), Lazy<object?>> _things = [];
    readonly Dictionary<(MediaFile, Type), WeakReference<object>> _left = [];

    public bool TryGet(MediaFile file, Type type, out Lazy<object?> thing)
    {
        if (_things.TryGetValue((file, type), out thing!)) return true;
        if (!_left.Remove((file, type), out var weak) || !weak.TryGetTarget(out var alive)) return false;
        _things[(file, type)] = thing = new Lazy<object?>(alive);
        return true;
    }

    public Lazy<object?> Put(MediaFile file, Type type, Func<object?> make) => _things[(file, type)] = new(make);

    /// <summary>Unloads the things of these files. True when there were any.</summary>
    public bool Drop(Func<MediaFile, bool> unwanted)
    {
        var dropped = false;
        foreach (var (key, thing) in _things)
        {
            // Fonts stay loaded: they are small, and every text in the game needs them.
            if (key.Type == typeof(Font) || !thing.IsValueCreated || !unwanted(key.File)) continue;
            if (thing.Value is { } value) _left[key] = new(value);
            dropped |= _things.Remove(key);
        }
        return dropped;
    }
}
