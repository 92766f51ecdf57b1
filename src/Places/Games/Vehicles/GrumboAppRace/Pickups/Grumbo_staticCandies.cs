namespace Places.Games.Vehicles.GrumboAppRace.Pickups;

/// <summary>A tower of sweets that stands still until a truck comes, and then falls.</summary>
public sealed class Grumbo_staticCandies : Grumbo_candies
{
    public override void OnActivateHandler()
    {
        base.OnActivateHandler();
        foreach (var candy in candies) candy.Kind = BodyKind.Dynamic;
    }
}
