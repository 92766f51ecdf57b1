namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>The outline on an empty place.</summary>
public sealed class Rescuo_contour : Component
{
    public SceneObject contourObj { get; set; } = null!;

    public void SetActive(bool isActive) => contourObj.Active = isActive;
}
