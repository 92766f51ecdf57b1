using Game.DevTools;
using Game.DevTools.Start;
using Game.Flow.Blocks;
using Game.Flow.Server;
using Game.Flow.Server.Commands;
using Game.Tests.Flow;
using Game.Tests.Flow.Server;

namespace Game.Tests.DevTools;

public sealed class TestGameLauncherTests : ConnectedTest
{
    protected override bool SeeksTrouble => true;

    [Fact]
    public void A_tester_plays_a_game_with_the_servers_parameters_and_then_comes_to_the_menu()
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        Assert.Equal((45, ""), (TestGameLauncher.gameNames.Count, TestGameLauncher.gameNames[0]));

        TestGameLauncher.SelectGame("RescuoWashGame");
        List<ShortGameConfig>? configs = null;
        TestGameLauncher.GetConfigsInfoList("RescuoWashGame", list => configs = list);
        Until(() => configs is not null);
        Assert.True(configs!.Count > 5);
        Assert.Equal(("default", 2), (TestGameLauncher.currentGameConfig, TestGameLauncher.currentGameVersion));

        string? parameters = null;
        TestGameLauncher.GetConfigsInfoData("RescuoWashGame", text => parameters = text);
        Until(() => parameters is not null);
        TestGameLauncher.UpdateGameModelInLevelBlock(parameters!);
        TestGameLauncher.RunLevelBlock();
        UntilAt("RescuoWashGame");
        Assert.Equal(2L, Director.CurrentBlock!.gameModel!.data!["id"]);
        Director.ExitCurrentBlock(null);
        UntilAt(TinyRoad.First);
    }

    [Fact]
    public void Who_chooses_a_version_sees_its_parameters()
    {
        Start(full: false);
        UntilAt(TinyRoad.First);
        Until(() => UserManager.user is not null);
        var window = new SceneObject("Tester").Add<UICustomLoaderWindow>();
        window.TestGameDropdown.Fill(TestGameLauncher.gameNames);
        window.TestGameDropdown.Choose(window.TestGameDropdown.Options.ToList().IndexOf("RescuoWashGame"));
        Until(() => window.TestGameDropdownConfig2.Text == "2");
        window.TestGameDropdownConfig2.Choose(0);
        Until(() => Json.Read<GameBlockModel>(window.BlockModuleCode)!.data?.GetValueOrDefault("id") is 1L);
    }

    [Theory]
    [InlineData("", "first", "12", 12)]
    [InlineData("second", "second", "3 4", 4)]
    [InlineData("empty", "empty", "", 7)]
    [InlineData("unknown", "unknown", "", 7)]
    public void The_newest_version_of_a_configuration_is_chosen(string asked, string chosen, string versions, int version)
    {
        TestGameLauncher.SelectGame("RescuoPuzzleGame");
        TestGameLauncher.ChangeGameVersion(7);
        TestGameLauncher.gamesConfigsList = [new() { gameName = "Other" }, new() { gameName = "RescuoPuzzleGame", configs = new() { ["first"] = [12], ["second"] = [3, 4], ["empty"] = [] } }];
        TestGameLauncher.ParseConfigList(asked);
        Assert.Equal((chosen, versions, version), (TestGameLauncher.currentGameConfig, string.Join(' ', TestGameLauncher.options2), TestGameLauncher.currentGameVersion));
    }

    [Theory]
    [InlineData("Nonsense", false)]
    [InlineData("RescuoPuzzleGame", true)]
    public void A_game_that_is_not_there_gives_nothing_to_run(string name, bool playTest)
    {
        Assert.Null(TestGameLauncher.GetBlockCode(name, playTest));
        Assert.Null(TestGameLauncher.levelBlock);
    }
}
