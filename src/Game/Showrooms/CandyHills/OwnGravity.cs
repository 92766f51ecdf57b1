namespace Game.Showrooms.CandyHills;

/// <summary>Changes the gravity for flat bodies as long as its scene is open.</summary>
sealed class OwnGravity : Component
{
    public Vector2 Pull { get; set; } = FlatWorld.EarthGravity;

    public override void OnWake() => FlatWorld.Gravity = Pull;
    public override void OnDestroyed() => FlatWorld.Gravity = FlatWorld.EarthGravity;
}
