using Game.Sets;

namespace Game.Edu.Places;

/// <summary>Burns before the friends and lights everything around it.</summary>
static class Campfire
{
    /// <param name="view">How far to the right in the picture, as a share of its width.</param>
    /// <param name="z">The friends stand at 0.</param>
    public static SceneObject Put(SceneObject land, float view, float z)
    {
        var eye = Camera.Main!;
        var fire = new SceneObject("Campfire", land) { Position = eye.FromView(new(view, 0.5f, z - eye.Object.Position.Z)) with { Y = 0, Z = z } };
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            fire.Show("Stone", Forms.Ball(0.07f, 12), new(cos * 0.3f, 0.02f, sin * 0.22f), i % 2 == 0 ? "#9A93AC" : "#7F7896");
        }
        foreach (var turn in new[] { 0, 60, 120 }) fire.Show("Log", Forms.Capsule(0.045f, 0.44f, 12), new(0, 0.06f, 0), "#8A5A3C").LocalAngles = new(0, turn, 80);
        new SceneObject("Flames", fire) { LocalPosition = new(0, 0.08f, -0.05f) }.Add<ParticleSource>(p =>
        {
            p.Rate = 26;
            p.Life = (0.35f, 0.65f);
            p.Shape = EmitShape.Fan(24, 0.1f);
            p.Speed = (0.4f, 0.7f);
            p.Glow = 0.6f;
            (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.2f, 0.34f), Curve.Smooth((0, 0.8f), (0.3f, 1), (1, 0.1f)), Gradient.Of("#FFF0A0 #FFB03D #FF6A3D #FF4A2D00"));
        });
        var light = new SceneObject("Light", fire) { LocalPosition = new(0, 0.5f, -0.3f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFA24D"), 3.2f, 0.7f));
        light.Object.Value(0.55f, 0.85f, 0.23f, strength => light.Strength = strength).Ease(Ease.SineBoth).Loop(back: true);
        return fire;
    }
}
