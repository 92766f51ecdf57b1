using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>Three dark places for stars. The stars that the child has won fall onto them, each with a higher note.</summary>
public sealed class StarRow : Component
{
    /// <summary>How many seconds the stars need to fly out of the window.</summary>
    public const float Flight = 0.3f;

    const float Height = 260, Fall = 0.28f;
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_3, Sounds.Star_6];

    readonly BumpEffect[] stars = new BumpEffect[3];
    Speaker speaker = null!;

    /// <summary>The places of all three.</summary>
    public BumpEffect Asleep { get; private set; } = null!;

    public static StarRow Create(SceneObject under)
    {
        var row = new SceneObject("Stars", under);
        row.Add<Box>(b => b.Size = default);
        return row.Add<StarRow>();
    }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        var sleepers = new SceneObject("Asleep", Object);
        sleepers.Add<Box>(b => b.Size = default);
        Asleep = sleepers.Add<BumpEffect>();
        for (var i = 0; i < 3; i++) Put(sleepers, i, Pictures.ResultStarAsleep).Children[0].Add<Breathing>(b => (b.Depth, b.Seconds) = (0.03f, 3.4f));
        for (var i = 0; i < 3; i++)
        {
            stars[i] = Put(Object, i, Pictures.ResultStar).Add<BumpEffect>();
            stars[i].Object.Children[0].Add<Breathing>(b => (b.Rock, b.Depth) = (3, 0.02f));
        }
        Clear();
    }

    /// <summary>The one in the middle is the biggest and stands highest.</summary>
    static SceneObject Put(SceneObject row, int i, string picture)
    {
        var place = new SceneObject($"{picture}{i + 1}", row) { LocalAngles = new(0, 0, (1 - i) * 10) };
        place.Add<Box>(b => b.Size = default);
        (place.LocalPosition, place.LocalScale) = (new((i - 1) * 208, i == 1 ? 22 : -10, 0), new(i == 1 ? 0.98f : 0.76f));
        place.AddImage(picture);
        return place;
    }

    public void Light(int i)
    {
        var star = stars[i];
        star.Object.LocalScale = Vector3.Zero;
        star.Bump();
        var body = star.Object.Children[0];
        body.StopMotion();
        body.LocalPosition = new(0, Height, 0);
        body.MoveTo(Vector3.Zero, Fall, local: true).Ease(Ease.QuadIn).Then(() =>
        {
            speaker.PlayOnce(Media.Find<Sound>(Notes[i]));
            body.Punch(new Vector3(0.25f, -0.35f, 0), 0.8f);
            WindowBursts.Star.Create(star.Object);
        });
    }

    public void FlyAway()
    {
        foreach (var star in stars) star.Object.Children[0].MoveY(2 * Height, Flight, local: true).Ease(Ease.BackIn);
    }

    /// <summary>Removes all stars that were won.</summary>
    public void Clear()
    {
        foreach (var star in stars)
        {
            star.StopEffect();
            star.Object.Children[0].StopMotion();
            star.Object.LocalScale = Vector3.Zero;
        }
    }
}
