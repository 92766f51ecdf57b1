namespace Places.Stories.FallenStar;

/// <summary>A lamp for those who are afraid in the dark. It is the last one to fall asleep.</summary>
public sealed class MushroomLamp : Component
{
    SceneObject open = null!, closed = null!, cap = null!;
    Light shine = null!;

    public override void OnWake()
    {
        Object.Show("Stem", Forms.Cone(0.09f, 0.2f, 0.07f, 0.03f, 24), new(0, 0.1f, 0), "#FFF3DC", ink: 3, glow: 0.35f);
        cap = Object.Show("Cap", Forms.Ball(0.17f, 28), new(0, 0.23f, 0), "#FF7A66", ink: 4, glow: 0.55f);
        cap.LocalScale = new(1, 0.68f, 1);
        foreach (var (x, y) in new[] { (-0.09f, 0.06f), (0.02f, 0.1f), (0.1f, 0.03f) }) cap.Show("Dot", Forms.Ball(0.03f, 12), new(x, y, -0.125f), "#FFF3DC", ink: 0, glow: 0.6f);
        (open, closed) = (new("Open", Object), new("Closed", Object) { Active = false });
        foreach (var side in new[] { -1, 1 })
        {
            open.Show("Eye", Forms.Ball(0.013f, 12), new(side * 0.03f, 0.1f, -0.079f), "#3A2350", ink: 0);
            closed.Show("Lid", Forms.Capsule(0.005f, 0.03f, 8), new(side * 0.03f, 0.1f, -0.081f), "#3A2350", ink: 0).LocalAngles = new(0, 0, 90);
        }
        shine = new SceneObject("Shine", Object) { LocalPosition = new(0, 0.3f, -0.4f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach, l.Strength) = (LightKind.Lamp, Color.Of("#FFA06E"), 2.2f, 0.7f));
        Object.Answers(Sounds.Squeak_1);
    }

    public void Sleep()
    {
        if (closed.Active) return;
        (open.Active, closed.Active) = (false, true);
        Object.PlayOnce(Sounds.SwitchOff);
        Object.Value(1, 0, 0.8f, left =>
        {
            shine.Strength = 0.7f * left;
            cap.Get<Model>()!.Material.Glow = 0.55f * left;
        });
    }
}
