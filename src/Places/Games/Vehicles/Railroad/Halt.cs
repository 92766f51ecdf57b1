namespace Places.Games.Vehicles.Railroad;

/// <summary>Where the mice get out, and what they do there.</summary>
/// <param name="Wish">The picture of it, by which the mice say where they want to go.</param>
/// <param name="Way">The branch of the points that leads there. Null: all trains come by.</param>
/// <param name="At">How far the locomotive drives on this piece of track.</param>
/// <param name="Seats">Where each of them stays there.</param>
sealed record Halt(string Wish, int? Way, RailroadElementBase Rails, float At, Vector3[] Seats)
{
    /// <summary>They have arrived. So long they stay there.</summary>
    public Func<float> Arrive { get; init; } = static () => 4;
    public Action Leave { get; init; } = static () => { };
}
