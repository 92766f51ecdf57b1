namespace Stage;

/// <summary>What a child touches who has misunderstood the game.</summary>
static class Mistakes
{
    /// <summary>The same deed with another thing of this kind. If there is none, he lets go halfway, or taps where nothing is wanted.</summary>
    public static Vector3[] InsteadOf(Vector3[] way, Chance chance)
    {
        var things = Monkey.ThingsInWorld();
        if (things.MinBy(thing => Vector3.Distance(Spot.OnScreen(thing), way[0])) is { } meant
            && things.FindAll(thing => thing != meant && Kind(thing) == Kind(meant)) is { Count: > 0 } others) return [Spot.OnScreen(chance.Of(others)), .. way[1..]];
        if (way.Length > 1) return [way[0], Vector3.Lerp(way[0], way[1], 0.5f)];
        return [new(chance.Float(0.2f, 0.8f) * Screen.Width, chance.Float(0.1f, 0.8f) * Screen.Height, 0)];
    }

    static string Kind(SceneObject thing) => string.Join(' ', thing.All<Component>().Select(part => part.GetType().Name));
}
