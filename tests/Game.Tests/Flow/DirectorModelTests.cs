using Game.Flow.Models;
using Game.Flow.Server.Commands;
using Game.Flow.Server;

namespace Game.Tests.Flow;

public class DirectorModelTests : FlowTest
{
    static ServerCommandTransition Answer(string state) => new(null, null, null, null, null) { block = new() { moduleName = state } };

    [Fact]
    public void A_server_that_keeps_naming_an_unknown_state_is_asked_again_with_pauses()
    {
        Begin();
        var model = new DirectorModelOnline();
        var questions = new List<double>();
        LevelBlock? got = null;
        model.OnBlockLoaded += block => got = block;
        model.Ask = (from, to, _) => questions.Add(Clock.Now);

        model.DoTransition(null, null, null);
        var lines = Lines(() =>
        {
            model.onComplete(Answer("Atlantis"));
            Assert.Equal(2, questions.Count);
            model.onComplete(Answer("Atlantis"));
            Assert.Equal(2, questions.Count);
            Steps(200);
        });
        Assert.Equal(["ErrorType.SceneNotExist Atlantis", "ErrorType.SceneNotExist Atlantis"], lines);
        Assert.Equal(3, questions.Count);
        Assert.InRange(questions[2] - questions[1], 2.9, 3.2);
        model.onComplete(Answer("Garden"));
        Assert.Equal("Garden", got?.moduleName);
    }

    [Fact]
    public void An_unknown_state_after_an_outage_is_reported_and_another_block_is_played()
    {
        Begin();
        Director.GoOfflineMode();
        Director.modelOnline.Ask = (_, _, _) => Director.modelOnline.onComplete(Answer("Garden"));
        Assert.Contains("ErrorType.SceneNotExist Atlantis", Lines(() => Director.OnServerUpdaterResponse(ServerPingType.WaitingInternet, Answer("Atlantis"))));
        Settle();
        Assert.Equal(("Garden", false, 1), (OpenScenes, Window.Visible, Clock.Scale));
    }

    [Fact]
    public void Blocks_by_id_come_from_files_and_a_base_block_stands_in()
    {
        Block("100", "Garden");
        Block("305", "Room");
        var model = new DirectorModelOffline();
        var states = new List<string?>();
        model.OnBlockLoaded += block => states.Add(block.moduleName);
        foreach (var way in new Transition?[] { new() { id = 305, moduleType = ModuleType.Game }, new() { id = 305, moduleType = ModuleType.Video }, new() { moduleType = ModuleType.Game }, null })
            model.DoTransition(null, way, null);
        Assert.Equal(["Room", "Garden", "Garden", "Garden"], states);
    }
}
