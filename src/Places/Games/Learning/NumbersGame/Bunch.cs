namespace Places.Games.Learning.NumbersGame;

/// <summary>All balloons in the air. The fewer there are, the bigger they are.</summary>
sealed class Bunch : Component
{
    public const int Most = 18;
    const float Low = 1.36f, Rest = 4;
    /// <summary>How far a burst reaches, in balloons of this size, and how fast it pushes the nearest ones.</summary>
    const float Reach = 1.8f, Blast = 4;

    public Camera Eye { get; set; } = null!;
    public Gusts Wind { get; set; } = null!;
    /// <summary>A strawberry that nobody catches.</summary>
    public Template Dropped { get; set; } = null!;
    public List<NumbersGameBalloon> Balloons { get; } = [];

    public override void OnWake()
    {
        foreach (var balloon in Balloons)
        {
            balloon.Object.Get<BerryOnString>()!.Lost = Drop;
            balloon.Popped = PushOthers;
        }
    }

    void PushOthers(NumbersGameBalloon burst)
    {
        foreach (var balloon in Balloons)
        {
            if (!balloon.Floats) continue;
            var way = balloon.Object.Position - burst.Object.Position;
            var near = 1 - way.Length() / (Reach * burst.Object.WorldScale.X);
            var push = Calc.Normal(way) * (Blast * near);
            if (near > 0) balloon.Object.Parent!.Get<WindBlown>()!.Push(new(push.X, push.Y));
        }
    }

    /// <summary>A gust brings so many of them, each to its place.</summary>
    public void Fly(int count)
    {
        Wind.Blow();
        var rows = count <= 4 ? 1 : count <= 10 ? 2 : 3;
        var (size, top) = (rows == 1 ? 1.7f : rows == 2 ? 1.35f : 1, Eye.FromView(new(0.5f, 1, -Eye.Object.Position.Z)).Y);
        var half = Eye.FromView(new(1, 0.5f, -Eye.Object.Position.Z)).X;
        // Each row has a place more than the one above, so a strawberry hangs between two balloons. The upper corners belong to buttons.
        var first = (int)MathF.Ceiling((count - rows * (rows - 1) / 2f) / rows);
        var gap = Enumerable.Range(0, rows).Min(row => 2 * (half - (row == 0 ? 0.65f : 0.3f) - BalloonLooks.Radius * size) / MathF.Max(1, first + row - 1));
        for (int i = 0, row = 0; row < rows; row++)
        {
            for (var at = 0; at < first + row && i < count; at++, i++)
            {
                var place = Balloons[i].Object.Parent!;
                var x = gap * (at - (first + row - 1) / 2f);
                var y = Calc.Lerp(top - 0.3f * size, Low + 0.5f * size, rows == 1 ? 0.4f : row / (rows - 1f));
                place.LocalScale = new(size);
                var blown = place.Get<WindBlown>()!;
                blown.Home = new(x, y + (at % 2 == 0 ? 0.04f : -0.04f), 0);
                blown.Arrive();
            }
        }
    }

    void Drop(BerryOnString from)
    {
        var size = from.Object.WorldScale;
        var berry = Dropped.Create(Object).Get<NumbersGameStrawberry>()!;
        (berry.Object.Position, berry.Object.LocalScale) = (from.Take(), size);
        berry.OnFallDawn = static landed => landed.Object.Get<Speaker>()?.Play();
        berry.Object.ScaleTo(0, 0.4f).Delay(Rest).Then(() => berry.Object.Destroy());
    }
}
