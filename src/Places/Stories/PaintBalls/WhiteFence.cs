namespace Places.Stories.PaintBalls;

/// <summary>A fence without a spot. Each splash of paint becomes a flower on it, and each flower sings its own note.</summary>
static class WhiteFence
{
    const float Gap = 0.25f, High = 0.78f;

    static readonly string[] Notes = [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3, Sounds.Flower_4, Sounds.Flower_5];

    public static SceneObject Put(SceneObject fence, float wide)
    {
        var picket = Forms.Extruded([new(-0.09f, 0), new(0.09f, 0), new(0.09f, High - 0.1f), new(0, High), new(-0.09f, High - 0.1f)], 0.05f, 0.015f);
        var count = (int)(wide / Gap / 2) + 1;
        for (var i = -count; i <= count; i++)
        {
            var plank = fence.Show("Picket", picket, new(i * Gap, 0, 0), "#FFFDF6", ink: 3);
            plank.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, High / 2, 0), new(Gap, High, 0.1f), true));
            plank.Add<Springy>(s => (s.Give, s.Sound) = (0.06f, Media.Find<Sound>((i & 1) == 0 ? Sounds.Knock_1 : Sounds.Knock_2)));
        }
        foreach (var y in new[] { 0.2f, 0.52f }) fence.Show("Rail", Forms.Box(new(count * Gap * 2, 0.07f, 0.04f), 0.015f), new(0, y, 0.05f), "#EFE6E2", ink: 2);
        return fence;
    }

    /// <param name="x">As seen from the middle of the fence.</param>
    public static void Bloom(SceneObject fence, float x, Color color, int number)
    {
        var flower = new SceneObject("Painted flower", fence) { LocalPosition = new(x, 0.46f, -0.05f) };
        Piece("Splash", Forms.Ball(0.2f, 20), default, color, 0.05f);
        foreach (var (dx, long_) in new[] { (-0.11f, 0.2f), (0.02f, 0.3f), (0.13f, 0.16f) }) Piece("Drop", Forms.Capsule(0.025f, long_ + 0.1f, 12), new(dx, -0.14f - long_ / 2, 0), color, 0.3f);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 60 * Calc.ToRadians);
            Piece("Petal", Forms.Ball(0.075f, 16), new(sin * 0.11f, cos * 0.11f, -0.03f), Color.Lerp(color, Color.White, 0.45f), 0.35f);
        }
        Piece("Heart", Forms.Ball(0.065f, 16), new(0, 0, -0.05f), Color.Of("#FFD84A"), 0.5f);
        flower.Answers(Notes[number % Notes.Length]);
        flower.LocalScale = new(0.01f);
        flower.ScaleTo(1, 0.7f).Ease(Ease.ElasticOut);

        void Piece(string name, Mesh mesh, Vector3 at, Color paint, float flat)
        {
            var piece = flower.Show(name, mesh, at, "#FFFFFF", ink: 2);
            (piece.LocalScale, piece.Get<Model>()!.Material.Color) = (new(1, 1, flat), paint);
        }
    }
}
