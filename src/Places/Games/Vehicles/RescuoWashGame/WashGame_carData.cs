namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>What the wash needs to know about a car.</summary>
public sealed class WashGame_carData : Component
{
    /// <summary>The pictures of the car's parts, in the order of their numbers.</summary>
    public IReadOnlyList<Sprite> DetailRends { get; set; } = [];
    public IReadOnlyList<Sprite> DirtTextures { get; set; } = [];
    /// <summary>The lather over the whole car; its animator spreads it at "show".</summary>
    public Sprite FrothTexture { get; set; } = null!;
    public IReadOnlyList<WashGame_frothInstance> FrothInstances { get; set; } = [];
    /// <summary>The shine of the clean car; its animator plays it at "Animate".</summary>
    public Animator HighlightAnim { get; set; } = null!;
    /// <summary>Shown at the end.</summary>
    public SceneObject ClearEffect { get; set; } = null!;
}
