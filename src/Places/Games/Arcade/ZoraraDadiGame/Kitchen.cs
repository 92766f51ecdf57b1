using Places.Games.Arcade.ZoraraDadiGame.Column;
using Places.House.Furniture;
using Places.House;

namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>The friends' kitchen in the morning. The bean that Zimble has planted yesterday has grown through the roof.</summary>
static class Kitchen
{
    /// <summary>The friends are drawn larger than at home, and so is their kitchen.</summary>
    public const float Size = 1.5f;
    const float RoomSize = 2;
    const float Ceiling = 5.7f, Wide = 24;
    const int Roof = -10, BehindRoof = -11;

    public static ZoraraDadiGamePlatform Put(Scene scene)
    {
        // Above the roof the sun shines at any hour.
        HouseLook.Light(scene, Daytime.Day);
        var room = scene.Put("Kitchen");
        room.LocalScale = new(RoomSize);
        HouseLook.Floor(room, Wide / RoomSize, 3.8f, -2.1f);
        var wall = HouseLook.Wall(room, Wide / RoomSize, Ceiling / RoomSize + 0.2f, 1.6f);
        // On a narrow screen all moves together.
        var squeeze = MathF.Min(1, Screen.Width / 1920f);
        // Tiles behind the stove.
        for (var i = 0; i < 30; i++) wall.Show("Tile", Forms.Box(new(0.34f, 0.34f, 0.04f), 0.02f), new(1.95f * squeeze - 0.9f + i % 6 * 0.36f, 0.34f + i / 6 * 0.36f, -0.01f), i * 7 % 5 < 2 ? "#9FD8D2" : i % 3 == 0 ? "#FFF6E4" : "#C9ECE4", ink: 0);
        HouseLook.Window(wall, new(-1.75f * squeeze, 1.95f), 0.5f, hour: 11);
        Pieces.Pots(wall, new(1.95f * squeeze, 2.45f));
        Pieces.Clock(wall, new(-2.75f * squeeze, 2.15f));
        Pieces.Kettle(room, new(1.7f * squeeze, 0, 1.2f));
        Pieces.Cupboard(room, new(-2.55f * squeeze, 0, 1.2f));
        Pieces.Flower(room, new(2.45f * squeeze, 0, 1.1f));
        Pieces.Biscuits(room, new(-2.55f * squeeze, 0.87f, 1.2f));

        var roof = scene.Put("Roof");
        roof.Position = new(0, Ceiling - 0.2f, 1.6f);
        roof.AddSprite(Pictures.BeanRoof, 0, 0, Roof);
        var pot = scene.Put("Pot");
        pot.Position = new(0, -0.1f, 0.8f);
        pot.AddSprite(Pictures.BeanPot, 0, 0, -4).Object.LocalScale = new(0.62f);

        // The floor is the first platform.
        var floor = scene.Put("Floor platform");
        floor.Add<FlatEdge>(e => (e.Points, e.OneWay, e.Pickable) = ([new(-6, 0), new(6, 0)], true, false));
        return floor.Add<ZoraraDadiGamePlatform>(p =>
        {
            p.canTeleportTo = true;
            p.SpawnPlace = new("Spawn place", floor) { LocalPosition = new(-1.5f, 0.01f, 0.2f) };
        });
    }

    /// <summary>Over table, shelf and the first leaves out through the roof.</summary>
    public static readonly Template Level = new("Start level", () =>
    {
        var level = new SceneObject("Start level").Add<ZoraraDadiGameLevel>(l => l.Height = 9.1f).Object;
        Furniture(Pictures.BeanTable, new(2, 1.5f), -1.6f, 0.9f);
        Beanstalk.Put(level, Beanstalk.Leaf, 0.9f, 1.65f);
        Furniture(Pictures.BeanShelf, new(2.1f, 1), -1.4f, 2.5f);
        foreach (var (x, y) in new[] { (1.05f, 3.35f), (-0.8f, 4.15f), (0.9f, 4.95f), (-0.9f, 5.75f), (0.8f, 6.55f), (-0.7f, 7.35f), (0.8f, 8.2f) }) Beanstalk.Put(level, Beanstalk.Leaf, x, y);
        Furniture(Pictures.BeanChimney, new(1.7f, 2.3f), -1.1f, 9.1f, BehindRoof);
        return level;

        void Furniture(string picture, Vector2 size, float x, float y, int order = 0)
        {
            var thing = Beanstalk.Platform(picture, picture, size, [Sounds.Knock_1, Sounds.Knock_2]);
            (thing.canTeleportTo, thing.Look!.Get<Sprite>()!.Order) = (true, order);
            thing.Object.MoveUnder(level);
            thing.Object.LocalPosition = new(x, y, 0);
        }
    });
}
