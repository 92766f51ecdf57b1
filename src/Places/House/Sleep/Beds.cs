using Game.Characters.Looks;

namespace Places.House.Sleep;

/// <summary>Four beds, none of which was made for it, and a blanket for each.</summary>
static class Beds
{
    public static void Bunk(SceneObject bunk, Vector3 place)
    {
        bunk.Position = place;
        foreach (var side in new[] { -1, 1 }) bunk.Show("Leg", Forms.Cylinder(0.04f, 0.26f, 0.015f, 16), new(side * 0.42f, 0.12f, -0.24f), HouseLook.DarkWood, ink: 3);
        bunk.Show("Frame", Forms.Box(new(1.06f, 0.1f, 0.62f), 0.04f), new(0, 0.24f, 0), HouseLook.Wood);
        bunk.Show("Mattress", Forms.Box(new(1, 0.1f, 0.56f), 0.05f), new(0, 0.31f, 0), "#FFF6EA", ink: 3);
        bunk.Show("Back", Forms.Box(new(1.1f, 0.66f, 0.08f), 0.05f), new(0, 0.45f, 0.34f), HouseLook.Beam);
    }

    public static void Basket(SceneObject basket, Vector3 place)
    {
        basket.Position = place;
        basket.Show("Cushion", Forms.Ball(0.42f, 32), new(0, 0.04f, 0), "#E9A6C8", ink: 3).LocalScale = new(1.05f, 0.2f, 0.72f);
        basket.Show("Rim", Forms.Tube([.. Ring(0.48f, 0.33f)], static _ => 0.055f, 10), new(0, 0.08f, 0), "#C98A4B", ink: 3);
    }

    /// <summary>Far too small for Vavo.</summary>
    public static void Pillow(SceneObject pillow, Vector3 place)
    {
        pillow.Position = place;
        pillow.Show("Pillow", Forms.Ball(0.14f, 24), new(0, 0.05f, 0), "#FFD3E0", ink: 3).LocalScale = new(1.2f, 0.45f, 0.8f);
    }

    public static void Pot(SceneObject pot, Vector3 place)
    {
        pot.Position = place;
        pot.Show("Pot", Forms.Cylinder(0.3f, 0.34f, 0.06f, 40), new(0, 0.17f, 0), "#6FA8D9");
        pot.Show("Rim", Forms.Tube([.. Ring(0.3f, 0.3f)], static _ => 0.03f, 10), new(0, 0.33f, 0), "#8FC4F0", ink: 3);
        foreach (var side in new[] { -1, 1 }) pot.Show("Ear", Forms.Ball(0.06f, 16), new(side * 0.36f, 0.25f, 0), "#F2604E", ink: 3).LocalScale = new(1, 0.5f, 1);
    }

    static IEnumerable<Vector3> Ring(float wide, float deep) => Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Cos(i * MathF.Tau / 32) * wide, 0, MathF.Sin(i * MathF.Tau / 32) * deep));

    /// <summary>Zimble's is made of patches, and he kicks it off.</summary>
    public static void Quilt(Sleeper zimble, SceneObject quilt)
    {
        string[] patches = ["#6FA8E8", "#FFD95E", "#8FD0F0", "#F5A0B8", "#FFF3D6"];
        Lay(zimble, quilt, Blanket.Over(0.32f, Curve.Smooth((0, 0.2f), (0.3f, 0.29f), (1, 0.3f)), 0.24f, (i, k) => patches[(i * 2 + k * 3) % patches.Length]));
        var off = quilt.Get<Blanket>()!;
        (off.Falls, off.Turned, off.Crumpled, off.Flies) = (new(-0.4f, -0.36f, -0.25f), new(0, 25, 0), new(1.15f, 0.4f, 1.1f), 0.45f);
    }

    /// <summary>Zuri's has stripes and a fringe. She takes it off as neatly as she lies below it.</summary>
    public static void Shawl(Sleeper zuri, SceneObject shawl)
    {
        string[] stripes = ["#FFF0D8", "#F58FA8", "#FFF0D8", "#FFC77A"];
        Lay(zuri, shawl, Blanket.Over(0.31f, Curve.Smooth((0, 0.2f), (0.3f, 0.3f), (1, 0.3f)), 0.21f, (i, _) => stripes[i % stripes.Length]));
        var off = shawl.Get<Blanket>()!;
        (off.Falls, off.Crumpled) = (new(-0.26f, -0.1f, -0.06f), new(0.8f, 0.3f, 0.8f));
    }

    /// <summary>Vavo's covers only his belly.</summary>
    public static void Napkin(Sleeper vavo, SceneObject napkin)
    {
        Lay(vavo, napkin, Blanket.Over(0.3f, Curve.Smooth((0, 0.57f), (0.5f, 0.58f), (1, 0.54f)), 0.3f, (i, k) => (i + k) % 2 == 0 ? "#F2604E" : "#FFF3DC", ends: 30));
        var off = napkin.Get<Blanket>()!;
        (off.Falls, off.Turned, off.Crumpled) = (new(-0.1f, -0.06f, -0.45f), new(0, 20, 0), new(1.1f, 0.2f, 0.9f));
    }

    /// <summary>Red has pulled the tea towel over the pot's rim up to his chin.</summary>
    public static void TeaTowel(Sleeper red, SceneObject towel)
    {
        const int around = 48, down = 8;
        var cloth = new MeshBuilder();
        for (var i = 0; i < around; i++)
            for (var k = 0; k < down; k++)
            {
                cloth.Color = Color.Of(i / 3 % 2 == 0 ? k is 5 or 6 ? "#E8607A" : "#FFF8EA" : k is 5 or 6 ? "#C93F5F" : "#F5B8C0");
                cloth.Quad(Corner(i, k + 1), Corner(i, k), Corner(i + 1, k), Corner(i + 1, k + 1));
            }
        Lay(red, towel, cloth.Done("towel", 180));
        var off = towel.Get<Blanket>()!;
        (off.Falls, off.Crumpled) = (new(0, -0.3f, 0), new(1.25f, 0.5f, 1.25f));

        // From his body over the rim and down, where it falls into folds.
        int Corner(int i, int k)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
            var hangs = MathF.Max(0, k - 4) / 4f;
            var far = k < 4 ? Calc.Lerp(0.2f, 0.335f, k / 4f) : 0.345f + hangs * (0.015f + 0.014f * MathF.Sin(i * MathF.Tau / 6));
            return cloth.Corner(new(cos * far, k < 4 ? 0.035f * MathF.Cos(k * 0.4f) : -hangs * 0.13f, sin * far));
        }
    }

    static void Lay(Sleeper who, SceneObject cloth, Mesh mesh)
    {
        cloth.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Ink = 3, Gloss = 0, Rim = 0.2f, TwoSided = true }));
        who.Blanket = cloth.Add<Blanket>(b => b.Chest = who.Object.Find(Bone.Chest)!);
    }
}
