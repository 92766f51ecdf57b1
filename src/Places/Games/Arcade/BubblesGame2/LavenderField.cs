namespace Places.Games.Arcade.BubblesGame2;

/// <summary>Sky, lawn and two rows of lavender, with the evening that falls over them.</summary>
static class LavenderField
{
    const int Bushes = 9;

    /// <param name="board">A board that fills the picture at this distance from the camera.</param>
    public static Evening Put(Scene scene, Func<string, float, SceneObject> board)
    {
        var evening = scene.Put("Evening").Add<Evening>(e =>
        {
            e.Sky = scene.Put("Sky").Add<Sky>();
            e.Sun = scene.Put("Sun").Add<Light>(l => l.Object.Angles = new(24, 42, 0));
            e.Room = scene.Put("Room").Add<Light>(l => l.Kind = LightKind.Room);
        });
        // It ends behind the front row, or it would cover those bushes on a narrow screen.
        evening.Lawn = scene.Put("Lawn");
        evening.Lawn.Show("Ground", Forms.Ground(20, 5), new(0, -0.02f, 0.35f), "#8FD06A", ink: 0);
        Grass.Put(evening.Lawn, static (_, _) => -0.03f, 280);
        foreach (var tuft in evening.Lawn.Children.Where(static part => part.Position.Z > 0.36f).ToList()) tuft.Destroy();
        evening.Field.Add(board("Field", 8).AddSprite(Pictures.LavenderField, 0, -5.2f, -20));
        evening.Field.AddRange([.. Row(board("Row", 6.1f), -3.45f, 0.95f, -5), .. Row(board("Row", 3), -5.8f, 0.72f, 20)]);
        return evening;
    }

    /// <summary>A row of bushes, each of which sways in a time of its own.</summary>
    static IEnumerable<Sprite> Row(SceneObject board, float y, float size, int order)
    {
        for (var i = 0; i < Bushes; i++)
        {
            var x = ((i + 0.5f) / Bushes - 0.5f) * 23;
            var picture = board.AddSprite(Pictures.LavenderBush, x, y + 0.2f * MathF.Sin(i * 2.3f), order);
            var bush = picture.Object;
            bush.LocalScale = new(size + 0.08f * MathF.Sin(i * 4.1f));
            bush.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (2.6f, 0.012f, 2.4f + 0.7f * MathF.Sin(i * 1.7f)));
            yield return picture;
        }
    }
}
