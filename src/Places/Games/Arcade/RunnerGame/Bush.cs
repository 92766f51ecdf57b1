using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.RunnerGame;

/// <summary>It sleeps in the middle of the way. Who runs into it is a bush himself for some steps, and the bush sees the world.</summary>
public sealed class Bush : ScrollerGameObstacle
{
    float breath;

    /// <summary>All that he takes along.</summary>
    public SceneObject Body { get; set; } = null!;
    public SceneObject ClosedEyes { get; set; } = null!;
    public SceneObject OpenEyes { get; set; } = null!;
    public BushCostume Costume { get; set; } = null!;

    public override void OnWake() => breath = World.Looks.Float();

    public override void EnterState(ScrollerGameObstacleStateEnum state)
    {
        base.EnterState(state);
        if (state != ScrollerGameObstacleStateEnum.Collide) return;
        WakeUp();
        Enabled = false;
        Costume.PutOn(Body);
    }

    public void WakeUp() => (ClosedEyes.Active, OpenEyes.Active) = (false, true);

    public override void OnFrame()
    {
        breath += Clock.Delta / 2.4f;
        var swell = MathF.Sin(breath * MathF.Tau);
        Body.LocalScale = new(1 - 0.02f * swell, 1 + 0.05f * swell, 1 - 0.02f * swell);
    }
}
