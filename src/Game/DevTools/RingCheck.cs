namespace Game.DevTools;

/// <summary>Who always goes on after the stars comes through all games and begins anew. Here everybody is told who breaks this ring.</summary>
sealed class RingCheck(Action<string> say)
{
    readonly Dictionary<string, (string? Module, string Next)> games = [];

    /// <summary>Games without an end, and those around the garage, have no "next".</summary>
    public void Block(string name, LevelBlock block)
    {
        if (block.moduleType == ModuleType.Game && Media.TryFind<string>(name, out var text) && Json.Parse(text) is Dictionary<string, object?> own && own.GetValueOrDefault("next") is string next)
            games[name] = (block.GetModuleName(), next);
    }

    public void FindGaps()
    {
        foreach (var (name, (_, next)) in games)
            if (!games.ContainsKey(next)) say($"{next}: is the \"next\" of {name} and has none itself, so the ring of games ends here");
        var ring = games.Keys.Select(Ring).MaxBy(found => found.Count) ?? [];
        if (ring.Count == 0) return;
        foreach (var name in ring)
            if (games[name].Module == games[games[name].Next].Module) say($"{name}: its \"next\" is the same game again; put another one between them");
        // An easier variant, which only follows a lost game, needs no place of its own.
        var modules = ring.Select(name => games[name].Module).ToHashSet();
        foreach (var (name, (module, _)) in games)
            if (!modules.Contains(module)) say($"{name}: is the \"next\" of no game in the ring; write it into the block of a neighbour");
    }

    /// <summary>The games that come again and again once a child has gone on from this one for long enough.</summary>
    HashSet<string> Ring(string name)
    {
        for (var i = 0; i <= games.Count; i++)
        {
            if (!games.TryGetValue(name, out var game)) return [];
            name = game.Next;
        }
        HashSet<string> ring = [];
        for (; ring.Add(name); name = games[name].Next) { }
        return ring;
    }
}
