namespace Engine.Tests.Motions;

public class CurveTests
{
    [Fact]
    public void Curves_hold_their_ends_and_follow_their_slopes()
    {
        var soft = new Curve(new(0, 1), new(1, 1.5f));
        foreach (var t in new[] { 0.1f, 0.25f, 0.5f, 0.9f }) Assert.Equal(1 + 0.5f * (3 * t * t - 2 * t * t * t), soft.At(t), 1e-5f);
        Assert.Equal((1f, 1.5f, 1f), (soft.At(-3), soft.At(7), soft.At(float.NaN)));
        Assert.Equal(0.3f, Curve.Straight().At(0.3f), 1e-5f);
        Assert.Equal(5f, Curve.Straight((0, 0), (1, 10), (3, 0)).At(2), 1e-4f);
        Assert.Equal(3f, new Curve(new(0, 3, 0, float.PositiveInfinity), new(1, 8)).At(0.99f));
        var wave = Curve.Smooth((0, 0), (1, 1), (2, 1), (3, 0));
        for (var t = 0f; t < 3; t += 0.01f) Assert.InRange(wave.At(t), -1e-5f, 1.00001f);
    }

    [Fact]
    public void Gradients_mix_between_their_stops()
    {
        var sky = Gradient.Of("#000000 #FF0000 #FF000000");
        Assert.Equal((0.5f, 1f, 0.5f), (sky.At(0.25f).R, sky.At(0.5f).R, sky.At(0.75f).A));
        Assert.Equal((0f, 0f), (sky.At(-1).R, sky.At(2).A));
    }
}
