namespace Places.Games.Learning.QuizGame;

/// <summary>The only room of the school: a window with autumn in it, a blackboard, and the desk of the only pupil.</summary>
static class SchoolRoom
{
    /// <summary>Where the pupil sits, as a share of the picture's width.</summary>
    public const float DeskAt = 0.74f;

    /// <returns>The place of the cards, in the middle of the blackboard.</returns>
    public static SceneObject Put(SceneObject wall, SceneObject middle, SceneObject front)
    {
        var half = Screen.Width / 200f;
        wall.AddSprite(Pictures.SchoolRoom, 0, 0, -20);
        wall.AddSprite(Pictures.SchoolWindow, -half + 2.1f, 1.6f, -19).Object.LocalScale = new(0.95f);
        wall.AddSprite(Pictures.SchoolGlobe, 8.6f, 1.2f, -18).Object.LocalScale = new(0.8f);
        new SceneObject("Leaves", wall) { LocalPosition = new(-half + 3, 5, -1) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Rate, p.Order) = (Media.Find<Picture>(Pictures.Leaf), 0.5f, -10);
            p.Shape = EmitShape.Fan(20, 3);
            p.Speed = (0.3f, 0.6f);
            p.Life = (9, 11);
            p.Size = (0.3f, 0.45f);
            p.Spin = (-60, 60);
            (p.Pull, p.Colors) = (new(0.05f, -0.16f, 0), [Color.Of("#F2603F"), Color.Of("#FFB02E"), Color.Of("#F58A2B")]);
        });
        var x = half * 0.17f + 0.5f;
        middle.AddSprite(Pictures.SchoolBoard, x, 1.9f, -5).Object.LocalScale = new(0.94f);
        front.AddSprite(Pictures.SchoolDesk, (DeskAt * 2 - 1) * half, -5.15f, 5);
        // They hang before the board, where everything looks further from the middle of the picture.
        return new("Cards", middle) { LocalPosition = new(x * 0.97f, 2, -0.6f) };
    }

    public static void Light(Scene scene)
    {
        scene.Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 1, 0.84f), new(30, 42, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.84f, 0.78f, 0.8f)));
    }
}
