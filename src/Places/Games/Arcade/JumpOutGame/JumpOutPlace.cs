using Game.Characters.Walls;

namespace Places.Games.Arcade.JumpOutGame;

/// <summary>A place where friends pop up: an edge of the picture, or behind something inside it.</summary>
/// <param name="from">Where a friend hides inside the picture, and <paramref name="to"/> where he is seen.</param>
/// <param name="frustumSide">The edge from behind which he peeks; none for a place inside the picture.</param>
public sealed class JumpOutPlace(FrustumSide frustumSide, SceneObject? from = null, SceneObject? to = null)
{
    public FrustumSide frustumSide { get; } = frustumSide;
    public SceneObject? from { get; } = from;
    public SceneObject? to { get; } = to;
    public bool busy { get; set; }
    /// <summary>Two friends at this place and at that one would cover each other.</summary>
    public JumpOutPlace? Neighbour { get; set; }
}
