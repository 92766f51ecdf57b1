using Game.Flow.Models;

namespace Game.Unplayed;

public static class GameDataParser
{
    /// <summary>Never emptied here: each call adds to it.</summary>
    public static Queue<ActionConfig> actions { get; } = new();

    /// <summary>What is to follow at a game's end, from plain JSON.</summary>
    public static Queue<ActionConfig>? ParseEndGameActions(IReadOnlyList<object?>? list)
    {
        if (list is not { Count: > 0 })
        {
            Log.Warning("GameDataParser: data not contain end game actions");
            return null;
        }
        foreach (var item in list)
            if (ConfigDeserializer.Deserialize<ActionConfig>(Json.Write(item)) is { } action) actions.Enqueue(action);
        return actions;
    }
}
