using Game.Play;
using Game.Script;

namespace Game.Tests.Games;

/// <summary>A game with all mistakes that are easy to overlook.</summary>
public sealed class GameCheckTests : GameTest
{
    sealed class Rules : GameBaseController
    {
        public override GameOutputParametersBase GetOutputParameters() => new Endless();
        public override void InitData(IReadOnlyDictionary<string, object?>? gameData) => gameData.Within("rounds", 3, 1, 5);
    }

    sealed class Endless : GameOutputParametersBase
    {
        public Endless again;
        public Endless() => again = this;
    }

    sealed class Broken : GameScene
    {
        public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Sets"];
        protected override GameBaseController PutGame(SceneObject game) => game.Add<Rules>();
        protected override void Write(CommandGraph table, Role host) => table
            .On(CharacterGameCommand.StartGame, () => [host.Say("Nobody.recorded")])
            .On(CharacterGameCommand.SayTask, () => [host.Say(Voices.EatMe_hungry)])
            .On(CharacterGameCommand.Complete, () => [new Again(Act.Wait(1))]);
    }

    [Fact]
    public void The_check_tells_what_is_wrong_where()
    {
        Scenes.List("Broken", () => new Broken());
        var loading = Scenes.Open("Broken");
        while (!loading.Done) World.Step();
        Steps(20);
        var game = Scenes.All<GameBaseController>()[0];
        Assert.Equal(["never reads \"round\", which its block sets"], GameCheck.Settings(game, new Dictionary<string, object?> { ["round"] = 2L, ["rounds"] = 2L }));
        Assert.StartsWith("has a record, Endless, that is no JSON", GameCheck.Record(game).Single());
        Assert.Equal(
        [
            "Complete: there is no answer after 20 s",
            "SayTask: Zimble says \"EatMe.hungry\" with the voice of Vavo",
            "StartGame: the line \"Nobody.recorded\" has no clip in \"en\"",
            "StartGame: the line \"Nobody.recorded\" has no clip in \"ru\"",
        ], GameCheck.Rows(game).Order(StringComparer.Ordinal));
    }
}
