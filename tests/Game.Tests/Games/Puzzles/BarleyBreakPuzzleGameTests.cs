using Game.Input;
using Game.Script;
using Places.Games.Puzzles.BarleyBreakPuzzleGame;

namespace Game.Tests.Games.Puzzles;

public sealed class BarleyBreakPuzzleGameTests : BlockGameTest
{
    static BarleyBreakPuzzleGameController Begin(int size, int mix) => Begin<BarleyBreakPuzzleGameController>("BarleyBreakPuzzleGame", $$"""{ "size": {{size}}, "mix": {{mix}} }""");

    static List<BarleyBreakPuzzleElement> Tiles(BarleyBreakPuzzleGameController game) => [.. game.SpriteParent.AllBelow<BarleyBreakPuzzleElement>()];
    static bool CanSlide(BarleyBreakPuzzleElement tile) => tile.place.newightbors.Exists(place => place.IsEmpty());

    static void Tap(SceneObject tile)
    {
        tile.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Steps(40);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(3, 8)]
    public void Whatever_a_child_has_slid_the_shown_tiles_lead_to_the_whole_picture(int size, int mix)
    {
        var game = Begin(size, mix);
        Until(() => game.currentCommand is not null, 20);
        for (var i = 0; i < 30 && !Whole(); i++) Tap(World.Luck.Of(Tiles(game).FindAll(CanSlide)).Object);
        for (var i = 0; i < 30 + mix && !Whole(); i++)
        {
            Hands.Script.Tap(game.Wanted.Way![0]);
            Steps(50);
        }
        Assert.True(Whole());

        bool Whole() => game.currentCommand == nameof(CharacterGameCommand.FinishGame);
    }

    [Fact]
    public void Only_a_tile_beside_the_gap_slides_and_counts()
    {
        var game = Begin(3, 3);
        Until(() => game.currentCommand is not null, 20);
        var record = (BarleyBreakPuzzleGameOutputParameters)game.GetOutputParameters();
        var stuck = Tiles(game).Find(tile => !CanSlide(tile))!;
        var place = stuck.place;
        Tap(stuck.Object);
        Assert.Equal((0, place), (record.turns, stuck.place));
        Tap(Tiles(game).Find(CanSlide)!.Object);
        Assert.Equal(1, record.turns);
    }

    [Fact]
    public void Who_taps_the_host_while_the_last_tile_slides_sees_the_whole_picture_and_no_menu()
    {
        var game = Begin(2, 1);
        Until(() => game.currentCommand == nameof(CharacterGameCommand.Idle), 40);
        Tiles(game).Find(tile => tile.place != tile.rightPlace)!.Object.Get<InteractableObject>()!.InjectInput(InputType.Click);
        Steps(5);
        game.Host!.Object.Get<InteractableObject>()!.InjectInput(InputType.MouseDownOnTarget);
        Steps(120);
        Assert.Equal((nameof(CharacterGameCommand.FinishGame), false), (game.currentCommand, game.padGridController.Object.Active));
    }

    [Fact]
    public void A_silent_child_hears_the_help_and_the_task_by_turns()
    {
        var game = Begin(2, 1);
        foreach (var command in new[] { CharacterGameCommand.SayHelp, CharacterGameCommand.SayTask, CharacterGameCommand.SayHelp })
            Until(() => game.currentCommand == $"{command}", 40, $"{command} is never said");
    }

    [Fact]
    public void The_hand_leads_who_slides_to_and_fro_until_he_is_nearer_to_the_picture()
    {
        var game = Begin(3, 8);
        Until(() => game.currentCommand == nameof(CharacterGameCommand.Idle), 40);
        var astray = Tiles(game).Find(tile => CanSlide(tile) && game.Wanted.Way![0].Thing != tile.Object)!;
        for (var i = 0; i < 8; i++)
        {
            Tap(astray.Object);
            Steps(140);
        }
        foreach (var _ in new[] { "away", "back" })
        {
            Tap(astray.Object);
            Assert.Equal(game.Wanted.Way![0].Pixel, Assert.Single(Hint.Way).Pixel);
        }
        Tap(game.Wanted.Way![0].Thing!);
        Assert.Empty(Hint.Way);
    }

    [Fact]
    public void Tiles_that_a_scene_turns_complete_the_game_when_all_stand_upright()
    {
        var game = Begin(2, 1);
        var tile = Tiles(game)[0].Object;
        tile.LocalAngles = new(0, 0, 90);
        game.RotateComplete();
        Assert.NotEqual(nameof(CharacterGameCommand.FinishGame), game.currentCommand);
        tile.LocalAngles = default;
        game.RotateComplete();
        Until(() => game.currentCommand == nameof(CharacterGameCommand.FinishGame), 20);
    }
}
