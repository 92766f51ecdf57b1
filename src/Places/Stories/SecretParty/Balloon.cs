namespace Places.Stories.SecretParty;

/// <summary>Bursts into confetti under a finger, and the next one rises.</summary>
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
        sways = Object.LocalPosition.X * 5;
    }

    public void OnPress(Touch touch)
    {
        if (!skin.Active) return;
        skin.Active = false;
        Object.PlayOnce(Sounds.Pop_4);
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
