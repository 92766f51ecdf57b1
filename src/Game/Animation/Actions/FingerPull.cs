namespace Game.Animation.Actions;

/// <summary>Pulls a body towards a finger. Only its velocity is set, so it still bumps into other bodies and flies on when it is let go.</summary>
static class FingerPull
{
    /// <summary>Metres a second for each metre that is left.</summary>
    const float Haste = 10;
    const float maximumDragSpeed = 100, rotateToCameraSpeed = 180;

    /// <summary>Call it in each physics step. The body hangs upright and turns towards <paramref name="angleToCamera"/>.</summary>
    /// <returns>The way that is left.</returns>
    public static Vector3 PullTo(this Body body, Vector3 finger, float angleToCamera)
    {
        var way = finger - body.Object.Position;
        body.Velocity = Calc.Normal(way) * MathF.Min(way.Length() * Haste, maximumDragSpeed);
        body.Object.Angles = new(0, Calc.MoveTowards(body.Object.Angles.Y, angleToCamera, rotateToCameraSpeed * Clock.StepTime), 0);
        return way;
    }
}
