using Game.Effects;

namespace Game.Stories.SecretParty;

/// <summary>What hangs there when the light goes on again: flags and balloons. A balloon bursts into confetti under a finger, and the next one rises.</summary>
public sealed class Decorations : Component
{
    static readonly string[] Colors = ["#FF6F8A", "#FFC94D", "#6FD08C", "#6FB8FF", "#B98CFF"];

    public override void OnWake()
    {
        static float Hangs(float x) => 2.12f - 0.13f * MathF.Cos(x * 3.5f);
        Object.Show("Ribbon", Forms.Tube([.. Enumerable.Range(-24, 49).Select(i => new Vector3(i * 0.15f, Hangs(i * 0.15f), 0))], _ => 0.008f, 6), default, "#FFF1E2", ink: 0);
        var flag = Forms.Extruded([new(0, -0.17f), new(0.075f, 0), new(-0.075f, 0)], 0.016f, 0.006f);
        for (var i = -17; i <= 17; i++)
        {
            var cloth = Object.Show("Flag", flag, new(i * 0.2f, Hangs(i * 0.2f), 0), Colors[(i + 20) % Colors.Length], ink: 2);
            cloth.LocalAngles = new(0, 0, MathF.Sin(i * 0.7f) * 14);
        }
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 3; i++)
                new SceneObject("Balloon", Object) { LocalPosition = new(side * (1.28f + i * 0.24f), 1.2f + i % 2 * 0.24f, 0.25f) }.Add<Balloon>(b => b.Paint = Colors[(i * 2 + side + 1) % Colors.Length]);
    }

    /// <summary>They are there at once, but drop down into the picture.</summary>
    public void Show()
    {
        Object.Active = true;
        var place = Object.LocalPosition;
        Object.Value(0.7f, 0, 0.9f, up => Object.LocalPosition = place with { Y = up }).Ease(Ease.BounceOut);
    }
}

public sealed class Balloon : Component, IPress
{
    const float Rises = 1.6f;

    SceneObject skin = null!;
    float sways;

    public string Paint { get; set; } = "";

    public override void OnWake()
    {
        skin = new("Skin", Object);
        skin.Show("Rubber", Forms.Ball(0.15f, 28), default, Paint).LocalScale = new(1, 1.2f, 1);
        skin.Show("Shine", Forms.Ball(0.03f, 12), new(-0.055f, 0.09f, -0.12f), "#FFFFFF", ink: 0, glow: 0.5f).LocalScale = new(1, 1.5f, 0.4f);
        skin.Show("Knot", Forms.Cone(0.025f, 0.04f, 0.006f, 0.004f, 10), new(0, -0.19f, 0), Paint, ink: 2);
        skin.Show("Thread", Forms.Cylinder(0.005f, 0.8f, 0.001f, 6), new(0, -0.6f, 0), "#FFF1E2", ink: 0);
        Object.Add<BallShape>(b => b.Radius = 0.2f);
        Object.Add<Speaker>();
        sways = Object.LocalPosition.X * 5;
    }

    public void OnPress(Touch touch)
    {
        if (!skin.Active) return;
        skin.Active = false;
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Pop_4));
        Fireworks.Confetti(Object.Position, 0.07f, 18);
        After(1.2f, () =>
        {
            skin.Active = true;
            skin.Value(-2, 0, Rises, up => skin.LocalPosition = new(0, up, 0)).Ease(Ease.BackOut);
        });
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        sways += Clock.Delta;
        Object.LocalAngles = new(0, 0, MathF.Sin(sways * 1.1f) * 6);
    }
}
