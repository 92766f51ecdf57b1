namespace Stage;

/// <summary>What a child touches who has misunderstood the game.</summary>
static class Mistakes
{
    /// <summary>
    /// The same deed with another thing of this kind, or the right thing dropped on another place. If there is neither, he lets go halfway, or taps where nothing is wanted.
    /// </summary>
    /// <param name="place">Where the thing belongs, if he shall drag it to a place that the game has named.</param>
    public static Vector3[] InsteadOf(Vector3[] way, SceneObject? place, Chance chance)
    {
        var things = Monkey.ThingsInWorld();
        var meant = things.MinBy(thing => Vector3.Distance(Spot.OnScreen(thing), way[0]));
        List<Vector3[]> mistakes = [.. LikeThis(meant, things).Select(other => (Vector3[])[Spot.OnScreen(other), .. way[1..]])];
        mistakes.AddRange(LikeThis(place.Alive(), place.Alive()?.Parent?.Children ?? []).Select(other => (Vector3[])[way[0], Spot.OnScreen(other)]));
        if (mistakes.Count > 0) return chance.Of(mistakes);
        if (way.Length > 1) return [way[0], Vector3.Lerp(way[0], way[1], 0.5f)];
        return [new(chance.Float(0.2f, 0.8f) * Screen.Width, chance.Float(0.1f, 0.8f) * Screen.Height, 0)];
    }

    /// <summary>Those that are made of the same components.</summary>
    static IEnumerable<SceneObject> LikeThis(SceneObject? thing, IEnumerable<SceneObject> all) =>
        thing is null ? [] : all.Where(other => other != thing && other.Active && Kind(other) == Kind(thing));

    static string Kind(SceneObject thing) => string.Join(' ', thing.All<Component>().Select(part => part.GetType().Name));
}
