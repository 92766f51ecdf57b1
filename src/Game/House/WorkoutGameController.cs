using Game.Graph;

namespace Game.House;

/// <summary>Exercise with the friends: it counts how often the child jumped.</summary>
public sealed class WorkoutGameController : GameBaseController
{
    public int score { get; private set; }

    public void SetScore(int score) => this.score = score;

    public override GameOutputParametersBase GetOutputParameters() => new WorkoutGameOutputParameters { jumps = score };
}

public sealed class WorkoutGameOutputParameters : GameOutputParametersBase
{
    public int jumps;
}
