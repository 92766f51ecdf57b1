namespace Places.Games.Arcade.ZoraraDadiGame.Climbers;

/// <summary>Climbers face the child, and turn a little towards where they go.</summary>
static class Leaning
{
    const float rotateSpeed = 180, startAngle = 180, rotateMax = 30;

    /// <param name="way">1 to the right, -1 to the left, 0 back to the child.</param>
    public static void Lean(this SceneObject climber, float way)
    {
        var angles = climber.Angles;
        climber.Angles = angles with { Y = Calc.MoveTowardsAngle(angles.Y, startAngle - way * rotateMax, rotateSpeed * Clock.Delta) };
    }
}
