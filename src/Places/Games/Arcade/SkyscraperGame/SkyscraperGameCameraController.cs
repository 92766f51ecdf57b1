namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>Moves the camera up along the house, and far enough back to show all of it. All places are counted from the ground under the house.</summary>
public sealed class SkyscraperGameCameraController : Component
{
    /// <summary>So much higher than the house it looks.</summary>
    const float Over = 2.2f;
    /// <summary>The height of a house that can be seen from nearby.</summary>
    const float LowHouse = 2.5f;

    /// <summary>The camera, which has a <see cref="MoveEffect"/>.</summary>
    public SceneObject lookPoint { get; set; } = null!;
    /// <summary>How near it is, from 1 to 0, for houses from low to high.</summary>
    public Curve testCurve { get; set; } = Curve.Straight(1, 0);
    public float maxHeight { get; set; } = 7.5f;
    public float zPosMax { get; set; } = -20;
    public float zPosMin { get; set; } = -34;
    public Vector3 startPos { get; set; } = new(0, 2.5f, -27.6f);
    /// <summary>From here one sees the river bank and who waits there.</summary>
    public Vector3 showZimblePos { get; set; } = new(-1.03f, 1.3f, -22.4f);

    public void GoUp(float houseHeight)
    {
        if (houseHeight + Over >= lookPoint.LocalPosition.Y) MoveTo(lookPoint.LocalPosition with { Y = houseHeight + Over });
    }

    public void ShowFullHouse(float houseHeight)
    {
        var percent = Calc.Clamp01((houseHeight - LowHouse) / (maxHeight - LowHouse));
        Log.Info($"SSGCC: floor percent {percent}");
        MoveTo(new(lookPoint.LocalPosition.X, houseHeight * 0.5f + 0.5f, Calc.Lerp(zPosMax, zPosMin, 1 - testCurve.At(percent))));
    }

    public void MoveToStartPos() => MoveTo(startPos);
    public void MoveToZimble() => MoveTo(showZimblePos);

    void MoveTo(Vector3 place) => lookPoint.Get<MoveEffect>()!.MoveTo(place, 1);
}
