using Game.Flow.Models;
using Game.Flow.Server.Commands;
using Game.Flow.Server;

namespace Game.DevTools;

/// <summary>
/// Starts any game for a tester, with parameters that he has changed or that the server keeps:
/// <code>
/// var parameters = TestGameLauncher.GetBlockCode("RescuoWashGame", playTest: false);
/// TestGameLauncher.UpdateGameModelInLevelBlock(parameters!.Replace("true", "false"));
/// TestGameLauncher.RunLevelBlock();
/// </code>
/// </summary>
public static class TestGameLauncher
{
    /// <summary>The first of the games in the table below; the others have the following numbers.</summary>
    const int FirstGame = 721;

    static readonly string[] Games =
    [
        "NumbersGame", "LettersGame", "ShapesGame", "ChoiceGame", "ScrollerGame", "DrawingGame", "ColoringBookGame", "PianoGame", "RunnerGame", "PuzzleGame", "MemoGame", "QuizGame",
        "StickerGame", "TargetGame", "NumbersGameWithLetters", "FlyHeroGame", "RhythmGame", "CarsGame", "FacesGame", "LetterSound3Game", "LabyrinthGame", "Math.CubesGame", "Math.TableGame",
        "Math.NumbersWriteQuizGame", "GeometryGame", "LogicColorsCarGame", "Match3DGame", "DotToDotGame", "ZoraraDadiGame", "HiddenObject3DGame", "JumpOutGame", "WorkoutGame",
        "RotatePuzzleGame", "BarleyBreakPuzzleGame", "TrianglesDrawGame", "MirrorDrawingGame", "LettersGameWithDiceTest", "GroundScrollerGame", "SkyscraperGame", "RhythmShooterGame",
        "EDUGames", "FlyHeroGameBonus", "RescuoPuzzleGame", "RescuoWashGame",
    ];

    /// <summary>The ids of the games' blocks. The empty name opens the menu.</summary>
    static OrderedDictionary<string, int> testGamesBlocks = [], playTestGamesBlocks = [];

    public static IReadOnlyList<string> gameNames { get; private set; } = [];
    public static IReadOnlyList<string> playTestGameNames { get; private set; } = [];

    public static LevelBlock? levelBlock { get; private set; }
    /// <summary>What the server has for all games.</summary>
    public static List<ShortGameConfig> gamesConfigsList { get; set; } = [];

    public static string currentGame { get; private set; } = "";
    public static string currentGameConfig { get; private set; } = "";
    public static int currentGameVersion { get; private set; }
    /// <summary>The names of the current game's configurations, and the versions of the current one.</summary>
    public static IReadOnlyList<string> options1 { get; private set; } = [];
    public static IReadOnlyList<string> options2 { get; private set; } = [];

    static Action<List<ShortGameConfig>>? OnGetConfigsInfoList { get; set; }
    static Action<string>? OnGetConfigsInfoData { get; set; }

    static TestGameLauncher() => Init();

    public static void Init()
    {
        testGamesBlocks = new() { [""] = 1 };
        for (var i = 0; i < Games.Length; i++) testGamesBlocks[Games[i]] = FirstGame + i;
        playTestGamesBlocks = new() { ["MemoGame"] = testGamesBlocks["MemoGame"] };
        (gameNames, playTestGameNames) = ([.. testGamesBlocks.Keys], [.. playTestGamesBlocks.Keys]);
    }

    // ---- the block ----

    public static void SelectGame(string gameName)
    {
        currentGame = gameName;
        GetBlockCode(gameName, false);
    }

    /// <summary>Loads the game's block. Returns the game's parameters as JSON, or null when there is no such block.</summary>
    public static string? GetBlockCode(string s, bool playTest)
    {
        levelBlock = (playTest ? playTestGamesBlocks : testGamesBlocks).TryGetValue(s, out var id) ? LocalBlocks.Load(DefaultConverter.ToString(id)) : null;
        return levelBlock?.gameModel is { } model ? Json.Write(model) : null;
    }

    /// <summary>The block keeps everything else.</summary>
    public static void UpdateGameModelInLevelBlock(string gameModel) => levelBlock?.gameModel = Json.Read<GameBlockModel>(gameModel);

    public static void RunLevelBlock()
    {
        if (levelBlock is not null) ServiceLocator.Resolve<Director>()?.DebugLoadBlockLocal(Json.Write(levelBlock));
    }

    // ---- configurations of the server ----

    public static void ChangeGameConfig(string gameConfig) => currentGameConfig = gameConfig;
    public static void ChangeGameVersion(int gameVersion) => currentGameVersion = gameVersion;

    /// <summary>The server answers with the configurations of all games. Who asks again doesn't hear the first answer any more.</summary>
    public static void GetConfigsInfoList(string gameName, Action<List<ShortGameConfig>>? onGetConfigsInfoList, Action? onFail = null)
    {
        OnGetConfigsInfoList = onGetConfigsInfoList;
        _ = new ServerCommandGameConfigsList(null, command =>
        {
            gamesConfigsList = ((ServerCommandGameConfigsList)command).configsList!;
            ParseConfigList("");
            if (OnGetConfigsInfoList == onGetConfigsInfoList) onGetConfigsInfoList?.Invoke(gamesConfigsList);
        }, command => Complain(command, OnGetConfigsInfoList == onGetConfigsInfoList ? onFail : null));
    }

    /// <summary>Hands over the parameters as <see cref="UpdateGameModelInLevelBlock"/> takes them.</summary>
    public static void GetConfigsInfoData(string gameName, Action<string>? onGetConfigsInfoData, Action? onFail = null) => GetConfigsInfoData(gameName, currentGameVersion, onGetConfigsInfoData, onFail);

    public static void GetConfigsInfoData(string gameName, int gameVersion, Action<string>? onGetConfigsInfoData, Action? onFail = null)
    {
        (currentGame, OnGetConfigsInfoData) = (gameName, onGetConfigsInfoData);
        _ = new ServerCommandGameConfigsData(gameName, gameVersion,
            command => { if (OnGetConfigsInfoData == onGetConfigsInfoData) onGetConfigsInfoData?.Invoke(((ServerCommandGameConfigsData)command).ConfigJson!); },
            command => Complain(command, OnGetConfigsInfoData == onGetConfigsInfoData ? onFail : null));
    }

    static void Complain(ServerCommandBase command, Action? then)
    {
        Log.Error(command.Error ?? "");
        then?.Invoke();
    }

    /// <summary>Chooses this configuration of the current game, or its first one, and the newest version.</summary>
    public static void ParseConfigList(string configName)
    {
        foreach (var game in gamesConfigsList.Where(game => game.gameName == currentGame))
        {
            options1 = [.. game.configs.Keys];
            currentGameConfig = configName.Length > 0 ? configName : options1.Count > 0 ? options1[0] : currentGameConfig;
            options2 = [.. game.configs.GetValueOrDefault(currentGameConfig, []).Select(DefaultConverter.ToString)];
            if (options2.Count > 0) currentGameVersion = DefaultConverter.ParseInt(options2[^1]);
        }
    }
}
