using Game.Flow;
using Places;
using Places.Games.Arcade.HouseBuilder;
using Places.Games.Arcade.Shared;

namespace Game.Tests.Games.Arcade;

/// <summary>The house of pillows, in which nothing can go wrong.</summary>
public sealed class HouseBuilderTests : GameTest
{
    [Theory]
    [InlineData(95)]
    [InlineData(160)]
    public void However_a_child_taps_the_house_gets_straight_and_the_block_ends(int pause)
    {
        SceneList.Fill();
        SceneList.Open("HouseBuilder");
        Until(() => Scenes.All<HouseBuilderGameController>().Count > 0, 60);
        var (game, block) = (Scenes.All<HouseBuilderGameController>()[0], Director.CurrentBlock);
        for (var i = 0; i < 60 * 90 && !game.IsFinished; i++)
        {
            if (i % pause == 0) Hands.Script.Tap(Spot.Of(900, 500));
            World.Step();
        }
        var house = game.freeBlockParent.AllBelow<SkyscraperGameElement>().OrderBy(part => part.ElemNumber).Select(part => part.Object).ToList();
        Assert.Equal(10, house.Count);
        foreach (var row in house.Take(9).GroupBy(pillow => MathF.Round(pillow.Position.Y))) Assert.Equal(3, row.DistinctBy(pillow => pillow.Position.X).Count());
        Assert.True(house[9].Position.Y > house.Take(9).Max(pillow => pillow.Position.Y));
        // Fingers that go on tapping change nothing any more.
        var roof = house[9].Position;
        Hands.Script.Tap(Spot.Of(900, 500));
        Steps(60);
        Assert.True(Vector3.Distance(roof, house[9].Position) < 0.01f);
        // But they play on the pillows. The first one has no note in the lullaby.
        var (first, eye) = (house[0].Get<Pillow>()!, Scenes.All<Camera>().Single(camera => camera.Flat && camera.Minor));
        var spot = eye.ToView(house[0].Position);
        Hands.Script.Tap(Spot.Of(spot.X * Screen.Width, spot.Y * Screen.Height));
        Steps(10);
        Assert.Equal(Pictures.PillowHums, first.Face.Picture!.Name);
        Until(() => Director.CurrentBlock != block, 60);
    }

    [Fact]
    public void Who_cannot_let_go_of_Vavo_while_he_says_good_night_comes_home_too()
    {
        SceneList.Fill();
        SceneList.Open("HouseBuilder");
        Until(() => Scenes.All<HouseBuilderGameController>().Count > 0, 60);
        var (game, block) = (Scenes.All<HouseBuilderGameController>()[0], Director.CurrentBlock);
        for (var i = 0; i < 60 * 150 && Director.CurrentBlock == block; i++)
        {
            if (!game.IsFinished && i % 95 == 0) Hands.Script.Tap(Spot.Of(900, 500));
            if (game.IsFinished && i < 60 * 75 && i % 24 == 0) Hands.Script.Tap(Scenes.All<CharacterPivot>()[0].Object);
            World.Step();
        }
        Assert.NotEqual(block, Director.CurrentBlock);
    }

    [Fact]
    public void To_who_does_nothing_the_task_is_said_again()
    {
        OpenScene("HouseBuilder");
        Steps(60 * 12);
        var voice = Scenes.Opened[0].Find("Vavo")!.Get<CharacterPivot>()!.AudioSource!;
        Assert.False(voice.Playing);
        Until(() => voice.Playing, 20);
        Assert.StartsWith("HouseBuilder.task", voice.Sound!.Name, StringComparison.Ordinal);
    }

    [Fact]
    public void Each_pillow_has_a_joke_of_its_own_and_the_next_evening_they_come_in_another_order()
    {
        List<PillowJoke> Evening()
        {
            OpenScene("HouseBuilder");
            return [.. Scenes.All<Dormouse>()[^1].Jokes];
        }
        var (first, second) = (Evening(), Evening());
        Assert.Equal(9, first.Distinct().Count());
        Assert.Equal(9, second.Distinct().Count());
        Assert.NotEqual(first, second);
    }
}
