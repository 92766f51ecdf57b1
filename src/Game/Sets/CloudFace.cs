/*
 * Builds a small face out of simple shapes and switches it between three moods. OnWake makes one
 * child object per mood, all of them hidden, and Show then turns on one and hides the others. Show
 * needs those children, so it must come after OnWake. Puff bakes the cloud's body separately, and
 * the caller has to place it.
 */
namespace Game.Sets;

/// <summary>The face of a little cloud.</summary>
public sealed class CloudFace : Component
{
    /// <summary>
    /// The order matters: each value is the index of its object in moods, and OnWake unpacks them
    /// in this order.
    /// </summary>
    public enum Mood { Awake, Laughing, Asleep }

    const string Line = "#4A4280";

    readonly SceneObject[] moods = new SceneObject[3];

    public static Mesh Puff()
    {
        var clay = new Clay([("Cloud", Vector3.Zero)]) { Cell = 0.016f };
        var white = clay.Flesh(Color.White, 0.05f);
        foreach (var (x, y, size) in new[] { (-0.19f, -0.02f, 0.1f), (-0.08f, 0.05f, 0.125f), (0.07f, 0.065f, 0.135f), (0.2f, -0.01f, 0.105f), (0, -0.03f, 0.13f) }) white.Ball("Cloud", new(x, y, 0), new(size, size, size * 0.9f));
        return clay.Bake("little cloud");
    }

    /// <summary>A bent line that hangs down, or with a negative size an arch.</summary>
    public static Mesh Arc(float size, float thick) =>
        Forms.Tube([.. Enumerable.Range(-5, 11).Select(i => i / 5f).Select(x => new Vector3(x * MathF.Abs(size), (x * x - 0.5f) * size * 0.8f, 0))], _ => thick, 8);

    public override void OnWake()
    {
        for (var i = 0; i < moods.Length; i++) moods[i] = new($"{(Mood)i}", Object) { Active = false };
        var (awake, laughing, asleep) = (moods[0], moods[1], moods[2]);
        foreach (var side in new[] { -1, 1 })
        {
            // Cheeks hang on the object itself and not on a mood, so they stay visible in every
            // mood, even before the first Show.
            Object.Show("Cheek", Forms.Ball(0.028f, 14), new(side * 0.125f, -0.03f, 0.004f), "#FF9DB8", ink: 0, glow: 0.5f).LocalScale = new(1, 0.7f, 0.3f);
            awake.Show("Eye", Forms.Ball(0.023f, 16), new(side * 0.07f, 0.015f, 0), Line, ink: 0).LocalScale = new(0.85f, 1.25f, 0.4f);
            awake.Show("Shine", Forms.Ball(0.008f, 10), new(side * 0.07f + 0.007f, 0.027f, -0.009f), "#FFFFFF", ink: 0, glow: 1);
            laughing.Show("Eye", Arc(-0.027f, 0.0065f), new(side * 0.07f, 0.018f, -0.004f), Line, ink: 0);
            asleep.Show("Lid", Arc(0.024f, 0.006f), new(side * 0.07f, 0.012f, -0.004f), Line, ink: 0);
        }
        awake.Show("Smile", Arc(0.024f, 0.0058f), new(0, -0.032f, -0.006f), Line, ink: 0);
        laughing.Show("Mouth", Forms.Ball(0.034f, 18), new(0, -0.038f, 0), "#C2456B", ink: 1).LocalScale = new(1, 0.95f, 0.35f);
        asleep.Show("Mouth", Forms.Ball(0.011f, 12), new(0, -0.036f, -0.003f), Line, ink: 0);
    }

    public void Show(Mood mood)
    {
        for (var i = 0; i < moods.Length; i++) moods[i].Active = i == (int)mood;
    }
}
