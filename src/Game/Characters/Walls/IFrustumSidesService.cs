namespace Game.Characters.Walls;

/// <summary>Knows towards which edge of the screen things fall now.</summary>
public interface IFrustumSidesService
{
    FrustumSide CurrentFrustumSide { get; }
}
