using Game.Characters.Looks;

namespace Places.Games.Learning.QuizGame;

/// <summary>Glasses that slide down his nose again and again, until he throws them up with his head.</summary>
public sealed class BigGlasses : Component
{
    const float Every = 7, Sinks = 0.07f, Wide = 0.105f;

    SceneObject glasses = null!;

    public override void OnWake()
    {
        glasses = new("Glasses", Object.Find(Bone.Head)!);
        var (rim, glass) = (new Material { Color = Color.Of("#7A3FA0"), Gloss = 0.7f, Ink = 3 }, new Material { Color = Color.Of("#DDF4FF").Fade(0.22f), Gloss = 0.9f, Ink = 0 });
        foreach (var side in new[] { -1, 1 })
        {
            var eye = new SceneObject("Eye", glasses) { LocalPosition = new(side * Wide, 0, 0), LocalAngles = new(0, side * 10, 0) };
            eye.Add<Model>(m => (m.Mesh, m.Material) = (Rim, rim));
            new SceneObject("Glass", eye) { LocalAngles = new(90, 0, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (Glass, glass));
            new SceneObject("Side", glasses) { LocalPosition = new(side * 0.22f, 0.02f, -0.09f), LocalAngles = new(90, 0, 0) }.Add<Model>(m => (m.Mesh, m.Material) = (Side, rim));
        }
        new SceneObject("Bridge", glasses) { LocalPosition = new(0, 0.02f, 0.01f), LocalAngles = new(0, 0, 90) }.Add<Model>(m => (m.Mesh, m.Material) = (Bridge, rim));
    }

    static readonly Mesh
        Rim = Forms.Tube([.. Enumerable.Range(0, 33).Select(i => new Vector3(MathF.Cos(i * MathF.Tau / 32), MathF.Sin(i * MathF.Tau / 32), 0) * 0.105f)], _ => 0.0115f, 10),
        Glass = Forms.Cylinder(0.1f, 0.004f, 0.001f), Side = Forms.Capsule(0.009f, 0.2f, 10), Bridge = Forms.Capsule(0.01f, 0.05f, 10);

    public override void OnFrame()
    {
        var share = (float)(Clock.Now / Every % 1);
        // Slowly down, and up with a jump.
        var low = share < 0.9f ? Ease.SineBoth.At(share / 0.9f) : 1 - Ease.BackOut.At((share - 0.9f) * 10);
        (glasses.LocalPosition, glasses.LocalAngles) = (new(0, 0.15f - low * Sinks, 0.215f + low * 0.012f), new(low * 9, 0, MathF.Sin(share * MathF.Tau) * 2));
    }
}
