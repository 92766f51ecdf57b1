using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The stars of the game. They fall from above, one after the other, each with a higher note.</summary>
public sealed class WindowElement_stars : ResultWindowElement
{
    const float Height = 260, Fall = 0.28f;
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_3, Sounds.Star_6];

    UIMover mover = null!;
    int starsCount;

    public List<BumpEffect> stars { get; set; } = [];
    public Vector2 basePos { get; set; }

    public static WindowElement_stars Create(SceneObject under, string name, Vector2 basePos)
    {
        var row = new SceneObject(name, under);
        row.Add<Box>(b => b.Size = default);
        row.Add<UIMover>();
        return row.Add<WindowElement_stars>(s => s.basePos = basePos);
    }

    /// <summary>Puts the stars on the row, over everything that lies there already.</summary>
    public void Fill()
    {
        for (var i = 0; i < 3; i++)
        {
            var place = Place(Object, i, $"Star{i + 1}");
            place.AddImage(Pictures.ResultStar).Object.Add<Breathing>(b => (b.Rock, b.Depth) = (3, 0.02f));
            stars.Add(place.Add<BumpEffect>());
        }
    }

    /// <summary>The one in the middle is the biggest and stands highest.</summary>
    internal static SceneObject Place(SceneObject row, int i, string name)
    {
        var place = new SceneObject(name, row) { LocalAngles = new(0, 0, (1 - i) * 10) };
        place.Add<Box>(b => b.Size = default);
        place.LocalPosition = new((i - 1) * 208, i == 1 ? 22 : -10, 0);
        place.LocalScale = new(i == 1 ? 0.98f : 0.76f);
        return place;
    }

    public override void OnWake() => mover = Object.Get<UIMover>()!;

    public void SetStarsCount(int value) => starsCount = value;

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive) || !isActive) yield break;
        for (var i = 0; i < starsCount && i < stars.Count; i++)
        {
            Drop(stars[i], Notes[i]);
            yield return Wait.Seconds(World.Looks.Float(0.15f, 0.5f));
        }
    }

    void Drop(BumpEffect star, string note)
    {
        Pop(star);
        var body = star.Object.Children[0];
        body.StopMotion();
        body.LocalPosition = new(0, Height, 0);
        body.MoveTo(Vector3.Zero, Fall, local: true).Ease(Ease.QuadIn).Then(() =>
        {
            PlayOnce(note);
            body.Punch(new Vector3(0.25f, -0.35f, 0), 0.8f);
            WindowBursts.Star.Create(star.Object);
        });
    }

    public override IEnumerator<Wait> MoveTo(Vector2 position)
    {
        mover.MoveUITo(position.X, position.Y, 1);
        yield return Wait.Seconds(mover.MoveTime);
        Object.StopMotion();
        SetPosition(position);
    }

    public override void SetPosition(Vector2 position) => mover.SetPos(position.X, position.Y);

    public override void Reset()
    {
        Object.StopMotion();
        SetPosition(basePos);
        foreach (var star in stars) Vanish(star);
    }
}
