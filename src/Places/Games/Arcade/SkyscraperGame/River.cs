namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>The river early in the morning. Below lies the fog, above it shines the sun, and between them stand the firs on the other bank.</summary>
static class River
{
    public static void Put(SceneObject site)
    {
        Layer(site, Pictures.RiverSky, 0, 6.5f, 14, -60, new(34, 23));
        Layer(site, Pictures.RiverSun, 3.9f, 9.1f, 13, -58, new(5, 5)).Add<Breathing>(b => (b.Rock, b.Seconds) = (3, 4));
        Layer(site, Pictures.RiverFirsFar, 1, 2.1f, 11, -50, new(32, 6));
        Layer(site, Pictures.RiverFirsNear, -2, 1.5f, 8, -44, new(30, 5.6f));
        Layer(site, Pictures.River, 0, -2.1f, 5, -40, new(30, 6.4f));
        Layer(site, Pictures.RiverFog, 0, 1.05f, 5, -39, new(40, 1.7f));
        foreach (var (x, y, size, order) in new[] { (-7f, 1.3f, 1f, -46), (6, 2.2f, 1.2f, -48), (14, 1.2f, 0.9f, -42), (-14, 2.5f, 1.1f, -48), (0, 0.9f, 0.8f, -38) })
            Drifting(site, Pictures.RiverFog, x, y, 6, order, new(9 * size, 2.3f * size), 0.9f);
        foreach (var (x, y, picture, size) in new[] { (-6.5f, 6.4f, Pictures.CloudLong, 1.1f), (5.4f, 7.6f, Pictures.CloudSmall, 1), (-3, 9.6f, Pictures.CloudBig, 0.9f), (10, 10.4f, Pictures.CloudLong, 1), (-12, 8.3f, Pictures.CloudSmall, 1.2f) })
            Drifting(site, picture, x, y, 9, -52, Media.Find<Picture>(picture)!.Size * size, 0.92f);

        Layer(site, Pictures.TowerDam, 0, -0.51f, 0, -10, new(5.4f, 1.23f));
        foreach (var (x, size, order) in new[] { (-3.5f, 1f, -12), (3.25f, 0.7f, -12), (6.2f, 1.15f, 20), (-7.2f, 1.2f, 20) })
            Layer(site, Pictures.RiverReeds, x, -1.1f, 0, order, new(1.34f * size, 2.2f * size)).Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0, 3));
        // Thin fog also passes before the dam.
        foreach (var x in new[] { -11f, -2, 8 }) Drifting(site, Pictures.RiverFog, x, -1, -2, 30, new(8, 1.5f), 0.75f);

        // Cushions swim, so the water carries them like the dam.
        var ground = new SceneObject("Ground", site) { Layer = Layers.Named("Ground"), LocalPosition = new(0, -1, 0) };
        ground.Add<FlatBox>(b => (b.Size, b.Pickable) = (new(60, 2), false));
    }

    static SceneObject Layer(SceneObject site, string picture, float x, float y, float depth, int order, Vector2 size)
    {
        var layer = site.AddSprite(picture, x, y, order);
        (layer.DrawnSize, layer.Object.LocalPosition) = (size, new(x, y, depth));
        return layer.Object;
    }

    static void Drifting(SceneObject site, string picture, float x, float y, float depth, int order, Vector2 size, float alpha)
    {
        // The mover sets its own depth, so each bank drifts in a plane.
        var plane = new SceneObject("Fog", site) { LocalPosition = new(0, 0, depth) };
        var bank = Layer(plane, picture, x, y, 0, order, size);
        bank.Get<Sprite>()!.Tint = Color.White.Fade(alpha);
        bank.Add<SkyScraperCloudMover>();
    }
}
