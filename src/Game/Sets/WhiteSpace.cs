namespace Game.Sets;

/// <summary>White space: a sheet of paper that bends up behind the friends, with a child's drawing on it.</summary>
static class WhiteSpace
{
    public static void Floor(SceneObject plane, bool night) => Show(plane, night, Forms.Ground(60, 30, 8), -0.06f);

    public static void Wall(SceneObject plane, bool night)
    {
        var mesh = Forms.Box(new(80, 40, 0.1f), 0.02f);
        Show(new("Wall", plane), night, mesh, 14);
        // A child's drawing.
        var drawing = new SceneObject("Drawing", plane) { LocalPosition = new(0.9f, 2.2f, 13.8f), LocalScale = new(0.58f) };
        drawing.Add<Sprite>(s => (s.Picture, s.Tint, s.Order) = (Media.Find<Picture>(Pictures.PaperDoodles), Color.White.Fade(night ? 0.35f : 1), -50));
    }

    static void Show(SceneObject part, bool night, Mesh mesh, float at)
    {
        part.LocalPosition = mesh.Name == "ground" ? new(0, at, 10) : new(0, 10, at);
        part.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(night ? "#9A9BE0" : "#FFFDF8"), Ink = 0, Gloss = 0, Rim = 0, Glow = night ? 0.2f : 0.7f }));
    }
}
