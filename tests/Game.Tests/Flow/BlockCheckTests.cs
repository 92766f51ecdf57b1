using Game.DevTools;
using Game.Flow.Models;
using Places;

namespace Game.Tests.Flow;

public class BlockCheckTests : FlowTest
{
    protected override bool SeeksTrouble => true;

    [Fact]
    public void It_tells_every_name_that_leads_nowhere()
    {
        Directory.CreateDirectory(Path.Combine(App.MediaFolder, LocalBlocks.Folder));
        Block("Flow/Blocks/com.wuzoland.trucks.main", "RescuoMenu", to: "Good", back: "Good");
        Block("Flow/Blocks/Good", "Garden", to: "com.wuzoland.trucks.main", back: "Good");
        Block("Flow/Blocks/Lost", "Atlantis", to: "Nowhere", more: """, "onMenuButtn": 1, "eduGameModel": { "resourcePacks": ["Shapes"] }""");
        Block("Flow/Blocks/End", "Garden", back: null, more: """, "gameModel": { "data": { "page": { "next": [1, 2] } } }, "endActions": [ { "type": "Window", "window": { "name": "GameFinish" } } ]""");
        File_("Flow/Blocks/Torn", "{");
        Assert.Equal(
        [
            "End: leads nowhere",
            "End: has no onMenuButton, so no back button shows",
            "End: has no transition at the end of its endActions, for a child who chooses nothing",
            "End: has levels, but no id by which they are remembered",
            "Lost: onComplete leads to \"Nowhere\", which is no block file",
            "Lost: has an unknown key \"onMenuButtn\"",
            "Lost: moduleName is \"Atlantis\", which is no state",
            "Lost: needs the content \"eduShapes\", which is not in the catalogue",
            "Lost: has no onMenuButton, so no back button shows",
        ], BlockCheck.FindTrouble()[..^1]);
        Assert.StartsWith("Torn: can't be read", BlockCheck.FindTrouble()[^1]);
    }

    [Theory]
    [InlineData("Sea>Pond Pond>Hill Hill>Sea")]
    [InlineData("Sea>Pond Pond>Hill Hill>Sea New>Hill", "New: is the \"next\" of no game")]
    [InlineData("Sea>Pond Pond>New New Hill>Sea", "New: is the \"next\" of Pond and has none itself")]
    [InlineData("Sea>Pond Pond>Hill Hill>Sea New>Other Other>New", "New: is the \"next\" of no game", "Other: is the \"next\" of no game")]
    [InlineData("Sea>Pond Pond>Hill Hill>Sea2 Sea2>Sea", "Sea2: its \"next\" is the same game again")]
    public void It_tells_who_breaks_the_ring_of_games(string games, params string[] expected)
    {
        Directory.CreateDirectory(Path.Combine(App.MediaFolder, LocalBlocks.Folder));
        foreach (var game in games.Split(' '))
        {
            var next = game.Split('>') is [_, var other] ? $""", "next": "{other}" """ : "";
            var name = game.Split('>')[0];
            File_($"Flow/Blocks/{name}", $$"""{ "moduleType": "Game", "moduleName": "{{name.TrimEnd('2')}}"{{next}} }""");
        }
        var told = BlockCheck.FindTrouble().Where(text => text.Contains("\"next\"", StringComparison.Ordinal)).Order();
        Assert.Equal(expected, told.Select((text, i) => text[..Math.Min(text.Length, expected.ElementAtOrDefault(i)?.Length ?? text.Length)]));
    }
}

/// <summary>The game's own blocks.</summary>
public class AllBlocksTests : GameTest
{
    [Fact]
    public void Every_name_in_the_block_files_resolves_and_every_block_leads_somewhere()
    {
        SceneList.Fill();
        var trouble = BlockCheck.FindTrouble();
        Assert.True(trouble.Count == 0, string.Join("\n", trouble));
    }
}

/// <summary>Blocks can take over a shared part.</summary>
public class BlockPartsTests : FlowTest
{
    [Fact]
    public void A_block_takes_over_what_it_does_not_say_itself_and_is_found_by_name_and_id()
    {
        Directory.CreateDirectory(Path.Combine(App.MediaFolder, LocalBlocks.Folder));
        File_("Ways", """
            { "moduleType": "Game", "gameModel": { "needStarsForNext": true }, "onMenuButton": { "type": "Transition", "transitions": [ { "moduleName": "this" } ] },
            "onComplete": { "type": "Transition", "transitions": [ { "moduleName": "After this" } ] },
            "onFailure": { "type": "Transition", "transitions": [ { "moduleName": "next" } ] },
            "endActions": [ { "type": "Transition", "transitions": [ { "moduleName": "next" } ] } ] }
            """);
        File_("Flow/Blocks/Sea", """{ "like": "Ways", "moduleName": "Garden" }""");
        File_("Flow/Blocks/Pond", """{ "like": "Ways", "id": 777, "moduleName": "Garden", "next": "Sea", "gameModel": { "data": { "rounds": 3 } } }""");
        foreach (var name in new[] { "Pond", "777" })
        {
            var block = LocalBlocks.Load(name)!;
            Assert.Equal((ModuleType.Game, "Garden", true, 3L), (block.moduleType, block.moduleName, block.gameModel!.needStarsForNext, block.gameModel.data!["rounds"]));
            Assert.Equal(("Pond", 777, "AfterPond"), (block.onMenuButton!.transition!.moduleName, block.onMenuButton.transition.id, block.onComplete!.transition!.moduleName));
            Assert.All([block.onFailure!, Assert.Single(block.endActions!)], way => Assert.Equal("Sea", way.transition!.moduleName));
        }
        var last = LocalBlocks.Load("Sea")!;
        Assert.Null(last.onFailure);
        Assert.Empty(last.endActions!);
    }
}
