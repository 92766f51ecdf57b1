namespace Places.Television;

// What there is to see of it.
public sealed partial class WalkingSet
{
    /// <summary>The size of its picture, in metres, and how high above the ground its middle is.</summary>
    public static readonly Vector2 Glass = new(1.6f, 0.9f);
    public const float GlassHeight = 0.78f;

    const float Rim = 0.045f, Front = -0.17f;

    /// <param name="lean">How far it leans back to face the child, in degrees.</param>
    public static WalkingSet Put(SceneObject set, float lean)
    {
        var legs = new SceneObject[4];
        for (var i = 0; i < 4; i++)
        {
            legs[i] = new("Leg", set) { LocalPosition = new((i % 2 * 2 - 1) * 0.62f, 0.3f, (i / 2 * 2 - 1) * 0.1f) };
            legs[i].Show("Shin", Forms.Cylinder(0.05f, 0.22f, 0.02f, 16), new(0, -0.12f, 0), "#B97C48", ink: 3);
            legs[i].Show("Shoe", Forms.Ball(0.1f, 20), new(0, -0.24f, -0.04f), "#4FA8DE", ink: 3).LocalScale = new(1, 0.62f, 1.35f);
        }
        var body = new SceneObject("Body", set) { LocalAngles = new(lean, 0, 0) };
        var (x, y) = (Glass.X / 2, Glass.Y / 2);
        body.Show("Case", Forms.Box(new(Glass.X + 0.42f, Glass.Y + 0.2f, 0.3f), 0.13f), new(0.06f, GlassHeight, 0), "#F2A65A");
        Vector2[] frame = [new(0, -y), new(x, -y), new(x, y), new(-x, y), new(-x, -y), new(0, -y)];
        body.Show("Rim", Forms.Tube([.. Forms.Rounded(frame, 0.12f, 6).Select(p => p.Deep())], static _ => Rim, 12), new(0, GlassHeight, Front), "#FFE3B0", ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Feeler", Forms.Tube([new(0, 0, 0), new(side * 0.12f, 0.06f, 0), new(side * 0.19f, 0.14f, 0)], static _ => 0.014f, 8), new(side * 0.05f, GlassHeight + 0.54f, 0), "#8A6A5B", ink: 2);
            body.Show("Bulb", Forms.Ball(0.04f, 16), new(side * 0.25f, GlassHeight + 0.7f, 0), "#FFD95E", ink: 2, glow: 0.5f);
        }
        foreach (var (up, color) in new[] { (0.3f, "#F2604E"), (0.1f, "#7BD089") }) body.Show("Button", Forms.Ball(0.05f, 16), new(x + 0.14f, GlassHeight + up, Front + 0.02f), color, ink: 3);
        for (var i = 0; i < 4; i++) body.Show("Slit", Forms.Box(new(0.11f, 0.018f, 0.02f), 0.008f), new(x + 0.14f, GlassHeight - 0.12f - i * 0.06f, Front + 0.02f), "#B5742F", ink: 0);

        // A film hangs before the face.
        var face = new SceneObject("Face", body) { LocalPosition = new(0, GlassHeight, Front + 0.015f) }.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(Pictures.SetAsleep), Glass));
        set.Add<Shadow>(s => s.Size = new(2.2f, 0.7f));
        set.Add<WalkObstacle>(o => o.Size = new(2.1f, 0.5f));
        set.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0.06f, GlassHeight, 0), new(Glass.X + 0.42f, Glass.Y + 0.2f, 0.3f), true));
        return set.Add<WalkingSet>(s =>
        {
            (s.legs, s.body) = (legs, body);
            (s.face, s.lean) = (face, lean);
            s.Screen = new("Screen", body) { LocalPosition = new(0, GlassHeight, Front - 0.01f) };
            s.voice = set.Add<Speaker>();
            s.dreams = new SceneObject("Dreams", body) { LocalPosition = new(0.15f, GlassHeight, Front - 0.1f) }.Add<ParticleSource>(p =>
            {
                (p.Picture, p.PlaysItself) = (Media.Find<Picture>(Pictures.SetDream), false);
                (p.Rate, p.Life) = (0.7f, 2.6f);
                (p.Speed, p.Shape) = (0.28f, EmitShape.Fan(50, 0.1f));
                (p.Size, p.SizeOverLife) = ((0.13f, 0.2f), Curve.Smooth((0, 0.3f), (0.3f, 0.8f), (0.8f, 1), (1, 0)));
            });
        });
    }
}
