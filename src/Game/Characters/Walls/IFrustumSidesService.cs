namespace Game.Characters.Walls;

/// <summary>Tells towards which edge of the screen things fall now.</summary>
public interface IFrustumSidesService
{
    FrustumSide CurrentFrustumSide { get; }
}
