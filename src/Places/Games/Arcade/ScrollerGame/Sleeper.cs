using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>
/// Somebody who has lain down on the way for the winter. When somebody jumps too early and lands on him, he creeps into the snow. Whoever trips over him only makes him turn over.
/// </summary>
public sealed class Sleeper : ScrollerGameObstacle
{
    const float Before = 1.1f, Behind = 0.6f, Hidden = 0.42f;

    float breath, low = 1, turned = 1;

    /// <summary>The one who runs.</summary>
    public SceneObject Runner { get; set; } = null!;
    /// <summary>His picture; it stands on the ground.</summary>
    public SceneObject Body { get; set; } = null!;
    /// <summary>The snow before him.</summary>
    public SceneObject Snow { get; set; } = null!;
    /// <summary>The bubble at his nose.</summary>
    public SceneObject Bubble { get; set; } = null!;
    /// <summary>Seconds of a breath.</summary>
    public float Breath { get; set; } = 2.4f;

    public override void EnterState(ScrollerGameObstacleStateEnum state)
    {
        base.EnterState(state);
        if (state == ScrollerGameObstacleStateEnum.Forward) Object.PlayOnce(forwardSound);
        if (state != ScrollerGameObstacleStateEnum.Collide) return;
        Object.PlayOnce(fallSound);
        Body.Parent!.PunchMove(new(0, 0.25f, 0), 0.5f);
        Object.Value(turned, -turned, 0.5f, side => turned = side).Delay(0.45f).Ease(Ease.SineBoth);
    }

    public override void OnFrame()
    {
        breath += Clock.Delta / Breath;
        var swell = 0.5f - 0.5f * MathF.Cos(breath * MathF.Tau);
        var ducks = AlreadyJumped && Object.Position.X - Runner.Position.X is > -Behind and < Before && Runner.Position.Y < 0.5f;
        low = Calc.MoveTowards(low, ducks ? Hidden : 1, Clock.Delta * (ducks ? 7 : 2));
        Body.LocalScale = new(turned * low, low * (1 + 0.05f * swell), 1);
        Snow.LocalScale = new(1, 1 + 2.2f * (1 - low), 1);
        Bubble.LocalScale = new(low < 0.95f ? 0 : 0.25f + 0.75f * swell);
    }
}
