/*
 * Sets out one sample of each kind of mesh on a meadow, to judge how the toon material draws it.
 * Build sends the samples through Show, which adds colour and shadow and hands the object back, so
 * that Build can then add or replace what is special about it. Skies works apart from them and
 * swaps the sky by the clock.
 */
namespace Places.Showrooms;

/// <summary>
/// The simple shapes in toon light: with outline, glow, as a silhouette and transparent; three hundred
/// small ones behind them; and one sky after the other.
/// </summary>
public sealed class ShowroomForms : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override bool Playable => false;

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 3.2f, -9); c.Object.Angles = new(12, 0, 0); c.Backdrop = Backdrop.Sky; });
        Put("Sky").Add<Skies>();
        Put("Ground").Add<Model>(m => { m.Mesh = Forms.Ground(60, 40); m.Material = new() { Color = Color.Of("#8FD46B"), Ink = 0, Gloss = 0, Rim = 0 }; });
        Show(Forms.Ball(), new(-4, 0.5f, 0), "#FF8A3D").Add<Outline>();
        Show(Forms.Capsule(0.4f, 1.6f), new(-2.7f, 0.8f, 0), "#B08CF2").Add<Glow>(g => g.Tint = Color.Of("#C9A0FF"));
        Show(Forms.Box(new(1, 1, 1), 0.12f), new(-1.3f, 0.5f, 0), "#38C6A6");
        Show(Forms.Cylinder(), new(0.1f, 0.5f, 0), "#F2545B").Get<Model>()!.Tint = Color.White.Fade(0.45f);
        // This replaces the coloured material that Show has just set, so the yellow is not seen.
        Show(Forms.Cone(), new(1.4f, 0.5f, 0), "#FFC93D").Get<Model>()!.Material = Material.Silhouette();
        Show(Forms.Lathe([new(0, 0), new(0.4f, 0), new(0.1f, 0.2f), new(0.1f, 0.6f), new(0.5f, 1.2f), new(0.45f, 1.2f), new(0, 0.7f)]), new(2.7f, 0, 0), "#5BB8F5");
        Show(Forms.Tube([.. Enumerable.Range(0, 30).Select(i => new Vector3(MathF.Cos(i * 0.4f) * 0.4f, i * 0.05f, MathF.Sin(i * 0.4f) * 0.4f))], t => 0.12f - t * 0.06f), new(4, 0.15f, 0), "#F58FC0");
        // Ten corners, 36 degrees apart and counterclockwise from the top. Even ones lie at radius
        // 0.7 and make the tips, odd ones at 0.36 make the notches.
        var star = Enumerable.Range(0, 10).Select(i => new Vector2(-MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)) * (i % 2 == 0 ? 0.7f : 0.36f)).ToArray();
        Show(Forms.Extruded(star, 0.3f, 0.08f), new(0, 2.2f, 2), "#FFD23D").Angles = new(0, 25, 0);

        var small = Forms.Box(new(0.3f, 0.3f, 0.3f), 0.05f);
        // Thirty columns in ten rows share one mesh. The colour index i * 7 % 5 runs 0, 2, 4, 1,
        // 3, and as 30 is a multiple of 5, a column keeps its colour from front to back.
        for (var i = 0; i < 300; i++)
            Show(small, new(i % 30 * 0.5f - 7.25f, 0.15f, 4 + i / 30 * 0.5f), new[] { "#FF8A3D", "#B08CF2", "#38C6A6", "#F2545B", "#FFC93D" }[i * 7 % 5]).Angles = new(0, i * 17, 0);
    }

    SceneObject Show(Mesh mesh, Vector3 place, string color)
    {
        var o = Put(mesh.Name);
        o.Position = place;
        o.Add<Model>(m => { m.Mesh = mesh; m.Material = new() { Color = Color.Of(color) }; });
        // The shadow is a child and moves with the shape. Its size comes from the width and depth
        // of the mesh.
        var under = Put("Shadow", o);
        under.Add<Shadow>(s => s.Size = new Vector2(mesh.Bounds.Size.X, mesh.Bounds.Size.Z) * 0.62f);
        return o;
    }

    sealed class Skies : Component
    {
        static readonly SkyLook[] All = [SkyLook.Day, SkyLook.Morning, SkyLook.Evening, SkyLook.Night, SkyLook.Candy, SkyLook.Winter, SkyLook.Space];
        Sky sky = null!;
        public override void OnWake() => sky = Object.Add<Sky>();
        /// <summary>
        /// One sky a second: at 9.5 seconds the index is 9 % 7 = 2, the evening.
        /// </summary>
        public override void OnFrame() => sky.Look = All[(int)Clock.Now % All.Length];
    }
}
