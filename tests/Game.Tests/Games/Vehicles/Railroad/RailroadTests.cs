using Places.Games.Vehicles.Railroad;
using Places.Unplayed;

namespace Game.Tests.Games.Vehicles.Railroad;

/// <summary>Toy track that joins by itself, and the trains on it.</summary>
public sealed class RailroadTests : GameTest
{
    /// <summary>A straight piece of track. The train's way leads from left to right, but a piece may lie the other way round.</summary>
    RailroadElementBase Piece(float from, float to)
    {
        var piece = Put<RailroadElementBase>(from);
        piece.Line = [default, new((to - from) / 2, 0, 0), new(to - from, 0, 0)];
        End(piece, 0, true);
        End(piece, to - from, false);
        return piece;
    }

    T Put<T>(float x) where T : Component, new() => new SceneObject("Piece") { LocalPosition = new(x, 0, 0) }.Add<T>();

    static void End(RailroadElementBase piece, float x, bool forward, float z = 0) =>
        piece.Connectors.Add(new SceneObject("End", piece.Object) { LocalPosition = new(x, 0, z) }.Add<RailroadElementConnector>(e => (e.Base, e.DirectedForward) = (piece, forward)));

    RailroadLocomotive Train(RailroadElementBase start, int wagons, float speed)
    {
        var engine = new SceneObject("Engine").Add<RailroadLocomotive>(l => (l.StartRail, l.Speed, l.DriverTemplate) = (start, speed, TinTrain.Driver));
        for (var i = 0; i < wagons; i++) engine.Cars.Add(new SceneObject("Wagon").Add<RailroadCar>());
        World.Step();
        return engine;
    }

    static float[] Wheels(RailroadLocomotive engine) => [.. engine.driver1.movingCars.Select(wheels => MathF.Round(wheels.Object.Position.X, 2))];

    [Fact]
    public void A_train_keeps_its_order_over_pieces_that_lie_either_way_and_stands_as_a_whole_at_a_closed_end()
    {
        var (first, start, last) = (Piece(0, 2), Piece(2, 3), Piece(4, 3));
        World.Step();
        // Both outer ends are closed.
        foreach (var (end, next) in new[] { (first.Connectors[0], null), (first.Connectors[1], start.Connectors[0]), (start.Connectors[1], last.Connectors[1]), (last.Connectors[0], null) })
        {
            end.Connected = next;
            next?.Connected = end;
        }
        var engine = Train(start, wagons: 1, speed: 1);
        Assert.Equal([2.02f, 1.7f, 1.7f, 1.38f], Wheels(engine));
        Steps(89);
        Assert.Equal([3.5f, 3.18f, 3.18f, 2.86f], Wheels(engine));
        Assert.Equal(-1, engine.driver1.railDirectionSpeedMultiplier);
        Steps(120);
        Assert.InRange(engine.driver1.Object.Position.X, 3.97f, 4);
        var stopped = Wheels(engine);
        Steps(10);
        Assert.Equal(stopped, Wheels(engine));

        // Backwards the last wheels lead.
        engine.Speed = -1;
        Steps(300);
        Assert.InRange(engine.driver1.movingCars[^1].Object.Position.X, 0, 0.03f);
        Assert.Equal(0.64f, engine.driver1.Object.Position.X - engine.driver1.movingCars[^1].Object.Position.X, 0.01f);
        Assert.Equal((engine.driver1.Object.Position + engine.driver2.Object.Position) / 2, engine.Object.Position);
    }

    [Fact]
    public void Points_lead_from_the_common_end_into_the_open_branch_and_from_both_branches_to_the_common_end()
    {
        var points = Put<RailroadElementSwitch>(0);
        points.Lines = [[default, new(1, 0, 0)], [default, new(1, 0, 1)]];
        End(points, 0, true);
        End(points, 1, false);
        End(points, 1, false, z: 1);
        var (common, first, second) = (points.Connectors[0], points.Connectors[1], points.Connectors[2]);
        foreach (var (mode, open) in new[] { (0, first), (1, second) })
        {
            points.Switch(mode);
            Assert.Equal((open, open, common, common), (points.GetNextConnector(true), points.GetEndConnector(common), points.GetNextConnector(false), points.GetEndConnector(open)));
            Assert.Equal((points.paths[mode], points.paths[0], points.paths[1]), (points.GetPath(common), points.GetPath(first), points.GetPath(second)));
        }
    }

    [Fact]
    public void Ends_join_the_nearest_free_one_and_forget_a_railroad_that_is_gone()
    {
        var old = Piece(0, 1);
        World.Step();
        old.Object.DestroyNow();
        var (left, right) = (Piece(0, 1), Piece(1.1f, 2));
        // A list joins them to a ring, as long as nothing is nearer.
        new SceneObject("Ring").Add<TestRailroadAssembler>(a => a.Elements = [left, right]);
        Assert.Equal((right.Connectors[0], left.Connectors[0]), (left.Connectors[1].Connected, right.Connectors[1].Connected));
        var closing = Piece(1.9f, 0.1f);
        World.Step();
        Assert.Equal((closing.Connectors[1], closing.Connectors[0]), (left.Connectors[0].Connected, right.Connectors[1].Connected));
    }

    [Fact]
    public void However_wildly_the_child_plays_no_train_is_torn()
    {
        Open();
        var engine = Scenes.All<RailroadLocomotive>().Single();
        var (lever, way) = (Scenes.All<SpeedLever>().Single().Object, Scenes.All<WaySign>().Single().Object);
        for (var second = 0; second < 240; second++)
        {
            if (World.Luck.Likely(0.3f)) Hands.Script.Tap(World.Luck.Likely(0.5f) ? lever : way);
            for (var i = 0; i < 60; i++)
            {
                World.Step();
                var wheels = engine.driver1.movingCars;
                for (var n = 1; n < wheels.Count; n++) Assert.InRange(Vector3.Distance(wheels[n - 1].Object.Position, wheels[n].Object.Position), 0, TinTrain.EngineLong + 0.01f);
            }
        }
    }

    [Fact]
    public void Who_does_what_the_hand_shows_gets_a_standing_train_going_and_brings_the_mice_to_the_sea_to_the_lamp_and_home()
    {
        Open();
        var wishes = StopTrain();
        for (var second = 0; second < 200 && wishes.Count < 4; second++)
        {
            if (Hint.To is { } to) Hands.Script.Drag(Hint.From!.Value, to);
            else if (Hint.From is { } at) Hands.Script.Tap(at);
            Steps(60);
        }
        Assert.Equal([Pictures.WishSea, Pictures.WishLamp, Pictures.WishShoe, Pictures.WishSea], wishes);
    }

    [Fact]
    public void Who_only_watches_sees_the_mice_travel_everywhere_too()
    {
        Open();
        var wishes = StopTrain();
        for (var second = 0; second < 250 && wishes.Count < 4; second++) Steps(60);
        Assert.Equal([Pictures.WishSea, Pictures.WishLamp, Pictures.WishShoe, Pictures.WishSea], wishes);
    }

    /// <summary>Returns where the mice want to go from now on.</summary>
    static List<string> StopTrain()
    {
        var lever = Scenes.All<SpeedLever>().Single();
        List<string> wishes = [];
        Scenes.All<Journey>().Single().Wished += halt => wishes.Add(halt.Wish);
        for (var i = 0; lever.Speed != 0; i++)
        {
            Assert.InRange(i, 0, 3);
            Hands.Script.Tap(lever.Object);
            Steps(30);
        }
        return wishes;
    }

    static void Open()
    {
        OpenScene("Railroad");
    }
}
