using Game.Script;

namespace Game.Play;

/// <summary>Exercise with the friends. They lead it from its beginning to its end; the game counts how often the child jumps.</summary>
public sealed class WorkoutGameController : GameBaseController
{
    readonly WorkoutGameOutputParameters outputParameters = new();
    int starScore1 = 5, starScore2 = 5, starScore3 = 5;
    float gameTime;

    /// <summary>The last count that was told.</summary>
    public int score { get; private set; }

    /// <summary>Called at each jump, with the number of jumps.</summary>
    public void SetScore(int score) => this.score = outputParameters.jumps = score;

    public override void InitData(IReadOnlyDictionary<string, object?>? gameData)
    {
        starScore1 = JSonParseUtility.TryGetInt(gameData, "starScore1", starScore1);
        starScore2 = JSonParseUtility.TryGetInt(gameData, "starScore2", starScore2);
        starScore3 = JSonParseUtility.TryGetInt(gameData, "starScore3", starScore3);
    }

    public override void Init()
    {
        base.Init();
        SendCommand(CharacterGameCommand.StartGame);
    }

    public override void OnFrame()
    {
        gameTime += PlayDelta;
        outputParameters.time = gameTime;
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        if (command != CharacterGameCommand.StartGame) return false;
        ExitBlock(true);
        return true;
    }

    protected override void ExitBlock(bool success)
    {
        RefreshOutputData(success);
        outputParameters.success = success;
        ExitCurrentBlock(outputParameters);
    }

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void RefreshOutputData(bool success) => outputParameters.jumps = score;

    /// <summary>The third star is only for those who have the second.</summary>
    public override int CountCurrentStars() => Stars.ByPoints(score, starScore1, starScore2, starScore3);
}

public sealed class WorkoutGameOutputParameters : GameOutputParametersBase
{
    public int jumps;
}
