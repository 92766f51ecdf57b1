using Game.Flow.Blocks;
using Game.Flow.Models;
using Game.Play;
using Places;

namespace Game.Tests.Games;

/// <summary>A server may ask a game for anything.</summary>
public sealed class AnyNumbersTests : BlockGameTest
{
    public static TheoryData<string> Games
    {
        get
        {
            SceneList.Fill();
            // Who asks for an animal that was never drawn gets an error.
            return [.. Media.Names<string>(LocalBlocks.Folder).Where(name => name != "DotToDotGame" && Scenes.Names.Contains(name) && LocalBlocks.Load(name)?.moduleType == ModuleType.Game)];
        }
    }

    [Theory, MemberData(nameof(Games))]
    public void A_game_can_be_played_whatever_numbers_its_block_gives(string scene)
    {
        // The garage is no game.
        if (Begin<GameBaseController>(scene).Alive() is not { } usual) return;
        var keys = GameCheck.Keys(usual).ToList();
        foreach (var number in new[] { -1, 0, 1_000_000_000 })
        {
            World.Clear(1);
            ServiceLocator.Clear();
            var memory = GC.GetTotalAllocatedBytes();
            var game = Begin<GameBaseController>(scene, Json.Write(keys.ToDictionary(key => key, object? (_) => number)));
            Steps(60 * 3);
            Assert.True(game.Alive() is not null, $"{scene} is gone with {number}");
            Assert.InRange(GC.GetTotalAllocatedBytes() - memory, 0, 2_000_000_000);
        }
    }
}
