/*
 * Puts six far trees as scenery at written heights and two near ones that can be touched, which
 * take theirs from Land.Height, less 0.02 so that the trunks stand in the ground.
 */
namespace Places.Showrooms.Meadow;

/// <summary>Round trees with short trunks. They bend when they are touched.</summary>
static class Trees
{
    public static void Put(SceneObject trees)
    {
        var (green, pink, gold) = (RoundTree.Form("#86D35C", "#55B348", 0.7f), RoundTree.Form("#FFB9D3", "#FF8DB6", 0.75f), RoundTree.Form("#D3EC6C", "#9FD045", 0.55f));
        var bark = new Material { Name = "Tree", Ink = 5, Gloss = 0.1f };
        foreach (var (mesh, x, y, z, size) in new[]
        {
            (green, -8.8f, 0.05f, 13f, 1.15f), (gold, -7.1f, 0.28f, 13.4f, 0.95f), (green, -5.3f, 0.02f, 12.6f, 0.85f), (green, 3.3f, 0.36f, 19f, 0.95f), (pink, 7.2f, 0.2f, 19f, 1.15f), (gold, 8.8f, -0.2f, 18.6f, 0.9f),
            (pink, -2.95f, Land.Height(-2.95f, 1.7f) - 0.02f, 1.7f, 1.25f), (green, 3.25f, Land.Height(3.25f, 2.7f) - 0.02f, 2.7f, 1.1f),
        })
        {
            // Turning each tree by its x, such as 66 degrees at 3.3, makes trees with the same
            // mesh look different.
            var tree = new SceneObject("Tree", trees) { Position = new(x, y, z), LocalScale = new(size), Angles = new(0, x * 20, 0) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, bark));
            // Only the trees at z = 1.7 and 2.7 get past this; the shadow below needs the nearest
            // hill, which is the one that Land.Height describes.
            if (z > 5) continue;
            new SceneObject("Shadow", tree).Add<Shadow>(s => (s.Size, s.Hills) = (new(0.62f, 0.45f), Land.Height));
            tree.Add<CapsuleShape>(c => (c.Center, c.Radius, c.Height) = (new(0, 0.9f, 0), 0.55f, 1.9f));
            tree.Add<Springy>(s => s.Give = 0.07f);
        }
    }
}
