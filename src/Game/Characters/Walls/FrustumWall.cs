namespace Game.Characters.Walls;

/// <summary>Makes its object's shape an edge of the screen.</summary>
public sealed class FrustumWall : Component
{
    public FrustumSide side { get; set; }
}
