using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>
/// It stands on the carpet, always just behind the picture. Who walks back bumps into it. Who pulls the carpet the wrong way with a jerk lets it slide under both of them, and they sit in it.
/// Then it tosses them up and slides on.
/// </summary>
public sealed class KingsJelly : ScrollerGameObstacle
{
    const float Hides = 1.4f, Slides = 0.32f, High = 0.85f, Rises = 0.3f;

    Spring quiver;
    float passed, edge;
    bool slides;

    public ScrollerGameBackground World { get; set; } = null!;
    public SceneObject Look { get; set; } = null!;
    /// <summary>Those who fall.</summary>
    public SceneObject First { get; set; } = null!;
    public SceneObject Second { get; set; } = null!;

    public override void OnStart()
    {
        base.OnStart();
        edge = Camera.Main!.FromView(new(0, 0.5f, -Camera.Main.Object.Position.Z)).X - Hides;
        Object.Position = new(edge, 0, -0.45f);
    }

    public void Catch()
    {
        slides = true;
        var middle = (First.Position.X + MathF.Max(Second.Position.X, edge + Hides)) / 2;
        Object.PlayOnce(Sounds.Whoosh_1);
        Object.MoveX(middle, Slides).Ease(Ease.QuadOut).Then(() =>
        {
            slides = false;
            quiver.Speed = 14;
            Object.PlayOnce(Sounds.Splash);
        });
    }

    /// <summary>When they come down again it has gone.</summary>
    public void Toss()
    {
        slides = true;
        quiver.Speed = -14;
        Object.PlayOnce(Sounds.Boing_1);
        foreach (var friend in new[] { First, Second })
            friend.MoveY(High, Rises).Ease(Ease.QuadOut).Then(() => friend.MoveY(0, Rises).Ease(Ease.QuadIn).Then(() => friend.Punch(new Vector3(0.12f, -0.16f, 0.12f), 0.4f)));
        Object.MoveX(edge, 2 * Rises).Ease(Ease.QuadIn).Then(() => slides = false);
    }

    public override void OnFrame()
    {
        var way = World.GetPassedRange() - passed;
        passed += way;
        if (!slides) Object.Position = Object.Position with { X = MathF.Max(edge, Object.Position.X - way) };
        var flat = quiver.Next(0, Clock.Delta, swings: 3.4f, calm: 0.045f);
        Look.LocalScale = new(1 + 0.16f * flat, 1 - 0.2f * flat, 1);
    }
}
