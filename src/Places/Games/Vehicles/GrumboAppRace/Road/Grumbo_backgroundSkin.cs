namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>The colours of a land behind the road.</summary>
public sealed record Grumbo_backgroundSkin(Color sky, Color cloud);

/// <summary>One for a kind of cars, if they ever want a land of their own.</summary>
public sealed class Grumbo_skinSO
{
    public Grumbo_backgroundSkin? skin { get; set; }
}

/// <summary>All cars race through the same two lands, so it knows no skins.</summary>
public sealed class Grumbo_skinsFactory : Component
{
    public Grumbo_skinSO? GetSkin(int contentId) => null;
}

/// <summary>The lands stand in the scene, and so there is nothing to make.</summary>
public sealed class Grumbo_baclgroundGenerator : Component
{
    public void Generate() { }
}
