/*
 * Builds the surroundings in which the gift boxes stand. PutLight, PutLawn and Put can be called
 * apart from each other: the first sets sky and lights, the second the ground with grass and
 * mushrooms, the third hills, firs, the cloud and the far parcels. They keep nothing for later;
 * what they make hangs below the given object or in the scene. Mushrooms, firs and cloud get a
 * touch shape and a springy answer with a sound, while the far parcels move by their own
 * component.
 */
namespace Places.Stories.UnlockContent;

/// <summary>The clearing: a cloud with a bow rains parcels over the wood, between fir trees and mushrooms that ring.</summary>
static class ParcelWood
{
    static readonly SkyLook AfterTheRain = new(Color.Of("#5DB9D6"), Color.Of("#E9F7C8"), Color.Of("#FFF9DA")) { Sun = Color.Of("#FFFBE0"), SunSize = 1.7f, SunPlace = new(11, 9) };

    public static void PutLight(Scene scene)
    {
        scene.Put("Sky").Add<Sky>(s => s.Look = AfterTheRain);
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 1, 0.88f), new(38, -32, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.74f, 0.82f, 0.9f)));
    }

    public static void PutLawn(SceneObject all)
    {
        var lawn = Forms.Ground(70, 34, 60);
        // The ground lies at z 12, so p.Z + 12 measures from the world's z 0. Up to a distance of
        // 2.5 the grass is fully light, from 13.5 on fully in shade. The factor 0.6 stretches the
        // bright spot sideways: at x 10 the distance counts as 6, which gives (6 - 2.5) / 11,
        // about a third of the way to shade.
        var (light, shade) = (Color.Of("#A9DE7C"), Color.Of("#6DBE80"));
        // The sun falls into the middle; below the trees it is dark.
        lawn.Colors = [.. lawn.Positions.Select(p => Color.Lerp(light, shade, Calc.Clamp01((new Vector2(p.X * 0.6f, p.Z + 12).Length() - 2.5f) / 11)))];
        new SceneObject("Ground", all) { Position = new(0, -0.03f, 12) }.Add<Model>(m => (m.Mesh, m.Material) = (lawn, new() { Ink = 0, Gloss = 0, Rim = 0 }));
        // The same height as the ground above, and as the feet of the mushrooms.
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 110);
        // One note for each mushroom, found by its index. A sixth mushroom without a sixth note
        // would fail.
        string[] notes = [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3, Sounds.Flower_4, Sounds.Flower_5];
        var (stem, hat, dot) = (Forms.Cone(0.085f, 0.3f, 0.06f, 0.03f), Forms.Ball(0.2f, 28), Forms.Ball(0.03f, 12));
        foreach (var (i, (x, z, size)) in new[] { (-1.75f, 1.6f, 0.9f), (-2.3f, 2.3f, 1.4f), (2.15f, 1.7f, 1.2f), (2.7f, 2.6f, 1.7f), (3.3f, 3.6f, 0.9f) }.Index())
        {
            var mushroom = new SceneObject("Mushroom", all) { Position = new(x, -0.03f, z), LocalScale = new(size) };
            mushroom.Show("Stem", stem, new(0, 0.15f, 0), "#FFF3DC", ink: 3);
            mushroom.Show("Hat", hat, new(0, 0.3f, 0), "#FF7D5C", ink: 4).LocalScale = new(1, 0.68f, 1);
            // All dots have a negative z, the side that faces the child.
            foreach (var place in new Vector3[] { new(-0.09f, 0.37f, -0.13f), new(0.05f, 0.4f, -0.11f), new(0.13f, 0.33f, -0.12f), new(-0.02f, 0.3f, -0.185f) }) mushroom.Show("Dot", dot, place, "#FFF8E8", ink: 0);
            // The size is multiplied in here, whereas the touch shape below is given in the
            // mushroom's own measure.
            mushroom.Add<Shadow>(s => s.Size = new(0.24f * size, 0.16f * size));
            mushroom.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.22f, 0), new(0.42f, 0.46f, 0.3f)));
            mushroom.Add<Springy>(s => (s.Give, s.Sound) = (0.2f, Media.Find<Sound>(notes[i])));
        }
    }

    public static void Put(SceneObject all)
    {
        // Three hills with their tops at x -17, 9 and 32, up to 3.2, 2.6 and 3 high. The whole
        // ground is set back to z 42, behind the firs.
        var hills = Forms.Ground(120, 40, 50, (x, z) => 3.2f * Forms.Hill(x + 17, z, 13) + 2.6f * Forms.Hill(x - 9, z, 12) + 3 * Forms.Hill(x - 32, z, 14));
        new SceneObject("Hills", all) { Position = new(0, -0.1f, 42) }.Add<Model>(m => (m.Mesh, m.Material) = (hills, new() { Color = Color.Of("#A6DCB4"), Ink = 0, Gloss = 0, Rim = 0 }));
        var (tier, trunk) = (Forms.Cone(0.9f, 1.15f, 0.08f, 0.08f, 28), Forms.Cylinder(0.16f, 0.8f, 0.03f, 16));
        string[] greens = ["#3F9E86", "#57B38A", "#74C492"];
        // Ten firs form the back row from z 12 to 17; the last four stand nearer, at the sides,
        // and leave the middle open.
        foreach (var (i, (x, z, size)) in new[]
        {
            (-7.2f, 12f, 1.6f), (-5.3f, 13.5f, 1.45f), (-3.4f, 14.5f, 1.3f), (-1.3f, 16f, 1.25f), (1, 17f, 1.15f), (3.1f, 15.5f, 1.3f), (5.2f, 14f, 1.5f), (7.3f, 12.5f, 1.6f), (9.6f, 13, 1.7f), (-9.6f, 13, 1.7f),
            (-4.4f, 7.5f, 1.15f), (4.7f, 8, 1.2f), (-6.3f, 8.5f, 1.3f), (6.6f, 8.7f, 1.35f)
        }.Index())
        {
            var fir = new SceneObject("Fir", all) { Position = new(x, -0.05f, z), LocalScale = new(size) };
            fir.Show("Trunk", trunk, new(0, 0.3f, 0), "#8F6248", ink: 3);
            // Three tiers at 1.1, 1.72 and 2.34, scaled to 1, 0.78 and 0.56. Adding i to the tier
            // shifts the greens, so neighbours in the list differ, and no tier has the colour of
            // the one below it.
            for (var t = 0; t < 3; t++) fir.Show("Branches", tier, new(0, 1.1f + t * 0.62f, 0), greens[(i + t) % 3], ink: 4).LocalScale = new(1 - t * 0.22f);
            fir.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 1.4f, 0), new(1.4f, 2.6f, 0.4f)));
            fir.Add<Springy>(s => (s.Give, s.Sound) = (0.06f, Media.Find<Sound>(Sounds.Rustle)));
        }
        Cloud(all);
        // Wrap returns the parcel, but the component belongs on its parent, which it moves as a
        // whole. The count must agree with Lanes in FarParcel, which spreads lanes 0 to 7 over
        // width and depth.
        for (var i = 0; i < 8; i++) GiftBox.Wrap(new SceneObject("Far parcel", all), i).Parent!.Add<FarParcel>(p => p.Lane = i);
    }

    /// <summary>White, plump, and tied up like a present.</summary>
    static void Cloud(SceneObject all)
    {
        // The balls are baked into one mesh, so the cloud is a single body and not five separate
        // ones.
        var clay = new Clay([("Cloud", Vector3.Zero)]) { Cell = 0.06f };
        var white = clay.Flesh(Color.Of("#FFFFFF"), 0.15f);
        foreach (var (x, y, size) in new[] { (-0.95f, -0.05f, 0.42f), (-0.45f, 0.16f, 0.55f), (0.2f, 0.24f, 0.62f), (0.75f, 0.06f, 0.5f), (1.15f, -0.08f, 0.34f) }) white.Ball("Cloud", new(x, y, 0), new(size, size, size * 0.8f));
        var cloud = new SceneObject("Cloud", all) { Position = new(0.45f, 2.42f, 5.5f), LocalScale = new(0.62f) };
        cloud.Add<Model>(m => (m.Mesh, m.Material) = (clay.Bake("parcelcloud"), new() { Ink = 3, Gloss = 0, Rim = 0.2f, Glow = 0.25f }));
        // A cylinder stands upright by itself; turned by 90 degrees it runs around the cloud like
        // a ribbon.
        cloud.Show("Ribbon", Forms.Cylinder(0.66f, 0.13f, 0.03f, 40), new(0.16f, 0.2f, 0), "#FF6F8E", ink: 3).LocalAngles = new(0, 0, 90);
        // The loops mirror each other, and the knot lies a little further forward to cover the
        // place where they meet.
        foreach (var side in new[] { -1, 1 })
        {
            var loop = cloud.Show("Bow", Forms.Ball(0.2f, 24), new(0.16f + side * 0.2f, 0.42f, -0.62f), "#FF6F8E", ink: 4);
            (loop.LocalScale, loop.LocalAngles) = (new(1.1f, 0.7f, 0.5f), new(0, 0, side * 22));
        }
        cloud.Show("Knot", Forms.Ball(0.09f, 16), new(0.16f, 0.38f, -0.7f), "#FF8FA8", ink: 3);
        cloud.Add<BoxShape>(b => b.Size = new(2.6f, 1.3f, 0.4f));
        cloud.Add<Breathing>(b => (b.Rock, b.Float, b.Depth, b.Seconds) = (2, 0.05f, 0.04f, 2.4f));
        cloud.Add<Springy>(s => (s.Give, s.Sound) = (0.16f, Media.Find<Sound>(Sounds.Bubble_3)));
    }
}
