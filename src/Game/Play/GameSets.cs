using Game.Sets;

namespace Game.Play;

/// <summary>The five places where games are played, each by day and by night. Only those that are seen are built.</summary>
public static class GameSets
{
    static readonly SkyLook Night = SkyLook.Night with { SunPlace = new(13, 10), SunSize = 1.6f },
        Day = SkyLook.Day with { SunPlace = new(13, 10), SunSize = 1.5f };

    /// <returns>The object that holds the whole set, so that it can be replaced by another time of day.</returns>
    public static SceneObject Put(Scene scene, GameBaseController game, bool night)
    {
        var set = scene.Put("Set");
        scene.Put("Sky", set).Add<Sky>(s => s.Look = night ? Night : Day);
        scene.Put("Sun", set).Add<Light>(l =>
        {
            (l.Color, l.Object.Angles) = (night ? new(0.8f, 0.82f, 1.06f) : new(1.04f, 1, 0.94f), new(42, 34, 0));
        });
        if (night) scene.Put("Room", set).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.56f, 0.52f, 0.8f)));

        game.skyPlane = Later("SkyPlane", all => WhiteSpace.Wall(all, night));
        game.whiteLandPlane = scene.Put("WhiteLandPlane", set);
        WhiteSpace.Floor(game.whiteLandPlane, night);
        game.greenLandPlane = Later("GreenLandPlane", Outdoors.Land);
        game.houseFloorPlane = Later("HouseFloorPlane", Nursery.Floor);
        game.houseWallPlane = Later("HouseWallPlane", all => Nursery.Wall(all, night));
        game.housePlane = Later("HousePlane", all => Outdoors.House(all, night));
        return set;

        SceneObject Later(string name, Action<SceneObject> build) => PutLater(scene, name, build, set);
    }

    /// <summary>A part of a set that is built when it is switched on for the first time.</summary>
    public static SceneObject PutLater(Scene scene, string name, Action<SceneObject> build, SceneObject? under = null)
    {
        var plane = scene.Put(name, under);
        plane.Active = false;
        plane.Add<BuiltWhenSeen>(b => b.Build = build);
        return plane;
    }

    sealed class BuiltWhenSeen : Component
    {
        public Action<SceneObject> Build { get; set; } = null!;
        public override void OnWake() => Build(Object);
    }
}
