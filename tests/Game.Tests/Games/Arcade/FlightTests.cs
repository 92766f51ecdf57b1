using Game.Characters.Friends;
using Game.Input;
using Places.Games.Arcade.FlyHeroGame.Air;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Game.Tests.Games.Arcade;

/// <summary>How a friend flies, what helps him, and the sky without an end.</summary>
public sealed class FlightTests : GameTest
{
    readonly FlyHeroGameCharacterParameters parameters = new();

    sealed class Finger : ICoordinatesGetter
    {
        public Vector3 Place;
        public Vector3 GetCoordinates(Plane plane, Rect rect) => Place;
        public Vector3 GetCoordinates(Plane plane, Rect rect, Vector3 position) => Place;
        public Vector3 GetCoordinates(Plane plane, Rect rect, float addDist) => Place;
        public Vector3 GetCoordinates(Plane plane, Rect rect, Camera? camera) => Place;
    }

    static CharacterAnimationController Friend()
    {
        var friend = Cast.Zimble.Create();
        friend.Position = new(0, 5, 0);
        Steps(2);
        return friend.Get<CharacterAnimationController>()!;
    }

    [Theory]
    [InlineData(0.4f, 0, 0)]
    [InlineData(0.6f, 0, 3)]
    [InlineData(-4, 9, -9)]
    [InlineData(0, 90, 0)]
    public void The_farther_the_finger_the_faster_he_flies(float right, float up, float speed)
    {
        var friend = Friend();
        var middle = friend.Object.Get<CapsuleShape>()!.Center;
        ServiceLocator.Bind([typeof(ICoordinatesGetter)], new Finger { Place = friend.Object.Position + middle with { X = right } + new Vector3(0, up, 0) });
        new ActionFlyHeroGameDrag(friend, new SceneObject("Center"), new SceneObject("Right") { Position = new(1, 0, 0) }, null, parameters).SetYLimit(100);
        Steps(2);
        var velocity = friend.Object.Get<Body>()!.Velocity;
        Assert.Equal(speed, velocity.X, 0.2f);
        Assert.InRange(velocity.Y, up > 0 ? 11.5f : -0.5f, 12.1f);
    }

    [Fact]
    public void Sent_to_a_place_he_arrives_once_and_hovers_there()
    {
        var (friend, arrivals) = (Friend(), 0);
        _ = new ActionFlyHeroGameDragToPoint(friend, new SceneObject("There") { Position = new(3, 6, 0) }, () => arrivals++);
        Steps(400);
        Assert.Equal(1, arrivals);
        Assert.InRange(Vector3.Distance(friend.Object.Position, new(3, 6, 0)), 0, 0.45f);
    }

    [Fact]
    public void Two_pieces_of_soap_help_until_the_last_one_is_used_up()
    {
        var changes = 0;
        parameters.BoostedChanged += () => changes++;
        parameters.AddBuff(new FlyHeroGameSpeedBuff());
        Pass(4);
        parameters.AddBuff(new FlyHeroGameSpeedBuff());
        Pass(9.8f);
        Assert.Equal((1.5f, 1), (parameters.SpeedMultiplier, changes));
        Pass(0.4f);
        Assert.Equal((1, 2), (parameters.SpeedMultiplier, changes));

        void Pass(float seconds)
        {
            for (var i = 0; i < seconds * 60; i++)
            {
                Steps(1);
                parameters.Update();
            }
        }
    }

    [Fact]
    public void The_sky_goes_on_on_both_sides_and_sleeps_far_away()
    {
        var piece = new Template("Piece", () => new SceneObject("Piece").Add<FlyHeroGameLevel>(l => l.Width = 20).Object);
        var strip = new SceneObject("Strip").Add<FlyHeroGameBackgroundElement>(e =>
        {
            e.BaseObject = new("Hill");
            e.Width = 12;
            e.Speed = 0.5f;
            e.plusCount = 2;
            e.newParent = new("Hills");
        });
        var sky = new SceneObject("Sky").Add<FlyHeroGameBackground>(w => (w.levels, w.BackgroundElements) = ([piece], [strip]));
        Steps(1);
        foreach (var way in new[] { 1, -1 })
            for (var x = 0; x < 300; x++)
            {
                sky.Move(new(way, 0, 0));
                var here = way > 0 ? x + 1 : 299 - x;
                Assert.Contains(sky.LevelsRight.Concat(sky.LevelsLeft), level => level.Object.Active && level.Pos.X <= here && level.Pos.X + level.Width >= here);
                // A hill is twelve wide, and the picture shows six to each side.
                var hills = strip.newParent!.Children.Select(hill => hill.Position.X).Order().ToList();
                Assert.True(hills[0] <= here - 6 && hills[^1] + 12 >= here + 6);
            }
        Assert.False(sky.LevelsRight[^1].Object.Active);
    }

    [Fact]
    public void A_scene_can_let_things_appear_ahead_of_him_one_by_one()
    {
        var (low, high) = (new SceneObject("Low"), new SceneObject("High") { Position = new(0, 4, 0) });
        var kite = new FlyHeroGameSingleSpawningObject { group = [new("Kite", () => new SceneObject("Kite"))], SpawningPlace1 = low, SpawningPlace2 = high };
        var piece = new Template("Piece", () => new SceneObject("Piece").Add<FlyHeroGameLevel>(l => l.Width = 20).Object);
        var sky = new SceneObject("Sky").Add<FlyHeroGameBackground>(w => (w.levels, w.SpawningObjects) = ([piece], [new() { group = [kite], minRange = 5, maxRange = 6, nextSpawnRangeMax = 5 }]));
        Steps(1);
        for (var x = 0; x < 30; x++) sky.UpdateSpawningObjects(new(1, 0, 0));
        var kites = sky.Object.Children.Where(thing => thing.Name == "Kite").Select(thing => thing.Position).ToList();
        Assert.InRange(kites.Count, 5, 6);
        Assert.Equal(5 + 5 + 12, kites[0].X);
        Assert.All(kites, place => Assert.InRange(place.Y, 0, 4));
    }

    [Fact]
    public void A_star_is_back_after_a_minute_and_a_basket_is_never_too_full()
    {
        var look = new SceneObject("Look");
        var star = new SceneObject("Star").Add<FlyHeroGameObstacle>(s => (s.isPrize, s.childToHide) = (true, look));
        Steps(1);
        star.collected = true;
        star.Destroy();
        Steps(59 * 60);
        Assert.False(look.Active);
        Steps(120);
        Assert.True(look.Active && !star.collected);

        var place = new SceneObject("Place");
        var item = new Template("Item", () => new SceneObject("Item").Add<FlyHeroGameObstacle>().Object);
        var air = new SceneObject("Air");
        var basket = new SceneObject("Basket", air).Add<FlyHeroGameTreasureChest>(c => (c.itemStartPosition, c.itemDefaultAimPosition, c.items) = (place, place, [item]));
        basket.AnimatorEvent("Open");
        Steps(200);
        Assert.InRange(air.Children.Count - 1, 10, 14);
    }
}
