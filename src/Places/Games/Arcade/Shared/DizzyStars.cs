namespace Places.Games.Arcade.Shared;

/// <summary>Stars that circle above the head of a friend who has fallen. They are seen while their object is switched on.</summary>
public sealed class DizzyStars : Component
{
    const float High = 0.46f, Far = 0.3f, DegreesASecond = 300, Appears = 0.25f;

    static readonly Color[] Colors = [Color.Of("#FFD23E"), Color.Of("#FF9CC8"), Color.Of("#FFD23E"), Color.Of("#7FD8FF"), Color.Of("#FFF6C8")];

    float time;

    public SceneObject Friend { get; set; } = null!;

    public static SceneObject Put(SceneObject friend)
    {
        var all = new SceneObject("Dizzy", friend) { Active = false };
        foreach (var color in Colors) new SceneObject("Star", all).Add<Sprite>(s => (s.Picture, s.Tint, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.LittleStar), color, new(0.17f), 50));
        return all.Add<DizzyStars>(d => d.Friend = friend).Object;
    }

    public override void OnEnabled() => time = 0;

    public override void OnLateFrame()
    {
        time += Clock.Delta;
        var (head, size) = (Friend.Get<CharacterPivot>()!.Head!.Position, Friend.WorldScale.Y);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var star = Object.Children[i];
            var (sin, cos) = MathF.SinCos((time * DegreesASecond + 360f * i / Object.Children.Count) * Calc.ToRadians);
            // The ring leans a little towards the child.
            (star.Position, star.Angles) = (head + new Vector3(sin * Far, High + cos * 0.07f, cos * Far) * size, new(0, 0, time * 200));
            star.LocalScale = new(MathF.Min(1, time / Appears));
        }
    }
}
