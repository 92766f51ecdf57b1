using Game.Characters;
using Game.Input;
using Game.Script;
using Game.Script.Tasks;

namespace Stage;

/// <summary>
/// Touches a friend in the middle of what he does, so that the row of a game's table, or the act of a story, begins anew: three times, and each time he hears a bit
/// more of it. Somebody else plays meanwhile.
/// </summary>
sealed class Cuddler : Component
{
    /// <summary>Later touches don't let a row begin anew.</summary>
    const int Most = 3;

    readonly Dictionary<GraphNode, WaitAvailableState[]> known = [];
    WaitAvailableState? row;
    int touches;
    /// <summary>Seconds since the row has begun, or begun anew, and those until the next touch.</summary>
    float since, patience;

    public Chance Chance { get; set; } = new();

    public static void Put(ulong seed) => new SceneObject("Cuddler").Add<Cuddler>(c => c.Chance = new(seed));

    public override void OnFrame()
    {
        if (row is not { Running: true }) (row, touches, since, patience) = (Now(), 0, 0, Chance.Float(0, Chance.Likely(0.5f) ? 2 : 10));
        if (row is null || touches == Most) return;
        since = row.Actions.Running ? since + Clock.Delta : 0;
        if (since < patience || Friends() is not { Count: > 0 } friends) return;
        var friend = Chance.Of(friends);
        foreach (var input in new[] { InputType.MouseDown, InputType.MouseUp, InputType.Click }) friend.InjectInput(input);
        touches++;
        since = 0;
        patience += Chance.Float(0, 3);
    }

    /// <summary>The row that runs now.</summary>
    WaitAvailableState? Now()
    {
        foreach (var graph in Scenes.All<GraphOwner>())
        {
            if (graph is not { Running: true, Root: { } root }) continue;
            if (!known.TryGetValue(root, out var rows)) known[root] = rows = [.. root.Below<WaitAvailableState>()];
            if (Array.Find(rows, static row => row.Running) is { } found) return found;
        }
        return null;
    }

    /// <summary>Those whom a finger could reach.</summary>
    static List<InteractableObject> Friends() =>
        [.. TaskHelper.Players().Where(static friend => friend.Object.ActiveInTree && friend.Object.Get<Collider>() is { Enabled: true } && Screen.Shows(Spot.OnScreen(friend.Object))).Select(static friend => friend.Object.Get<InteractableObject>()).OfType<InteractableObject>()];
}
