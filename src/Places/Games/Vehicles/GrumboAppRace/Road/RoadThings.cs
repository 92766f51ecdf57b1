using Places.Games.Vehicles.GrumboAppRace.Pickups;

namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Puts things on a piece of the road. Every x is measured from the beginning of the piece.</summary>
public sealed class RoadThings(SceneObject piece)
{
    readonly GrumboRoadPart part = piece.Get<GrumboRoadPart>()!;

    /// <summary>A place on the road, or above it.</summary>
    public Vector2 At(float x, float above = 0) => part.At(x, out _) + new Vector2(0, above);

    /// <summary>A row of coins. Who drives through them hears a tune.</summary>
    public void Coins(float x, int tune) => Pickup.Coins(piece, tune, [.. Enumerable.Range(0, Pickup.Length(tune)).Select(i => At(x + i * 2.8f, 1.75f))]);

    /// <summary>Diamonds on the path of a truck that flies off a ramp.</summary>
    public void Diamonds(float ramp)
    {
        for (var far = 4f; far < 16; far += 3.5f) Pickup.Diamond(piece, At(ramp) + new Vector2(far, 1.9f + far * 0.41f - far * far * 0.041f));
    }

    public void Magnet(float x) => Pickup.Magnet(piece, At(x, 1.8f));
    public void Force(float x, bool atFinish = false) => Pickup.Force(piece, At(x, 1.5f), atFinish);
    public void Boxes(float x) => Pickup.Boxes(piece, At(x));
    public void Candies(float x, bool tower = false) => Pickup.Candies(piece, At(x), tower);
    public void FireWork(float x) => Pickup.FireWork(piece, At(x));
    public void FinishEffects(float x) => Pickup.FinishEffects(piece, At(x));
}
