namespace Places.Games.Puzzles.TargetGame;

/// <summary>The smaller a balloon, the more points it gives: one for a big one, three for a small one.</summary>
public enum TargetGameBalloonType { Big, Middle, Small }

/// <summary>The corners of the way on which a balloon floats round and round.</summary>
public sealed record TargetGameBalloonsPathf
{
    public IReadOnlyList<SceneObject> points { get; init; } = [];
}

public sealed class TargetGameOutputParameters : GameOutputParametersBase
{
    /// <summary>Balls that were used.</summary>
    public int tries { get; set; }
    public int score { get; set; }
}
