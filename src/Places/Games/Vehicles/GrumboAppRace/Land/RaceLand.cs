using Places.Games.Vehicles.GrumboAppRace.Road;
using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>
/// Builds a land behind the road, which <see cref="LandCamera"/> shows: a sky, far things that hardly move, and a belt of four stretches that moves at half the
/// truck's speed.
/// </summary>
sealed class RaceLand
{
    /// <summary>The length of a stretch.</summary>
    public const float Size = 70;
    /// <summary>Only the land's camera sees it.</summary>
    public const int Layer = 20;

    /// <summary>Switched off until the race has chosen its land.</summary>
    public SceneObject Object { get; }
    /// <summary>Each reaches from -35 to 35.</summary>
    public IReadOnlyList<SceneObject> Stretches { get; }

    public RaceLand(Scene scene, string name, CarController truck, SkyLook sky)
    {
        Object = scene.Put(name);
        Object.Active = false;
        Object.Add<Sky>(s => s.Look = sky);
        var belt = new SceneObject("Belt", Object);
        Stretches = [.. Enumerable.Range(0, 4).Select(i => new SceneObject($"Stretch {i + 1}", belt) { LocalPosition = new(i * Size, 0, 0) })];
        Object.Add<Grumbo_backgroundMover>(m => (m.back, m.parts, m.partSize, m.car) = (belt, [.. Stretches], Size, truck.Object.Get<FlatBody>()));
    }

    /// <summary>Things that pass more slowly. What stands on it is repeated after so many units.</summary>
    public SceneObject Far(string name, float share, float every)
    {
        var layer = new SceneObject(name, Object);
        layer.Add<PassingLayer>(p => (p.Share, p.Every) = (share, every));
        return layer;
    }

    /// <summary>Hills from one end of a stretch to the other. Their pictures are 20 wide.</summary>
    public static void Hills(SceneObject under, string picture, float y, int order, float length = Size)
    {
        var count = MathF.Round(length / 22);
        var size = length / count / 20;
        for (var i = 0; i < count; i++) under.AddSprite(picture, (i + 0.5f) * 20 * size - length / 2, y, order).Object.LocalScale = new(size);
    }

    /// <summary>A thing that is farther away is a little paler, or darker in the evening.</summary>
    public static SceneObject Stand(SceneObject under, string picture, float x, float y, int order, float size, Color air, float haze = 0.28f)
    {
        var sprite = under.AddSprite(picture, x, y, order);
        (sprite.Blend, sprite.BlendColor, sprite.Object.LocalScale) = (haze, air, new(size));
        return sprite.Object;
    }

    public SceneObject Done()
    {
        Object.MoveToLayer(Layer);
        return Object;
    }
}
