namespace Game.Edu.Places;

/// <summary>What rises from who sleeps.</summary>
static class Dreams
{
    /// <param name="at">Where the head is.</param>
    public static void Put(SceneObject sleeper, Vector2 at) => new SceneObject("Dreams", sleeper) { LocalPosition = at.Deep() }.Add<ParticleSource>(p =>
    {
        p.Picture = Media.Find<Picture>(Pictures.EduDream);
        p.Rate = 0.7f;
        p.Life = (1.6f, 2);
        p.Shape = EmitShape.Fan(30, 0.1f);
        p.Speed = 0.5f;
        (p.Size, p.SizeOverLife, p.ColorOverLife, p.Order) = (0.45f, Curve.Smooth((0, 0.4f), (1, 1)), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"), SlotMaker.Things + 6);
    });
}
