/*
 * Lays out one sample of each mesh that Forms is asked for, with Show giving it an object, a place
 * and a coloured material.
 */
namespace Game.Showrooms;

/// <summary>The simple forms side by side, in toon light.</summary>
public sealed class ShowroomForms : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 3.2f, -9); c.Object.Angles = new(14, 0, 0); });
        Show(Forms.Ground(14, 8), new(0, 0, 0), "#8FD46B");
        Show(Forms.Ball(), new(-4, 0.5f, 0), "#FF8A3D");
        Show(Forms.Capsule(0.4f, 1.6f), new(-2.7f, 0.8f, 0), "#B08CF2");
        Show(Forms.Box(new(1, 1, 1), 0.12f), new(-1.3f, 0.5f, 0), "#38C6A6");
        Show(Forms.Cylinder(), new(0.1f, 0.5f, 0), "#F2545B");
        Show(Forms.Cone(), new(1.4f, 0.5f, 0), "#FFC93D");
        // The outline is given as distance from the axis and height. It climbs the outside to the
        // rim at 1.2 and returns inside to 0.7, which makes a hollow cup on a stem.
        Show(Forms.Lathe([new(0, 0), new(0.4f, 0), new(0.1f, 0.2f), new(0.1f, 0.6f), new(0.5f, 1.2f), new(0.45f, 1.2f), new(0, 0.7f)]), new(2.7f, 0, 0), "#5BB8F5");
        // Thirty points 0.4 radians apart wind almost two turns and climb to 1.45, while the tube
        // thins from 0.12 to 0.06.
        Show(Forms.Tube([.. Enumerable.Range(0, 30).Select(i => new Vector3(MathF.Cos(i * 0.4f) * 0.4f, i * 0.05f, MathF.Sin(i * 0.4f) * 0.4f))], t => 0.12f - t * 0.06f), new(4, 0.15f, 0), "#F58FC0");
        // Ten corners, 36 degrees apart, starting at the top. Even ones lie at 0.7 and odd ones at
        // 0.36, which gives five points.
        var star = Enumerable.Range(0, 10).Select(i => new Vector2(-MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * (i % 2 == 0 ? 0.7f : 0.36f)).ToArray();
        Show(Forms.Extruded(star, 0.3f, 0.08f), new(0, 2.2f, 2), "#FFD23D").Angles = new(0, 25, 0);
    }

    SceneObject Show(Mesh mesh, Vector3 place, string color)
    {
        var o = Put(mesh.Name);
        o.Position = place;
        o.Add<Model>(m => { m.Mesh = mesh; m.Material = new() { Color = Color.Of(color) }; });
        return o;
    }
}
