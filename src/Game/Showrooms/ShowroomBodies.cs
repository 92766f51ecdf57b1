/*
 * Stands three copies of Zimble on a plain ground, each turned differently, so that one look shows
 * him from several sides.
 */
using Game.Characters.Looks;

namespace Game.Showrooms;

/// <summary>The four friends to look at: from all sides, with all feelings and mouths.</summary>
public sealed class ShowroomBodies : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Object.Position = new(0, 0.75f, -4.2f); c.Object.Angles = new(2, 0, 0); c.FieldOfView = 22; });
        Put("Ground").Add<Model>(m => { m.Mesh = Forms.Ground(30, 30); m.Material = new() { Color = Color.Of("#8ED16A"), Ink = 0, Gloss = 0, Rim = 0 }; });
        // The step is added after each figure: the first stands at 180, the next at 240 and the
        // last at 330.
        var angle = 180f;
        foreach (var x in new[] { -0.9f, 0f, 0.9f })
        {
            var o = new Zimble().Create();
            o.Position = new(x, 0, 0);
            o.Angles = new(0, angle, 0);
            angle += x < 0 ? 60 : 90;
        }
    }
}
