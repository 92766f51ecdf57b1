/*
 * Bakes three cloud shapes, hangs six clouds under a sky object and lets them drift. Put does the
 * building and adds this component to the same sky, because OnFrame moves the children of its own
 * object. Position is the only state, kept in the clouds themselves.
 */
namespace Game.Sets;

/// <summary>Clouds made of soft balls. They drift to the right and come back on the left.</summary>
public sealed class Clouds : Component
{
    /// <summary>
    /// Clouds run from -Half to Half in the sky's local x, so the starting places in Put lie
    /// between these.
    /// </summary>
    const float Half = 30;

    static readonly Material Soft = new() { Name = "Cloud", Ink = 0, Gloss = 0, Rim = 0, Glow = 0.28f };

    static Mesh Heap(int form)
    {
        var clay = new Clay([("Cloud", Vector3.Zero)]) { Cell = 0.17f };
        var white = clay.Flesh(Color.Of("#FFFFFF"), 0.35f);
        (float X, float Y, float Size)[] balls = form switch
        {
            0 => [(-1.5f, 0, 0.6f), (-0.7f, 0.35f, 0.85f), (0.4f, 0.55f, 1.05f), (1.3f, 0.15f, 0.75f), (2, -0.1f, 0.45f)],
            1 => [(-1, 0, 0.55f), (-0.1f, 0.35f, 0.8f), (0.85f, 0.05f, 0.6f)],
            _ => [(-2.1f, -0.1f, 0.45f), (-1.3f, 0.15f, 0.7f), (-0.3f, 0.25f, 0.75f), (0.6f, 0.6f, 0.9f), (1.6f, 0.2f, 0.8f), (2.5f, -0.05f, 0.5f)],
        };
        foreach (var (x, y, size) in balls) white.Ball("Cloud", new(x, y, 0), new(size, size, size * 0.75f));
        // All clouds are flat at the bottom.
        clay.Cut(0.3f).Box("Cloud", new(0, -1.3f, 0), new(8, 1.9f, 4), 0.1f);
        return clay.Bake("cloud");
    }

    public static void Put(SceneObject sky)
    {
        // Baked once per call and shared: each shape serves two clouds, which differ in place and
        // size.
        Mesh[] heaps = [Heap(0), Heap(1), Heap(2)];
        foreach (var (x, y, z, size, form) in new[]
        {
            (-16f, 7.2f, 50f, 1.5f, 0), (-5f, 10.2f, 58f, 1.2f, 1), (5.5f, 8.2f, 50f, 1.45f, 2), (17f, 10.4f, 60f, 1.5f, 0), (-25f, 10.6f, 62f, 1.4f, 2), (26f, 6.6f, 48f, 1.2f, 1),
        })
            new SceneObject("Cloud", sky) { LocalPosition = new(x, y, z), LocalScale = new(size) }.Add<Model>(m => (m.Mesh, m.Material) = (heaps[form], Soft));
        sky.Add<Clouds>();
    }

    public override void OnFrame()
    {
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var cloud = Object.Children[i];
            // Dividing by z makes distant clouds slower: 0.18 units a second at z = 50, 0.15 at z
            // = 60. Every child of the sky is moved, so each needs a z above zero.
            var x = cloud.LocalPosition.X + Clock.Delta * 9 / cloud.LocalPosition.Z;
            // Past 30 a cloud jumps to exactly -30, and y and z stay as they were.
            cloud.LocalPosition = cloud.LocalPosition with { X = x > Half ? -Half : x };
        }
    }
}
