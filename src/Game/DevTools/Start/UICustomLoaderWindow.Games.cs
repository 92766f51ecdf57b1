using System.Text.Json;
using Game.Edu.Catalogue;
using Game.Flow.Server;

namespace Game.DevTools.Start;

// Games with parameters that a tester has changed, or that the server keeps.
public sealed partial class UICustomLoaderWindow
{
    public Choice TestGameDropdown => field ??= new() { Chosen = SelectGame };
    public Choice TestGameDropdownConfig1 => field ??= new()
    {
        Chosen = name =>
        {
            Log.Info(name);
            TestGameLauncher.ChangeGameConfig(name);
            FillConfigs(name);
            ShowServersParameters();
        }
    };
    public Choice TestGameDropdownConfig2 => field ??= new()
    {
        Chosen = version =>
        {
            TestGameLauncher.ChangeGameVersion(DefaultConverter.ParseInt(version));
            ShowServersParameters();
        }
    };

    /// <summary>The parameters of the chosen game, as a tester may change them.</summary>
    public string BlockModuleCode { get; set; } = "";
    /// <summary>Why they can't be read; empty if they can.</summary>
    public string BlockTrouble { get; private set; } = "";

    void SelectGame(string name)
    {
        (BlockModuleCode, BlockTrouble) = (TestGameLauncher.GetBlockCode(name, false) is { } code ? Json.Write(Json.Parse(code), indented: true) : "", "");
        TestGameLauncher.SelectGame(name);
        // Without a server there is nothing to choose from.
        if (ServerService.HasAddress) TestGameLauncher.GetConfigsInfoList(name, _ => FillConfigs(""));
    }

    void FillConfigs(string name)
    {
        TestGameLauncher.ParseConfigList(name);
        TestGameDropdownConfig1.Fill(TestGameLauncher.options1, TestGameLauncher.currentGameConfig);
        TestGameDropdownConfig2.Fill(TestGameLauncher.options2, DefaultConverter.ToString(TestGameLauncher.currentGameVersion));
    }

    void ShowServersParameters()
    {
        var game = TestGameLauncher.currentGame;
        // The tester may have chosen another game before the answer comes.
        TestGameLauncher.GetConfigsInfoData(game, parameters => { if (game == TestGameLauncher.currentGame) BlockModuleCode = Json.Write(Json.Parse(parameters), indented: true); });
    }

    /// <param name="editor">Opens the game's level editor, if it has one.</param>
    public void RunEditedBlock(bool editor)
    {
        Director.EditorModeForBlock = editor;
        RunBlockFromCode2(BlockModuleCode);
    }

    void RunBlockFromCode2(string gameModel)
    {
        if (Busy || !Read(gameModel)) return;
        visible = false;
        TestGameLauncher.RunLevelBlock();
    }

    /// <summary>Gives the chosen game these parameters. If they can't be read, it keeps its own.</summary>
    bool Read(string gameModel)
    {
        try
        {
            BlockTrouble = TestGameLauncher.levelBlock is null ? "There is no block for this game" : "";
            TestGameLauncher.UpdateGameModelInLevelBlock(gameModel);
        }
        catch (JsonException e) { BlockTrouble = e.Message; }
        return BlockTrouble.Length == 0;
    }

    // ---- play tests ----

    /// <summary>Counts what was started and stopped: an answer of the server may come when the tester has long gone on.</summary>
    int starts;

    public void RunPlayTest()
    {
        if (playtestDropdown.Index == 0 || Busy) return;
        starts++;
        var name = playtestDropdown.Text;
        if (!TestGameLauncher.playTestGameNames.Contains(name))
        {
            if ((EduGameMockDataBuilder.GetBlockByGameAlias(name) ?? EduGameMockDataBuilder.GetBlockByGameName(name)) is not { } block) return;
            Play(block);
        }
        else PlayNewest(name);
        playTestModeInGame = true;
    }

    /// <summary>In the version that the server has; without an answer as it came with the game.</summary>
    void PlayNewest(string name)
    {
        TestGameLauncher.SelectGame(name);
        var asked = starts;
        if (!ServerService.HasAddress) Run(null);
        else TestGameLauncher.GetConfigsInfoList(name, _ => { if (asked == starts) TestGameLauncher.GetConfigsInfoData(name, Run, () => Run(null)); }, () => Run(null));

        void Run(string? parameters)
        {
            if (asked != starts) return;
            if (parameters is not null) Read(parameters);
            TestGameLauncher.RunLevelBlock();
        }
    }

    /// <summary>Leaves a game of the list, or goes to the list and back.</summary>
    public void Show()
    {
        if (playTestModeInGame)
        {
            playTestModeInGame = false;
            Stop();
        }
        else playTestMode = !playTestMode;
    }
}
