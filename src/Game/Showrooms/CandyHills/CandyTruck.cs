using Game.Effects;
using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>
/// Adds everything to a truck that makes it fun: a friend at the wheel who wobbles with every bump,
/// sugar that flies from the tyres, a honk for each touch.
/// </summary>
static class CandyTruck
{
    public const int Layer = 9;

    public static Truck Put(Friend friend, Vector3 place, int order)
    {
        var truck = new TruckFrame { Layer = Layer }.Build(friend.Body, place);
        var body = truck.Object;
        Show(friend.Back, default, order, body);
        var head = new SceneObject("Head", body) { LocalPosition = new(0.26f, 0.42f, 0) };
        foreach (var (picture, x, y, angle, size) in friend.Ears)
        {
            var ear = Show(picture, new(x, y, 0), order + 1, head);
            (ear.LocalAngles, ear.LocalScale) = (new(0, 0, angle), new(size));
            ear.Add<Jelly>(j => (j.Softness, j.Swings, j.Tall) = (0.5f, 2.2f, 2));
        }
        Show(friend.Head, default, order + 2, head).LocalScale = new(0.92f);
        head.Add<Jelly>(j => (j.Softness, j.Tall) = (0.3f, 3));
        Show(friend.Body, default, order + 3, body);

        // An invisible box as big as the whole picture, for fingers and for stars.
        var reach = new SceneObject("Reach", body) { Layer = Layer };
        reach.Add<FlatBox>(b => (b.Center, b.Size, b.Trigger) = (new(0.1f, 0.5f), new(4.8f, 3), true));
        reach.Add<Hopper>(h => (h.Truck, h.Horn) = (truck, Media.Find<Sound>(friend.Horn)));

        foreach (var wheel in body.Parent!.AllBelow<Wheel>(sleeping: true))
        {
            Show(Pictures.TruckWheel, default, order + 4, wheel.Object);
            wheel.Object.Add<SugarTyre>(t => (t.Truck, t.Order) = (truck, order + 5));
        }
        new SceneObject("Pipe", body) { LocalPosition = new(-0.88f, 1.7f, 0), LocalScale = new(0.8f) }.Add<ParticleSource>(p =>
        {
            Recipes.Smoke(p);
            (p.Rate, p.Order, p.Tint) = (4, order - 1, Color.Of("#FFFFFFC0"));
        });
        return truck;
    }

    public static SceneObject Show(string picture, Vector3 place, int order, SceneObject? under = null)
    {
        var thing = new SceneObject(picture, under) { LocalPosition = place };
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        return thing;
    }
}
