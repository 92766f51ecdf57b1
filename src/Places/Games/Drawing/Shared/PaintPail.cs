/*
 * Builds a paint pail out of simple turned and rounded shapes, all placed in the pail's own
 * coordinates with its front towards negative Z. Put makes the whole pail and returns it; Label
 * then hangs a picture on that returned object. The tin's mesh is made once and shared, while the
 * paint's shapes are made anew at each call.
 */
namespace Places.Games.Drawing.Shared;

/// <summary>A pail full of paint, which has run down its sides.</summary>
static class PaintPail
{
    static readonly Mesh Pail = Forms.Lathe(Forms.Rounded([new(0, 0), new(0.125f, 0), new(0.17f, 0.29f), new(0.185f, 0.3f), new(0.18f, 0.315f), new(0.155f, 0.3f), new(0.15f, 0.27f), new(0, 0.27f)], 0.008f), 36);

    /// <summary>0.3 m high, with its bottom at (0, 0, 0).</summary>
    public static SceneObject Put(SceneObject under, string paint)
    {
        var pail = new SceneObject("Pail", under);
        pail.Show("Tin", Pail, default, "#C9D0E6", ink: 4).Get<Model>()!.Material.Gloss = 0.5f;
        var full = pail.Show("Paint", Forms.Ball(0.162f, 28), new(0, 0.3f, 0), paint, ink: 3);
        // Flattened, the ball reaches about 0.068 up from 0.3, so a low dome stands above the rim
        // and its lower half stays in the tin.
        full.LocalScale = new(1, 0.42f, 1);
        full.Get<Model>()!.Material.Gloss = 0.7f;
        full.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.16f, 1.9f));
        // It was poured in a hurry.
        pail.Show("Spilt", Forms.Lathe([new(0.166f, 0.235f), new(0.183f, 0.25f), new(0.195f, 0.3f), new(0.188f, 0.322f), new(0.15f, 0.325f)], 36), default, paint, ink: 3).Get<Model>()!.Material.Gloss = 0.6f;
        // The root keeps each drip on the round front, so x must stay within about 0.176.
        foreach (var (x, length, wide) in new[] { (-0.15f, 0.1f, 0.02f), (-0.105f, 0.17f, 0.028f), (-0.05f, 0.1f, 0.022f), (0.07f, 0.12f, 0.026f), (0.12f, 0.19f, 0.026f), (0.158f, 0.09f, 0.018f) })
            pail.Show("Drip", Forms.Capsule(wide, length + wide * 2, 14), new(x * 0.97f, 0.27f - length / 2, -MathF.Sqrt(0.0313f - x * x) + 0.012f), paint, ink: 3).LocalAngles = new(-8, 0, 0);
        // Half a circle in steps of 15 degrees: from (0.18, 0.29) at one side, down to 0.19 in
        // front, and up to the other side.
        Vector3[] bow = [.. Enumerable.Range(0, 13).Select(i => MathF.SinCos(i * 15 * Calc.ToRadians)).Select(turn => new Vector3(turn.Cos * 0.18f, 0.29f - turn.Sin * 0.1f, -0.02f - turn.Sin * 0.15f))];
        pail.Show("Handle", Forms.Tube(bow, static _ => 0.007f, 8), default, "#8D93AD", ink: 2);
        return pail;
    }

    /// <summary>A round label with a picture.</summary>
    public static void Label(SceneObject pail, string picture, Color paper)
    {
        var label = new SceneObject("Label", pail) { LocalPosition = new(0, 0.115f, -0.2f), LocalAngles = new(-8, 0, 0) };
        var disc = label.Show("Paper", Forms.Cylinder(0.098f, 0.008f, 0.003f, 28), new(0, 0, 0.012f), "#FFFFFF", ink: 2);
        (disc.LocalAngles, disc.Get<Model>()!.Tint) = (new(90, 0, 0), paper);
        label.Add<Sprite>(s =>
        {
            s.Picture = Media.Find<Picture>(picture)!;
            // The longer side becomes 0.17, so 200 by 100 gives 0.17 by 0.085.
            s.DrawnSize = s.Picture.Size * (0.17f / MathF.Max(s.Picture.Size.X, s.Picture.Size.Y));
            s.Order = 1;
        });
    }
}
