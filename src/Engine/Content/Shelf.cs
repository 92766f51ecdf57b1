namespace Engine.Content;

/// <summary>
/// What was made of media files. A thing that is no longer wanted leaves the shelf but is remembered while somebody still shows it, so that one name
/// always means one and the same thing.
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

    /// <summary>True when something went.</summary>
    public bool Drop(Func<MediaFile, bool> unwanted)
    {
        var dropped = false;
        foreach (var (key, thing) in _things)
        {
            // Fonts stay: they are small, and every text in the game leans on them.
            if (key.Type == typeof(Font) || !thing.IsValueCreated || !unwanted(key.File)) continue;
            if (thing.Value is { } value) _left[key] = new(value);
            dropped |= _things.Remove(key);
        }
        return dropped;
    }
}
