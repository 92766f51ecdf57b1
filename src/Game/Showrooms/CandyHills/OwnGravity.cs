namespace Game.Showrooms.CandyHills;

/// <summary>Changes what makes flat things fall, as long as its scene is there.</summary>
sealed class OwnGravity : Component
{
    public Vector2 Pull { get; set; } = FlatWorld.EarthGravity;

    public override void OnWake() => FlatWorld.Gravity = Pull;
    public override void OnDestroyed() => FlatWorld.Gravity = FlatWorld.EarthGravity;
}
