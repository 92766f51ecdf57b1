using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.Shared.Saves;

namespace Game.Tests.Games.Vehicles.GrumboAppRace.Road;

/// <summary>The track is a start, pieces by chance and an end, and the land passes behind it.</summary>
public class RoadTests : WorldTest
{
    [Theory]
    [InlineData(5, Grumbo_trackSkin.Candy)]
    [InlineData(0, Grumbo_trackSkin.Lunapark)]
    [InlineData(12, (Grumbo_trackSkin)7)]
    public void Pieces_join_without_a_step_or_a_bend(int size, Grumbo_trackSkin skin)
    {
        var road = RoadBuilder.Put(new SceneObject("Track"));
        road.trackSize = size;
        road.Generate(skin);
        Assert.Equal(size + 2, road.Road.Count);
        Assert.All(road.Road, part => Assert.Same(skin == Grumbo_trackSkin.Lunapark ? road.lunaparkShape : road.candyShape, part.Shape!.Look));
        for (var i = 1; i < road.Road.Count; i++)
        {
            var joint = road.Road[i].StartPoint;
            Assert.True((joint - road.Road[i - 1].EndPoint).Length() < 1e-3f);
            road.At(joint.X - 0.1f, out var before);
            road.At(joint.X + 0.1f, out var after);
            Assert.True(MathF.Abs(before) < 3 && MathF.Abs(after) < 3, $"{road.Road[i - 1].Object.Name} {before}, {road.Road[i].Object.Name} {after}");
        }
        Assert.All(RoadPieces.Middle, piece => Assert.InRange(piece.Line[^1].X, 80, 95));
    }

    [Fact]
    public void Each_truck_gets_a_place_of_its_own_and_the_winner_the_farthest()
    {
        var road = RoadBuilder.Put(new SceneObject("Track"));
        road.Generate(Grumbo_trackSkin.Candy);
        var finish = road.GetFinishRaceController()!;
        Assert.Equal(-1, finish.PlaceCounter);
        var places = Enumerable.Range(0, 3).Select(_ => road.GetFinishPlace().X).ToList();
        Assert.Equal(2, finish.PlaceCounter);
        Assert.Equal(places.OrderDescending(), places);
        Assert.True(places[^1] > road.Finish && road.GetLoosersPoint().X <= road.Finish - 25);
    }

    [Fact]
    public void The_land_passes_at_half_speed_and_comes_back_on_the_other_side()
    {
        var back = new SceneObject("Back");
        var parts = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}", back) { LocalPosition = new(i * 70, 0, 0) }).ToList();
        var car = new SceneObject("Car").Add<FlatBody>(b => (b.Kind, b.Velocity) = (Engine.Bodies.BodyKind.Kinematic, new(60, 0)));
        back.Add<Grumbo_backgroundMover>(m => (m.back, m.parts, m.car) = (back, [.. parts], car));
        Steps(60);
        Assert.Equal(-30, back.Position.X, 0.6f);
        Assert.Equal(0, parts[0].LocalPosition.X, 0.01f);
        Steps(84);
        Assert.Equal(280, parts[0].LocalPosition.X, 2f);
        Assert.Equal(70, parts[1].LocalPosition.X, 0.01f);
    }
}
