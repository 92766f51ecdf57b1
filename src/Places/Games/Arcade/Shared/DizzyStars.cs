namespace Places.Games.Arcade.Shared;

/// <summary>Stars around the head of a friend who has fallen. They are seen while their object is switched on.</summary>
static class DizzyStars
{
    /// <param name="size">1 fits a picture that is four metres high.</param>
    public static SceneObject Put(SceneObject friend, float size = 1) =>
        new SceneObject("Dizzy", friend.Get<CharacterPivot>()!.Head) { LocalPosition = new(0, 0.3f, 0), Active = false }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Order, p.Rate) = (Media.Find<Picture>(Pictures.LittleStar), [Color.Of("#FFE27A"), Color.Of("#FFC0DA"), Color.Of("#BFF0FF")], 50, 8);
            p.Shape = EmitShape.Fan(150, 0.12f);
            p.Speed = (0.4f, 0.8f);
            p.Drag = 1;
            p.Life = (0.5f, 0.9f);
            p.Spin = (-200, 200);
            (p.Size, p.SizeOverLife) = ((0.07f * size, 0.13f * size), Curve.Smooth((0, 0.3f), (0.3f, 1), (1, 0)));
        }).Object;
}
