namespace Places.Playground;

/// <summary>Things for <see cref="Mishaps"/>, which come out of the ground and disappear again.</summary>
static class Pitfalls
{
    /// <summary>A wall of jelly, in which a friend can stick.</summary>
    public static void Wall(SceneObject wall)
    {
        Show(wall, "Jelly", Forms.Box(new(0.3f, 1.3f, 0.9f), 0.13f), new(0, 0.6f, 0), "#FF86A8", gloss: 0.7f);
        foreach (var (y, z) in new[] { (0.3f, -0.2f), (0.62f, 0.12f), (0.95f, -0.16f), (0.2f, 0.22f), (1.02f, 0.24f) })
            Show(wall, "Berry", Forms.Ball(0.07f, 20), new(-0.12f, y, z), "#FFE08A", gloss: 0.5f);
        wall.Add<Shadow>(s => s.Size = new(0.35f, 0.6f));
        wall.Add<Springy>().Give = 0.06f;
        wall.Active = false;
    }

    /// <summary>A mud hole with a rim.</summary>
    public static void Hole(SceneObject hole)
    {
        Show(hole, "Rim", Forms.Cylinder(0.42f, 0.03f, 0.015f, 48), new(0, -0.004f, 0), "#A9714A", gloss: 0);
        Show(hole, "Mud", Forms.Cylinder(0.36f, 0.03f, 0.01f, 48), new(0, 0.003f, 0), "#6E4630", gloss: 0.5f);
        hole.Active = false;
    }

    public static void Come(this SceneObject thing, string sound)
    {
        thing.StopMotion();
        thing.Active = true;
        thing.LocalScale = new(0.5f, 0.02f, 0.5f);
        thing.ScaleTo(Vector3.One, 0.4f).Ease(Ease.BackOut);
        thing.PlayOnce(sound);
    }

    public static void Go(this SceneObject thing)
    {
        thing.StopMotion();
        thing.ScaleTo(new Vector3(0.5f, 0.02f, 0.5f), 0.35f).Ease(Ease.BackIn).Then(() => thing.Active = false);
    }

    static void Show(SceneObject under, string name, Mesh mesh, Vector3 place, string color, float gloss)
    {
        var part = new SceneObject(name, under) { LocalPosition = place };
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color), Ink = 4, Gloss = gloss, Rim = 0.3f }));
    }
}
