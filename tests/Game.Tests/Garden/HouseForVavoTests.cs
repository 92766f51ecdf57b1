using Game.Script;
using Places.Garden.Building;

namespace Game.Tests.Garden;

/// <summary>The parts of Vavo's house lie about, and nobody talks.</summary>
public sealed class HouseForVavoTests : GameTest
{
    static readonly Vector2 House = new(1018, 480);

    readonly BuildHouseGameController game;

    public HouseForVavoTests()
    {
        Scenes.List("HouseForVavo", () => new HouseForVavo());
        var loading = Scenes.Open("HouseForVavo");
        while (!loading.Done) World.Step();
        game = Scenes.All<BuildHouseGameController>().First();
        Steps(30);
        game.fsmOwner!.End();
        game.ShowParts();
        Steps(150);
        game.OnCommandFinish(nameof(CharacterGameCommand.StartGame));
    }

    BuildHouseGameUnit Part(int index) => game.HouseParts[index];

    void Drag(BuildHouseGameUnit part, Vector2 to, int steps = 150)
    {
        var from = Camera.Main!.ToScreen(part.DraggablePart.Position);
        Hands.Script.Drag(Spot.Of(from.X, from.Y), Spot.Of(to.X, to.Y), 0.4f);
        Steps(steps);
    }

    [Fact]
    public void Each_part_comes_when_its_turn_is_and_the_last_one_ends_the_game()
    {
        var commands = new List<string?>();
        for (var i = 0; i < game.HouseParts.Count; i++)
        {
            Assert.True(Part(i).ConturePart!.Active, $"part {i} doesn't glow");
            Drag(Part(i), i == 0 ? new(1018, 330) : House);
            Assert.True(Part(i) is { ReadyPart.Active: true, Effects.Active: true }, $"part {i} isn't built in");
            commands.Add(game.currentCommand);
            game.OnCommandFinish(game.currentCommand!);
            if (i < game.HouseParts.Count - 1) Assert.Equal(i + 1, game.fsmOwner!.Board.Get<int>(BuildHouseGameController.PartNumber));
        }
        Assert.Equal([.. Enumerable.Repeat("RightReaction", game.HouseParts.Count - 1), "FinishGame"], commands);
    }

    /// <param name="x">Over the house, or on the meadow.</param>
    [Theory, InlineData(1018, "WrongReaction"), InlineData(300, "SayHelp")]
    public void What_does_not_belong_there_flies_back(float x, string command)
    {
        var roof = Part(5);
        var start = roof.DraggablePart.Position;
        Drag(roof, new(x, 480), steps: 60);
        Assert.Equal((command, false), (game.currentCommand, roof.ReadyPart.Active));
        Steps(90);
        Assert.True(Vector3.Distance(start, roof.DraggablePart.Position) < 0.01f && Calc.Near(roof.DraggablePart.LocalScale, roof.DraggablePartStartScale));
    }

    [Fact]
    public void The_hand_comes_again_for_a_child_who_has_played_with_Zuri_meanwhile()
    {
        Steps(60 * 16);
        Assert.Equal(2, Hint.Way.Count);
        for (var i = 0; i < 3; i++)
        {
            Hands.Script.Tap(game.Host!.Object);
            Steps(30);
        }
        Hands.Script.Drag(game.Host!.Object, Spot.Of(500, 800));
        Steps(60 * 4);
        Assert.Empty(Hint.Way);
        Steps(60 * 16);
        Assert.Equal(2, Hint.Way.Count);
    }

    [Fact]
    public void A_roof_that_was_held_over_the_house_comes_down_again_and_slides_over_the_grass()
    {
        var roof = Part(5).DraggablePart;
        var (start, from) = (roof.Position, Camera.Main!.ToScreen(roof.Position));
        Hands.Script.Press(Spot.Of(from.X, from.Y)).Move(Spot.Of(House.X, House.Y), 0.5f).Wait(0.5f).Move(Spot.Of(from.X, from.Y), 0.5f).Wait(0.5f).Release();
        Steps(50);
        Assert.True(roof.Position.Y > start.Y + 1);
        Steps(60);
        Assert.True(Vector3.Distance(start, roof.Position) < 0.1f);
    }

    [Fact]
    public void A_finger_over_the_horizon_keeps_the_floor_on_the_site_and_the_other_parts_can_be_seen_through()
    {
        var (floor, other) = (Part(0).DraggablePart, Part(3).DraggablePart.GetBelow<Model>()!);
        var from = Camera.Main!.ToScreen(floor.Position);
        Hands.Script.Drag(Spot.Of(from.X, from.Y), Spot.Of(1500, 1040), 1.5f);
        Steps(80);
        Assert.InRange(floor.Position.Z, -2, Part(0).ReadyPart.Position.Z + 0.01f);
        Assert.True(other.Material.SeeThrough);
        Steps(120);
        Assert.False(other.Material.SeeThrough);
    }
}

public sealed class HouseForVavoGreetingTests : GameTest
{
    /// <param name="later">Seconds since the dream began: while the house is there, and while everything gets white.</param>
    [Theory, InlineData(4), InlineData(6.6f)]
    public void Who_wakes_Zuri_sees_the_meadow_again(float later)
    {
        Scenes.List("HouseForVavo", () => new HouseForVavo());
        var loading = Scenes.Open("HouseForVavo");
        while (!loading.Done) World.Step();
        var dream = Scenes.All<DreamHouse>().Single();
        Until(() => dream.House.Object.Active, 20);
        Steps((int)(60 * later));
        Hands.Script.Tap(dream.Dreamer);
        Steps(60 * 2);
        Assert.DoesNotContain(dream.Object.Children, static thing => thing.Active && thing.Get<Model>() is { Enabled: true });
    }

    [Fact]
    public void The_building_begins_also_for_a_child_who_picks_up_Zuri_all_the_time()
    {
        Scenes.List("HouseForVavo", () => new HouseForVavo());
        var loading = Scenes.Open("HouseForVavo");
        while (!loading.Done) World.Step();
        var game = Scenes.All<BuildHouseGameController>().First();
        for (var i = 0; i < 20 && game.Wanted.Way is null; i++)
        {
            Hands.Script.Drag(Spot.Of(() => Camera.Main!.ToScreen(game.Host!.Object.Position + new Vector3(0, 0.35f, 0))), Spot.Of(900, 900), 0.4f);
            Steps(7 * 60);
        }
        Assert.NotNull(game.Wanted.Way);
    }
}
