using Game.Sets;

namespace Game.Edu.Places;

/// <summary>
/// The four landscapes of the exercises. Their middle is calm, because the child's things lie before it; light and time of day come from the <see cref="EduPlace"/>.
/// </summary>
public static class Landscapes
{
    static readonly string[] Straw = ["#E8C25A", "#D9AE47", "#F3D57A"];

    public static void ListAll()
    {
        List("Backgrounds/Africa1", Savannah);
        List("Backgrounds/Africa2", Jungle);
        List("Backgrounds/Africa3", River);
        List("Backgrounds/Africa6", Lake);
    }

    static void List(string id, Action<SceneObject> build) => Template.List(EduResourceLoader.GetResourceKey(id), () =>
    {
        var land = new SceneObject(id);
        build(land);
        Clouds.Put(new("Clouds", land));
        return land;
    });

    static float Flat(float x, float z) => -0.03f;

    /// <summary>Golden grass up to the mountains, with trees like umbrellas.</summary>
    internal static void Savannah(SceneObject land)
    {
        Outdoors.Ground(land, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 3.6f * Forms.Hill(x + 26, z, 20) + 6 * Forms.Hill(x - 22, z, 13) + 2.4f * Forms.Hill(x, z, 20), "#C9A3A8", "#EBCBB4");
        Outdoors.Ground(land, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 1.7f * Forms.Hill(x + 13, z, 12) + 1.3f * Forms.Hill(x - 14, z, 13), "#D0A94E", "#EFD27E");
        Outdoors.Ground(land, "Plain", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#CBA544", "#EED077");
        var giraffe = Dweller.Put(land, Dwellers.Giraffe, 2.2f, Sounds.Munch_2);
        foreach (var (x, z, size) in new[] { (-7.5f, 15f, 2.1f), (8.6f, 14, 2.3f), (3, 24, 1.7f), (-2.6f, 27, 1.5f), (14, 25, 2.4f) })
            // It eats from behind, over the crown.
            giraffe.Owns(Growth.Put(land, Growth.Acacia, x, z, size), new(0, 0, 0.6f), Sounds.Rustle);
        foreach (var (x, z, size) in new[] { (6.1f, 11.5f, 0.8f), (-4.6f, 12, 0.6f) }) Growth.Put(land, Growth.Rock("#C98B62", "#E0A981"), x, z, size);
        Grass.Put(new("Grass", land), Flat, 200, Straw);
    }

    /// <summary>Big leaves and mossy rocks at both sides of a clearing.</summary>
    internal static void Jungle(SceneObject land)
    {
        Outdoors.Ground(land, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 9 * Forms.Hill(x + 24, z, 13) + 6 * Forms.Hill(x - 4, z, 15) + 10 * Forms.Hill(x - 30, z, 14), "#4F9C86", "#8CCBA2");
        Outdoors.Ground(land, "Behind", new(0, -0.4f, 32), 110, 34, (x, z) => 4.4f * Forms.Hill(x + 14, z, 9) + 4.8f * Forms.Hill(x - 15, z, 10), "#3E9A5E", "#7CC873");
        Outdoors.Ground(land, "Clearing", new(0, -0.03f, 8), 60, 24, static (_, _) => 0, "#55A751", "#8ECB61");
        var (dark, bright) = (RoundTree.Form("#63BE5B", "#2F8B4E", 1.1f), RoundTree.Form("#9CD65F", "#5BAA45", 0.9f));
        var parrot = Dweller.Put(land, Dwellers.Bird("parrot", "#F2564B", "#FFD452", "#3F8FE0", beak: 0.5f), 1.7f, Sounds.Call_Bird);
        foreach (var (x, z, size) in new[] { (-6.4f, 12f, 2.3f), (-3.6f, 15, 2), (6.8f, 12, 2.5f), (4, 16, 2.1f), (9.4f, 15, 2.4f), (-9, 16, 2.4f) })
            parrot.Owns(Growth.Put(land, (int)z % 2 == 0 ? dark : bright, x, z, size), new(0, 0.7f, -0.8f), Sounds.Rustle);
        foreach (var (x, z, size) in new[] { (4.7f, 8.6f, 1.5f), (-4.4f, 9, 1.1f), (5.9f, 8, 0.9f) }) Growth.Put(land, Growth.Rock("#7C93A0", "#A4C48C"), x, z, size);
        foreach (var (x, z, size) in new[] { (-2.5f, 5.5f, 1f), (3.2f, 5.6f, 1.1f), (2.6f, 6.6f, 0.9f), (-3.4f, 7, 1.2f) }) Growth.Put(land, Growth.Fern, x, z, size);
        Grass.Put(new("Grass", land), Flat, 230);
    }

    /// <summary>A slow river behind a sandy bank.</summary>
    static void River(SceneObject land)
    {
        const float middle = 34;
        Outdoors.Ground(land, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 4 * Forms.Hill(x + 20, z, 20) + 5 * Forms.Hill(x - 26, z, 17), "#9DBB8E", "#D4E0A6");
        Outdoors.Ground(land, "Behind", new(0, 0, middle), 110, 30, Meadow, "#8DB955", "#CFDC79");
        Water(land, 12.5f, 15).Add<LeapingFish>();
        Outdoors.Ground(land, "Bank", new(0, -0.03f, 0), 60, 10, static (_, _) => 0, "#DDBB72", "#F3DD9C");
        foreach (var (x, z, size) in new[] { (-7.5f, 22f, 2f), (8.4f, 23, 2.3f), (2.4f, 26, 1.6f) }) Growth.Put(land, Growth.Acacia, x, z, size).LocalPosition += new Vector3(0, Meadow(x, z - middle), 0);
        foreach (var (x, z, size) in new[] { (-3, 5.2f, 1f), (-2.6f, 5.5f, 0.8f), (3.7f, 5.3f, 1.1f), (4.1f, 5.6f, 0.9f), (3.3f, 5.7f, 0.8f) }) Growth.Put(land, Growth.Reed, x, z, size);
        foreach (var (x, z, size) in new[] { (2.9f, 4.6f, 0.4f), (-3.5f, 4.8f, 0.5f) }) Growth.Put(land, Growth.Rock("#B49A86", "#D8C3A5"), x, z, size);

        // Its edge dips into the water. Otherwise one would look below the grass.
        static float Meadow(float x, float z) => 1.6f * Forms.Hill(x + 12, z, 11) + 1.9f * Forms.Hill(x - 13, z, 12) + MathF.Min(0, (z + 13) * 0.2f);
    }

    /// <summary>Round huts at a lake.</summary>
    static void Lake(SceneObject land)
    {
        Outdoors.Ground(land, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 7 * Forms.Hill(x + 8, z, 15) + 4 * Forms.Hill(x - 22, z, 18) + 4 * Forms.Hill(x + 38, z, 17), "#8F9CC4", "#C7D3E4");
        Water(land, 22, 34);
        Outdoors.Ground(land, "Shore", new(0, -0.03f, 0), 60, 16, static (_, _) => 0, "#84BE57", "#BFDB78");
        foreach (var (x, z, size) in new[] { (-5.2f, 8.6f, 1f), (4.9f, 8.2f, 1.1f), (7.2f, 9.4f, 1f) }) Drums(Growth.Hut(land, x, z, size), x);
        foreach (var (x, z, size) in new[] { (-2.6f, 9.4f, 2.5f), (3.4f, 9.6f, 2.3f), (-7, 10, 2.2f) }) Fruit.Hang(Growth.Put(land, Growth.Palm, x, z, size), "#9A6238", 0.07f, [new(0.1f, 1.24f, -0.14f), new(0.3f, 1.22f, -0.16f)]);
        Grass.Put(new("Grass", land), Flat, 200);
    }

    /// <summary>Somebody in the hut answers with his drum, and the hut dances to it. Each has a drum of its own.</summary>
    static void Drums(SceneObject hut, float x)
    {
        var drum = x < 0 ? Sounds.Drum_1 : x < 6 ? Sounds.Drum_2 : Sounds.Drum_3;
        hut.Answers(drum, () =>
        {
            foreach (var beat in new[] { 0.4f, 0.6f, 0.8f, 1.2f })
                hut.Get<Springy>()!.After(beat, () =>
                {
                    hut.Get<Springy>()!.Poke(0.6f);
                    hut.PlayOnce(drum);
                });
        });
    }

    static SceneObject Water(SceneObject land, float middle, float breadth)
    {
        var water = land.Show("Water", Forms.Box(new(90, 0.02f, breadth), 0.005f), new(0, -0.1f, middle), "#58B7E0", ink: 0, glow: 0.25f);
        // Long soft lines of light.
        for (var i = 0; i < 14; i++)
        {
            var glint = land.Show("Glint", Forms.Box(new(World.Looks.Float(0.8f, 2.6f), 0.01f, 0.05f), 0.004f), new(World.Looks.Float(-9, 9), -0.085f, middle + World.Looks.Float(-0.45f, 0.35f) * breadth), "#CDEFFB", ink: 0, glow: 0.8f);
            glint.MoveBy(new(World.Looks.Float(0.4f, 0.9f), 0, 0), World.Looks.Float(3, 5)).Ease(Ease.SineBoth).Loop(back: true);
        }
        return water;
    }
}
