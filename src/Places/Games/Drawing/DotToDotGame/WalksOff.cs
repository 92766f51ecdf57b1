using Game.Edu.Elements;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>The animal that was a picture until now. It is glad, jumps down from the cloth and runs off, and the wool in which it was sewn comes along.</summary>
public sealed class WalksOff : Component
{
    const float Jump = 0.6f, Run = 2.6f, Thread = 6, BallSize = 0.8f;

    Animator body = null!;
    SceneObject? ball;
    Line thread = null!;
    Sprite? shade;

    /// <summary>The floor, and where it leaves the picture.</summary>
    public SceneObject Ground { get; set; } = null!;
    public SceneObject Exit { get; set; } = null!;
    public bool Gone { get; private set; }

    public override void OnWake()
    {
        body = Object.GetBelow<Animator>()!;
        body.Object.SetOrder(Cloth.Animal);
        body.Fire("Click");
    }

    public void Leave() => StartRoutine(Leaving());

    IEnumerator<Wait> Leaving()
    {
        body.Object.Get<EduGamesAnimalController>()?.IsBusy = true;
        shade = Ground.AddSprite(Pictures.SoftShadow, 0, 0, Cloth.Animal - 2);
        shade.DrawnSize = new(body.Object.Bounds.Size.X / Ground.WorldScale.X * 0.9f, 0.9f);
        var (start, floor) = (Object.Position, Ground.Position.Y + Object.Position.Y - body.Object.Bounds.Min.Y);
        yield return Wait.For(Object.Value(0, 1, Jump, share => Object.Position = start with { Y = float.Lerp(start.Y, floor, share * share) + Object.WorldScale.Y * 0.6f * Calc.Arc(share) }));
        Object.PlayOnce(Sounds.Thud_1);
        Object.Punch(new Vector3(0.08f, -0.12f, 0), 0.4f);
        yield return Wait.Seconds(0.3f);
        TakeWool();
        body.Set("IsRunning", true);
        body.Fire("Run");
        yield return Wait.For(Object.MoveX(Exit.Position.X, Run).Ease(Ease.QuadIn));
        Gone = true;
    }

    void TakeWool()
    {
        ball = new SceneObject("WoolBall", Ground) { LocalPosition = new(-6, BallSize, 0), LocalScale = default };
        ball.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.WoolBall), Cloth.Animal + 1));
        ball.ScaleTo(1, 0.3f).Ease(Ease.BackOut);
        thread = new SceneObject("Thread", Ground).Add<Line>(l => (l.Width, l.Tint, l.Order) = (0.1f * Ground.WorldScale.X, Cloth.Wool, Cloth.Animal - 1));
    }

    public override void OnLateFrame()
    {
        if (shade is null) return;
        shade.Object.LocalPosition = new(Ground.ToLocal(body.Object.Bounds.Center).X, 0.1f, 0);
        if (ball is not null) Pull(ball);
    }

    void Pull(SceneObject ball)
    {
        // The thread gets tight, and then the ball has to roll.
        var (back, here) = (Ground.ToLocal(body.Object.Bounds.Center), ball.LocalPosition);
        var rolls = MathF.Max(0, back.X - Thread - here.X);
        ball.LocalPosition = new(here.X + rolls, BallSize + 0.25f * MathF.Abs(MathF.Sin(here.X * 1.7f)), 0);
        ball.LocalAngles -= new Vector3(0, 0, rolls / BallSize * Calc.ToDegrees);
        var slack = MathF.Max(0, Thread - (back.X - here.X)) * 0.4f;
        thread.Points.Clear();
        for (var i = 0; i <= 12; i++)
        {
            var share = i / 12f;
            thread.Points.Add(Ground.ToWorld(Vector3.Lerp(ball.LocalPosition, new(back.X, 1.6f, 0), share) - new Vector3(0, slack * Calc.Arc(share), 0)));
        }
    }
}
