namespace Game.Edu.Catalogue;

/// <summary>The exercises that come with the game, each as a block that is ready to run. Whoever changes one works on a copy: see <see cref="FillIn"/>.</summary>
public static class EduGameMockDataBuilder
{
    /// <summary>By the exercise's name, in the order in which the series are learned.</summary>
    static Dictionary<string, LevelBlock> blocks = [];

    /// <summary>At each start of the app.</summary>
    public static void InitMockData()
    {
        blocks = [];
        CreateBlocks();
    }

    public static List<string> GetAllGameNames() => [.. blocks.Keys];

    /// <summary>The titles, for people.</summary>
    public static List<string> GetAllGameAliases() =>
        [.. blocks.Values.Select(block => block.eduGameModel!).Select(model => (string.IsNullOrEmpty(model.alias) ? model.gameName : model.alias)!)];

    public static LevelBlock? GetBlockByGameName(string? gameName) => gameName is null ? null : blocks.GetValueOrDefault(gameName);
    public static LevelBlock? GetBlockByGameAlias(string? alias) => blocks.Values.FirstOrDefault(block => block.eduGameModel!.alias == alias);

    /// <summary>For developers: a file for each block among the player's own.</summary>
    public static void GenerateJsons()
    {
        foreach (var (name, block) in blocks) FilesUtility.SaveTextFileToPersistentPath(Json.Write(block), name, ".json");
    }

    /// <summary>A block from a file only names its exercise. What the file says itself stays: the ways out of it, and rounds if it has any.</summary>
    public static void FillIn(LevelBlock block)
    {
        if (block.eduGameModel is not { gameName: { } name } asked || GetBlockByGameName(name) is not { } known) return;
        var exercise = Json.Read<EduGameModel>(Json.Write(known.eduGameModel))!;
        (exercise.isFirst, exercise.isLast, exercise.rounds) = (asked.isFirst, asked.isLast, asked.rounds ?? exercise.rounds);
        block.eduGameModel = exercise;
    }

    static void CreateBlocks()
    {
        foreach (var exercise in (List<EduGameModel>)
        [
            .. EduGameMockData.InitDataSameDifferent(), .. EduGameMockData.InitDataCount1_3(), .. EduGameMockData.InitDataCount1_5(),
            .. EduGameMockData.InitDataCiphers1_5(), .. EduGameMockData.InitDataCount6_10(), .. EduGameMockData.InitDataCiphers6_10()
        ]) CreateBlock(exercise);
    }

    static void CreateBlock(EduGameModel eduGameModel) => blocks[eduGameModel.gameName!] = new()
    {
        id = 1111, moduleType = ModuleType.EduGame, moduleName = "EduGame", eduGameModel = eduGameModel, onComplete = ToVideo(), onFailure = ToVideo()
    };

    static ActionConfig ToVideo() => new() { type = ActionType.Transition, transitions = [new() { moduleType = ModuleType.Video }] };
}
