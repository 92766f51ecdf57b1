namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>What one sees behind the beanstalk: the valley, clouds, and then the stars. It goes along with the camera and sinks more slowly than the leaves.</summary>
static class Heights
{
    static readonly Gradient Day = new((0, Color.Of("#9ADBF8")), (0.25f, Color.Of("#6FBDF2")), (0.45f, Color.Of("#5C93E6")), (0.62f, Color.Of("#5A68CC")), (0.8f, Color.Of("#37388F")), (1, Color.Of("#1B1A55")));

    /// <param name="board">A flat world that stands still before the camera.</param>
    public static ZoraraDadiGameBackground Put(SceneObject board)
    {
        var sky = board.AddSprite(Pictures.HeightsSky, 0, 0, -100);
        (sky.DrawnSize, sky.Object.LocalPosition) = (new(30, 14), new(0, 0, 1));

        var all = new SceneObject("Background", board);
        all.AddSprite(Pictures.HeightsFade, 0, 2, -99).DrawnSize = new(30, 14);
        all.AddSprite(Pictures.Sun, 6.4f, 6.2f, -98);
        all.AddSprite(Pictures.HeightsValley, 0, -6.4f, -97);
        foreach (var (picture, x, y, size) in new[]
        {
            (Pictures.CloudBig, -6.4f, 4.4f, 0.9f), (Pictures.CloudLong, 5.2f, 8.2f, 1.1f), (Pictures.CloudSmall, -4.6f, 9.4f, 1.1f), (Pictures.CloudBig, -7.2f, 12, 1.2f),
            (Pictures.CloudBig, 6.4f, 12.6f, 1.1f), (Pictures.CloudLong, -3.8f, 14.2f, 0.9f), (Pictures.CloudSmall, 4.4f, 15.2f, 0.9f)
        }) Show(picture, x, y, size, -90);
        foreach (var y in new[] { 17.4f, 26.5f }) all.AddSprite(Pictures.HeightsStars, 0, y, -96).DrawnSize = new(25, 11);
        Show(Pictures.HeightsPlanet, -6.2f, 19.2f, 1, -89);
        Show(Pictures.Astronaut, 6, 21.4f, 0.55f, -88);
        Show(Pictures.HeightsPlanet, 6.6f, 26, 0.5f, -89);

        return all.Add<ZoraraDadiGameBackground>(b =>
        {
            b.Gradient = Day;
            b.spriteRenderers.Add(sky);
        });

        void Show(string picture, float x, float y, float size, int order)
        {
            var thing = all.AddSprite(picture, x, y, order).Object;
            thing.LocalScale = new(size);
            thing.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2, 0.02f, 4 + size * 2));
        }
    }
}
