namespace Places.Games.Arcade.ZoraraDadiGame;

/// <summary>Rises with the climber, and sinks only when he has fallen. The sky goes along.</summary>
public sealed class ZoraraDadiGameCameraPositionSetter : Component
{
    const float backgroundYStart = -1, backgroundYEnd = -20, characterGoDOwnOffset = 2, goDownSpeed = 5;

    bool goingDown;
    float startY;

    /// <summary>What the camera looks at.</summary>
    public SceneObject lookPoint { get; set; } = null!;
    public SceneObject character { get; set; } = null!;
    /// <summary>The climber stays below this point at the beginning of his way, and below the other one at its end.</summary>
    public SceneObject LowPoint { get; set; } = null!;
    public SceneObject HighPoint { get; set; } = null!;
    public ZoraraDadiGameController GameController { get; set; } = null!;
    public ZoraraDadiGameBackground Background { get; set; } = null!;

    float Lowest => MathF.Max(character.Position.Y + characterGoDOwnOffset, startY);

    public override void OnStart() => startY = Object.Position.Y;

    public override void OnFrame()
    {
        var before = lookPoint.Position.Y;
        var y = before;
        if (goingDown)
        {
            y -= goDownSpeed * Clock.Delta;
            if (y <= Lowest) goingDown = false;
            y = MathF.Max(y, startY);
        }
        var ahead = Calc.Lerp(before - LowPoint.Position.Y, before - HighPoint.Position.Y, GameController.GetProgress());
        if (before < character.Position.Y + ahead) y = character.Position.Y + ahead;
        lookPoint.Position = lookPoint.Position with { Y = y };

        var share = (y - startY) / GameController.GetMaxHeight();
        Background.Object.LocalPosition = Background.Object.LocalPosition with { Y = Calc.Lerp(backgroundYStart, backgroundYEnd, share) };
        Background.SetPercent(share);
    }

    /// <summary>Begins to sink to the climber, and returns the seconds that it takes.</summary>
    public float GoDown()
    {
        goingDown = true;
        return (lookPoint.Position.Y - Lowest) / goDownSpeed;
    }
}
