using Places.Games.Drawing.Shared;

namespace Places.Games.Drawing.PaintGame;

/// <summary>The hill from which one paints the sky, with the friends' house far below.</summary>
static class Hilltop
{
    public static void Put(SceneObject all)
    {
        Outdoors.Ground(all, "Far", new(0, -0.6f, 31), 90, 14, (x, z) => 1.9f * Forms.Hill(x + 12, z, 9) + 2.3f * Forms.Hill(x - 13, z, 10) + 1.2f * Forms.Hill(x, z, 7), "#93B8B4", "#BCD6C4");
        Outdoors.Ground(all, "Behind", new(0, -0.4f, 19), 70, 16, (x, z) => 1.1f * Forms.Hill(x + 7.5f, z, 6) + 0.9f * Forms.Hill(x - 5, z, 5) + 1.2f * Forms.Hill(x - 14, z, 6), "#7FBE8B", "#AEDB9A");
        Outdoors.Ground(all, "Lawn", new(0, -0.03f, 5), 50, 20, static (_, _) => 0, "#74BF5C", "#9BD873");
        var (green, light) = (RoundTree.Form("#8FD065", "#58AE52", 0.6f), RoundTree.Form("#BFE27A", "#86C455", 0.5f));
        foreach (var (mesh, x, z, size) in new[] { (green, -4.6f, 8f, 1.1f), (light, -3.7f, 10f, 0.9f), (light, 5.3f, 9.5f, 1.1f), (green, 7.6f, 13f, 1.2f) })
        {
            var tree = new SceneObject("Tree", all) { LocalPosition = new(x, -0.05f, z), LocalScale = new(size), Angles = new(0, x * 20, 0) };
            tree.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Name = "Tree", Ink = 4, Gloss = 0.1f }));
            tree.Answers(Sounds.Rustle);
        }
        SmallHouse.Put(all, new(4.4f, 0.1f, 17), 0.34f);
        Grass.Put(new("Grass", all), static (_, _) => -0.03f, 130);

        // An old sheet keeps the lawn clean, more or less.
        var sheet = new SceneObject("Sheet", all) { LocalPosition = new(0, -0.015f, -0.35f) };
        sheet.Show("Cloth", Forms.Cylinder(1, 0.02f, 0.008f, 48), default, "#F7F1E6", ink: 3).LocalScale = new(2.15f, 1, 0.72f);
        foreach (var (x, z, size, paint) in new[] { (-1.5f, 0.1f, 0.16f, "#3F9DF2"), (-0.75f, -0.35f, 0.1f, "#8A57D6"), (0.45f, -0.4f, 0.13f, "#F0503F"), (1.2f, 0.15f, 0.18f, "#FFC727"), (0.2f, 0.3f, 0.08f, "#3F9DF2"), (-0.35f, 0.05f, 0.07f, "#FFC727") })
            sheet.Show("Spot", Forms.Ball(size, 20), new(x, 0.012f, z), paint, ink: 0).LocalScale = new(1.3f, 0.04f, 0.9f);
    }
}
