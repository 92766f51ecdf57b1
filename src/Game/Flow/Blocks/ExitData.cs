namespace Game.Flow.Blocks;

/// <summary>How a block ended; a game gives it to the <see cref="Director"/>: <c>Director.ExitCurrentBlock(new ExitData { data = result })</c>.</summary>
public class ExitData
{
    /// <summary>The module's own result record.</summary>
    public object? data;
    public CommonBlockData common = new();
    /// <summary>False takes the block's <see cref="LevelBlock.onFailure"/>.</summary>
    public bool success = true;
    public bool exitByBackButton;
    /// <summary>A mark of the way out, as "wakeUp".</summary>
    public string? param;
    public Dictionary<string, object?>? payload;
    public string? bonus;
}

public sealed class CommonBlockData
{
    /// <summary>Seconds spent in the block. The Director fills it in.</summary>
    public float time;
}

public sealed class ExitDataGame : ExitData;
public sealed class ScenarioBlockExitData : ExitData;

/// <summary>Loads a state, but no block.</summary>
public sealed class ExitDataMenu : ExitData
{
    public string? ItemChosen;
}

/// <summary>On a component that knows how its scene ended.</summary>
public interface IExitDataHolder
{
    ExitData? GetExitData();
}
