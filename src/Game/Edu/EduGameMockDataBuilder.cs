namespace Game.Edu;

/// <summary>The exercises that come with the game, each as a block. None is built in yet.</summary>
public static class EduGameMockDataBuilder
{
    static Dictionary<string, LevelBlock> blocks = [];

    /// <summary>At each start of the app.</summary>
    public static void InitMockData() => blocks = [];

    public static LevelBlock? GetBlockByGameName(string? gameName) => gameName is null ? null : blocks.GetValueOrDefault(gameName);
}
