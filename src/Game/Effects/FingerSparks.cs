namespace Game.Effects;

/// <summary>Shows a little star and plays a tick when a finger touches nothing else in the world.</summary>
public sealed class FingerSparks : Component
{
    const float Near = 5;

    ParticleSource stars = null!;
    Speaker speaker = null!;

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        stars = new SceneObject("Stars", Object).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.LittleStar);
            p.PlaysItself = false; p.Colors = Recipes.Party; p.Life = (0.4f, 0.8f);
            p.Shape = EmitShape.Fan(360); p.Speed = (1.5f, 3.5f); p.Drag = 2; p.Pull = new(0, -3, 0);
            p.Size = (0.35f, 0.7f); p.SizeOverLife = Curve.Smooth((0, 0.4f), (0.2f, 1), (1, 0)); p.Spin = (-200, 200); p.Order = 100;
        });
    }

    public override void OnFrame()
    {
        if (Camera.Main is not { } eye) return;
        foreach (var finger in Hands.Fingers)
        {
            if (finger.Phase != FingerPhase.Began || Pointers.At(finger.Position) is not null) continue;
            // The stars are made for a picture that is 10.8 units high.
            stars.Object.LocalScale = new(eye.HeightAt(Near) / 10.8f);
            stars.Emit(6, eye.ToWorld(finger.Position with { Z = Near }));
            speaker.PlayOnce(Media.Find<Sound>(Sounds.Tap), 0.6f);
        }
    }
}
