namespace Game.Games.Vehicles.GrumboAppRace.Road;

public enum Pickup { Coin, Diamond, Magnet, Force, Box, Candies, StaticCandies, FireWork, FinishEffect }

/// <summary>Something that lies on a piece of the road or hangs above it.</summary>
/// <param name="X">Measured from the beginning of the piece.</param>
/// <param name="Above">How far it is above the road.</param>
/// <param name="Over">The x at which that height is measured; without a value it is its own.</param>
/// <param name="Note">For coins: a row of them is a tune. From 0 to 7, as in a scale.</param>
public readonly record struct RoadThing(Pickup What, float X, float Above, float? Over = null, int Note = 0)
{
    /// <summary>Coins that play a tune for a truck that drives through them.</summary>
    public static IEnumerable<RoadThing> Tune(float from, params int[] notes) => notes.Select((note, i) => new RoadThing(Pickup.Coin, from + i * 2, 1.75f, Note: note));

    /// <summary>Diamonds on the path of a truck that flies off a ramp.</summary>
    public static IEnumerable<RoadThing> Flight(float ramp) =>
        from far in new[] { 4f, 7.5f, 11, 14.5f }
        select new RoadThing(Pickup.Diamond, ramp + far, 1.9f + far * 0.41f - far * far * 0.041f, ramp);

    /// <summary>Boxes on top of each other.</summary>
    public static IEnumerable<RoadThing> Wall(float x) =>
        from column in Enumerable.Range(0, 2)
        from row in Enumerable.Range(0, 3)
        select new RoadThing(Pickup.Box, x + column * 1.3f, 0.65f + row * 1.3f);
}
