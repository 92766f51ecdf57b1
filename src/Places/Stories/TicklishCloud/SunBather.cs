namespace Places.Stories.TicklishCloud;

/// <summary>A sunflower with dark glasses. It enjoys the heat, and looks over them at a finger.</summary>
public sealed class SunBather : Component, IPress
{
    const float Tall = 1.12f, Looks = 1.2f;

    SceneObject head = null!, glasses = null!;
    Spring slides;
    float looks;

    public override void OnWake()
    {
        Object.Show("Stem", Forms.Tube([default, new(0.04f, Tall * 0.5f, 0), new(0, Tall, 0)], _ => 0.028f, 12), default, "#4FA34A", ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            var leaf = Object.Show("Leaf", Forms.Ball(0.12f, 18), new(side * 0.13f, 0.42f + side * 0.08f, 0), "#62B856", ink: 3);
            (leaf.LocalScale, leaf.LocalAngles) = (new(1.2f, 0.5f, 0.3f), new(0, 0, side * 24));
        }
        head = new("Head", Object) { LocalPosition = new(0, Tall + 0.05f, 0) };
        for (var i = 0; i < 15; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 24 * Calc.ToRadians);
            var petal = head.Show("Petal", Forms.Ball(0.08f, 16), new(sin * 0.2f, cos * 0.2f, i % 2 * 0.014f), i % 2 == 0 ? "#FFC93A" : "#FFB02E", ink: 3);
            (petal.LocalScale, petal.LocalAngles) = (new(0.62f, 1.15f, 0.3f), new(0, 0, -i * 24));
        }
        head.Show("Face", Forms.Ball(0.155f, 32), new(0, 0, -0.02f), "#A96A3A", ink: 3).LocalScale = new(1, 1, 0.5f);
        foreach (var side in new[] { -1, 1 })
        {
            head.Show("Eye", Forms.Ball(0.03f, 16), new(side * 0.052f, 0.028f, -0.088f), "#FFFFFF", ink: 1, glow: 0.4f).LocalScale = new(1, 1, 0.4f);
            head.Show("Pupil", Forms.Ball(0.015f, 12), new(side * 0.048f, 0.026f, -0.1f), "#3E2415", ink: 0).LocalScale = new(1, 1, 0.4f);
        }
        head.Show("Smile", CloudFace.Arc(0.045f, 0.007f), new(0, -0.07f, -0.088f), "#4A2712", ink: 0);
        glasses = new("Glasses", head) { LocalPosition = new(0, 0.03f, -0.115f) };
        foreach (var side in new[] { -1, 1 })
        {
            glasses.Show("Lens", Forms.Ball(0.045f, 20), new(side * 0.055f, 0, 0), "#3B3560", ink: 2).LocalScale = new(1.05f, 0.9f, 0.25f);
            glasses.Show("Shine", Forms.Ball(0.012f, 10), new(side * 0.055f - 0.015f, 0.014f, -0.011f), "#CFC8FF", ink: 0, glow: 1).LocalScale = new(1, 1, 0.3f);
        }
        glasses.Show("Bridge", Forms.Box(new(0.05f, 0.012f, 0.01f), 0.004f), new(0, 0.012f, 0), "#3B3560", ink: 0);
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, Tall * 0.75f, 0), new(0.55f, 1.1f, 0.2f), true));
        Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2, 0.01f, 3.4f));
    }

    public void OnPress(Touch touch)
    {
        looks = Looks;
        Object.PlayOnce(Sounds.Squeak_2);
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        looks = MathF.Max(0, looks - Clock.Delta);
        var down = slides.Next(looks > 0 ? 1 : 0, Clock.Delta, 2.4f, 0.3f);
        (glasses.LocalPosition, head.LocalAngles) = (new(0, 0.03f - 0.062f * down, -0.115f - 0.01f * down), new(0, 0, 8 - 10 * down));
    }
}
