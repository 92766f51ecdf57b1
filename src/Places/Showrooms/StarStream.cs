namespace Places.Showrooms;

/// <summary>Stars that fly past the window. Near ones are faster, and all of them become lines when the ship is fast.</summary>
public sealed class StarStream : Component
{
    const float HalfWidth = 600, HalfHeight = 264;
    readonly List<(SceneObject Star, float Near)> stars = [];

    /// <summary>The speed of the nearest stars, in pixels per second.</summary>
    public float Speed { get; set; }

    public override void OnWake()
    {
        var (dot, spark) = (Media.Find<Picture>(Pictures.Dot), Media.Find<Picture>(Pictures.Spark));
        for (var i = 0; i < 70; i++)
        {
            var near = MathF.Pow(World.Looks.Float(0.2f, 1), 2);
            var star = new SceneObject("Star", Object) { LocalPosition = new(World.Looks.Float(-HalfWidth, HalfWidth), World.Looks.Float(-HalfHeight, HalfHeight), 0) };
            star.Add<Image>(s =>
            {
                (s.Picture, s.TakesTouches) = (i % 6 == 0 ? spark : dot, false);
                s.Box.Size = new(i % 6 == 0 ? 20 + near * 26 : 4 + near * 9);
                s.Tint = Color.Lerp(Color.Of("#FFE9A8"), Color.Of("#BFE6FF"), World.Looks.Float()).Fade(0.5f + near / 2);
            });
            stars.Add((star, near));
        }
    }

    public override void OnFrame()
    {
        foreach (var (star, near) in stars)
        {
            var way = Speed * near;
            var at = star.LocalPosition;
            at.X -= way * Clock.Delta;
            if (at.X < -HalfWidth) at = new(HalfWidth, World.Looks.Float(-HalfHeight, HalfHeight), 0);
            star.LocalPosition = at;
            star.LocalScale = new(1 + MathF.Max(0, way - 300) / 90, 1, 1);
        }
    }
}
